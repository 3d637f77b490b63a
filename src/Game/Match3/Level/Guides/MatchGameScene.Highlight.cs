namespace MatchGame.Scenes;

// Lifts things of the board over whatever darkens the screen: a camera of its own draws their layer later.
public sealed partial class MatchGameScene
{
    private static readonly Color UnguidedTint = new(150 / 255f, 150 / 255f, 150 / 255f);

    /// <summary>Lessons are shown on it.</summary>
    public Canvas HighlightCanvas = null!;

    private readonly List<Node> highlightTiles = [];
    private readonly List<MaskColorGraphic> maskTiles = [];
    private readonly List<(Node Node, int Layer, Action? Callback)> highlightObjects = [];

    /// <summary>Lifts all pieces and what lies on them; only those of the given cells keep their full colour.</summary>
    public void GuideHighlightTile(IReadOnlyCollection<int> positions)
    {
        if (positions.Count == 0) return;
        // Lotion and adobe run on into the next cell and would hide the frame. The light falls on them where they lie.
        var unmoved = ((List<Tile?>[])[lotions, adobes])
            .Where(covers => positions.Any(index => covers.ElementAtOrDefault(index).Alive())).ToList();
        foreach (var layer in (List<Tile?>[])[tiles, ices, ices2, ices3, vines, monsters, adobes, lotions])
            foreach (var (index, tile) in layer.Index())
            {
                if (!tile.Alive() || unmoved.Exists(covers => covers[index].Alive())) continue;
                highlightTiles.Add(tile.Node);
                if (!positions.Contains(index)) Tint(tile.Node);
            }
        highlightTiles.AddRange(positions.Select(GetCurtain).OfType<Curtain>().Select(static curtain => curtain.Node));
        highlightTiles.AddRange(multiTiles.OfType<MultiTile>().Select(static large => large.Node));
        highlightTiles.AddRange(ground.Markers);
        highlightTiles.ForEach(static node => node.Layer = Layers.HighLight);
    }

    public void HideHighlightTile()
    {
        foreach (var node in highlightTiles.Where(static node => node.Alive())) node.Layer = Layers.Default;
        foreach (var tint in maskTiles.Where(static tint => tint.Alive())) tint.SetMaskActive(false);
        highlightTiles.Clear();
        maskTiles.Clear();
    }

    /// <summary>Lifts one effect until <see cref="EndHighlightAllObject"/>, which also makes the call.</summary>
    public void HighlightObject(Node gameObj, Action? callback = null)
    {
        highlightObjects.Add((gameObj, gameObj.Layer, callback));
        gameObj.Layer = gameObj.FindUp<Canvas>().Alive() ? Layers.UIHighLight : Layers.HighLight;
    }

    public void EndHighlightAllObject()
    {
        var lifted = highlightObjects.ToArray();
        highlightObjects.Clear();
        // Backwards, so that what was lifted twice gets its first layer back.
        foreach (var (node, layer, _) in lifted.Reverse().Where(static entry => entry.Node.Alive())) node.Layer = layer;
        foreach (var entry in lifted) entry.Callback?.Invoke();
    }

    private Curtain? GetCurtain(int tileIndex) =>
        level.curtainDatas.Zip(curtains).FirstOrDefault(pair => pair.First.TileBelongCurtain(tileIndex)).Second;

    private void Tint(Node piece)
    {
        var tint = piece.GetOrAdd<MaskColorGraphic>();
        tint.ReCollectGraphic();
        tint.color = UnguidedTint;
        tint.SetMaskActive(true);
        maskTiles.Add(tint);
    }
}
