/*
 * Shows the shutter of a floor that can't be entered yet, and raises it. Refresh sets the view
 * from config and state and keeps the row only while the store is for sale; the button and the
 * finger act on that row. Open starts the raising and holds one callback, which is told when the
 * tween ends or when Refresh or another Open cuts it short, and is dropped when the floor is
 * disabled.
 */
namespace LumoGame;

/// <summary>The shutter before a store that has to be bought.</summary>
public sealed class FloorGate : Component
{
    private const float OpeningTime = .7f;
    private const string TapClip = "ClickNoCircle";

    public Node Gate = null!, Shutter = null!, ForSale = null!, Coin = null!;
    public Label Price = null!;
    public Button Buy = null!;
    public Animator Finger = null!;

    /// <summary>
    /// Set only while the store is for sale; on null, AskPrice and TryShowFinger do nothing.
    /// </summary>
    private DRDodOvavFloor? store;
    private Tween? opening;
    private Action? opened;

    public void Refresh(DRDodOvavFloor? config, DodOvavFloorState state)
    {
        store = state == DodOvavFloorState.CoinLocked ? config : null;
        StopOpening();
        // Locked shows the bare shutter, CoinLocked adds price and button; without a config there
        // is no gate.
        Gate.Active = config is not null && state is DodOvavFloorState.CoinLocked or DodOvavFloorState.Locked;
        ForSale.Active = Buy.Interactable = store is not null;
        if (store is null) HideFinger();
        else Price.Text = $"{store.UnlockCoin}";
        // Whoever waits for a gate that was still opening goes on, now that the floor shows what it is.
        TellOpened();
    }

    public void TryShowFinger()
    {
        if (store is null || !Gate.ActiveInTree || Finger.Node.Active
            || !DodOvavManager.Instance.ShouldShowCoinUnlockGuide(store.Id))
            return;
        Finger.Node.Active = true;
        Finger.SetTrigger(TapClip);
    }

    public void HideFinger() => Finger.Node.Active = false;

    public void HideForSale() => ForSale.Active = Buy.Interactable = false;

    public void Open(Action? completed)
    {
        // A second call ends the first one: its tween is killed and its callback told before the
        // new callback is stored.
        StopOpening();
        TellOpened();
        HideForSale();
        HideFinger();
        Gate.Active = true;
        opened = completed;
        DodOvavSound.Play(DodOvavSound.CoinUnlockGateOpen);
        opening = Motion.Float(0, 1, OpeningTime, Raise).Ease(Ease.InOutCubic).OwnedBy(this).RealTime().OnComplete(() =>
        {
            Gate.Active = false;
            StopOpening();
            TellOpened();
        });
    }

    protected override void OnCreated() => Buy.Clicked.Add(AskPrice);

    // A floor that is hidden takes nobody further.
    protected override void OnDisabled()
    {
        opened = null;
        StopOpening();
        HideFinger();
    }

    private void StopOpening()
    {
        opening?.Kill();
        opening = null;
        Raise(0);
    }

    /// <summary>
    /// 0 is shut, 1 is raised by its own height: a shutter 200 high stands at 100 for .5.
    /// </summary>
    private void Raise(float share) => Shutter.AnchoredPosition = new Vector2(0, Shutter.Height * share);

    private void TellOpened()
    {
        // Cleared before the call, so a callback that calls Open or Refresh is not told twice and
        // can't wipe out a newly stored one.
        var tell = opened;
        opened = null;
        tell?.Invoke();
    }

    private void AskPrice()
    {
        if (store is null) return;
        DodOvavManager.Instance.MarkCoinUnlockGuideClicked(store.Id);
        HideFinger();
        GameEntry.UI.OpenUIForm(UIFormType.DodOvavCoinUnlockFloorDialog,
            new DodOvavCoinUnlockFloorDialog.DialogData(store, OnUnlocked: null));
    }
}
