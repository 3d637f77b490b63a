/*
 * Answers for several event managers as if nothing were going on: their flags are false, their
 * counts 0, and their recording methods do nothing. Methods that take a callback still invoke it,
 * so a caller that continues in it does not get stuck. TileThemeManager differs, as it reports a
 * full tile and the selected id 1. No type here keeps state, so calls may come in any order.
 */
namespace LumoGame;

[NotBuilt]
public sealed class PopularityRaceManager : MonoSingleton<PopularityRaceManager>
{
    public bool IsRacing => false;

    public bool IsEnd => false;

    public void LevelSucceed() { }

    public void AddRobotNeedTime() { }
}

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

    public void TrySetRedHint() { }
}

[NotBuilt]
public sealed class CoinRushManager : MonoSingleton<CoinRushManager>
{
    public bool Enable => false;

    public bool HasStart => false;

    public bool ShowInMatchGame => false;

    public int CurrentLevel => 0;

    public void AddLevel() { }

    public void ClearLevel() { }

    public void AfterEnterFailDialog() { }

    public void CheckEnable() { }

    public bool CheckShowStartDialog() => false;

    /// <summary>
    /// The callback runs before the method returns, so the caller's next step is already done when
    /// it sees false; it must not run that step again. The two flags make no difference.
    /// </summary>
    public bool CheckShowDialog(bool fromLevelSuccess, Action? showDone, bool isEnqueue = true)
    {
        showDone?.Invoke();
        return false;
    }

    /// <summary>
    /// As in CheckShowDialog, the callback comes before the result, and null is skipped.
    /// </summary>
    public bool CheckFailShowDialog(Action? checkDone)
    {
        checkDone?.Invoke();
        return false;
    }

    /// <summary>
    /// Zero, like CurrentLevel, so a caller that works out a share of the two has to guard its
    /// division.
    /// </summary>
    public int Current_Max_Level => 0;
}

/// <summary>Items that levels scatter and the player gathers.</summary>
[NotBuilt]
public sealed class TileCollectManager : Singleton<TileCollectManager>
{
    /// <summary>
    /// Each value is a single bit, so types can be combined: BlueCandy | StripedCandy is 96.
    /// </summary>
    [Flags]
    public enum TileCollectType { BlueCandy = 32, StripedCandy = 64, ColoredBoomCandy = 128 }

    public bool IsCollectEnable => false;

    public void Init() { }

    public bool HasCollect(int curLevel) => false;

    public void RecordWin() { }

    /// <summary>
    /// With nothing to show, done runs at once, within the call.
    /// </summary>
    public void ShowCollect(Action? done) => done?.Invoke();

    public bool TryGetRecordReward() => false;

    public Sprite? GetCollectProcessIcon() => null;

    public bool ShowCollectProgressContinue(int count) => false;
}

/// <summary>
/// Instance is null here, so callers have to test it before they use a member.
/// </summary>
[NotBuilt]
public sealed class MatchFloatingIconManager : Component
{
    /// <summary>Only there while a level has something to gather.</summary>
    public static MatchFloatingIconManager? Instance => null;

    public int CollectCount => 0;

    public void CheckShowCandy(Candy candy) { }

    public bool IsCollecting(TileCollectManager.TileCollectType type) => false;

    public void ShowFloatingIcon(Tile tile, TileCollectManager.TileCollectType type, List<Tile>? match, int defaultNum) { }

    public void StartColorBombing(Tile tile, int value) { }

    public void AddColorBombingCount(int count, float duration) { }

    public void FinishColorBombing() { }
}

/// <summary>The looks of pieces and boards.</summary>
[NotBuilt]
public sealed class TileThemeManager : Singleton<TileThemeManager>
{
    public bool FullTile => true;

    public int SelectId => 1;
}
