/*
 * Shows the storm's countdown, or a caption while gifts wait, with the progress to the next gift
 * and the player's rank. Fill draws the standing state from the manager. After a win
 * AddGlovesOnSuccessLevel flies the gloves in, and ShowLanding then plays the change of rank and
 * rate. The rank label itself remembers the old rank until then, so it must not be redrawn too
 * early.
 */
namespace LumoGame;

/// <summary>
/// The storm on the hub: time, place and the way to the next gift. After a win it tells the next rate.
/// </summary>
public sealed class StreakStormEntry : EventEntry<StreakStormEntry>
{
    private const string TextOpen = "1090107";
    private const float Stretched = 1.2f, StretchTime = .15f, Swollen = 1.5f, SwellTime = .2f, RateStays = 1.2f;

    public Node Rank = null!, Rect_RateBG = null!, Obj_RateEffect = null!;
    public Label Txt_Rank = null!, Txt_Rate = null!;
    public Sprite? Glove;

    private Sequence? rateShow;

    protected override bool IsShown => !Storm.ActivityIsOverTime;

    protected override int[] RefreshedBy => [Constant.Event.UpdateStreakStormEntry];

    private static StreakStormManager Storm => StreakStormManager.Instance;

    public void AddGlovesOnSuccessLevel(int glovesAdd, bool doubled, Action done)
    {
        // The callback must reach done even when the entry is no longer active, so only the
        // landing show is skipped then.
        Refresh();
        View.ShowGain(Glove, glovesAdd, doubled, () =>
        {
            if (ActiveAndEnabled) ShowLanding();
            done();
        });
    }

    protected override void Fill()
    {
        var waiting = Storm.GetLevelRewardCount();
        if (waiting > 0) View.ShowCaption(TextOpen.ToLocalizedString());
        else View.ShowTime(static () => Storm.GetLeftTime().TotalSeconds);
        var (reached, count, goal) = StreakStormManager.GetLadder().Locate(Storm.GetCurrentScore());
        View.Show(Storm.IsMatching
            ? new EntryState(count, goal, reached, Waiting: waiting)
            : new EntryState(Dot: true));
        // While gains are still on their way, a visible rank keeps its old text, which ShowLanding
        // compares with the new one.
        if (!LevelEvents.Instance.GainsOnTheirWay || !Rank.Active) ShowRank();
    }

    protected override void OnClick()
    {
        Calendar.Instance.Look();
        if (Storm.IsMatching) GameEntry.UI.OpenUIForm(UIFormType.StreakStormMainDialog, new StreakStormMainData());
        else GameEntry.UI.OpenUIForm(UIFormType.StreakStormStartDialog);
    }

    private void ShowRank()
    {
        Rank.Active = Storm.IsMatching;
        Txt_Rank.Text = $"{Storm.GetCurrentRank()}";
    }

    private void ShowLanding()
    {
        // Both are read first, because the next two lines overwrite the rank text and use up the
        // flag, so that one rise is shown once.
        var (rank, rose) = (Txt_Rank.Text, Storm.CanShowStreakStormEntryRateChange);
        Storm.CanShowStreakStormEntryRateChange = false;
        ShowRank();
        // A show that is cut short can leave nodes half scaled, so the scales are set back below
        // before the next begins.
        rateShow?.Kill();
        var rate = $"X{Storm.GetCurrentRate()}";
        // The booked win has already raised the index: at index 1 the label starts with X1 and
        // turns to X5 in the call below. Math.Max keeps index 0 within the array.
        Txt_Rate.Text =
            rose ? $"X{StreakStormManager.RateArray[Math.Max(0, Storm.GetCurrentRateIndex() - 1)]}" : rate;
        Rect_RateBG.Active = true;
        Rect_RateBG.LocalScale = new Vector2(0, 1);
        Obj_RateEffect.Active = false;
        Rank.Scale = Txt_Rate.Node.Scale = 1;
        rateShow = Motion.Sequence().OwnedBy(this).Append(Stretch(1));
        if (rank != Txt_Rank.Text) rateShow.Join(Swell(Rank));
        if (rose)
            rateShow.Call(() =>
            {
                Txt_Rate.Text = rate;
                Obj_RateEffect.Active = true;
            }).Append(Swell(Txt_Rate.Node));
        rateShow.Wait(RateStays).Append(Stretch(0)).Call(() => Rect_RateBG.Active = false);
    }

    private Sequence Stretch(float to) => Motion.Sequence()
        .Append(Rect_RateBG.ScaleXTo(Stretched, StretchTime)).Append(Rect_RateBG.ScaleXTo(to, StretchTime));

    private static Sequence Swell(Node node) =>
        Motion.Sequence().Append(node.ScaleTo(Swollen, SwellTime)).Append(node.ScaleTo(1, SwellTime));
}
