using System.Diagnostics;
using SkiaSharp;

namespace Engine;

/// <summary>Draws a running game. Subclasses know how pixels get onto their kind of target.</summary>
public abstract partial class Painter
{
    /// <summary>
    /// A larger share of the screen without its pictures is seen as a flash, which is worse than a frame that comes
    /// late.
    /// </summary>
    private const float GlaringHoles = .03f;

    private static readonly TimeSpan ShortWait = TimeSpan.FromMilliseconds(4),
        LongWait = TimeSpan.FromMilliseconds(150);

    private readonly App app;
    private readonly DrawingPass pass;

    private protected Painter(App app, bool live)
    {
        this.app = app;
        app.Painter = this;
        app.Pictures.Live = live;
        pass = new DrawingPass { Pictures = app.Pictures, GlowsByPixels = live };
    }

    /// <summary>The share of the screen that had no picture yet in the last drawing.</summary>
    internal float Holes { get; private set; }

    /// <summary>The last drawing had all its pictures, in their final sizes.</summary>
    public bool Complete { get; private set; }

    /// <summary>How long the last drawing took to get its pictures together, painting and waiting included.</summary>
    public TimeSpan Waited { get; private set; }

    private protected SKCanvas Target { get; private set; } = null!;

    private protected int Pass => pass.Number;

    /// <summary>How long a drawing waits for pictures that it lacks.</summary>
    private TimeSpan Patience =>
        !pass.Live || pass.Number == 1 ? Timeout.InfiniteTimeSpan : Holes > GlaringHoles ? LongWait : ShortWait;

    /// <summary>Draws the game as it is now; its picture's upper left corner is the target's origin.</summary>
    private protected void Draw(SKCanvas target)
    {
        Target = target;
        app.Drawn();
        app.DrawList.Refresh();
        pass.Begin(app.Screen);
        var start = Stopwatch.GetTimestamp();
        app.Pictures.Drawing = pass.Number;
        app.Pictures.Deliver(TimeSpan.Zero);
        // What was painted for one size may ask for another when it is placed; two rounds are enough.
        for (var round = 0; !(Complete = Refresh()) && app.Pictures.Deliver(Patience) && round < 2; round++) { }
        Waited = Stopwatch.GetElapsedTime(start);
        visible = new Box(Vector2.Zero, app.Screen.Pixels);
        DrawCameraImages();
        var entries = app.DrawList.Entries;
        entries = entries[FirstSeen(entries)..];
        foreach (ref readonly var entry in entries) Bring(entry.Graphic.Drawn.Quads);
        entries = entries[PaintStill(entries)..];
        Draw(entries);
        Open(null, null);
        Flush();
        ReleaseSketches(all: false);
    }

    /// <summary>Nothing is drawn that lies under a picture which covers the whole screen.</summary>
    private int FirstSeen(ReadOnlySpan<DrawEntry> entries)
    {
        for (var i = entries.Length - 1; i > 0; i--)
            if (entries[i].Graphic.Drawn.Covers(visible) && IsFree(entries[i])) return i;
        return 0;
    }

    /// <summary>No mask, group or blur changes it.</summary>
    private protected static bool IsFree(in DrawEntry entry) =>
        entry.Blur is null && (entry.Scope is null || Scope.Acting(entry.Scope) is null);

    /// <summary>Paints what can be copied from an earlier picture, and answers how many entries that were.</summary>
    private protected virtual int PaintStill(ReadOnlySpan<DrawEntry> entries) => 0;

    private protected void Draw(ReadOnlySpan<DrawEntry> entries)
    {
        for (var i = 0; i < entries.Length;)
            if (entries[i].Blur is null) Draw(entries[i++]);
            else i += DrawBlurred(entries[i..]);
    }

    /// <summary>Brings every visible graphic up to date; false when pictures are missing.</summary>
    private bool Refresh()
    {
        Holes = 0;
        return Refresh(app.DrawList.Entries);
    }

    private bool Refresh(ReadOnlySpan<DrawEntry> entries)
    {
        var all = true;
        foreach (ref readonly var entry in entries)
        {
            if (Scope.Alpha(entry.Scope) <= 0) continue;
            if (entry.Graphic is CameraImage { Live: true } image) all &= Refresh(image, entry.View);
            var drawn = entry.Drawn;
            all &= drawn.Refresh(entry, pass);
            foreach (ref readonly var quad in drawn.Quads) quad.Picture.Touch(pass.Number);
            Holes += drawn.Holes / (app.Screen.Width * app.Screen.Height);
            if (!drawn.Settled) app.Redraw();
            if (entry.Scope is null) continue;
            Scope.Cover(entry.Scope, drawn.Bounds, pass.Number);
            all &= RefreshShapes(entry);
        }
        return all;
    }

    /// <summary>Pictures that only give a mask its shape are in no list.</summary>
    private bool RefreshShapes(in DrawEntry entry)
    {
        var all = true;
        for (var scope = entry.Scope; scope is not null; scope = scope.Outer)
            if (scope.Mask?.Shape is { } shape)
            {
                all &= entry.View.DrawnOf(shape).Refresh(entry, pass);
                Bring(entry.View.DrawnOf(shape).Quads);
            }
        return all;
    }

    private void Draw(in DrawEntry entry)
    {
        if (Scope.Alpha(entry.Scope) <= 0) return;
        if (entry.Graphic is Backdrop { Behind: null } backdrop && Complete) TakeBehind(backdrop, entry);
        var drawn = entry.Drawn;
        if (drawn.Quads.Length == 0) return;
        var (scope, fade) = (Scope.Acting(entry.Scope), drawn.Fade);
        // A single quad needs no layer to be faded.
        while (drawn.Quads.Length == 1 && scope is { Group: { } group, Entries: 1 })
        {
            fade *= group.Alpha;
            scope = Scope.Acting(scope.Outer);
        }
        Open(scope, entry.View);
        if (!visible.Overlaps(drawn.Bounds)) return;
        if (fade >= 1 || drawn.Quads.Length == 1)
        {
            Paint(drawn.Quads, fade);
            return;
        }
        BeginLayer(drawn.Bounds, fade);
        Paint(drawn.Quads, 1);
        EndLayer();
    }

    /// <summary>Gets the pictures of quads ready, before anything is painted.</summary>
    private protected virtual void Bring(ReadOnlySpan<DrawnQuad> quads) { }

    /// <summary>Paints quads over what is there, all faded by the same share.</summary>
    private protected abstract void Paint(ReadOnlySpan<DrawnQuad> quads, float fade);

    /// <summary>Brings everything that was painted so far onto the target.</summary>
    private protected abstract void Flush();
}
