namespace MatchGame.Common;

/// <summary>A line on one side of a cell; four of them frame a suggested piece.</summary>
[StandsReady]
public sealed class SuggestedMatchLine : Component
{
    /// <summary>From the middle of the cell to the line.</summary>
    private const float LINE_SIZE_HALF = .64f;

    public enum Position { Left, Top, Right, Bottom }

    public Node line = null!;

    public void SetPosition(Position position)
    {
        var upright = position is Position.Left or Position.Right;
        var side = position is Position.Left or Position.Top ? LINE_SIZE_HALF : -LINE_SIZE_HALF;
        line.LocalPosition = upright ? new Vector2(side, 0) : new Vector2(0, side);
        line.LocalAngle = upright ? 90 : 0;
    }
}
