/*
 * Gives the first task in the list another kind through the script's task-kind, plays it, and
 * checks what it leaves behind. The first test looks at the payment and at what is saved after a
 * restart, the second at the step out of the chapter, which depends on whether there is a finish
 * scene.
 */
namespace Game.Tests.Tasks;

/// <summary>The kinds of task that no chapter has yet.</summary>
public sealed class TaskKindTests : HomeGame
{
    private static UserModel Model => ProxyManager.userProxy.Model;

    [Theory]
    [InlineData("tasks 1", "RoomFinish", true)]
    [InlineData("chapter 2", "HangFinish", false)]
    [InlineData("tasks 1", "NailArt", false)]
    [InlineData("tasks 1", "Pumpkin", false)]
    [InlineData("tasks 1", "FinishChapter", false)]
    public void A_task_is_paid_once_and_gives_the_hub_back(string place, string kind, bool listFollows)
    {
        StartAs($"{place}, coins 500");
        // Taken before it is played, because a finished task leaves the list; its price and skins
        // are needed at the end.
        var entry = DressUpManager.Instance.CurrentTaskList[0];
        game.Play($"task-kind TaskType{kind}, task, wait 3");
        Assert.Equal(listFollows, IsOpen(UIFormType.TaskDialog));
        game.Play("settle TaskBtn, tap DressEnterBtn, until BackToMainBtn");
        Restart();
        Assert.Equal((500 - entry.task.UnlockCost, entry.task.Id), (Model.CoinCount, Model.FinishTaskIDs[^1]));
        // An implication: the look is checked for RoomFinish, and the other kinds pass unasked.
        Assert.True(kind != "RoomFinish" || SavedLooks.IsWorn(entry.skins[0]));
    }

    [Theory]
    [InlineData("tasks 4", "RoomFinish", false, 2)]
    [InlineData("tasks 4", "FinishChapter", false, 2)]
    [InlineData("chapter 2, tasks 6", "RoomFinish", true, 2)]
    [InlineData("chapter 2, tasks 6", "FinishChapter", true, 2)]
    public void As_the_last_one_it_leads_on_once_and_past_no_finish_scene(string place, string kind, bool hasScene,
        int chapter)
    {
        StartAs($"{place}, coins 500");
        DressUpManager.Instance.CurrentConfigModel.hasChapterFinishScene = hasScene;
        game.Play($"task-kind TaskType{kind}, task");
        Assert.False(IsOpen(UIFormType.ChapterFinishRewardDialog));
        game.Play("wait 3");
        // Without a finish scene chapter 1 gives way to the story of chapter 2; with one, chapter
        // 2 stays and no story has begun.
        Assert.Equal((chapter, !hasScene), (Model.ChapterID, GameEntry.Procedure.IsCurrent<ProcedureStory>()));
        Assert.False(GameEntry.Procedure.IsCurrent<ProcedureDressUpScene>());
    }
}
