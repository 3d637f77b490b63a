using Merge;

namespace LumoGame;

/// <summary>
/// Opens the store of a finished floor: what is left on its board and of its pass is paid, and the opening booked, all
/// in one frame. The building shows it then.
/// </summary>
public sealed class FloorFinish : MergePart
{
    private const string TextBoard = "31417", TextPass = "31559";

    public Button Open = null!;

    private List<RewardItem> leftOver = [], ofPass = [];

    public void Show(bool full) => Open.Node.Active = Open.Interactable = full;

    public override void Stop()
    {
        leftOver = [];
        ofPass = [];
    }

    protected override void OnCreated() => Open.Clicked.Add(OnClickStoreOpening);

    private void OnClickStoreOpening()
    {
        if (Panel.Floor is not { } floor || !Mall.RequestCurrentFloorStoreOpening()) return;
        Lock(true);
        var data = new DodOvavShopCompletedDialog.Data(floor, OnShopCompletedDialogClosed);
        if (GameEntry.UI.OpenUIForm(UIFormType.DodOvavShopCompletedDialog, data, isEnQueue: false) is null)
            OnShopCompletedDialogClosed();
    }

    /// <summary>The boxes that the player keeps are shown among what she gets.</summary>
    private void OnShopCompletedDialogClosed()
    {
        if (Panel.Floor is null) return;
        leftOver = Board.SettleCurrentShopItems();
        var boxes = Board.GiftBoxCount
            + leftOver.Where(static reward => reward.rewardID == Constant.Item.MergeGiftBox)
                .Sum(static reward => (long)reward.rewardNum);
        List<RewardItem> shown = [.. leftOver];
        if (boxes > 0) shown.Add(new RewardItem(Constant.Item.MergeGiftBox, (int)Math.Min(boxes, int.MaxValue)));
        if (!Pop(shown, MergeSettlement.RewardSource, TextBoard, ShowFinalPassRewards, Book) && Book())
            ShowFinalPassRewards();
    }

    /// <summary>The pass pays only before the opening is booked.</summary>
    private bool Book()
    {
        if (Panel.Floor is not { Id: var id }) return false;
        // A floor whose board can't be read has nothing left, and opens all the same.
        if (Board.IsEntryShop && !Board.TryClaimCurrentShopSettlementRewards(leftOver))
            return Fail("Commit Merge endgame settlement rewards failed.");
        // A second try finds nothing left there, and still shows what the first was given.
        if (DodOvavMergePassManager.Instance.TryClaimFinalRewards(id, out var rewards)) ofPass.AddRange(rewards);
        return Mall.TryCommitCurrentFloorStoreOpening(id) || Fail($"Commit DodOvav store opening failed. FloorId:{id}");
    }

    private bool Fail(string error)
    {
        Log.Error(error);
        Lock(false);
        return false;
    }

    private void ShowFinalPassRewards()
    {
        if (Panel.Floor is not null
            && !Pop(ofPass, DodOvavMergePassManager.ClaimRewardSource, TextPass, CompleteStoreOpeningRewards, null))
            CompleteStoreOpeningRewards();
    }

    private void CompleteStoreOpeningRewards()
    {
        if (Panel.Floor is null) return;
        if (UIManager.TryGetMainPageUI(out var hub)) hub.RemoveHighlightTopBar();
        Panel.Close();
    }

    private void Lock(bool locked)
    {
        Open.Interactable = !locked;
        Panel.Blocks.Set(MergeInputBlockReason.Closing, locked);
        Board.SetInputEnabled(!locked);
    }

    private static bool Pop(List<RewardItem> rewards, string source, string text, Action closed, Func<bool>? confirm) =>
        rewards.Count > 0 && UIManager.PopRewards("", source, rewards, closed, isEnQueue: false,
            titleStyle: PurchaseSuccessDialog.RewardTitleStyle.DodOvavReward, autoHideTop: false, skipClaimReward: true,
            confirmAction: confirm, turnReward: true, dodOvavContent: text) is not null;
}
