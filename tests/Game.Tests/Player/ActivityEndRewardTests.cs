/*
 * Opens the end-of-activity reward dialog with chosen rewards and reads the outcome from the live
 * node tree: cell widths, cell texts and whether the dialog still exists. Both tests count the
 * calls of CloseAction, since the dialog must report its end exactly once, whether a tap or an
 * empty list closes it.
 */
namespace Game.Tests;

public sealed class ActivityEndRewardTests : HomeGame
{
    private ActivityEndRewardDialog? Dialog => GameEntry.UI.GetForms<ActivityEndRewardDialog>().FirstOrDefault();

    /// <summary>
    /// Sizes gives the widths of the cells with a bar between rows, so "100|100 100|" is one cell,
    /// then two, then an empty third row. Texts gives the order of display, which isn't the order
    /// of input: in the second case 3:100 is passed last and shown first.
    /// </summary>
    [Theory]
    [InlineData("3:500", "140||", "+500")]
    [InlineData("4:1 5:2 3:100", "100|100 100|", "+100 x1 x2")]
    [InlineData("101:5400 106:600 3:100 2:5 4:1", "64 64 64 64|64|", "+100 +5 1h30min 10min x1")]
    [InlineData("3001:1 3003:1 3002:1", "100|100 100|", "x1 x1 x1")]
    public void Rewards_stand_in_rows_and_are_left_by_the_button(string items, string sizes, string texts)
    {
        var closed = 0;
        var style = new EndRewardPanelStyle { titleTextId = 30737, contentTextId = 30969 };
        Open(new EndRewardPanelData
        {
            rewardList = [.. items.Split(' ').Select(Item)], style = style, CloseAction = () => closed++
        });
        Host.Run(.5f);
        var dialog = Dialog!;
        var shown = dialog.Rect_Vertical1.Node.Active ? dialog.Rect_Vertical1 : dialog.Rect_Vertical2;
        var rows = shown.Rows.Select(static row => row.Node).ToList();
        Assert.Equal(sizes, string.Join('|',
            rows.Select(static row =>
                string.Join(' ', row.Children.Where(static cell => cell.Active).Select(static cell => cell.Width)))));
        Assert.Equal(1, shown.Node.Scale);
        Assert.Equal(texts, string.Join(' ',
            rows.SelectMany(static row => row.Children).Where(static cell => cell.Active)
            .Select(static cell => cell.Get<PurchaseSuccessCell>()!.Txt.Text)));
        Host.Tap(dialog.Btn_Close.Node);
        Host.Run(1.5f);
        // Rewards 3001 to 3003 lead on to a second dialog, which has to be played through before
        // the close is counted.
        Assert.Equal(items.StartsWith("3001"), IsOpen(UIFormType.DecorationPackRewardDialog));
        game.Play("open-packs, wait 1");
        Assert.Equal((1, false), (closed, Dialog.Alive()));
    }

    [Fact]
    public void Without_rewards_it_closes_by_itself()
    {
        var closed = 0;
        Open(new EndRewardPanelData
        {
            rewardList = [], style = new EndRewardPanelStyle(), CloseAction = () => closed++
        });
        Host.Run(.1f);
        Assert.Equal((1, false), (closed, Dialog.Alive()));
    }

    private static void Open(EndRewardPanelData data) =>
        GameEntry.UI.OpenUIForm(UIFormType.ActivityEndRewardDialog, data);

    private static RewardItem Item(string text) =>
        new() { rewardID = int.Parse(text.Split(':')[0]), rewardNum = int.Parse(text.Split(':')[1]) };
}
