/*
 * Keeps the new player's gift on the home hub while buying is enabled and seconds are left. The
 * manager's countdown event refreshes it, so it appears when the offer starts and goes when it is
 * bought.
 */
namespace LumoGame;

public sealed class NewPlayerGiftEntry : EventEntry<NewPlayerGiftEntry>
{
    private const string Placement = AdsTuKey.AD_new_gift_free;

    private NewPlayerGiftManager gift = null!;

    protected override bool IsShown => IAPManager.IAPEnable && gift.CurrentCd > 0;

    protected override void OnCreated()
    {
        base.OnCreated();
        gift = NewPlayerGiftManager.Instance;
        gift.OnCountDown += ShowNewPlayerGiftEntrance;
    }

    protected override void OnDestroyed()
    {
        // The manager's event would otherwise keep calling a destroyed entry.
        gift.OnCountDown -= ShowNewPlayerGiftEntrance;
        base.OnDestroyed();
    }

    protected override void Fill()
    {
        View.ShowTime(() => gift.CurrentCd);
        var ads = AdRoasManger.Instance;
        View.Show(new EntryState(Dot: ads.CanShowRedDot(Placement) && ads.CanShowAd(Placement)));
    }

    protected override void OnClick()
    {
        // Noted before Refresh, because Fill asks again whether the dot may show.
        if (View.Dot.Active) AdRoasManger.Instance.AddShownRedDotTag(Placement);
        Refresh();
        gift.ShowPopup(NewPlayerGiftManager.FromEntry);
    }

    private void ShowNewPlayerGiftEntrance(float cd) => Refresh();
}
