/*
 * Builds sequences that fade the alpha of graphics, gradients, labels and tinted groups. The node
 * methods gather graphics through FindAll or by walking down Children, and join the tweens so that
 * they run together. Where a colour has no FadeTo of its own, Motion.To reads it and writes it
 * back with a new alpha. The list fades meet in Fade, which sets the starting alpha itself and may
 * return null.
 */
namespace LumoGame;

public static partial class MotionExtension
{
    private const string ColorTag = "<color=";

    /// <summary>Fades every picture and text under a node that is shown.</summary>
    public static Sequence DOGraphicFade(this Node target, float endValue, float duration)
    {
        var sequence = Motion.Sequence();
        foreach (var graphic in target.FindAll<Graphic>())
        {
            sequence.Join(graphic.FadeTo(endValue, duration));
            // A Gradient keeps two colours of its own, so it gets a fade beside the graphic's.
            if (graphic.Get<Gradient>() is { } gradient) sequence.Join(gradient.DOFade(endValue, duration));
        }
        return sequence;
    }

    public static Sequence DOFade(this Gradient target, float endValue, float duration) =>
        FadeBoth(target, () => target.TopColor, color => target.TopColor = color,
            () => target.BottomColor, color => target.BottomColor = color, endValue, duration);

    public static Sequence DOFade(this GradientOutline target, float endValue, float duration) =>
        FadeBoth(target, () => target.topColor, color => target.topColor = color,
            () => target.bottomColor, color => target.bottomColor = color, endValue, duration);

    /// <summary>
    /// Top and bottom get separate tweens, each starting from its own alpha: 1 and 0.5 both reach 0
    /// at the same moment. The setters read the colour anew, so a change of hue made during the
    /// fade is kept.
    /// </summary>
    private static Sequence FadeBoth(Component target, Func<Color> top, Action<Color> setTop,
        Func<Color> bottom, Action<Color> setBottom, float endValue, float duration) =>
        Motion.Sequence()
            .Append(Motion.To(() => top().A, alpha => setTop(top().Fade(alpha)), endValue, duration).On(target)
                .OwnedBy(target))
            .Join(Motion.To(() => bottom().A, alpha => setBottom(bottom().Fade(alpha)), endValue, duration).On(target)
                .OwnedBy(target));

    /// <summary>The same, also while the node itself is hidden.</summary>
    public static Sequence DOAllGraphicFade(this Node target, float endValue, float duration)
    {
        var sequence = Motion.Sequence();
        // A hidden child is skipped together with everything under it; target itself is not
        // checked.
        foreach (var child in target.Children)
            if (child.Active) sequence.Join(child.DOAllGraphicFade(endValue, duration));
        return sequence.Join(target.Get<Graphic>()?.FadeTo(endValue, duration));
    }

    /// <summary>
    /// Fades for a leave-taking: once faded, everything under the node gets its old alpha back; the node itself on
    /// request.
    /// </summary>
    public static Sequence DOGraphicFadeAnima(this Node target, float endValue, float duration, bool autoBlack)
    {
        var sequence = Motion.Sequence();
        if (!target.Active) return sequence;
        if (target.Get<Graphic>() is { } graphic)
        {
            // Read while the sequence is built, before this fade changes it, so that OnComplete
            // can put it back.
            var alpha = graphic.Alpha;
            var fade = graphic.FadeTo(endValue, duration);
            sequence.Join(autoBlack ? fade.OnComplete(() => graphic.Alpha = alpha) : fade);
        }
        // Children get autoBlack true whatever the caller passed, so the argument decides for the
        // top node alone.
        foreach (var child in target.Children)
            if (child.Active) sequence.Join(child.DOGraphicFadeAnima(endValue, duration, autoBlack: true));
        return sequence;
    }

    public static Sequence DOSpriteRenderFade(this Node target, float endValue, float duration)
    {
        var sequence = Motion.Sequence();
        foreach (var image in target.FindAll<Image>()) sequence.Join(image.FadeTo(endValue, duration));
        return sequence;
    }

    /// <summary>Fades a label and the first colour tag in its text, until somebody else changes the text.</summary>
    public static Sequence DOOneRichTextColorFade(this Label target, float endValue, float duration)
    {
        var sequence = Motion.Sequence().Append(target.FadeTo(endValue, duration));
        var text = target.Text;
        var start = text.IndexOf(ColorTag, StringComparison.Ordinal);
        var end = start < 0 ? -1 : text.IndexOf('>', start);
        // Without a tag, a closing bracket or a readable colour, only the label's own fade is
        // returned. A tag at index 1 with the value red closes at 11, so the slice runs from 8 to
        // 11.
        if (end < 0 || !ColorNames.TryRead(text.AsSpan()[(start + ColorTag.Length)..end], out var color))
            return sequence;
        return sequence.Join(Motion.To(() => color.A, Write, endValue, duration).OwnedBy(target));

        void Write(float alpha)
        {
            // The captured text is what was last read or written here; if the label differs,
            // somebody else has set it and must not be overwritten.
            if (target.Text != text) return;
            color = color.Fade(alpha);
            // Label and captured text change together, so the check above passes on the next step.
            // The closing bracket is searched again because the hex value can differ in length
            // from the name it replaces.
            target.Text = text = $"{text[..start]}{ColorTag}{color.ToHex()}{text[text.IndexOf('>', start)..]}";
        }
    }

    /// <summary>Fades the colour of a tinted group, also while the tint is off.</summary>
    public static Sequence DOFade(this MaskColorGraphic target, float endValue, float duration) =>
        Motion.Sequence().Append(Motion.To(() => target.m_Color.A, alpha =>
        {
            target.m_Color = target.m_Color.Fade(alpha);
            target.RefreshMask();
        }, endValue, duration).On(target).OwnedBy(target));

    /// <summary>Adds the graphics of a node and of all under it, hidden ones too.</summary>
    public static void CollectGraphics(this Node parent, List<Graphic> graphics) =>
        parent.FindAll(graphics, withHidden: true);

    public static Sequence? DoFadeOutAnimation(this IReadOnlyList<Graphic>? graphics, float duration) =>
        Fade(graphics, 1, 0, duration);

    public static Sequence? DoFadeInAnimation(this IReadOnlyList<Graphic>? graphics, float duration) =>
        Fade(graphics, 0, 1, duration);

    /// <summary>Fades everything under a node in or out; none when there is nothing to see.</summary>
    public static Sequence? DoFadeAnimation(this Node target, float duration, bool isFadeOut)
    {
        var graphics = target.FindAll<Graphic>(withHidden: true);
        return isFadeOut ? graphics.DoFadeOutAnimation(duration) : graphics.DoFadeInAnimation(duration);
    }

    /// <summary>
    /// Starts at the given alpha whatever the present one is, so a half-faded graphic fades out
    /// from 1. Null or an empty list gives null, which callers must expect; a list of dead graphics
    /// gives an empty sequence.
    /// </summary>
    private static Sequence? Fade(IReadOnlyList<Graphic>? graphics, float from, float to, float duration)
    {
        if (graphics is null or { Count: 0 }) return null;
        var sequence = Motion.Sequence();
        foreach (var graphic in graphics)
            if (graphic.Alive()) sequence.Join(graphic.FadeTo(to, duration).From(from));
        return sequence;
    }
}
