/*
 * Invites the player to baby care: OnOpen starts the countdown, runs the callback passed as user
 * data and fills the reward cells. OnClickGo joins, opens the main dialog if that worked, and
 * closes the invitation either way. FilterRewardList picks the list of kinds by whether
 * decorations are unlocked, and merges the rewards into it.
 */
namespace LumoGame;

public sealed class BabyCareStartDialog : PanelDialog<BabyCareStartPanel>;

/// <summary>The invitation, with all that the five cases pay.</summary>
public sealed class BabyCareStartPanel : DialogPanel
{
    private const int OpeningSound = 3038;
    private const float PopEvery = .15f;

    public RewardItemCell[] rewardItemCells = [];
    public Button Btn_Go = null!;
    public CountdownLabel Txt_Time = null!;

    private static BabyCareManager Care => BabyCareManager.Instance;

    public override void OnOpen(object? userData)
    {
        Txt_Time.Follow(static () => Care.SecondsLeft);
        var rewards = Care.GetActivityRewardList();
        foreach (var cell in rewardItemCells) cell.Node.Active = false;
        // Without rewards the panel stops here, with its cells hidden and the callback, the window
        // event and the sound skipped.
        if (rewards.Count == 0) return;
        (userData as Action)?.Invoke();
        foreach (var (index, (cell, reward)) in rewardItemCells.Zip(FilterRewardList(rewards)).Index())
        {
            cell.RefreshUI(reward);
            // The argument grows by .15 a cell: .15, .3, .45.
            cell.Node.PopIn(PopEvery * (index + 1));
        }
        TLog.Baby_Care_Window_Show();
        GameEntry.Sound.PlaySound(OpeningSound);
    }

    protected override void OnCreated() => Btn_Go.Clicked.Add(OnClickGo);

    private static List<RewardItem> FilterRewardList(List<RewardItem> rewards)
    {
        var hasAlbum = DecorationManager.Instance.IsDecorationUnLock();
        var kinds = hasAlbum ? BabyCareManager.REWARD_LIST_PACK : BabyCareManager.REWARD_LIST_NO_PACK;
        return ItemManager.MergeRewardList(ItemManager.String2RewardList(kinds), rewards, add: false);
    }

    private void OnClickGo()
    {
        Care.ParticipateActivity();
        if (Care.IsParticipate) BabyCareMainDialog.Open(isEnQueue: false);
        Dialog.Close(ignoreFade: true);
    }
}
