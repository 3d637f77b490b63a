/*
 * Follows rewards from the record through popup and flight to the counter in the hub. Two amounts
 * are kept apart throughout: the coins that the model or store holds, and the number that the
 * counter shows, which may lag behind until a flight lands. The tests drive frames through
 * game.Host, press buttons in between, and check that each reward is given once, each callback
 * runs once and no node is left over. A new player has 100 coins, which is the base of the
 * expected sums.
 */
namespace Game.Tests.Player;

public sealed class RewardTests : HomeGame
{
    /// <summary>
    /// Looked up anew on each use, so it is null once the form is gone and may be another popup
    /// later.
    /// </summary>
    private static PurchaseSuccessDialog? Popup =>
        GameEntry.UI.GetUIForm(UIFormType.PurchaseSuccessDialogExp) as PurchaseSuccessDialog;

    private static Node CoinIcon => RewardCounters.OfHub().Coin!;

    private static string ShownCoins => CoinIcon.FindUp<CurrencyCell>()!.Txt.Text;

    [Fact]
    public void A_waiting_reward_is_there_exactly_once_after_a_kill_between_any_two_frames()
    {
        static string Saved(Store store) =>
            $"{SavedRecord.Read<UserModel>(store.GetString("UserProxy"))!.CoinCount} "
                + $"{store.GetInt("num_candy_boosters_0")} {store.Has("gift")}";
        RewardItemGroup.RecordReward("gift", ItemManager.String2RewardList("3:500,4:2"));
        var states = new List<string>();
        for (var frame = 0; frame < 240; frame++)
        {
            // The second request comes while the first is still being shown and must not pay
            // again.
            if (frame is 5 or 20) RewardItemGroup.GainRecordReward("gift");
            if (frame == 60) Popup!.OnGetClick();
            game.Host.Step();
            // The store is read after each frame because a kill would leave just that. Coins,
            // boosters and the waiting record have to change in the same frame, so two states are
            // all that may appear.
            states.Add(Saved(game.App.Store));
        }
        Assert.Equal(["100 0 True", "600 2 False"], states.Distinct());
    }

    [Fact]
    public void Collected_coins_are_counted_when_they_land_and_leave_nothing_behind()
    {
        var (closed, things, shown) = (0, TrailPlayUI.Instance.Node.ChildCount, new List<string>());
        UIManager.PopRewards("", "test", ItemManager.String2RewardList("15:1,3:600,101:60,5:1"), () => closed++);
        game.Host.Run(1);
        game.Host.Tap(Popup!.GetButton.Node);
        // A second click right after the tap; the reward and the callback must still come once.
        Popup.OnGetClick();
        game.Host.RunUntil(() =>
        {
            // The condition never holds, so this samples the counter for the full 3 seconds. Only
            // 100 and 700 may appear, with no steps in between.
            shown.Add(ShownCoins);
            return false;
        }, 3);
        Assert.Equal("100 700", string.Join(' ', shown.Distinct()));
        Assert.Equal((1, false, things), (closed, Popup.Alive(), TrailPlayUI.Instance.Node.ChildCount));
    }

    [Fact]
    public void The_coins_of_a_level_land_without_giving_away_those_that_wait_for_their_popup()
    {
        var landed = false;
        // The model holds 353 at once, without telling the counter. When the flight of 53 lands,
        // the counter must not have jumped to that sum, which includes the 200 still waiting for
        // their popup.
        ProxyManager.userProxy.AddCoin(53 + 200, notify: false);
        TrailPlayUI.Instance.ShowRewardAnim(Constant.Item.Coin, 53, () => landed = true);
        Assert.True(game.Host.RunUntil(() => landed, 2.1f));
        Assert.Equal("100", ShownCoins);
    }

    [Theory]
    [InlineData("3:5", "140||")]
    [InlineData("4:1,3:5,77:1,6001:1", "100 100|100|")]
    [InlineData("102:60,4:1,3:5,3001:1", "64|64|64 64")]
    public void Rewards_stand_in_the_rows_of_their_kind_also_in_a_popup_that_was_used_before(string rewards,
        string sides)
    {
        UIManager.PopRewards("", "test", ItemManager.String2RewardList("2:1,3:1,5:1,6:1,9:1"),
            overrideExitAnimation: false);
        Popup!.OnGetClick();
        game.Host.Step();
        UIManager.PopRewards("", "test", ItemManager.String2RewardList(rewards));
        game.Host.Step();
        // Only active cells count, since the popup used before may leave hidden ones behind. In
        // these cases cells are 140 wide when one row is filled, 100 for two and 64 for three.
        Assert.Equal(sides, string.Join('|', Popup!.verticalContent.Rows.Select(static row =>
            string.Join(' ', row.Node.Children.Where(static cell => cell.ActiveInTree)
                .Select(static cell => cell.Width)))));
    }

    [Fact]
    public void A_popup_stays_while_it_is_refused_and_one_closed_in_its_flights_does_not_close_the_next()
    {
        var (agreed, closed) = (false, 0);
        UIManager.PopRewards("", "test", [new RewardItem(3, 1)], () => closed++, confirmAction: () => agreed);
        Popup!.OnGetClick();
        Assert.True(Popup.panel.Active);
        agreed = true;
        Popup.OnGetClick();
        // Closes the form while its rewards are still flying. What the first popup has left to do
        // must neither call its callback twice nor hide the popup opened next.
        GameEntry.UI.CloseUIForm(UIFormType.PurchaseSuccessDialogExp);
        game.Host.Run(.2f);
        UIManager.PopRewards("", "test", [new RewardItem(2, 1)]);
        game.Host.Run(2);
        Assert.Equal((1, true), (closed, Popup is { panel.ActiveInTree: true }));
    }

    [Fact]
    public void Coins_of_the_small_popup_are_saved_first_and_counted_last()
    {
        var closed = 0;
        CommonRewardDialog.ShowDialog(0, 200, "task_list", () => closed++);
        game.Host.Run(1);
        // The 200 coins are already in the model while the counter waits for the tap and the
        // flight.
        Assert.Equal((300, "100"), (ProxyManager.userProxy.Model.CoinCount, ShownCoins));
        game.Host.Tap("TapToContinue", 2);
        game.Host.Run(2.5f);
        Assert.Equal((300, "300", 1), (ProxyManager.userProxy.Model.CoinCount, ShownCoins, closed));
    }

    [Theory]
    [InlineData(new int[0], "")]
    [InlineData(new[] { 9, 4, 3, 2 }, "3 2 9|4")]
    [InlineData(new[] { 9, 4 }, "9|4")]
    [InlineData(new[] { 9, 4, 11 }, "4|9 11")]
    public void The_list_popup_shows_older_entries_by_their_groups(int[] ids, string rows)
    {
        var closed = 0;
        UIManager.PopRewards("", [.. ids.Select(static id => new OldItemData { id = id, num = 1 })], () => closed++,
            options: (CommonRewardsOptions)14);
        game.Host.Run(.5f);
        var dialog = (CommonRewardsDialog)GameEntry.UI.GetUIForm(UIFormType.CommonRewardsDialog)!;
        // Neither the order given nor a fixed row per kind decides: 9, 4, 3, 2 becomes 3 2 9 above
        // 4, and adding 11 to 9 and 4 moves 9 from the first row to the second.
        Assert.Equal(rows, string.Join('|',
            dialog.itemCells.HorizonCellList.Select(static row =>
                string.Join(' ', row.SlotRewards.Select(static cell => cell.itemData!.rewardID)))));
        game.Host.Tap(dialog.GetButton.Node);
        game.Host.Run(1.5f);
        Assert.Equal(1, closed);
    }

    [Theory]
    [InlineData(true, 4, 1.9)]
    [InlineData(false, 6, 2.3)]
    public void A_flight_ends_in_its_time_also_when_its_target_is_gone(bool consume, int copies, double seconds)
    {
        var (arrivals, ended, start) = (new List<int>(), false, game.App.Clock.Now);
        var target = new Node("Target", CoinIcon);
        TrailPlayUI.Instance.ShowCoin(CoinIcon.Root, target, consume, () => ended = true,
            ReachTargetBlock: arrivals.Add);
        // The target goes before any frame has run. All copies must still report their arrival in
        // order and the end must come on time, or whoever waits for it would hang.
        target.Destroy();
        game.Host.RunUntil(() => ended, 5);
        Assert.Equal(Enumerable.Range(0, copies), arrivals);
        Assert.Equal(seconds, game.App.Clock.Now - start, .05);
    }

    [Fact]
    public void A_counter_that_two_flights_have_raised_comes_down_after_the_last()
    {
        var depth = CoinIcon.GetOrAdd<UIDepth>();
        depth.order = 3;
        TrailPlayUI.Instance.ShowCoin(CoinIcon.Root, CoinIcon, false);
        game.Host.Run(.5f);
        TrailPlayUI.Instance.ShowCoin(CoinIcon.Root, CoinIcon, false);
        game.Host.Run(1.5f);
        // The first flight is 2 seconds old and the second 1.5, which still needs the raised
        // order. Half a second later the second is 2 seconds old too, and the order must return to
        // 3, not to the raised value that the second flight found.
        Assert.Equal(202, depth.order);
        game.Host.Run(.5f);
        Assert.Equal((3, Matrix3x2.Identity), (depth.order, CoinIcon.Look));
    }

    [Fact]
    public void An_effect_keeps_its_order_around_its_canvas_however_often_that_moves()
    {
        var canvas = new Node("Form").Add<Canvas>();
        var parts = new[] { -5, -5, -2, 0, 3, 3, 10 }.Select(order =>
        {
            var part = new Node("Part", canvas.Node).Add<Image>();
            part.Order = order;
            return part;
        }).ToArray();
        var depth = canvas.Node.Add<UIEffectDepth>();
        foreach (var order in new[] { 100, 20100 })
        {
            canvas.Order = order;
            depth.Refresh();
        }
        // Distinct orders are ranked around the canvas: -5 and -2 go to 2 and 1 below it, 0, 3 and
        // 10 to 1, 2 and 3 above, and equals stay equal. The second Refresh must start from the
        // first orders, for those set around 100 are all positive and would all land above.
        Assert.Equal([20098, 20098, 20099, 20101, 20102, 20102, 20103], parts.Select(static part => part.Order));
    }
}
