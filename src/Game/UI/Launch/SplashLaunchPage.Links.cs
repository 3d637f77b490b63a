/*
 * Fills the launch page's texts, makes some labels tappable and counts the taps that open the
 * debug dialog. BindButtons attaches the handlers. ShowTexts writes the texts first and then has
 * BreakAgreement measure them, as their width decides the layout. The tap count and last tap time
 * carry over between taps.
 */
namespace LumoGame;

public partial class SplashLaunchPage
{
    private const int TapsToConsole = 8;
    private const double TapGap = .5;

    /// <summary>The agreement in five pieces, the fifth on a line above the others.</summary>
    public Label plTxt1 = null!, plTxt2 = null!, plTxt3 = null!, plTxt4 = null!, plTxt5 = null!;
    public Node policyTxtContainer = null!, policyTxtContainer2 = null!;
    public Label loadingText = null!, playText = null!, feedBack = null!;

    /// <summary>The corner that opens the console when it is tapped often enough.</summary>
    public Button winnerText = null!;

    private int clickTimes;
    private double lastClickTime = double.NegativeInfinity;

    private void BindButtons()
    {
        playButton.Clicked.Add(OnPlayButton);
        LinkOf(plTxt2).Add(DocumentDialog.ShowPrivacyPolicy);
        LinkOf(plTxt4).Add(DocumentDialog.ShowLicence);
        LinkOf(feedBack).Add(FeedbackMail.Write);
        winnerText.Clicked.Add(OnClickWinnerText);
    }

    private static Listeners LinkOf(Label label) => label.Node.GetOrAdd<Button>().Clicked;

    private void ShowTexts()
    {
        Label[] agreement = [plTxt1, plTxt2, plTxt3, plTxt4, plTxt5];
        for (var i = 0; i < agreement.Length; i++) agreement[i].Text = LaunchTexts.Get($"policyText_{i + 1}");
        loadingText.Text = LaunchTexts.Get("loadingText");
        playText.Text = LaunchTexts.Get("playText");
        feedBack.Text = LaunchTexts.Get("feedback");
        BreakAgreement(agreement);
    }

    /// <summary>An agreement wider than the screen goes on in a further line.</summary>
    private void BreakAgreement(Label[] agreement)
    {
        // The new texts change the widths, so the layout is rebuilt before it is measured.
        Node.RebuildLayout();
        if (policyTxtContainer.PreferredSize(Axis.Horizontal) <= Node.Width) return;
        // The range leaves out its end: plTxt2 to plTxt4 move, while plTxt1 stays.
        foreach (var piece in agreement[1..4]) piece.Node.SetParent(policyTxtContainer2, keepWorld: false);
        policyTxtContainer2.Active = true;
        Node.RebuildLayout();
    }

    public void OnClickWinnerText()
    {
        var now = Node.App.Clock.RealNow;
        // A tap .5 seconds or more after the last starts again at 1, so eight quick ones are
        // needed; the very first finds an infinite gap and also counts as 1.
        clickTimes = now - lastClickTime < TapGap ? clickTimes + 1 : 1;
        lastClickTime = now;
        if (clickTimes < TapsToConsole) return;
        clickTimes = 0;
        DebugDialog.Show();
    }
}
