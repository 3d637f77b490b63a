/*
 * Shows a localized message with a changing number of dots and starts to close itself after half a
 * second.
 */
namespace MatchGame.Popups;

/// <summary>Says that a board without a move is dealt anew.</summary>
public sealed class ResetLevelPopup : Popup
{
    public const string Template = "match3/dialogs/ResetLevelPopup";

    private const string TextMixing = "20080";
    private const int MostDots = 3;
    private const float DotTime = .4f, ShowTime = .5f;

    public Label text = null!;

    private int dots;

    protected override void OnStarted()
    {
        base.OnStarted();
        AddDot();
        Every(DotTime, AddDot);
        After(ShowTime, () => Close(immediately: false));
    }

    /// <summary>
    /// The remainder runs 0, 1, 2, 0, so one, two, three dots show and then one again.
    /// </summary>
    private void AddDot() => text.Text = TextMixing.ToLocalizedString() + new string('.', dots++ % MostDots + 1);
}
