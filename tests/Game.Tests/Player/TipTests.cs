/*
 * Checks the bubbles that show what a box or a prize holds: which rewards stand in which row, on
 * which side of its place a bubble opens, and whether its arrow still hits that place. Positions
 * are compared in screen pixels, where Y grows upwards. The caller's wish for above or below holds
 * only where there is room; otherwise the bubble has to change sides and stay on the screen.
 */
namespace Game.Tests.Player;

public sealed class TipTests : HomeGame
{
    private Vector2 Pixels => game.App.Screen.Pixels;

    [Fact]
    public void A_box_tip_lists_its_rewards_in_rows_and_points_at_its_place_from_a_side_with_room()
    {
        (string Ids, float X, float Y, bool InTop, string Rows, bool Over)[] cases =
        [
            ("4 2 3 3001", .5f, .5f, true, "3001 3 2 4|", true),
            ("4 5 6 7 8", .12f, .5f, false, "4 5 6|7 8", false),
            ("4 5 6 7 8 9 10", .9f, .95f, true, "4 5 6 7|8 9 10", false),
            ("3", .6f, .04f, false, "3|", true),
        ];
        foreach (var (ids, x, y, inTop, rows, over) in cases)
        {
            // X and Y of a case are shares of the screen. At .95 the wish for above gives way to
            // below, at .04 the one for below to above.
            var (point, closed) = (Pixels * new Vector2(x, y), 0);
            UIManager.ShowBoxTips(Rewards(ids), point, RewardTipsStyle.Red, inTop, () => closed++);
            Host.Run(.6f);
            var bubble =
                Assert.Single(GameEntry.UI.GetUIForm(UIFormType.BoxRewardTipsDialog)!.Node.FindAll<BoxRewardTipsUI>());
            // Up to four rewards share one row here. Five split into 3 and 2 and seven into 4 and
            // 3, so the first row takes the odd one.
            Assert.Equal(rows, $"{Ids(bubble.Trans_GroupA)}|{Ids(bubble.Trans_GroupB)}");
            Assert.InRange(Vector2.Distance(point, ArrowOf(bubble)), 0, 1);
            Assert.Equal(over, HeadlessHost.MiddleOf(bubble.Node).Y > point.Y);
            AssertOnScreen(bubble);
            Host.Tap(point);
            Assert.Equal((1, false), (closed, IsOpen(UIFormType.BoxRewardTipsDialog)));
        }

        static string Ids(Node row) =>
            string.Join(' ', row.FindAll<BoxRewardItemCell>().Where(static cell => cell.Node.ActiveInTree)
                .Select(static cell => cell.itemData!.rewardID));
    }

    [Theory]
    [InlineData("", false)]
    [InlineData("Locked", true)]
    public void A_box_tip_without_rewards_stays_only_for_its_text(string text, bool stays)
    {
        var closed = false;
        GameEntry.UI.OpenUIForm(UIFormType.BoxRewardTipsDialog,
            new BoxRewardTipsDialogData { tips = text, screenPos = Pixels / 2, closeAction = () => closed = true });
        Host.Step();
        // The two values exclude each other: a tip that closes by itself still has to run its
        // closeAction, and one that stays must not.
        Assert.Equal((stays, !stays), (IsOpen(UIFormType.BoxRewardTipsDialog), closed));
    }

    [Fact]
    public void A_panel_tip_keeps_on_the_screen_with_its_arrow_on_the_target()
    {
        var tip = Show<RewardTipsHorizontalUI>("rewards/RewardTipsHorizontalUI");
        // A sibling of the tip, so that the local positions of both can be compared directly.
        var target = new Node("Target", tip.Node.Parent);
        foreach (var (x, y, atTop, over) in new[] { (0, 0, true, true), (140, 0, false, false),
            (-140, 340, true, false), (0, -340, false, true) })
        {
            target.LocalPosition = new Vector2(x, y);
            tip.RefreshContext(Rewards("2 3 4 5"), "Prize", atTop, target, new Vector2(0, 100), new Vector2(0, -90));
            Host.Run(.3f);
            // The offset belongs to the side that was chosen, not the one asked for: at 340 above
            // is wished for, but the tip ends at 340 - 90 = 250.
            Assert.Equal(y + (over ? 100 : -90), tip.Node.LocalPosition.Y, .01f);
            // The bubble may be pushed sideways to fit; its arrow must stay over the target.
            Assert.Equal(target.ToScreen(Vector2.Zero).X, ArrowOf(tip).X, 1f);
            Assert.Equal(over, ArrowOf(tip).Y < HeadlessHost.MiddleOf(tip.Node).Y);
            AssertOnScreen(tip);
        }
        tip.LoadSpriteByName("Pass/ui_Pass_baoxiang_zi_open");
        Assert.EndsWith("purple", tip.Frame.Sprite!.Name);
        // The same tip is used again without rewards: the old cells must go and the purple frame
        // must turn blue again.
        tip.RefreshContext(null, "Soon", true, target, Vector2.Zero);
        Assert.EndsWith("blue", tip.Frame.Sprite!.Name);
        Assert.Empty(tip.Node.FindAll<RewardItemCellV1>());
    }

    private static Vector2 ArrowOf(TipBubble bubble) => bubble.Img_Arrow.Node.ToScreen(Vector2.Zero);

    private void AssertOnScreen(TipBubble bubble)
    {
        // One pixel of slack for rounding. Two opposite corners are enough for an upright bubble.
        var screen = new Box(Vector2.Zero, Pixels).Grow(1);
        Assert.All([bubble.Node.Rect.Min, bubble.Node.Rect.Max],
            corner => Assert.True(screen.Contains(bubble.Node.ToScreen(corner))));
    }
}
