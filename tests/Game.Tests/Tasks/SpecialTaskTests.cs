/*
 * Plays the tasks that are done in dialogs of their own: the dinner, the mask and the suitcase. A
 * test begins in the situation given to the base constructor unless StartAs puts another in its
 * place; scripts then drive the game, and Open fetches the dialog to be inspected. Expected
 * balances are reckoned from the task table by PriceOf, so a changed price does not upset them.
 */
namespace Game.Tests;

public sealed class SpecialTaskTests() : HomeGame("chapter 4, tasks 4, coins 2000")
{
    private static CharacterModel Saved => ProxyManager.userProxy.Model.CurrentCharacter;

    /// <summary>
    /// An id that is missing from the table adds nothing and one given twice counts once, because
    /// the rows are filtered and not looked up.
    /// </summary>
    private static int PriceOf(params int[] tasks) =>
        GameEntry.DataTable.Rows<DRTasks>().Where(row => tasks.Contains(row.Id)).Sum(static row => row.UnlockCost);

    private static T Open<T>() where T : GuiForm => GameEntry.UI.GetForms<T>().Single();

    [Fact]
    public void The_dinner_is_laid_step_by_step_in_the_chosen_place_and_outlasts_a_kill()
    {
        game.Play("task 3, start-task, choose 2, tap ConfirmBtn");
        Restart();
        game.Play("start-task");

        Assert.Equal("dinnerdinner-base scenes/scenes2-3 rose/rose-2 wine/wine-1 candle/candle-2",
            string.Join(' ', Open<BookDinnerDialog>().SkeletonManager.Shown));
        game.Play($"play-scene, expect coins {2000 - PriceOf(9910, 9920, 9925)}");
    }

    /// <summary>One choice is tried from the beginning, and its button stands where she taps.</summary>
    [Fact]
    public void Whoever_taps_on_after_starting_a_task_confirms_no_choice_unseen()
    {
        // This first run serves to find where the button stands. The game is then started afresh,
        // and the taps below hit that place from the moment the task is begun.
        game.Play("task 3, start-task, until ConfirmBtn, wait 1");
        var place = HeadlessHost.MiddleOf(Host.Named("BottomeBar/Bar/ConfirmBtn"));
        StartAs("chapter 4, tasks 4, coins 2000");
        game.Play("task 3, tap TaskBtn, wait 1");
        Host.Tap(Open<TaskDialog>().TaskCellList.First().ConfirmBtn.Node);
        for (var tap = 0; tap < 9; tap++)
        {
            Host.Tap(place);
            Host.Run(.6f);
        }
        Assert.True(Open<BookDinnerDialog>().BottomeBar!.IsOpen);
    }

    [Fact]
    public void A_step_of_the_dinner_without_a_place_closes_by_itself()
    {
        var confirmed = 0;
        GameEntry.UI.OpenUIForm(UIFormType.BookDinnerDialog, new BookDinnerDialogData
        {
            dinnerProcessType = DressUpManager.DinnerProcessType.DinnerProcessTypeWine,
            ConfirmBlock = () => confirmed++,
        });
        Host.Run(2);

        Assert.Equal((1, false), (confirmed, IsOpen(UIFormType.BookDinnerDialog)));
    }

    [Fact]
    public void Only_the_confirmed_mask_is_kept_and_poured_and_the_feedback_waits_for_the_care()
    {
        StartAs("chapter 9, tasks 5, coins 2000");
        game.Play("start-task, choose 2, choose 3, wait 10");
        Assert.Equal((0, false), (Saved.cacheSpecialSkeletonSkinList.Count, IsOpen(UIFormType.TaskFeedBack)));

        // Stopping between the end of the particles and the feedback is what shows their order; a
        // single wait for TaskFeedBack would not.
        game.Play("tap ConfirmBtn, until BananaParticle, gone BananaParticle");
        Assert.Equal(["Mask/BananaMask"], Saved.cacheSpecialSkeletonSkinList);
        Assert.False(IsOpen(UIFormType.TaskFeedBack));
        game.Play($"until TaskFeedBack, play-scene, expect coins {2000 - PriceOf(9930)}");
    }

    [Fact]
    public void The_suitcase_shuts_after_the_last_thing_and_the_finger_goes_after_the_first()
    {
        StartAs("chapter 6, tasks 6, coins 2000");
        game.Play("start-task, until FingerAnimator, pack");
        var dialog = Open<DifferClickTaskDialog>();
        Assert.False(dialog.FingerAnimator.Active);

        // Three things packed leave no animation playing; the fourth, packed alone, brings the
        // shut one, so the two checks pin it to the last thing.
        game.Play("pack, pack");
        Assert.Null(dialog.SkeletonManager.skeletonGraphic.Current());
        game.Play("pack");
        Assert.Equal(("shut", 5),
            (dialog.SkeletonManager.skeletonGraphic.Current(), dialog.SkeletonManager.Shown.Count));
        game.Play($"play-scene, expect coins {2000 - PriceOf(9940)}");
    }
}
