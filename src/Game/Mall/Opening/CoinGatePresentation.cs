/*
 * Raises a floor's gate when the unlock event arrives, then draws the floors anew and reveals the
 * merge button. The playing flag holds from the start until the reveal has ended or Stop is
 * called, and late callbacks are checked against it. Events are heard only while the part is
 * enabled.
 */
namespace LumoGame;

/// <summary>A floor's gate goes up once it is paid for.</summary>
public sealed class CoinGatePresentation : MallPart
{
    public bool IsCoinUnlockPresentationPlaying { get; private set; }

    public void BeginCoinUnlockPresentation(int floorId)
    {
        // A second unlock ends the presentation of the first before its own begins.
        Stop();
        // Only a view that still shows the coin lock can play; otherwise the floors are just
        // refreshed and focused.
        if (Panel.Floors.GetFloorViewById(floorId) is not { State: DodOvavFloorState.CoinLocked } floor)
        {
            ShowOpened();
            return;
        }
        IsCoinUnlockPresentationPlaying = true;
        floor.HideCoinUnlockForSale();
        Run(PlayCoinUnlockPresentationNextFrame(floor));
    }

    /// <summary>Points at the first floor that waits for coins, if the player has not been shown yet.</summary>
    public void TryShowCoinUnlockFingerGuide()
    {
        if (Panel.Opening.IsPlaying) return;
        if (Panel.Floors.All.FirstOrDefault(static floor => floor.State == DodOvavFloorState.CoinLocked) is { } locked)
            locked.TryShowCoinUnlockFingerGuide();
    }

    public override void Stop()
    {
        StopRoutines();
        Panel.MergeButton.Show();
        IsCoinUnlockPresentationPlaying = false;
    }

    protected override void OnEnabled() =>
        EventManager.Instance.AddEventListener(Constant.Event.OnDodOvavFloorUnlocked, OnFloorUnlocked);

    protected override void OnDisabled() =>
        EventManager.Instance.RemoveEventListener(Constant.Event.OnDodOvavFloorUnlocked, OnFloorUnlocked);

    private void OnFloorUnlocked(object?[]? args) =>
        BeginCoinUnlockPresentation(args is [int floorId, ..] ? floorId : 0);

    private IEnumerator<Wait> PlayCoinUnlockPresentationNextFrame(DodOvavFloor floor)
    {
        // Stop during this frame ends the routine before the animation has begun.
        yield return Wait.Frame;
        floor.PlayCoinUnlockAnimation(CompleteCoinUnlockPresentation);
    }

    private void CompleteCoinUnlockPresentation()
    {
        // Stop has cleared the flag, so an animation that ends after it changes nothing.
        if (!IsCoinUnlockPresentationPlaying) return;
        ShowOpened();
        Panel.MergeButton.PlayCoinUnlockMergeButtonReveal(() =>
        {
            // The guide is scheduled only now, when the button is revealed and the flag is down.
            IsCoinUnlockPresentationPlaying = false;
            Panel.MergeEntryGuide.ScheduleMergeEntryGuide();
        });
    }

    private void ShowOpened()
    {
        Panel.Floors.RefreshFloors();
        Panel.Floors.FocusCollectingFloor();
    }
}
