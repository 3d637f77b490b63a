/*
 * Lets the player replace the customer at one counter, paying with a free swap, a film or coins.
 * OnOpen notes the slot and the serial id of its order, and each way of paying ends in the static
 * Swap, which checks that id before it asks the manager. Answer then closes the dialog on success,
 * while Refuse makes it usable again and tells or redraws. Usable is false while a payment is
 * under way, which also keeps change events from redrawing or closing the dialog in the middle of
 * it.
 */
namespace LumoGame;

/// <summary>
/// Another customer instead of this one: for nothing a few times a day, then for a film or for coins.
/// </summary>
public sealed class DodOvavOrderRefreshDialog : BaseDialog
{
    private const string TextFree = "31470", TextPaid = "31506", TextFailed = "30117";
    private const int CoinCell = (int)MainPageUI.TopBarItemIndex.Coin;

    public OrderCustomer Customer = null!;
    public Label Explanation = null!, FilmsText = null!;
    public Button FreeButton = null!;
    public PriceButton FilmButton = null!, CoinButton = null!;
    public Node Paid = null!;

    private Data? data;
    private int orderId;

    private static DodOvavManager Mall => DodOvavManager.Instance;

    /// <summary>
    /// Read afresh on each use, so the price shown and the price checked both follow the current
    /// snapshot; a negative cost counts as 0.
    /// </summary>
    private static int CoinCost => Math.Max(0, Mall.GetOrderProgressSnapshot().RefreshCoinCost);

    protected override void OnInit(object? userData)
    {
        base.OnInit(userData);
        FreeButton.Clicked.Add(() => Swap(DodOvavOrderManualRefreshType.Free));
        FilmButton.Button.Clicked.Add(WatchFilm);
        CoinButton.Button.Clicked.Add(PayCoins);
    }

    protected override void OnOpen(object? userData)
    {
        base.OnOpen(userData);
        data = (Data)userData!;
        if (Mall.TryGetOrderSlotSnapshot(data.SlotId, out var order)) Customer.Show(order);
        // The slot stays the same when its customer changes, so only the serial id tells whether
        // the one on show is still there.
        orderId = order.OrderSerialId;
        AddEventListener(Constant.Event.OnDodOvavOrderChanged, _ => Refresh());
        Draw();
    }

    protected override void OnClose(bool isShutdown, object? userData)
    {
        data = null;
        base.OnClose(isShutdown, userData);
    }

    /// <summary>The hour may have taken the customer along, and a new day has a free swap.</summary>
    private void Refresh()
    {
        // During a payment the outcome is left to Answer or GoOn; GoOn calls this again to catch
        // up.
        if (!Usable) return;
        if (HasLeft(data!.SlotId, orderId)) Close(ignoreFade: true);
        else Draw();
    }

    private void Draw()
    {
        var today = Mall.GetOrderProgressSnapshot();
        // With a limit of 3, two used swaps leave the free button up; the third brings the paid
        // choices instead. Films are capped for display: 7 used of 5 reads "5/5" and hides the
        // film button.
        var isFree = today.DailyFreeRefreshUsed < today.DailyFreeRefreshLimit;
        var films = Math.Max(0, today.DailyAdRefreshLimit);
        Explanation.TextKey = isFree ? TextFree : TextPaid;
        FreeButton.Node.Active = isFree;
        Paid.Active = !isFree;
        FilmButton.Node.Active = today.DailyAdRefreshUsed < films;
        FilmsText.Text = $"{Math.Min(today.DailyAdRefreshUsed, films)}/{films}";
        FilmButton.ShowAd();
        CoinButton.ShowCoins(CoinCost);
    }

    private void WatchFilm()
    {
        Usable = false;
        // Slot and customer are copied because OnClose sets data to null, and the reward callback
        // must not depend on the dialog still being open.
        var (slot, customer, goOn) = (data!.SlotId, orderId, WhileOpen(GoOn));
        // The reward callback overwrites this before Answer reads it, and returns an empty list
        // since the swap itself is the reward.
        var result = DodOvavOrderRefreshResult.Success;
        AdManager.Instance.ShowRewardedAD(AdsTuKey.AD_dodovav_order_refresh, () =>
        {
            result = Swap(slot, customer, DodOvavOrderManualRefreshType.Advertisement);
            return [];
        }, InOpenForm(() => Answer(result)), _ => goOn());
    }

    /// <summary>There was no film, or no end of it. A new day may have begun meanwhile.</summary>
    private void GoOn()
    {
        Usable = true;
        Refresh();
    }

    private void PayCoins()
    {
        // Checked before the coins fly, so that no coins are seen leaving when there are too few.
        // The manager's own result still decides once they arrive.
        if (ProxyManager.userProxy.Model.CoinCount < CoinCost)
        {
            Refuse(DodOvavOrderRefreshResult.InsufficientCoin);
            return;
        }
        Usable = false;
        var pay = WhileOpen(() => Swap(DodOvavOrderManualRefreshType.Coin));
        if (!UIManager.TryGetMainUITop(CoinCell, out var counter))
        {
            pay();
            return;
        }
        TrailPlayUI.Instance.ShowTaskCoin(counter, CoinButton.Sign.Node, consume: true, ReachTargetBlock: arrival =>
        {
            // Only the arrival numbered 0 pays; paying on every arrival would ask for several
            // swaps.
            if (arrival == 0) pay();
        });
    }

    /// <summary>An hour has struck, and somebody else stands there now.</summary>
    private static bool HasLeft(int slot, int customer) =>
        !Mall.TryGetOrderSlotSnapshot(slot, out var order) || order.OrderSerialId != customer;

    private static DodOvavOrderRefreshResult Swap(int slot, int customer, DodOvavOrderManualRefreshType payment)
    {
        // If the customer has already gone, the manager is not asked and nothing is paid. Success
        // is returned because the player has somebody new anyway, and it closes the dialog.
        if (HasLeft(slot, customer)) return DodOvavOrderRefreshResult.Success;
        Mall.TryRefreshOrder(slot, payment, out var result);
        return result;
    }

    private void Swap(DodOvavOrderManualRefreshType payment)
    {
        Usable = false;
        Answer(Swap(data!.SlotId, orderId, payment));
    }

    private void Answer(DodOvavOrderRefreshResult result)
    {
        if (result == DodOvavOrderRefreshResult.Success) Close(ignoreFade: true);
        else Refuse(result);
    }

    private void Refuse(DodOvavOrderRefreshResult result)
    {
        Usable = true;
        // A limit that turns out to be used up changes which buttons apply, so a redraw is the
        // answer and no message is needed.
        if (result is DodOvavOrderRefreshResult.FreeLimitReached or DodOvavOrderRefreshResult.AdLimitReached) Draw();
        else if (result == DodOvavOrderRefreshResult.InsufficientCoin)
            UIManager.OpenNotEnoughCoinDialog(UIFormType.DodOvavOrderRefreshDialog, isShowBottom: false,
                UIFormType.DodOvavOrderDialog);
        else UIManager.ToastLocalized(TextFailed);
    }

    public sealed record Data(int SlotId);
}
