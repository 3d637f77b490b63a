/*
 * Makes a last offer for the whole plan. The offer is marked as shown as soon as it opens, and the
 * dialog closes at once if it isn't due or the shop has no row for it. A purchase closes it as
 * well, through AskMoney or, if it arrives late, through OnBoughtLate.
 */
namespace LumoGame;

public sealed class FortuneBoostLastChanceDialog : PanelDialog<FortuneBoostLastChancePanel>;

/// <summary>Offers a plan once more whose steps were all reached, but which was never unlocked.</summary>
public sealed class FortuneBoostLastChancePanel : DialogPanel
{
    public FortuneBoostSums Sums = null!;
    public PriceButton Btn_Purchase = null!;
    public Button GiveUpButton = null!;

    private static FortuneBoostManager Boost => FortuneBoostManager.Instance;

    public override void OnOpen(object? userData)
    {
        // Read before the mark is set, since marking may change the answer.
        var isDue = Boost.IsLastChanceDue;
        if (isDue) Boost.MarkLastChanceShown();
        if (!isDue || Boost.GetDRShop() is not { } row)
        {
            Dialog.Close(ignoreFade: true);
            return;
        }
        Sums.Show(Boost.PlanRewards);
        Btn_Purchase.AskMoney(row, FortuneBoostManager.PurchaseSource, shown: Dialog.AnimaClose);
    }

    public override void OnBoughtLate()
    {
        if (Boost.WasBought) Dialog.AnimaClose();
    }

    public override void OnClosed() => FBAndPBManager.Instance.SetActivityIntevralTime();

    protected override void OnCreated() => GiveUpButton.Clicked.Add(OnCloseButton);
}
