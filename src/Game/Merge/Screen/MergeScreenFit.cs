namespace LumoGame;

/// <summary>
/// Gives the floor the page's whole width, and the workbench the rest above the hub's bar. In a broad window the floor
/// gives way to it: the storey above goes out of sight, and the floor's sill under the cloth.
/// </summary>
public sealed class MergeScreenFit : Component
{
    private const float Bar = 82, Signs = 50, Sill = 15, UnderSteps = 5, ShareAbove = .3f;

    public Node Floor = null!, Bench = null!, Steps = null!, Table = null!;

    protected override void OnEnabled() => Fit();

    protected override void OnRectChanged() => Fit();

    private void Fit()
    {
        var growth = Node.Width / DodOvavFloor.Size.X;
        var floor = DodOvavFloor.Size.Y * growth;
        var steps = Steps.Height - Steps.AnchoredPosition.Y + UnderSteps;
        var spare = Node.Height - Bar - floor - (steps + Table.Height) * growth;
        Floor.Height = floor + Math.Clamp(spare, 0, Signs);
        var top = Floor.Height - Math.Clamp(-spare, 0, Sill * growth);
        Bench.OffsetMax = new Vector2(0, -top);
        var room = Node.Height - top - Bar;
        var scale = Math.Min(room / (steps + Table.Height), growth);
        Steps.Scale = Table.Scale = scale;
        Table.AnchoredPosition =
            new Vector2(0, -steps * scale - (room - (steps + Table.Height) * scale) * ShareAbove);
    }
}
