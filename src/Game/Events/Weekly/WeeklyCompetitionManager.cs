namespace LumoGame;

[NotBuilt]
public sealed class WeeklyCompetitionManager : MonoSingleton<WeeklyCompetitionManager>
{
    public bool IsActive => false;

    public bool IsOver => false;

    public bool IsFirstOpen => false;

    public void OnAppStart() { }

    public void LevelSucceed() { }

    public bool CanOpenActivity() => false;

    public void OpenDialog() { }

    public void TrySetRedHint(bool autoHide) { }

    public void RemoveRedHint() { }

    public void TryRemoveRedHint() { }
}
