/*
 * Drives the reward chest and the smaller reward effects through taps and simulated time. The
 * chest tests share one pattern: ShowChestReward opens the dialog, taps or waiting carry it
 * through revealing and collecting, and a counter in the close callback shows that it ended once.
 * The effects outside the dialog are built alone with Show and judged by their nodes.
 */
namespace Game.Tests.Player;

public sealed class ChestTests : HomeGame
{
    private static ChestRewardDialog Dialog => (ChestRewardDialog)GameEntry.UI.GetUIForm(UIFormType.ChestRewardDialog)!;

    private static bool ChestIsOpen => IsOpen(UIFormType.ChestRewardDialog);

    /// <summary>
    /// Split returns three arcs, joined here by bars. In the first case 4 and 5 go to the middle
    /// arc, 3001 stands between 3 and 2 at the top, and 1 is left for the last. Without rewards
    /// three empty arcs remain, hence "||".
    /// </summary>
    [Fact]
    public void Tools_take_the_middle_arc_and_the_best_reward_the_middle_of_the_top()
    {
        (string Ids, string Arcs)[] cases =
        [
            ("3 2 4 5 3001 1", "3 3001 2|4 5|1"), ("2 3", "3 2||"),
            ("106 108 107 101 2 3 8", "2 3 101|8|108 107 106"), ("", "||"),
        ];
        foreach (var (ids, arcs) in cases)
            Assert.Equal(arcs,
                string.Join('|', ChestArc.Split(Rewards(ids))
                    .Select(static arc => string.Join(' ', arc.Select(static reward => reward.rewardID)))));
    }

    [Fact]
    public void Hammering_on_the_chest_reveals_once_shows_what_was_revealed_and_ends_once()
    {
        var rewards = Rewards("9");
        var reveals = 0;
        var closed = 0;
        var shown = "";
        UIManager.ShowChestReward(rewards, "", ChestBoxType.Gold, () => closed++, revealAction: () =>
        {
            // The reward is replaced during the reveal, so the "+70" expected below proves that
            // the cells are built from the list after this callback, not before.
            rewards[0] = new RewardItem(Constant.Item.Coin, 70);
            return ++reveals > 0;
        });
        // The limit ends the loop if the chest never closes; the assertion on ChestIsOpen then
        // fails instead of the test hanging.
        for (var taps = 0; ChestIsOpen && taps < 200; taps++)
        {
            if (Dialog.Node.Find<ChestRewardItem>() is { } item) shown = item.Text_Base.Text;
            Host.Tap(game.App.Screen.Pixels / 2);
        }
        Assert.Equal((false, 1, "+70", 1), (ChestIsOpen, reveals, shown, closed));
        // Time for a late second call of the close callback to show up.
        Host.Run(1.1f);
        Assert.Equal((1, 100), (closed, ProxyManager.userProxy.Model.CoinCount));
    }

    /// <summary>
    /// Each case takes away something the normal course relies on: consent to the reveal, the
    /// flights, the rewards, or a free MutexEmptyUI. The dialog must still close and report it
    /// once.
    /// </summary>
    [Theory]
    [InlineData("refused")]
    [InlineData("no flights")]
    [InlineData("empty")]
    [InlineData("blocker held")]
    public void A_chest_always_finds_its_end(string why)
    {
        var closed = 0;
        if (why == "blocker held") MutexEmptyUI.StartMutex(null, null);
        UIManager.ShowChestReward(Rewards(why == "empty" ? "" : "3 4"), "", 0, () => closed++, why != "no flights",
            () => why != "refused");
        Host.Run(1.1f);
        Host.Tap("Btn_Show");
        Host.Run(1.2f);
        if (why != "refused") Host.Tap("Collect");
        // Without flights there is nothing to wait for, so the dialog must be closed right after
        // the tap.
        Host.Run(why == "no flights" ? 0 : 1.3f);
        Assert.Equal((false, 1), (ChestIsOpen, closed));
    }

    /// <summary>
    /// The first chest is closed .1 s into its opening. The second is left untouched for 1.5 s,
    /// long enough for leftovers of the first to appear, and must still be shut, without close
    /// button, effect or items.
    /// </summary>
    [Fact]
    public void A_chest_closed_while_it_opens_leaves_nothing_to_the_next()
    {
        UIManager.ShowChestReward(Rewards("2 3 4 5"), "", ChestBoxType.Copper, null);
        Dialog.OnClickShow();
        Host.Run(.1f);
        GameEntry.UI.CloseUIForm(UIFormType.ChestRewardDialog);
        Host.Step();
        UIManager.ShowChestReward(Rewards("2"), "Yours", ChestBoxType.Silver, null);
        Host.Run(1.5f);
        Assert.Equal((true, false, false),
            (Dialog.Skeleton_ChestReward.Shut.Node.Active, Dialog.Btn_Close.Node.Active, Dialog.VFX_C.Active));
        Assert.Empty(Dialog.Node.FindAll<ChestRewardItem>());
    }

    [Fact]
    public void A_second_jump_takes_the_first_chest_away_and_a_single_reward_rises_straight_up()
    {
        var (chest, jump, ended) =
            (Show<Animator>("rewards/Chest"), Show<JumpRewardEffect>("rewards/JumpRewardEffect"), "");
        void Jump(string ids) =>
            jump.ShowJumpBox(chest, 200, RewardChest.Stand, RewardChest.Opening, "opened", Rewards(ids),
                () => ended += ids);
        Jump("2 3 4");
        Host.Run(2.2f);
        // Rounding comes first because a tiny remainder in X would give the middle item a sign of
        // 1 or -1 instead of 0.
        Assert.Equal([1, 0, -1], jump.Node.FindAll<JumpRewardItem>()
            .Select(static item => Math.Sign(MathF.Round(item.Node.LocalPosition.X))));
        Jump("5");
        // This early tap and the one at the end may together report the end only once, and the
        // replaced first jump not at all, so ended is "5".
        Host.Tap(jump.Node);
        Host.Run(2.2f);
        Assert.Single(jump.Node.FindAll<RewardChest>());
        Assert.Equal(jump.FireStartPoint.LocalPosition + new Vector2(0, jump.fireRadius),
            Assert.Single(jump.Node.FindAll<JumpRewardItem>()).Node.LocalPosition);
        Host.Tap(jump.Node);
        Assert.Equal(("5", false), (ended, jump.Node.Active));
    }

    [Fact]
    public void Gathering_tasks_add_up_their_gifts_and_only_a_chest_opens()
    {
        var tasks = GameEntry.DataTable.Rows<DRCollectItemTask>();
        Assert.Equal("3:350 9:1 8:1 11:1",
            string.Join(' ', GatherItemUtils.GetAllRewards(tasks.Take(4)).Select(static sum => $"{sum.id}:{sum.num}")));
        var (cell, opened) = (Show<GatherItemRewardCell>("rewards/GatherItemRewardCell"), "");
        // One cell serves both tasks. Only the callback of task 2 runs, so opened is "2", and the
        // cell hides just when its task is a treasure.
        foreach (var task in tasks.Take(2))
        {
            cell.SetData(task, setIdleStatus: true);
            cell.OpenChest(() => opened += task.Id);
            Host.Run(.5f);
            Assert.Equal(cell.IsTreasure, !cell.Node.Active);
        }
        Assert.Equal(("2", "100"), (opened, cell.rewardTxt.Text));
    }

    [Fact]
    public void A_won_icon_rises_and_fades_and_a_step_without_reward_can_not_be_claimed()
    {
        var icon = Show<RewardIconEffect>("rewards/RewardIconEffect");
        icon.ShowEffect(new RewardItem(Constant.Item.Diamond, 5));
        Host.Run(1.7f);
        Assert.Equal(("+5", 120f, 0f), (icon.m_NumTxt.Text, icon.Node.LocalPosition.Y, icon.group.Alpha));
        var step = Show<CharmRewardSubject>("rewards/CharmRewardSubject");
        step.FillAmount = 1;
        step.Reward = 5;
        step.Claimed = false;
        Assert.True(step.ClaimButton.Node.Active);
        // The reward goes to 0 before the claim is tried, so the setter has to refuse and Claimed
        // stays false.
        step.Reward = 0;
        step.Claimed = true;
        Assert.Equal((false, false), (step.ClaimButton.Node.Active, step.Claimed));
    }

    [Fact]
    public void A_dialog_that_waits_opens_only_after_the_chest()
    {
        MutexEmptyUI.StartMutex(null, null);
        GameEntry.UI.OpenUIForm(UIFormType.RemoveADSOfferDialog);
        UIManager.ShowChestReward(Rewards("3"), "", ChestBoxType.Gold, null);
        // Releasing the mutex would let the waiting offer open, but the chest now holds it back
        // until it is closed.
        MutexEmptyUI.EndMutex();
        Assert.False(IsOpen(UIFormType.RemoveADSOfferDialog));
        Dialog.Close(ignoreFade: true);
        Host.Step();
        Assert.True(IsOpen(UIFormType.RemoveADSOfferDialog));
    }
}
