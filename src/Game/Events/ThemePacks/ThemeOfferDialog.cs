namespace LumoGame;

/// <summary>
/// What the four dialogs of the calendar share. They show the phase's record, and close when it ends.
/// </summary>
public abstract class ThemeOfferDialog : BaseDialog
{
    /// <param name="Rows">What the phase sells.</param>
    /// <param name="pos">Which look a theme pack has.</param>
    public sealed record Data(VibeThemData Phase, DRShop[] Rows, DateTime End, int pos, int SourceType)
    {
        public bool IsOpen => End > TimeUtils.Now && (Phase.CanBuy() || Phase.OwesFreeGift());
    }

    public BalloonUI balloonUI = null!;
    public Node balloonTarget = null!;

    private Data data = null!;

    protected VibeThemData Phase => data.Phase;

    protected DRShop[] Rows => data.Rows;

    protected int Look => data.pos;

    protected abstract PackFrame OfferFrame { get; }

    /// <summary>Midnight ends only every third time what is on offer.</summary>
    public override void OnTurned()
    {
        if (!data.IsOpen) base.OnTurned();
    }

    public override void OnBoughtLate()
    {
        if (data.IsOpen) ShowChange();
        else AnimaClose();
    }

    protected override void OnOpen(object? userData)
    {
        base.OnOpen(userData);
        balloonUI.Node.Active = false;
        // It may have waited behind another dialog, until the offer was over or bought elsewhere.
        if (userData is not Data { IsOpen: true } offer)
        {
            Close(ignoreFade: true);
            return;
        }
        data = offer;
        OfferFrame.Timer.Until(offer.End);
        Fill();
        ShowState();
    }

    protected override void AfterScaleAnimation(object? userData) =>
        balloonUI.StartFloatToLocal(balloonTarget.LocalPosition);

    /// <summary>Puts in what stays the same throughout the phase.</summary>
    protected abstract void Fill();

    /// <summary>Shows what is bought and what is locked.</summary>
    protected virtual void ShowState() { }

    protected void Buy(DRShop row, Action? rewarded = null) =>
        IAPManager.Instance.BuyProductID(row.PurchaseId, _ => rewarded?.Invoke(), data.SourceType,
            purchaseSuccessDialogCloseAction: ShowChange);

    /// <summary>For when a reward popup has closed, which this dialog may not have lived to see.</summary>
    protected void ShowChange()
    {
        if (this.Alive() && Node.Active) ShowState();
    }
}
