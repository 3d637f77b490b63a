namespace Engine;

/// <summary>A mask or a group that acts on everything drawn inside it; scopes lie in each other.</summary>
internal sealed class Scope
{
    public Scope? Outer { get; private set; }

    public Mask? Mask { get; private set; }

    public CanvasGroup? Group { get; private set; }

    /// <summary>The mask keeps what lies outside it.</summary>
    public bool IsInverted { get; private set; }

    /// <summary>How many graphics lie inside.</summary>
    public int Entries { get; set; }

    /// <summary>The pixels that everything inside covers.</summary>
    public Box Bounds { get; private set; }

    private int pass;

    public Scope Begin(Scope? outer, Mask? mask, CanvasGroup? group, bool isInverted = false)
    {
        Outer = outer;
        Mask = mask;
        Group = group;
        IsInverted = isInverted;
        Entries = 0;
        pass = 0;
        return this;
    }

    /// <summary>How much the groups leave of what lies inside.</summary>
    public static float Alpha(Scope? scope)
    {
        var alpha = 1f;
        for (; scope is not null; scope = scope.Outer)
            if (scope.Group is { } group) alpha *= group.Alpha;
        return alpha;
    }

    /// <summary>The innermost scope that changes anything; groups that fade nothing are passed over.</summary>
    public static Scope? Acting(Scope? scope)
    {
        while (scope is { Group.Alpha: >= 1 }) scope = scope.Outer;
        return scope;
    }

    public static bool Holds(Scope outer, Scope? inner)
    {
        for (; inner is not null; inner = inner.Outer)
            if (inner == outer) return true;
        return false;
    }

    /// <summary>Counts a graphic's pixels in, anew in each pass.</summary>
    public static void Cover(Scope? scope, Box box, int number)
    {
        for (; scope is not null; scope = scope.Outer)
        {
            scope.Bounds = scope.pass == number ? scope.Bounds.Union(box) : box;
            scope.pass = number;
        }
    }

    /// <summary>The masks alone, for what ignores the groups above.</summary>
    public static Scope? WithoutGroups(Scope? scope)
    {
        if (scope is null) return null;
        var outer = WithoutGroups(scope.Outer);
        return scope.Mask is null
            ? outer
            : outer == scope.Outer ? scope : new Scope().Begin(outer, scope.Mask, null, scope.IsInverted);
    }

    /// <summary>The same with the innermost mask turned inside out.</summary>
    public static Scope? Inverted(Scope? scope) => scope switch
    {
        null => null,
        { Mask: { } mask } => new Scope().Begin(scope.Outer, mask, null, !scope.IsInverted),
        _ => new Scope().Begin(Inverted(scope.Outer), null, scope.Group),
    };

    public static bool HasInverted(Scope? scope)
    {
        while (scope is { IsInverted: false }) scope = scope.Outer;
        return scope is not null;
    }

    /// <summary>Whether a tap at this point of the world gets through to what lies inside.</summary>
    public bool LetsTap(Vector2 world)
    {
        for (var scope = this; scope is not null; scope = scope.Outer)
        {
            if (scope.Group is { BlocksTaps: false }) return false;
            if (scope.Mask is { } mask && mask.Node.Rect.Contains(mask.Node.ToLocal(world)) == scope.IsInverted)
                return false;
        }
        return true;
    }
}
