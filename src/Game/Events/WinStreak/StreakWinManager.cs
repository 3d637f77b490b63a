namespace LumoGame;

[NotBuilt]
public sealed class StreakWinManager : MonoSingleton<StreakWinManager>
{
    public bool Enable => false;

    public bool ShowEntrance => false;

    public bool ShowInMatchGame => false;

    public int CurrentTheme => 0;

    public bool EntranceGuideShown { get; set; }

    public bool IsAfterFail() => false;

    public void Init() { }

    public void AddStreakWinCount(int count) { }

    public void ResetStreakWinCount() { }

    public bool CheckHasRewardCanGet() => false;

    public bool CheckShowRetryDialog(Action? checkDone, bool inMatchScene)
    {
        checkDone?.Invoke();
        return false;
    }

    public bool CheckShowPreviewDlg() => false;

    public void CheckEndAndStart(Action? hideEntrance) { }

    public long GetLeftTime() => 0;

    public int GetCurWinCount() => 0;
}
