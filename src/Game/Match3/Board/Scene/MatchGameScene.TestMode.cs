namespace MatchGame.Scenes;

// All that sets a test board apart: the rest of the scene asks what it wants to know, never for the mode.
public sealed partial class MatchGameScene
{
    private const float DeadBoardCheckTime = .8f, TestBoardCheckTime = 3.5f;

    public bool TestMode { get; set; }

    public static int TestLevel
    {
        get => PrefsUtils.GetInt(nameof(TestLevel), 1);
        set => PrefsUtils.SetInt(nameof(TestLevel), value);
    }

    /// <summary>Somebody plays: with lives and progress, lessons, dialogs and praise.</summary>
    public bool HasPlayer => !TestMode;

    /// <summary>What a colour bomb sets off bursts piece by piece, to be seen; on a test board at once.</summary>
    public bool ShowsChains => !TestMode;

    public float timeBetweenCheckingRegeneration => TestMode ? TestBoardCheckTime : DeadBoardCheckTime;

    private bool SparesEmptyCells => TestMode;

    private bool TriesInhibition => TestMode && TestConfig.UseInhibitionCombo;

    /// <summary>How far the refill favours groups; none on a test board that doesn't ask for it.</summary>
    private float? GroupHelp => !TestMode ? ShoudldUpHigtRate(level.position)
        : TestConfig.UsePromoteCombo ? TestConfig.PromoteComboWeight : null;

    public int GetLastLevel() => TestMode ? TestLevel : PuzzleMatchManager.CurrentLevel;

    /// <summary>Makes a level the one that is played next.</summary>
    public void SetLastLevel(int number)
    {
        if (TestMode) TestLevel = number;
        else PuzzleMatchManager.instance.GoToLevel(number);
    }

    public int CurrentPopUpCount() => TestMode ? 0 : GameEntry.UI.GetUIGroup(UIGroups.Dialog)!.UIFormCount;

    /// <summary>Whether a piece that these explosions have hit takes no other hit from this one.</summary>
    public bool HasHit(List<string?> explosions, string? id) =>
        TestMode ? explosions.Count > 0 : explosions.Contains(id);
}
