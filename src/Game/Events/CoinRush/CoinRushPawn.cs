namespace LumoGame;

/// <summary>A portrait on a foot, which hops from macaron to macaron, or into the cream.</summary>
public sealed class CoinRushPawn : Component
{
    private const float HopHeight = 46, SinkDepth = -38, SinkTime = 1.5f;

    public Image portrait = null!;
    public Node body = null!, cream = null!, ripple = null!;
    public Color sunkenColor;

    /// <summary>Gives each of them a face, no two the same.</summary>
    public static void ShowStrangers(IEnumerable<CoinRushPawn> pawns)
    {
        var id = App.Current.Looks.Range(0, short.MaxValue);
        foreach (var pawn in pawns) pawn.Show(CoinRushManager.GetPlayerSprite(id++));
    }

    public void Show(Sprite? face)
    {
        portrait.Sprite = face;
        portrait.Color = Color.White;
        body.AnchoredPosition = Vector2.Zero;
        cream.Active = false;
        ripple.Active = false;
    }

    public Tween HopTo(Vector2 place, float seconds) =>
        Node.JumpTo(place, HopHeight, 1, seconds, Space.Anchored).OwnedBy(this, endWithHiding: true);

    public void Sink()
    {
        cream.Active = ripple.Active = true;
        cream.PopIn();
        body.MoveYTo(SinkDepth, SinkTime, Space.Anchored).Ease(Ease.OutBack).OwnedBy(this, endWithHiding: true);
        portrait.ColorTo(sunkenColor, SinkTime).OwnedBy(this, endWithHiding: true);
    }
}
