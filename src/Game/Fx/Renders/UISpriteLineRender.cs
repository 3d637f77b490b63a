/*
 * Paints a bar in one colour when the component starts, or whenever GenerateSprite is called after
 * a change of size or colour.
 */
namespace LumoGame;

/// <summary>Gives an image a plain bar of one colour as its sprite.</summary>
[StandsReady]
public sealed class UISpriteLineRender : Component
{
    public float width, height;
    public Color color = Color.White;
    public Image? target;

    public void GenerateSprite()
    {
        if (!target.Alive()) return;
        var hex = color.ToHex();
        // SKColor wants the alpha first, while the hex text has it last: #FF000080 becomes
        // 80FF0000.
        var fill = SkiaSharp.SKColor.Parse(hex[7..] + hex[1..7]);
        target.Sprite =
            Sprite.Painted($"line {width} {height} {hex}", new Vector2(width, height), canvas => canvas.Clear(fill));
    }

    protected override void OnStarted()
    {
        // One zero is enough for both sides to be taken from the node.
        if (width == 0 || height == 0) (width, height) = (Node.Width, Node.Height);
        if (!target.Alive()) target = Get<Image>();
        GenerateSprite();
    }
}
