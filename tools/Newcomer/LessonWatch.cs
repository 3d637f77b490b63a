using static LumoGame.NewPlayerGuideStep;

namespace Tools;

/// <summary>Sees in every frame which lessons are on the screen and which are over.</summary>
internal sealed class LessonWatch
{
    /// <summary>A form that fades after its answer.</summary>
    private const int FadingFrames = 45;

    private readonly PlayedGame game;
    private readonly List<Lesson> lessons = [];

    public LessonWatch(PlayedGame game)
    {
        this.game = game;
        game.FrameEnded += Look;
    }

    public int Answered => lessons.Count(lesson => lesson.Answers == 1);

    /// <param name="IsDue">By the level that she has reached.</param>
    private sealed record Lesson(string Name, Func<bool> IsOver, Func<bool> IsShown, Func<bool> IsDue)
    {
        /// <summary>The first guides can be skipped all at once.</summary>
        public bool MayBePassed { get; init; }

        public int Answers { get; set; }

        public bool WasOver { get; set; }

        public bool WasSeen { get; set; }

        public int FramesAfterwards { get; set; }
    }

    private static UserModel Player => ProxyManager.userProxy.Model;

    private static int Level => PuzzleMatchManager.CurrentLevel;

    public void TellMissing()
    {
        foreach (var lesson in lessons.Where(lesson => lesson.IsDue() && lesson.Answers == 0))
            game.Complain($"{lesson.Name} was never answered");
    }

    private void Look()
    {
        if (!GameEntry.Procedure.IsCurrent<ProcedureDressUpScene>()) return;
        if (lessons.Count == 0) lessons.AddRange([.. FirstGuides(), .. OfLevels(), .. OfMilestones(), Machine()]);
        foreach (var lesson in lessons) Look(lesson);
    }

    private void Look(Lesson lesson)
    {
        var (isOver, isShown) = (lesson.IsOver(), lesson.IsShown());
        if (isOver && !lesson.WasOver)
        {
            lesson.Answers++;
            if (lesson.Answers > 1) game.Complain($"{lesson.Name} was answered twice");
            if (!lesson.WasSeen && !lesson.MayBePassed) game.Complain($"{lesson.Name} is over and was never seen");
        }
        lesson.FramesAfterwards = isOver && isShown ? lesson.FramesAfterwards + 1 : 0;
        if (lesson.FramesAfterwards == FadingFrames) game.Complain($"{lesson.Name} is shown after its answer");
        lesson.WasOver = isOver;
        lesson.WasSeen |= isShown;
    }

    private static IEnumerable<Lesson> FirstGuides()
    {
        yield return new("The first task", () => Tasks() > 0 || Step() == Completed,
            () => Shows(TastBtnClick, TaskItemClick), () => true);
        yield return new("The first level", () => Step() > MatchGameEntry2, () => Shows(MatchGameEntry1, MatchGameEntry2),
            () => true) { MayBePassed = true };
        yield return new("The boosters", () => ProxyManager.userProxy.CheckNewUserGuideStatus(
            BoardBoosterUnlockCompleted, Dimen2, Dimen3), () => Shows(BoardBoosterUnlock, BoardBoosterUnlock), () => Level > 6);

        static int Step() => Player.newUserGuideStatus % Dimen2;
        static int Tasks() => StoryLineManager.Instance.IsFirstChapter() ? Player.FinishTaskIDs.Count : int.MaxValue;
    }

    private static IEnumerable<Lesson> OfLevels()
    {
        var guides = App.Current.Files;
        foreach (var level in Enumerable.Range(1, 40))
        {
            var id = LevelConfigManager.Instance.LoadCandyLevelConfig(level).guideID;
            if (GuideData.Load(guides).Any(guide => guide.type == LevelType.Normal && guide.id == id))
                yield return new($"The lesson of level {level}",
                    () => App.Current.Store.GetInt($"{MatchGuideManager.SAVE_GUIDE_PARAM}{level}") != 0,
                    () => TileEntryManager.InTileGame && MatchGameScene.Instance is { guideManager.currentStepData: not null } scene
                        && scene.currentSelectLevel == level, () => Level > level);
        }
    }

    private static IEnumerable<Lesson> OfMilestones() =>
        from milestone in LevelRewardProcessManager.Milestones
        where milestone.RewardType != (int)LevelRewardType.Normal
        select new Lesson($"What level {milestone.Level} has opened", () => FirstTimes.IsOver(Novelties.KeyOf(milestone)),
            () => Presents(milestone), () => Level > milestone.Level);

    private static Lesson Machine() => new("The sweet machine", () => TileCollectManager.Instance.TileCollectNewGuide,
        () => GuideAt("CollectEntry"), () => Level > 18);

    private static bool Presents(DRLevelReward milestone) => GameEntry.UI.ShowedUIInfo.Exists(shown => shown.userData switch
    {
        NewTileDlgData tile => milestone.RewardType == (int)LevelRewardType.NewTile && tile.itemId == milestone.RewardItemID,
        IntroduceDialog.Data { AllBoardBooster: true } =>
            milestone.RewardItemID == LevelRewardProcessManager.BoardBoostersFeature,
        IntroduceDialog.Data tool =>
            milestone.RewardType == (int)LevelRewardType.NewBooster && tool.itemID == milestone.RewardItemID,
        SpinSource.Milestone => milestone.RewardItemID == LevelRewardProcessManager.LuckySpinFeature,
        _ => false,
    });

    private static bool Shows(int first, int last) =>
        GameEntry.UI.GetForms<NewPlayerGuideUI>() is [{ Focus: not null } guide] && guide.Status >= first && guide.Status <= last;

    private static bool GuideAt(string name) =>
        GameEntry.UI.GetForms<NewPlayerGuideUI>() is [{ Focus: { } focus }] && focus.Name == name;
}
