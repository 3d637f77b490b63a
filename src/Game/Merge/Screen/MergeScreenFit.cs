namespace LumoGame;

/// <summary>Gives the floor the page's whole width, and the workbench what is left above the hub's bar: on a short screen it is drawn smaller.</summary>
public sealed class MergeScreenFit : Component
{
    private const float Bar = 82, Signs = 50, SignsOnShort = 34;

    public Node Floor = null!, Bench = null!, Steps = null!, Table = null!;

    protected override void OnEnabled() => Fit();

    protected override void OnRectChanged() => Fit();

    private void Fit()
    {
        var floor = DodOvavFloor.Size * (Node.Width / DodOvavFloor.Size.X);
        var room = Node.Height - Bar - floor.Y - Steps.Height;
        Floor.Height = floor.Y + (room - Signs < Table.Height ? SignsOnShort : Signs);
        Bench.Height = Node.Height - Floor.Height;
        room = Bench.Height - Bar + Table.AnchoredPosition.Y;
        Table.Scale = Math.Min(room / Table.Height, Node.Width / Table.Width);
    }
}
