namespace LumoGame;

/// <summary>
/// Types the text of the label beside it. Every character appears at its final place, so lines never jump.
/// </summary>
public sealed class Typewriter : Component
{
    private const float INTERVAL = .008f;
    private const int TypingSound = 4011, LettersPerSound = 4;

    private float interval = INTERVAL;
    private Action? endAction;

    /// <summary>The variant of the sound that goes with the letters; none types in silence.</summary>
    public int? Voice { get; set; }

    public Label textComponent => field ??= Get<Label>()!;

    /// <summary>What is being typed is dropped without its callback. Without a text the label stays as it is.</summary>
    public void ShowText(string? text, Action? endAction, bool animation = true)
    {
        StopRoutines();
        this.endAction = endAction;
        if (text is not null) textComponent.Text = text;
        if (text is null || !animation || !Node.ActiveInTree) StopTextAnim();
        else Run(ShowTextGradually());
    }

    /// <summary>Shows the whole text, and calls back unless that has happened.</summary>
    public void StopTextAnim()
    {
        StopRoutines();
        textComponent.VisibleCharacters = int.MaxValue;
        var end = endAction;
        endAction = null;
        end?.Invoke();
    }

    public void ClearText() => ShowText("", null, animation: false);

    public void SetInterval(float seconds) => interval = seconds;

    // No letter comes sooner than a counted frame after the one before, however fast the display is.
    private IEnumerator<Wait> ShowTextGradually()
    {
        var (label, step) = (textComponent, MathF.Max(interval, Clock.CountedFrame));
        var (letters, seconds) = (label.Layout.Count, 0f);
        label.VisibleCharacters = 0;
        while (label.VisibleCharacters < letters)
        {
            yield return Wait.Frame;
            seconds += Node.App.Clock.Delta;
            var (before, now) = (label.VisibleCharacters, (int)(seconds / step));
            label.VisibleCharacters = now;
            if (Voice is { } voice && now / LettersPerSound > before / LettersPerSound)
                GameEntry.Sound.PlayVariant(TypingSound, voice);
        }
        StopTextAnim();
    }
}
