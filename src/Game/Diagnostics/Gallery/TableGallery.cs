namespace LumoGame;

/// <summary>
/// Shows the rows of one of the board's tables in the grid beside it, and plays their effects again and again.
/// </summary>
public sealed class TableGallery : Component
{
    /// <summary>Pictures of the gallery are taken early in the second round.</summary>
    private const float Round = 1.08f;

    public string table = "";

    /// <summary>The rows to show; without any, all.</summary>
    public string[] only = [];

    /// <summary>Canvas units for one of the world.</summary>
    public float zoom = 36;

    /// <summary>Copied for each row; it holds a label, and a stage for the row's object.</summary>
    public Node cell = null!;

    private readonly List<Node> shown = [];

    protected override void OnStarted()
    {
        foreach (var row in only.Length > 0 ? only : Node.App.Templates.Rows(table))
        {
            var place = cell.Copy(Node);
            place.Active = true;
            place.Find<Label>()!.Text = row;
            place[0].Scale = zoom;
            shown.Add(Node.App.Templates.Make($"{table}/{row}", place[0]));
        }
        Every(Round, Replay);
        Replay();
    }

    private void Replay()
    {
        foreach (var node in shown)
        {
            node.Active = false;
            node.Active = true;
            foreach (var graphic in node.FindAll<Graphic>(withHidden: true))
                graphic.SortingLayer = SortingLayer.Overlay;
            foreach (var edges in node.FindAll<Edges>()) edges.Around = default(AroundFloorState);
            if (node.Get<FireFlash>() is { } bolt) Strike(bolt);
        }
    }

    private static void Strike(FireFlash bolt)
    {
        bolt.startPos = bolt.Node.ToWorld(new Vector2(-2));
        bolt.endPos = bolt.Node.ToWorld(new Vector2(2));
        bolt.delay = 0;
        bolt.Show(null, null);
    }
}
