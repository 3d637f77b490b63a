/*
 * Brings the player to a place in the story by doing what lies before it, as the words of a
 * situation ask. Chapter finishes one chapter after another with TasksDone until the wanted one is
 * reached, and TasksDone finishes open tasks and puts on a look for each. MixedLooks sets the seed
 * that Choose uses, so it has to come before the words that finish tasks.
 */
namespace LumoGame;

/// <summary>What a situation says of the player's place in the story. What is done for her costs nothing.</summary>
internal static class ChapterWords
{
    private static readonly PerGame<Random?> taste = new();

    private static DressUpManager Tasks => DressUpManager.Instance;

    private static UserProxy Player => ProxyManager.userProxy;

    [SituationWord("chapter", "the chapter that the player is in, by its id; those before it are done")]
    private static void Chapter(int id)
    {
        var place = StoryLineManager.IndexOfStoryConfig(id);
        if (place < 0) throw new FormatException($"There is no chapter {id}");
        if (place < StoryLineManager.IndexOfStoryConfig(Player.Model.ChapterID))
            throw new FormatException($"Chapter {id} lies behind the player, who is in {Player.Model.ChapterID}");
        // The status is kept and put back at the end, so that the steps between leave the player's
        // scene status as it was.
        var scene = Player.Model.status;
        // The checks above make sure that the wanted chapter is the present one, which needs no
        // turn, or lies ahead.
        while (Player.Model.ChapterID != id)
        {
            TasksDone(int.MaxValue);
            Tasks.CheckNeedSwitchTaskList(autoShowChangeFinishScene: false, autoEnterStory: false);
            Tasks.MoveOnToNextChapter();
            var last = StoryLineManager.Instance.IsLastChapter();
            if (last) Player.SetIsReachAllStroyEnd(true);
            Tasks.SwitchChapterOrTaskGroup(true, last);
        }
        Player.SetSceneStatus(scene);
    }

    [SituationWord("mixed-looks",
        "the tasks that follow are done with looks by chance, which begins with that number; it comes before chapter")]
    private static void MixedLooks(int seed) => taste.Value = new Random(seed);

    [SituationWord("tasks", "so many tasks of the chapter are done, each with its first look; it comes after chapter")]
    private static void TasksDone(int count)
    {
        var scene = Player.Model.status;
        for (; count > 0 && Tasks.CurrentTaskList is [var next, ..]; count--)
        {
            // The price is given before the task is removed, which keeps the player's own coins
            // out of it.
            Player.AddCoin(Tasks.GetRealUnlockCost(next.task), notify: false);
            Tasks.RemoveTask(next);
            if (next.skins is [.., var look])
                SavedLooks.Wear(next.Kind == TaskType.TaskTypeNormal ? Choose(next.skins) : look);
            // The next group is opened only inside the chapter. After the last task the list stays
            // as it is, so a large count does not run on into the next chapter.
            if (!Tasks.IsChapterDone)
                Tasks.CheckNeedSwitchTaskList(autoShowChangeFinishScene: false, autoEnterStory: false);
        }
        Player.SetSceneStatus(scene);
    }

    /// <summary>
    /// Without a seed this is the first look; with one, Next gives 0 to Length - 1. The list must
    /// not be empty, which the caller has checked.
    /// </summary>
    private static DRSkins Choose(DRSkins[] looks) => looks[taste.Value?.Next(looks.Length) ?? 0];
}
