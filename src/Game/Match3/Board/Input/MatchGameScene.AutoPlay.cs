namespace MatchGame.Scenes;

/// <summary>A block that takes hits only while its lid is open.</summary>
public interface ILidded
{
    void JewelOpen();

    void SwitchMovableBlockType();
}

// What the developer's console can do to a level.
public sealed partial class MatchGameScene
{
    public const float timeautoMatch = 2;

    private const float AutoPlaySpeed = 5, LidOpeningTime = 5;

    public bool AutoMatchState { get; set; }

    /// <summary>The last level that plays by itself.</summary>
    public int AutoReachLevel { get; set; }

    public bool Test_NoEndGame { get; set; }

    public bool Test_Loop { get; set; } = true;

    /// <summary>Starts or stops playing by itself, as the two settings above say.</summary>
    public void AutoMatch()
    {
        if (AutoReachLevel < PuzzleMatchManager.CurrentLevel) AutoMatchState = false;
        SetFlag(Flag.AutoMatch, AutoMatchState);
        App.Current.Clock.Scale = AutoMatchState ? AutoPlaySpeed : 1;
        if (AutoMatchState) FindMatchCandy();
    }

    /// <summary>One automatic step: opens all lids, and explodes all that can explode.</summary>
    public void FindMatchCandy()
    {
        CanExpendCloud = true;
        var hasFloor = tiles.Exists(HasFloor);
        var lidded = tiles.OfType<ILidded>().ToList();
        lidded.ForEach(static box => box.JewelOpen());
        if (lidded.Count > 0) attempt.After(LidOpeningTime, () => ToAutoBomb(hasFloor));
        else ToAutoBomb(hasFloor);
    }

    private void ToAutoBomb(bool hasFloor)
    {
        ExplodeTiles(new ExplosionData
        {
            tiles = tiles.FindAll(CanExplodeTile), explosionType = ExplosionType.Bomb, floorAffect = hasFloor
        });
        ApplyGravity();
    }

    /// <summary>Explodes the whole board; once the goals are met it moves on instead, up to a last level.</summary>
    public void FullScreen(int AortLevel)
    {
        Test_NoEndGame = true;
        if (!AllGoalsComplete)
        {
            foreach (var box in tiles.OfType<ILidded>()) box.SwitchMovableBlockType();
            ExplodeCells([.. Cell.Block(0, 0, level.width, level.height)], ExplosionType.Bomb, floorEffect: false);
            ApplyGravity();
        }
        else if (GetLastLevel() < AortLevel) SkipToNextLevel();
        else Test_Loop = Test_NoEndGame = false;
    }

    public void ResetMove(int MoveNum)
    {
        currentLimit = MoveNum;
        UpdateLimitText();
    }

    private void SkipToNextLevel()
    {
        var next = GetLastLevel() + 1;
        SetLastLevel(next);
        PuzzleMatchManager.CurrentLevel = next;
        if (HasPlayer)
            PuzzleMatchManager.Instance.NoRepeatMaxCrossLevel = PuzzleMatchManager.Instance.lastSelectedLevel;
        if (isActiveScene) ReloadScene();
    }
}
