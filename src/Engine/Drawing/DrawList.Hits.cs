namespace Engine;

public sealed partial class DrawList
{
    /// <summary>
    /// The graphics under a pixel of the picture that catch taps, topmost first. Masks, groups and canvases
    /// that let taps through are honoured.
    /// </summary>
    public void At(Vector2 pixel, List<Graphic> hits)
    {
        Refresh();
        hits.Clear();
        for (var i = entries.Count - 1; i >= 0; i--)
            if (Hit(entries[i], pixel)) hits.Add(entries[i].Graphic);
    }

    /// <summary>The topmost view of a layer.</summary>
    internal View ViewOf(int layer)
    {
        Refresh();
        for (var i = views.Count - 1; i > 0; i--)
            if (views[i].Sees(layer)) return views[i];
        return views[0];
    }

    private static bool Hit(in DrawEntry entry, Vector2 pixel)
    {
        var graphic = entry.Graphic;
        if (!graphic.TakesTaps || entry.Canvas is { TakesTaps: false }) return false;
        // What has shrunk to nothing would find every point in its middle.
        if (graphic.Node.ToLocalMatrix == default) return false;
        var world = entry.View.ToWorld(pixel);
        return graphic.Covers(graphic.Node.ToLocal(world)) && (entry.Scope is null || entry.Scope.LetsTap(world));
    }
}
