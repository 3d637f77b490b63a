/*
 * Lets a script open the different reward dialogs by name. Most acts turn their words into reward
 * items through Read and pass them to one dialog, often under the shared Title; Purse takes two
 * plain amounts instead.
 */
namespace LumoGame;

/// <summary>Opens the dialogs that many features share, with rewards such as <c>3:100 4:1</c>.</summary>
internal static class RewardActs
{
    private const string Source = nameof(Script);
    /// <summary>
    /// Ids of localized texts: the ending dialog takes the ids themselves, the others the text that
    /// Title looks up.
    /// </summary>
    private const int TextTitle = 30737, TextContent = 30969;

    /// <summary>
    /// Looked up at each use and not stored, so it is not fixed before the texts are loaded.
    /// </summary>
    private static string Title => $"{TextTitle}".ToLocalizedString();

    [Act("reward-popup", "grants rewards in the popup")]
    private static void Popup(string[] rewards) => UIManager.PopRewards(Title, Source, Read(rewards));

    [Act("reward-list", "shows rewards in the older dialog")]
    private static void List(string[] rewards) => GameEntry.UI.OpenUIForm(
        UIFormType.CommonRewardsDialog, new CommonRewardsData { TitleStr = Title, ItemDatas = Read(rewards) });

    [Act("reward-purse", "grants diamonds and coins in their dialog")]
    private static void Purse(int diamonds, int coins) => CommonRewardDialog.ShowDialog(diamonds, coins, Source);

    [Act("reward-chest", "shows rewards in a chest")]
    private static void Chest(string[] rewards) => UIManager.ShowChestReward(Read(rewards), Title, default, null);

    /// <summary>
    /// Half of the screen's size is its centre: 1080 by 1920 puts the bubble at 540, 960.
    /// </summary>
    [Act("reward-tip", "shows rewards in a bubble")]
    private static void Tip(Script script, string[] rewards) =>
        UIManager.ShowBoxTips(Read(rewards), new Vector2(script.App.Screen.Width, script.App.Screen.Height) / 2);

    [Act("reward-ending", "shows rewards as those of an event that has ended")]
    private static void Ending(string[] rewards) =>
        GameEntry.UI.OpenUIForm(UIFormType.ActivityEndRewardDialog, new EndRewardPanelData
        {
            rewardList = Read(rewards),
            style = new EndRewardPanelStyle { titleTextId = TextTitle, contentTextId = TextContent },
        });

    /// <summary>
    /// Makes one item from each word, in the order given; no words give an empty list, not null.
    /// </summary>
    private static List<RewardItem> Read(string[] rewards) => [.. rewards.Select(ItemManager.String2Reward)];
}
