/*
 * Shortens the wait for a store's batch, paid by a rewarded film or by coins. Refresh draws the
 * batch from the manager's snapshot and closes the dialog when there is none or it is ready. A
 * click goes through TryBeginAcceleration, which asks for permission, locks the dialog and has
 * Hurry do the work, for a film only from its reward callback. Answer then closes the dialog or
 * unlocks it with a refusal. The outcome waits in hurried until OnClose reports it to the caller.
 */
using Payment = LumoGame.DodOvavProductionAccelerationPayment;

namespace LumoGame;

/// <summary>Hurries a store's batch into the warehouse, for a film or for coins.</summary>
public sealed class DodOvavProductionAccelerateDialog : BaseDialog
{
    private const string TextFailed = "30117", TextWatch = "1029603";
    private const int Purse = (int)MainPageUI.TopBarItemIndex.Coin;

    public DodOvavFloor Store = null!;
    public Image Img_Product = null!;
    public CountdownLabel Countdown = null!;
    public PriceButton Btn_Advertisement = null!, Btn_Coin = null!;
    public Label Txt_AdvertisementCount = null!;

    private Data? data;
    private bool hurried;

    /// <param name="OnClosed">Told whether it was hurried.</param>
    public sealed record Data(int FloorId, Action? OnProductionAccelerated, Action<bool>? OnClosed);

    private static DodOvavManager Mall => DodOvavManager.Instance;

    // A film that is being watched ends first.
    public override void OnTurned()
    {
        // Usable is also false while paid coins fly, so a turn cannot redraw or close the dialog
        // in the middle of a payment.
        if (Usable) Refresh();
    }

    protected override void OnInit(object? userData)
    {
        base.OnInit(userData);
        Btn_Advertisement.Button.Clicked.Add(() => TryBeginAcceleration(Payment.Advertisement));
        Btn_Coin.Button.Clicked.Add(() => TryBeginAcceleration(Payment.Coin));
    }

    protected override void OnOpen(object? userData)
    {
        base.OnOpen(userData);
        data = userData as Data;
        hurried = false;
        Refresh();
    }

    protected override void OnClose(bool isShutdown, object? userData)
    {
        base.OnClose(isShutdown, userData);
        // Both fields are copied and emptied before the callbacks run, so a callback that opens
        // this dialog again does not get its new state wiped.
        var (closed, done) = (data, hurried);
        data = null;
        hurried = false;
        // A shutdown tells nobody. Otherwise OnProductionAccelerated comes first and only after a
        // success, while OnClosed follows in either case.
        if (isShutdown || closed is null) return;
        if (done) closed.OnProductionAccelerated?.Invoke();
        closed.OnClosed?.Invoke(done);
    }

    /// <summary>Closes when there is nothing to hurry.</summary>
    private void Refresh()
    {
        if (data is null || !Mall.TryGetProductionAccelerationSnapshot(data.FloorId, out var state)
            || state.Production.IsReady)
        {
            Close(ignoreFade: true);
            return;
        }
        var batch = state.Production;
        Store.Open(batch.FloorConfig, DodOvavFloorState.Completed, batch.FloorConfig.CompleteProgress);
        Img_Product.Sprite = MallArt.Product(batch.ProductConfig);
        // The seconds left are computed anew at each call: ready at 1000 and now 940 gives 60. The
        // function keeps the batch of this Refresh, so a changed batch needs another Refresh.
        Countdown.Follow(() => batch.ReadyAtUnixSeconds - TimeUtils.GetTimeStamp_Double());
        // With 2 of 3 films used the button stays and the label reads 2/3; at 3/3 it goes, and
        // coins remain as the way to pay.
        Btn_Advertisement.Node.Active = state.DailyAdvertisementUsed < state.DailyAdvertisementLimit;
        Btn_Advertisement.ShowAd(TextWatch);
        Btn_Coin.ShowCoins(state.CoinCost);
        Txt_AdvertisementCount.Text = $"{state.DailyAdvertisementUsed}/{state.DailyAdvertisementLimit}";
    }

    private void TryBeginAcceleration(Payment payment)
    {
        // Asked before the dialog is locked, so a refusal leaves it usable.
        if (!Mall.CanAccelerateProduction(data!.FloorId, payment, out var refusal))
        {
            Refuse(refusal);
            return;
        }
        Usable = false;
        if (payment != Payment.Advertisement)
        {
            Answer(payment, Hurry(data.FloorId, payment));
            return;
        }
        // The floor's id is copied because OnClose may empty data while the film runs, and the
        // reward must still reach the right store.
        var (floorId, goOn) = (data.FloorId, WhileOpen(GoOn));
        // Shared by the two callbacks below: the reward writes Hurry's answer here, and Answer
        // reads it when its turn comes.
        var result = DodOvavProductionAccelerateResult.Success;
        AdManager.Instance.ShowRewardedAD(AdsTuKey.AD_dodovav_production_accelerate, () =>
        {
            result = Hurry(floorId, payment);
            return [];
        }, InOpenForm(() => Answer(payment, result)), _ => goOn());
    }

    /// <summary>There was no film, or no end of it. The batch may have become ready meanwhile.</summary>
    private void GoOn()
    {
        Usable = true;
        Refresh();
    }

    /// <summary>What has become ready during the film is fetched.</summary>
    private static DodOvavProductionAccelerateResult Hurry(int floorId, Payment payment)
    {
        Mall.TryAccelerateProduction(floorId, payment, out var result);
        // A batch that became ready before the payment took hold is collected instead, and that
        // counts as success. If collecting fails too, AlreadyReady is returned and Refuse shows
        // the general failure message.
        return result == DodOvavProductionAccelerateResult.AlreadyReady && Mall.TryCollectProduction(floorId, out _)
            ? DodOvavProductionAccelerateResult.Success
            : result;
    }

    private void Answer(Payment payment, DodOvavProductionAccelerateResult result)
    {
        // Must be set before any Close, because OnClose reads it to tell the caller. With coins
        // the batch is already hurried here, and closing only waits for the flight to end.
        hurried = result == DodOvavProductionAccelerateResult.Success;
        if (!hurried)
        {
            Usable = true;
            Refuse(result);
        }
        else if (payment == Payment.Coin && UIManager.TryGetMainUITop(Purse, out var purse))
            TrailPlayUI.Instance.ShowTaskCoin(purse, Btn_Coin.Sign.Node, consume: true, () => Close(ignoreFade: true));
        else Close(ignoreFade: true);
    }

    private void Refuse(DodOvavProductionAccelerateResult refusal)
    {
        // A spent film limit needs no message: Refresh reads the new count and hides the film
        // button.
        if (refusal == DodOvavProductionAccelerateResult.InsufficientCoin)
            UIManager.OpenNotEnoughCoinDialog(UIFormType.DodOvavProductionAccelerateDialog);
        else if (refusal == DodOvavProductionAccelerateResult.AdvertisementLimitReached) Refresh();
        else UIManager.ToastLocalized(TextFailed);
    }
}
