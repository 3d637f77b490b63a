namespace LumoGame;

/// <summary>A group's canvas; every depth has ten thousand orders of its own.</summary>
public sealed class GuiGroupHelper : GroupHelper
{
    public const int DepthFactor = 10000;

    public override void SetDepth(int depth)
    {
        var canvas = Node.GetOrAdd<Canvas>();
        canvas.OwnOrder = true;
        canvas.Order = depth * DepthFactor;
    }
}
