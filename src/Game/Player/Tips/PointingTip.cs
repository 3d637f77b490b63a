namespace LumoGame;

/// <summary>A bubble that points at something on a screen. Any tap takes it away.</summary>
public class PointingTip : TipBubble
{
    private const float Gap = 14, Margin = 10;

    public Button Btn_Mask = null!;

    public void HideExplain() => Node.Active = Btn_Mask.Node.Active = false;

    /// <param name="tones">The colour, as a row of tones.</param>
    public void PointAt(Node target, string? text, string tones)
    {
        Node.Active = Btn_Mask.Node.Active = true;
        Dye(tones);
        ShowText(text);
        Stand(() =>
        {
            var point = Node.Parent!.FromScreen(target.ToScreen(target.Rect.Center));
            StandAt(point, over: point.Y < Node.Parent.Rect.Center.Y, Gap, Margin);
        });
        Node.PopIn();
    }

    protected override void OnCreated() => Btn_Mask.Clicked.Add(HideExplain);
}
