namespace Engine;

/// <summary>A mask or a group that acts on everything drawn inside it; scopes lie in each other.</summary>
internal sealed class Scope(Scope? outer, Mask? mask, CanvasGroup? group)
{
    public Scope? Outer { get; } = outer;

    public Mask? Mask { get; } = mask;

    public CanvasGroup? Group { get; } = group;

    public int Depth { get; } = outer is null ? 1 : outer.Depth + 1;

    /// <summary>The masks alone, for what ignores the groups above.</summary>
    public static Scope? WithoutGroups(Scope? scope)
    {
        if (scope is null) return null;
        var outer = WithoutGroups(scope.Outer);
        return scope.Mask is null ? outer : outer == scope.Outer ? scope : new Scope(outer, scope.Mask, null);
    }

    /// <summary>Whether a tap at this point of the world gets through to what lies inside.</summary>
    public bool LetsTap(Vector2 world)
    {
        for (var scope = this; scope is not null; scope = scope.Outer)
        {
            if (scope.Group is { BlocksTaps: false }) return false;
            if (scope.Mask is { } mask && !mask.Node.Rect.Contains(mask.Node.ToLocal(world))) return false;
        }
        return true;
    }
}
