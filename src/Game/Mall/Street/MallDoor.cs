namespace LumoGame;

/// <summary>A door that opens by itself for whoever comes.</summary>
public sealed class MallDoor : Component
{
    private const float Pace = 4;

    /// <summary>They slide aside.</summary>
    public Node? Left, Right;

    /// <summary>The door as it looks open.</summary>
    public Image? Opened;

    private float share;

    public void Move(bool opens, float seconds)
    {
        var before = share;
        share = Math.Clamp(share + (opens ? Pace : -Pace) * seconds, 0, 1);
        if (share == before) return;
        var way = Ease.InOutSine.At(share);
        if (Opened.Alive())
        {
            Opened.Node.Active = share > 0;
            Opened.Alpha = way;
        }
        if (Left.Alive()) Left.Look = Matrix3x2.CreateTranslation(-way * Left.Width, 0);
        if (Right.Alive()) Right.Look = Matrix3x2.CreateTranslation(-way * Right.Width, 0);
    }
}
