/*
 * The hub entry reads its state from BabyCareManager and keeps none of its own besides the label's
 * text. Fill draws it, a click opens the game or the invitation, and a gain is shown by counting
 * up from the old number.
 */
namespace LumoGame;

/// <summary>Baby care on the hub: the time left and the hammers in hand.</summary>
public sealed class BabyCareEntry : EventEntry<BabyCareEntry>
{
    private const string TextOver = "30518";

    public Image Hammer = null!;
    public Label Txt_HammerCount = null!;

    /// <summary>
    /// Past the time it stays only for a player who has joined, since HasLastChance needs a current
    /// stage.
    /// </summary>
    protected override bool IsShown => Care.IsEnable && (!Care.IsOverTime || Care.HasLastChance);

    protected override int[] RefreshedBy => [Constant.Event.UpdateBabyCareEntry];

    private static BabyCareManager Care => BabyCareManager.Instance;

    /// <summary>Shows hammers that are booked already.</summary>
    public void AddHammersOnSuccessLevel(int hammersAdd, Action done)
    {
        Refresh();
        // The gain is in the total already, so it is taken off first: with 5 in hand and 2 new,
        // the label shows 3, then 5.
        ShowCount(Care.GetHammerCount() - hammersAdd);
        View.ShowGain(Hammer.Sprite, hammersAdd, doubled: false, () =>
        {
            // The entry may be gone when the show ends; done is called even so.
            if (this.Alive()) ShowCount(Care.GetHammerCount());
            done();
        });
    }

    protected override void Fill()
    {
        if (Care.IsOverTime) View.ShowCaption(TextOver.ToLocalizedString());
        else View.ShowTime(static () => Care.SecondsLeft);
        View.Show(new EntryState(Dot: Care.CheckRedPointActivity()));
        // While gains are on their way the old number stays, so as not to give away the new total
        // early; an empty label is filled regardless.
        if (!LevelEvents.Instance.GainsOnTheirWay || Txt_HammerCount.Text.Length == 0) ShowCount(Care.GetHammerCount());
    }

    protected override void OnClick()
    {
        if (Care.IsParticipate) BabyCareMainDialog.Open();
        else GameEntry.UI.OpenUIForm(UIFormType.BabyCareStartDialog);
    }

    /// <summary>
    /// The count is 0 when no turn runs, so taking off a gain of 2 would give -2; it is shown as 0.
    /// </summary>
    private void ShowCount(int hammers) => Txt_HammerCount.Text = $"{Math.Max(0, hammers)}";
}
