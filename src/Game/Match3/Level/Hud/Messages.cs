namespace MatchGame.UI;

/// <summary>
/// A strip of text over the level that fades in, stays and fades out. What it is showing does not begin anew.
/// </summary>
[StandsReady]
public class LevelMessageHandler : Component
{
    private const float FadeTime = 1 / 3f;

    public CanvasGroup strip = null!;
    public Label messageText = null!;

    private Sequence? showing;

    protected virtual float UsualSeconds => 2;

    public void ShowMessage(string text) => ShowMessage(text, UsualSeconds);

    public void ShowMessage(string text, float duration)
    {
        if (showing is { Alive: true } && text == messageText.Text) return;
        showing?.Kill();
        messageText.Text = text;
        showing = Present(strip, FadeTime, duration);
    }

    protected Sequence Present(CanvasGroup group, float fadeTime, float seconds)
    {
        group.Alpha = 0;
        return Motion.Sequence().OwnedBy(this)
            .Append(group.FadeTo(1, fadeTime).Ease(Ease.Linear)).Wait(seconds)
            .Append(group.FadeTo(0, fadeTime).Ease(Ease.Linear));
    }

    protected override void OnCreated() => strip.Alpha = 0;
}

/// <summary>The same for any place of the screen, with a notice of tickets that have arrived.</summary>
[StandsReady]
public sealed class MessageHandler : LevelMessageHandler
{
    private const float TicketFade = .5f, TicketStay = 2;

    public CanvasGroup ticket = null!;
    public Label ticketText = null!;

    protected override float UsualSeconds => 3;

    public void ShowMessageAtPosition(string text, Vector2 anchoredPosition)
    {
        strip.Node.AnchoredPosition = anchoredPosition;
        ShowMessage(text);
    }

    public void ShowTicketMessage(int count)
    {
        ticketText.Text = $"+{count}";
        Present(ticket, TicketFade, TicketStay);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        ticket.Alpha = 0;
    }
}
