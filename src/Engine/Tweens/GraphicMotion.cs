namespace Engine;

/// <summary>Tweens of what is drawn: colour, fading, filling. All are made on the component and end with it.</summary>
public static class GraphicMotion
{
    public static ValueTween<float> FadeTo(this Graphic graphic, float alpha, float seconds) =>
        Motion.To(() => graphic.Alpha, v => graphic.Alpha = v, alpha, seconds).Of(graphic);

    public static ValueTween<float> FadeTo(this CanvasGroup group, float alpha, float seconds) =>
        Motion.To(() => group.Alpha, v => group.Alpha = v, alpha, seconds).Of(group);

    public static ValueTween<Color> ColorTo(this Graphic graphic, Color color, float seconds) =>
        Motion.To(() => graphic.Color, v => graphic.Color = v, color, seconds).Of(graphic);

    public static ValueTween<float> FillTo(this Image image, float fill, float seconds) =>
        Motion.To(() => image.Fill, v => image.Fill = v, fill, seconds).Of(image);

    /// <summary>
    /// Types the text that the label has when the tween starts; every character stands at its final place.
    /// </summary>
    public static ShapeTween TypeOut(this Label label, float seconds) => Motion.Shape(seconds, () =>
    {
        var count = label.Layout.Count;
        return share => label.VisibleCharacters = share < 1 ? (int)(share * count) : int.MaxValue;
    }).Ease(Ease.Linear).Of(label);

    /// <summary>Kills every tween made on the graphic itself.</summary>
    public static int KillTweens(this Graphic graphic, bool complete = false) =>
        graphic.Node.App.Tweens.Kill(graphic, complete);
}
