namespace LumoGame;

/// <summary>
/// Gives the floor and its steps the page's whole width, and the workbench what is left above the hub's bar: on a short
/// screen it is drawn smaller.
/// </summary>
public sealed class MergeScreenFit : Component
{
    private const float Bar = 82, Signs = 50, SignsOnShort = 42, UnderSteps = 5, ShareAbove = .3f;

    public Node Floor = null!, Bench = null!, Steps = null!, Table = null!;

    protected override void OnEnabled() => Fit();

    protected override void OnRectChanged() => Fit();

    private void Fit()
    {
        var growth = Node.Width / DodOvavFloor.Size.X;
        var (floor, steps) =
            (DodOvavFloor.Size.Y * growth, (Steps.Height - Steps.AnchoredPosition.Y) * growth + UnderSteps);
        Steps.Scale = growth;
        var room = Node.Height - Bar - floor - steps;
        Floor.Height = floor + (room - Signs < Table.Height ? SignsOnShort : Signs);
        Bench.Height = Node.Height - Floor.Height;
        room = Bench.Height - Bar - steps;
        Table.Scale = Math.Min(room / Table.Height, growth);
        Table.AnchoredPosition = new Vector2(0, -steps - (room - Table.Height * Table.Scale) * ShareAbove);
    }
}
