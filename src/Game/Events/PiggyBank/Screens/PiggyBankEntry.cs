/*
 * Shows the bank's state on the hub and opens its dialog. Fill updates the percentage or the dot
 * at once, but holds the savings back while gains are still on their way. ShowPiggyBankAnim then
 * feeds the old savings, and ShowSavings brings them to the current amounts at the end.
 */
namespace LumoGame;

/// <summary>The bank on the hub: how full it is and what it holds, or how long a full one waits.</summary>
public sealed class PiggyBankEntry : EventEntry<PiggyBankEntry>
{
    private const int Percent = 100;
    private const string Placement = AdsTuKey.AD_piggy_bank_free;

    public PiggySavings Savings = null!;

    /// <summary>
    /// Lets the first Fill show the savings even while gains are on their way, as the entry would
    /// otherwise have none to show.
    /// </summary>
    private bool hasFilled;

    protected override bool IsShown => Bank.CanShowPiggyBankEntry();

    protected override int[] RefreshedBy => [Constant.Event.MoneyBoxStatusChanged, Constant.Event.MoneyBoxAddReward];

    private static PiggyBankManager Bank => PiggyBankManager.Instance;

    private static FBAndPBManager Turns => FBAndPBManager.Instance;

    private static AdRoasManger Ads => AdRoasManger.Instance;

    /// <summary>
    /// A bank that still collects has no gift; the cycle ties the dot and the film to the current
    /// turn.
    /// </summary>
    private static bool HasGift => Bank.Data.full
        && Ads.CanShowRedDot(Placement, Bank.Data.cycle) && Ads.CanShowAd(Placement, Bank.Data.cycle);

    public void ShowPiggyBankAnim(PiggyBankData before, Action done)
    {
        Refresh();
        View.Play(() =>
        {
            // The entry may be gone when the flight ends. done is called even then, so that
            // whoever waits for it goes on.
            if (this.Alive()) ShowSavings();
            done();
        }, () => Savings.Feed(before, () => View.Flight.Target.PunchScale(new Vector2(.2f), .36f, vibrato: 3)));
    }

    protected override void Fill()
    {
        // The cast drops the fraction: a share of two thirds gives 66.
        var percent = (int)(Bank.Data.Share() * Percent);
        View.Show(Bank.Data.full ? new EntryState(Dot: HasGift) : new EntryState(percent, Percent));
        if (!hasFilled || !LevelEvents.Instance.GainsOnTheirWay) ShowSavings();
    }

    protected override void OnEnabled() => TLog.piggybank_icon("show");

    protected override void OnClick()
    {
        // Notes that the dot was seen in this turn, before the Refresh below draws the entry
        // again.
        if (HasGift) Ads.AddShownRedDotTag(Placement, Bank.Data.cycle);
        GameEntry.UI.OpenUIForm(UIFormType.PiggyBankDialog);
        TLog.piggybank_icon("click");
        Refresh();
    }

    private void ShowSavings()
    {
        hasFilled = true;
        Savings.Show(Bank.Data);
        // A full bank shows its remaining time; otherwise null clears the caption.
        if (Bank.Data.full) View.ShowTime(() => Turns.GetCurrentActivityRemainTime());
        else View.ShowCaption(null);
    }
}
