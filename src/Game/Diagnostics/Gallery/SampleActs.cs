/*
 * Adds words and acts that change the current chapter or the story on the screen, each found by
 * the name in its attribute. Those for the chapter write into its shared config model, so they
 * need a chapter that is already current. Those for the story look up what is shown at that moment
 * and need it to be there.
 */
using static LumoGame.DressUpManager.PumkinProcessType;

namespace LumoGame;

/// <summary>Brings on what the game can do and no chapter asks for yet.</summary>
internal static class SampleActs
{
    private static DressUpChapterConfigModel Chapter => DressUpManager.Instance.CurrentConfigModel;

    private static StoryPartUI Story => StoryManager.Instance!.storyPartUI;

    [SituationWord("beside", "the chapter dresses this character too, side by side with its main one; after chapter")]
    private static void Beside(int character) => Chapter.secondCharacterID = character;

    /// <summary>
    /// Sets the figure together with its scale and place, which are kept as texts.
    /// </summary>
    [SituationWord("bystander", "this character stands by in a chapter that has no second one; after chapter")]
    private static void Bystander(int character)
    {
        Chapter.underTakeCharacterID = character;
        Chapter.underTakeScale = "-0.6";
        Chapter.underTakePos = ["-1.3", "-2.7"];
    }

    /// <summary>
    /// Needs at least one open task and an id that the table knows.
    /// </summary>
    [Act("task-row", "puts this row of the tasks in the place of the first open one")]
    private static void PutIn(int id)
    {
        var (entry, sample) = (DressUpManager.Instance.CurrentTaskList[0], GameEntry.DataTable.Row<DRTasks>(id)!);
        // The chapter's row is found by the old task's id, so this must come before entry.task is
        // replaced. The skins follow last, to suit the new task.
        Chapter.Rows.First(row => row.taskId == entry.task.Id).taskId = id;
        entry.task = sample;
        entry.skins = [.. SkinTables.Rows(sample.SkinsArr)];
    }

    [Act("place", "the story's scene moves to what the player has made: dinner, pumpkin, nails")]
    private static void MoveTo(string place) =>
        Story.sceneUI.place.Show(new StoryScene { backgroundPrefab = ChapterReader.MadePlace(place) }, Story.undertake);

    /// <summary>
    /// Runs as steps over time: it yields until the pumpkin reports that one animation is done,
    /// then starts the next, so cleaning, carving and lighting don't overlap.
    /// </summary>
    [Act("carve", "cleans the pumpkin that is shown, carves that shape and lights it: shape/grin")]
    private static IEnumerable<string> Carve(string shape)
    {
        var pumpkin = Story.Node.Find<PumpkinSkeletonManager>()!;
        (PumkinProcessType, string)[] steps =
            [(PumkinProcessTypeClean, ""), (PumkinProcessTypeCarve, shape), (PumkinProcessTypeLight, "light/candle")];
        foreach (var (step, skin) in steps)
        {
            // Each step has a flag of its own, and the callback is set before the animation
            // starts, so its end can't be missed.
            var isDone = false;
            pumpkin.SkeletonAniamtionCompletionAction = () => isDone = true;
            pumpkin.UpdateSkin(step, skin, ("work", SkinTables.None));
            pumpkin.StartAnimation();
            while (!isDone) yield return "";
        }
    }

    [Act("paint-nails", "paints the nails of the hand that is shown: nail/rose")]
    private static void PaintNails(string skin) => Story.Node.Find<ManicureSkeletonManager>()!.UpdateSkin(skin);
}
