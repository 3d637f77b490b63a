using Merge;

namespace LumoGame;

/// <summary>What the running events would give for a win of the level that is being played.</summary>
public sealed class LevelStakes
{
    private const string TextMall = "30223", TextOneItem = "30207", TextTwoItems = "30208", TextSavings = "30218", TextCrowns = "30224", TextPlain = "1000302";
    private const int MostCells = 4, LastLevelWithoutOffers = 15, CustomerStamps = 6;

    private readonly List<Stake> cells = [];
    private readonly bool hasMall, hasPiggyBank, hasPassCrown;

    public LevelStakes(MatchGameScene scene)
    {
        var (level, position) = (PuzzleMatchManager.CurrentLevel, LevelPosition.Known(scene.level.position));
        var (storm, pass, collect, ball) =
            (StreakStormManager.Instance, AmorelSeasonManager.Instance, TileCollectManager.Instance, SuperLightBallManager.Instance);
        var customers = scene.levelNpcSession is { Closed: false } visit ? visit.npcIds : [];
        var collected = collect.HasCollect(level) ? scene.collectNum : 0;
        hasPiggyBank = level > LastLevelWithoutOffers && PiggyBankManager.Instance.CanShowPiggyBankEntry();
        var hasFortuneBoost = level > LastLevelWithoutOffers && FortuneBoostManager.Instance.CanShowFortuneBoostEntry();
        var giftBoxes = MergeManager.Instance.GiftBoxesOf(position);
        hasPassCrown = pass.CouldGetCrownOnLevelSuccess;
        CompletesCollectStep = collected > 0 && collect.ShowCollectProgressContinue(collected);

        foreach (var id in customers) Add(true, DodOvavManager.Instance.GetNpcCard(id), CustomerStamps / Math.Min(2, customers.Count));
        Add(storm is { IsEnable: true, IsMatching: true }, Art("events/storm/glove"), StreakStormManager.BaseScore * storm.GetCurrentRate());
        Add(BabyCareLevels.WantsHammers, Art("offers/hammer"), BabyCareManager.Instance.GetLevelToHammerCount(position), counts: false);
        Add(hasPiggyBank, Art("offers/entry/piggy"));
        Add(hasFortuneBoost, Art("offers/fortune/token"), FortuneBoostManager.levelTokenDict[position]);
        hasMall = Add(giftBoxes > 0, Art("parts/gift"), giftBoxes) || customers.Count > 0;
        Add(hasPassCrown, Art("events/pass/crown"), pass.GetCrownByLevel(level));
        Add(PhotoPuzzleLevels.WantsPieces, Art("offers/photo/piece"));
        Add(collected > 0, collect.GetCollectProcessIcon(), collected);
        Add(ball.Enable && !ball.HasSuperLightBall(), Art("events/ball/ball"));
        Add(WeeklyCompetitionManager.Instance.IsActive, Art("events/weekly/point"));
        if (TownletTaskManager.Instance.HasTownletTaskRetrain(out var goal, out _) && TownletMatchGameLevelHelper.TryGetSpriteFormType(goal, out var icon))
            Add(true, icon, scene.GetGoalCount(goal), counts: false);
        HasActivity |= ball.Enable;
    }

    public IReadOnlyList<Stake> Cells => cells;

    /// <summary>There is enough at stake for a page of its own.</summary>
    public bool HasActivity { get; private set; }

    public bool CompletesCollectStep { get; }

    public string Tip => (hasMall, hasPiggyBank, hasPassCrown) switch
    {
        (true, _, _) => Text(TextMall),
        (_, true, true) => Text(TextTwoItems).Replace("{item1}", Text(TextSavings)).Replace("{item2}", Text(TextCrowns)),
        (_, false, false) => Text(TextPlain),
        _ => Text(TextOneItem).Replace("{item}", Text(hasPiggyBank ? TextSavings : TextCrowns)),
    };

    private static string Text(string key) => key.ToLocalizedString().Replace("#FFFBF2", "#FFF690");

    private static Sprite? Art(string name) => App.Current.Sprites.Get("art/" + name);

    /// <summary>Whether it has got a cell.</summary>
    private bool Add(bool applies, Sprite? icon, int? amount = null, bool counts = true)
    {
        HasActivity |= applies && counts;
        if (!applies || cells.Count == MostCells) return false;
        cells.Add(new Stake(icon, $"{amount}"));
        return true;
    }
}
