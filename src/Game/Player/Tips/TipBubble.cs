namespace LumoGame;

/// <summary>
/// A frame that grows with what it holds, with an arrow on its upper or lower edge and perhaps a line of text.
/// </summary>
public abstract class TipBubble : Component
{
    /// <summary>The arrow keeps this far from the sides, where the frame is round.</summary>
    private const float Corner = 32;

    /// <summary>Room around the contents, the arrow's length, and the shadow under the frame's picture.</summary>
    private const float Margin = 20, ArrowLength = 16, Shadow = 6;

    public Image Frame = null!, Img_Arrow = null!;
    public Label Text_Tips = null!;
    public VerticalGroup VLayout_Core = null!;

    private Action? stand;

    protected override void OnEnabled() => Node.App.Screen.Resized += StandAgain;

    protected override void OnDisabled() => Node.App.Screen.Resized -= StandAgain;

    /// <summary>Puts it in its place, now and whenever the window changes.</summary>
    protected void Stand(Action place) => (stand = place)();

    /// <summary>Takes a row of tones by its name.</summary>
    protected void Dye(string tones)
    {
        Frame.Sprite = Node.App.Sprites.Get($"art/offers/tip:{tones}");
        Img_Arrow.Sprite = Node.App.Sprites.Get($"art/offers/tip-tail:{tones}");
    }

    protected void ShowText(string? text)
    {
        Text_Tips.Node.Active = !string.IsNullOrEmpty(text);
        Text_Tips.Text = text ?? "";
    }

    /// <summary>Puts the arrow on one edge, and makes the bubble's size final.</summary>
    protected void Arrange(bool arrowBelow)
    {
        var (above, below, edge) = arrowBelow
            ? (0, ArrowLength, new Vector2(.5f, 0))
            : (ArrowLength, 0f, new Vector2(.5f, 1));
        VLayout_Core.Padding = new Padding(Margin, Margin, Margin + above, Margin + below);
        (Frame.Node.OffsetMin, Frame.Node.OffsetMax) = (new Vector2(0, below - Shadow), new Vector2(0, -above));
        Img_Arrow.Node.SetAnchors(edge, edge);
        Img_Arrow.Node.LocalScale = new Vector2(1, arrowBelow ? 1 : -1);
        Node.RebuildLayout();
    }

    /// <summary>Stands over or under a point of the parent, as near to it as the parent's sides allow.</summary>
    /// <param name="scale">How large it will be drawn.</param>
    protected void StandAt(Vector2 point, bool over, float gap, float margin, float scale = 1)
    {
        Arrange(arrowBelow: over);
        var (room, reach, height) = (Node.Parent!.Rect, Node.Width * scale / 2 + margin, Node.Height * scale + margin);
        var middle = Math.Clamp(point.X, room.X + reach, room.Max.X - reach);
        Node.Pivot = new Vector2(.5f, over ? 0 : 1);
        Node.LocalPosition = new Vector2(middle,
            over ? MathF.Min(point.Y + gap, room.Max.Y - height) : MathF.Max(point.Y - gap, room.Y + height));
        MoveArrow((point.X - middle) / scale);
    }

    private void StandAgain()
    {
        // What it points at may stand in a row of others.
        Node.App.Layout.RebuildAll();
        stand?.Invoke();
    }

    /// <summary>Moves the arrow so far from the middle as the frame allows, and tells how far that is.</summary>
    protected float MoveArrow(float x)
    {
        var reach = MathF.Max(0, Node.Width / 2 - Corner);
        Img_Arrow.Node.AnchoredPosition = new Vector2(Math.Clamp(x, -reach, reach), 0);
        return Img_Arrow.Node.AnchoredPosition.X;
    }
}
