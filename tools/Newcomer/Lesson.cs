/*
 * Lists what a new player is taught, each lesson with two questions to the running game: whether
 * it is over, and whether it is on the screen now. All joins the fixed lessons with those found in
 * the guide data of normal levels. The questions read the game's present state whenever they are
 * called, so the same list serves on after a restart.
 */
using static LumoGame.NewPlayerGuideStep;

namespace Tools;

/// <summary>Something that a new player is taught once.</summary>
/// <param name="WonLevel">After this level it must have been answered.</param>
internal sealed record Lesson(string Name, int WonLevel, Func<bool> IsOver, Func<bool> IsShown)
{
    private const int LastLevel = 40;

    /// <summary>The first guides can be skipped all at once.</summary>
    public bool MayBePassed { get; init; }

    private static UserProxy Player => ProxyManager.userProxy;

    /// <summary>
    /// The remainder keeps only the part of the status below Dimen2, so progress counted in the
    /// higher part does not disturb the comparison of steps.
    /// </summary>
    private static int FirstGuide => Player.Model.newUserGuideStatus % Dimen2;

    /// <summary>
    /// In a later chapter the list of finished tasks no longer matters.
    /// </summary>
    private static bool HasDoneTask =>
        !StoryLineManager.Instance.IsFirstChapter() || Player.Model.FinishTaskIDs.Count > 0;

    /// <summary>
    /// Only the first level's lesson may be passed. LessonWatch complains about any other that is
    /// over without having been seen.
    /// </summary>
    public static List<Lesson> All() =>
    [
        new("The first task", 1, () => HasDoneTask || FirstGuide == Completed,
            () => Points(TastBtnClick, TaskItemClick, "Task")),
        new("The first level", 1, () => FirstGuide > MatchGameEntry2, () => Points(MatchGameEntry1, MatchGameEntry2))
        {
            MayBePassed = true,
        },
        new("The choice of boosters", 6,
            () => Player.CheckNewUserGuideStatus(BoardBoosterUnlockCompleted, Dimen2, Dimen3),
            () => Points(BoardBoosterUnlock, BoardBoosterUnlock)),
        new("The sweet machine", 18, () => TileCollectManager.Instance.TileCollectNewGuide,
            () => Points(CollectTile, CollectTile, "Collect")),
        .. OfLevels(),
    ];

    private static IEnumerable<Lesson> OfLevels()
    {
        var taught = GuideData.Load(App.Current.Files).Where(guide => guide.type == LevelType.Normal)
            .Select(guide => guide.id).ToHashSet();
        // The spread in All runs this query at once. Each lesson captures its own level, so the
        // one of level 7 reads the store's key that ends in 7, where anything but 0 means over.
        return from level in Enumerable.Range(1, LastLevel)
               where taught.Contains(LevelConfigManager.Instance.LoadCandyLevelConfig(level).guideID)
               select new Lesson($"The lesson of level {level}", level,
                   () => App.Current.Store.GetInt($"{MatchGuideManager.SAVE_GUIDE_PARAM}{level}") != 0,
                   () => IsTaughtIn(level));
    }

    /// <summary>
    /// The level is compared too, or a guide in one level would count as the lesson of every other.
    /// </summary>
    private static bool IsTaughtIn(int level) => TileEntryManager.InTileGame
        && MatchGameScene.Instance is { guideManager.currentStepData: not null } scene
        && scene.currentSelectLevel == level;

    /// <summary>Steps of two guides may have the same number, but point at different things.</summary>
    private static bool Points(int firstStep, int lastStep, string at = "") =>
        GameEntry.UI.GetForms<NewPlayerGuideUI>() is [{ Focus: { } focus } guide]
        && guide.Status >= firstStep && guide.Status <= lastStep && focus.Name.StartsWith(at, StringComparison.Ordinal);
}
