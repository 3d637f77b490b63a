namespace LumoGame;

/// <summary>Fades an object with everything in it as one.</summary>
internal static class StoryFades
{
    public static Tween Appear(this Node node, float seconds)
    {
        var group = GroupOf(node);
        node.Active = true;
        group.Alpha = 0;
        group.BlocksTaps = true;
        return group.FadeTo(1, seconds);
    }

    /// <summary>It takes no tap from now on, and at the end it is hidden.</summary>
    public static Tween Vanish(this Node node, float seconds)
    {
        var group = GroupOf(node);
        group.BlocksTaps = false;
        return group.FadeTo(0, seconds).OnComplete(() => node.Active = false);
    }

    private static CanvasGroup GroupOf(Node node)
    {
        var group = node.GetOrAdd<CanvasGroup>();
        node.App.Tweens.Kill(group);
        return group;
    }
}
