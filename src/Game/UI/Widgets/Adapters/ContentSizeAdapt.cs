namespace LumoGame;

/// <summary>Makes the cells of a scrolled grid as wide as whole rows need.</summary>
[StandsReady]
public sealed class ContentSizeAdapt : ScreenFitter
{
    /// <summary>Cells in a row; without it as many as keep the cells closest to squares.</summary>
    public int LineCellCount = -1;

    public bool AdaptWidth = true;

    public override void Fit() => Run(Adapt());

    private IEnumerator<Wait> Adapt()
    {
        if (!AdaptWidth || Get<ScrollView>()?.Content?.Get<GridGroup>() is not { } grid) yield break;
        while (grid.Node.Width == 0) yield return Wait.Frame;
        var room = grid.Node.Width - grid.Padding.Sum(Axis.Horizontal);
        var width = CellWidth(room, grid.Spacing.X, grid.CellSize.Y, LineCellCount);
        grid.CellSize = grid.CellSize with { X = width };
    }

    public static float CellWidth(float room, float spacing, float height, int count)
    {
        if (count >= 1) return Candidate(count);
        for (count = 1; Distance(count + 1) < Distance(count);) count++;
        return (room - spacing * count) / count;

        float Candidate(int cells) => (room - spacing * (cells + 2)) / cells;

        float Distance(int cells) => MathF.Abs(height - Candidate(cells));
    }
}

/// <summary>An element whose width code sets, for its layout and at once.</summary>
[StandsReady]
public sealed class ScreenWidthUI : Component
{
    public void UpdateWidth(float width)
    {
        if (Get<LayoutElement>() is { } element) element.PreferredWidth = width;
        Node.Width = width;
    }
}
