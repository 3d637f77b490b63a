/*
 * Shows either the live or the grey button as FreeDiamonds dictates. No state is kept here, so
 * UpdateAdsBtn has to run again whenever time passes or a gift is taken.
 */
namespace LumoGame;

/// <summary>Shows <see cref="FreeDiamonds"/> in the shop.</summary>
public sealed class FreeDiamondsCell : Component
{
    private const string TextFree = "20070", TextNotYet = "20132";

    public Button adButton = null!, grayAdButton = null!;
    public Label freeAdTxt = null!, grayAdTxt = null!, Amount = null!;
    public Node adIcon = null!, redHint = null!;

    /// <summary>The same dot, on the tab that leads here.</summary>
    public Node? redHint1;

    public void UpdateAdsBtn()
    {
        var (free, first, ready) = (TextFree.ToLocalizedString(), FreeDiamonds.TakenToday == 0, FreeDiamonds.IsReady);
        adButton.Node.Active = ready;
        grayAdButton.Node.Active = !ready;
        adIcon.Active = !first;
        redHint.Active = first;
        if (redHint1.Alive()) redHint1.Active = first;
        Amount.Text = $"{FreeDiamonds.Amount}";
        // After three gifts today the text ends in "(7)", from 10 - 3; the day's first gift shows
        // no count.
        freeAdTxt.Text = first ? free : $"{free}({FreeDiamonds.Left})";
        // While gifts are left, grey means a running pause, so its seconds are shown; with none
        // left there is nothing to count down.
        grayAdTxt.Text = FreeDiamonds.Left > 0 ? $"{FreeDiamonds.SecondsToWait}s" : free;
    }

    protected override void OnCreated()
    {
        adButton.Clicked.Add(FreeDiamonds.FreeAdDiamond);
        grayAdButton.Clicked.Add(OnClickGrayBtn);
    }

    private static void OnClickGrayBtn() => UIManager.ToastLocalized(TextNotYet);
}
