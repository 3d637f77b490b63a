namespace Engine;

/// <summary>A finger for scripts and tests. Points are pixels of the picture, from the lower left.</summary>
public sealed partial class HeadlessHost
{
    private const float LongestPause = 2;

    public void PushTap(Vector2 pixel)
    {
        App.Input.Press(pixel);
        App.Input.Release(pixel);
    }

    public void PushPointer(PointerAct act, Vector2 pixel)
    {
        if (act == PointerAct.Press) App.Input.Press(pixel);
        else if (act == PointerAct.Release) App.Input.Release(pixel);
        else App.Input.Move(pixel);
    }

    public void PushKey(Key key)
    {
        App.Input.KeyDown(key);
        App.Input.KeyUp(key);
    }

    public void Tap(Vector2 pixel)
    {
        PushTap(pixel);
        Step();
        Step();
    }

    /// <summary>Taps the middle of a node as somebody who means it: once a tap on it counts.</summary>
    public void Tap(Node node, int times = 1)
    {
        RunUntil(() => App.Pointer.Awaits(node), LongestPause);
        var place = MiddleOf(node);
        for (var tap = 0; tap < times; tap++) Tap(place);
    }

    /// <summary>Taps the first shown node of that name or path.</summary>
    public void Tap(string path, int times = 1) => Tap(Named(path), times);

    /// <summary>Keeps the finger down for some seconds.</summary>
    public void Hold(Node node, float seconds)
    {
        var pixel = MiddleOf(node);
        App.Input.Press(pixel);
        Run(seconds);
        App.Input.Release(pixel);
        Step();
    }

    /// <summary>Moves the finger evenly from one point to another.</summary>
    public void Drag(Vector2 from, Vector2 to, float seconds = .2f)
    {
        App.Input.Press(from);
        Step();
        var steps = Math.Max(1, (int)MathF.Round(seconds / FrameTime));
        for (var i = 1; i <= steps; i++)
        {
            App.Input.Move(Vector2.Lerp(from, to, (float)i / steps));
            Step();
        }
        App.Input.Release(to);
        Step();
    }

    /// <summary>Drags from the middle of a node by a way in canvas units.</summary>
    public void Drag(Node node, Vector2 way, float seconds = .2f)
    {
        var from = MiddleOf(node);
        Drag(from, from + way * Canvas.PixelsPerUnit(App.Screen), seconds);
    }

    public static Vector2 MiddleOf(Node node) => node.ToScreen(node.Rect.Center);

    /// <summary>The first shown node of that name or path, in drawing order.</summary>
    public Node Named(string path) =>
        App.Shown(path) is { } node ? node : throw new ArgumentException($"Nothing shown is called \"{path}\".");
}
