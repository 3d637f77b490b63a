/*
 * Shows one form in two guises, picked by the isOpen flag of its Data: a start with a countdown
 * and a guide, or an end with the look of the season before. OnOpen keeps the Data for the
 * buttons, and both of them go through Answer, which closes the form and passes a number to the
 * caller. OnTurned closes it without any answer.
 */
namespace LumoGame;

/// <summary>Announces a new season, or the end of one.</summary>
public sealed class AmorelSeasonOpenOverDialog : BaseDialog
{
    private const string TextStart = "1010701", TextWelcome = "30254", TextPlay = "30179";
    private const string TextOver = "1010702", TextFarewell = "30258", TextBye = "30190";
    private const float GuideDelay = .5f;

    /// <param name="closeAction">Hears 1 of the big button and 0 of the close button.</param>
    public sealed record Data(bool isOpen, Action<int>? closeAction);

    public Label Title = null!, txtDescInfo = null!;
    public CountdownLabel txtCountDown = null!;
    public Button PlayButton = null!;
    public Node objClosedTips = null!, Welcome = null!;

    private Data m_Data = new(isOpen: true, null);

    /// <summary>The home screen asks for it anew within a frame, and must not find the old one still fading.</summary>
    public override void OnTurned() => Close(ignoreFade: true);

    protected override void OnInit(object? userData)
    {
        base.OnInit(userData);
        PlayButton.Clicked.Add(OnClickPlay);
    }

    protected override void OnOpen(object? userData)
    {
        base.OnOpen(userData);
        m_Data = userData as Data ?? new Data(isOpen: true, null);
        var begins = m_Data.isOpen;
        (Title.TextKey, txtDescInfo.TextKey, PlayButton.Node.Find<Label>()!.TextKey) =
            begins ? (TextStart, TextWelcome, TextPlay) : (TextOver, TextFarewell, TextBye);
        Welcome.Active = begins;
        objClosedTips.Active = !begins;
        Get<PassLook>()!.Dress(begins ? PassTheme.Current : PassTheme.Last);
        // The running season is read anew at each call, while a finished one stays at 0.
        txtCountDown.Follow(() => begins ? AmorelSeasonManager.Instance.CurrentCD : 0);
        if (begins) Run(GuiForm.DelayAction(GuideDelay, ShowGuide));
    }

    protected override void OnCloseButton() => Answer(0);

    private static void ShowGuide()
    {
        // Asked only after the delay, so a step that was completed within that half second brings
        // up no guide.
        if (PassGuide.IsDue(NewPlayerGuideStep.AmorelSeasonStart))
            NewPlayerGuideUI.ShowFantasyPassStartGuide(UIFormType.AmorelSeasonOpenOverDialog);
    }

    private void OnClickPlay()
    {
        if (m_Data.isOpen) PassGuide.Close(NewPlayerGuideStep.AmorelSeasonStart);
        Answer(1);
    }

    private void Answer(int result)
    {
        // Closing comes first and skips the fade, so whatever the callback opens does not meet
        // this form.
        Close(ignoreFade: true);
        m_Data.closeAction?.Invoke(result);
    }
}
