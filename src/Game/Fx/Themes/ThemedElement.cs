/*
 * Dresses an image or a label by the number of the current theme. On start an element applies the
 * index it already has and then registers in the scene's channel, which it leaves when it is
 * destroyed. Each change turns the number into an index and calls CheckAndApply, where the
 * subclass picks its values with Choose.
 */
namespace LumoGame;

/// <summary>Follows the scene's theme from its start on.</summary>
[StandsReady]
public abstract class ThemedElement : Component, ITheme
{
    public int index;

    public void OnThemeChange(int themeId)
    {
        index = themeId - 1;
        CheckAndApply();
    }

    public abstract void CheckAndApply();

    /// <summary>
    /// Theme 3 has index 2, which an array of two lacks, so the usual value is taken; theme 0 gives
    /// -1 and ends the same way.
    /// </summary>
    protected T Choose<T>(T[] themed, T usual) => index >= 0 && index < themed.Length ? themed[index] : usual;

    protected override void OnStarted()
    {
        CheckAndApply();
        ThemeManager.Instance.Register(ThemeName.Scene, this);
    }

    protected override void OnDestroyed() => ThemeManager.Instance.UnRegister(ThemeName.Scene, this);
}

[StandsReady]
public sealed class ThemeImage : ThemedElement
{
    public Sprite[] themes = [];
    public Sprite? defaultSprite;

    public override void CheckAndApply() => Get<Image>()!.Sprite = Choose<Sprite?>(themes, defaultSprite);
}

[StandsReady]
public sealed class ThemeText : ThemedElement
{
    public Color[] colors = [], outlineColors = [];
    public Color defaultColor = Color.White, defaultOutlineColor = Color.Black;

    public override void CheckAndApply()
    {
        Get<Label>()!.Color = Choose(colors, defaultColor);
        if (Get<Outline>() is { } outline) outline.OutlineColor = Choose(outlineColors, defaultOutlineColor);
    }
}
