namespace Engine;

/// <summary>What the pointer does. One object serves every event of the pointer: read it, don't keep it.</summary>
public sealed class PointerEvent
{
    /// <summary>Pixels of the picture, from the lower left.</summary>
    public Vector2 Position { get; internal set; }

    /// <summary>The way since the last frame.</summary>
    public Vector2 Delta { get; internal set; }

    /// <summary>Where the pointer went down.</summary>
    public Vector2 PressPosition { get; internal set; }

    /// <summary>The pointer moves something since it went down.</summary>
    public bool Dragging { get; internal set; }

    /// <summary>1 for a single click, 2 for the second in quick succession on the same object.</summary>
    public int ClickCount { get; internal set; }

    public float Wheel { get; internal set; }

    /// <summary>The topmost node under the pointer, whoever gets the event.</summary>
    public Node? Hit { get; internal set; }

    /// <summary>The pointer's place in a node's own space.</summary>
    public Vector2 In(Node node) => node.FromScreen(Position);
}
