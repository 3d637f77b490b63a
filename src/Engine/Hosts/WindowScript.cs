using System.Globalization;

namespace Engine;

/// <summary>
/// Plays a window as a person would, from a text with one act a line:
/// <c>wait 1.5</c>, <c>until name</c> (of something shown), <c>tap name</c>, <c>tap x y</c> (canvas units from the lower left),
/// <c>key Escape</c>, <c>shot picture.png</c>, <c>pace</c> (tells the frame times since the last one). A line that fails is an error and the end.
/// </summary>
public sealed class WindowScript
{
    private const double Patience = 40, Calm = .3;

    private readonly WindowHost host;
    private readonly Queue<string> lines;
    private readonly string folder;
    private readonly List<double> frames = [];
    private double waitsUntil, lastStep, lastFrame;
    private Vector2 aim;
    private bool shooting;

    /// <summary>Begins to play a file; the window closes at its end.</summary>
    public WindowScript(WindowHost host, string path)
    {
        this.host = host;
        folder = Path.GetDirectoryName(Path.GetFullPath(path))!;
        lines = new Queue<string>(File.ReadLines(path).Where(line => line.Length > 0 && line[0] != '#'));
        Acts = new()
        {
            ["wait"] = seconds => Pause(double.Parse(seconds, CultureInfo.InvariantCulture)),
            ["until"] = name => host.App.Shown(name).Alive(),
            ["tap"] = Tap,
            ["key"] = Press,
            ["shot"] = Shoot,
            ["pace"] = TellPace,
        };
        host.BeforeFrame += Next;
    }

    /// <summary>What a line can say. An act gets the rest of its line, and is asked each frame until it answers that it is done.</summary>
    public Dictionary<string, Func<string, bool>> Acts { get; }

    private double Now => host.App.Clock.RealNow;

    /// <summary>Taps a pixel, and lets a moment pass.</summary>
    public void Tap(Vector2 pixel)
    {
        host.PushTap(pixel);
        Pause(Calm);
    }

    /// <summary>Taps a node once it stands still and, if it is a control, nothing keeps it from answering.</summary>
    public bool TryTap(Node node)
    {
        var (before, pixel) = (aim, aim = HeadlessHost.MiddleOf(node));
        var answers = node.Get<Control>() is not { } control || (control.Reacts && host.App.Pointer.TopAt(pixel) is { } top && top.IsUnder(node));
        if (!answers || Vector2.Distance(before, pixel) > Canvas.PixelsPerUnit(host.App.Screen))
        {
            waitsUntil = Now + Calm;
            return false;
        }
        Tap(pixel);
        aim = default;
        return true;
    }

    private bool Pause(double seconds)
    {
        lastStep = waitsUntil = Now + seconds;
        return true;
    }

    private void Next()
    {
        frames.Add(Now - lastFrame);
        lastFrame = Now;
        if (shooting || Now < waitsUntil) return;
        if (!lines.TryPeek(out var line))
        {
            host.Close();
            return;
        }
        try
        {
            var words = line.Split(' ', 2);
            if (!Acts.TryGetValue(words[0], out var act)) throw new FormatException("There is no such act.");
            if (act(words.ElementAtOrDefault(1) ?? "")) Finish();
            else if (Now > lastStep + Patience) throw new TimeoutException("It did not happen in time.");
        }
        catch (Exception e)
        {
            host.App.Log.Write(LogLevel.Error, $"Script, \"{line}\": {e.Message}");
            lines.Clear();
            Shoot("failed.png");
        }
    }

    private void Finish()
    {
        lines.Dequeue();
        lastStep = Math.Max(lastStep, Now);
    }

    private bool Tap(string where)
    {
        if (where.Split(' ') is not [var x, var y]) return host.App.Shown(where) is { } node && TryTap(node);
        Tap(new Vector2(float.Parse(x, CultureInfo.InvariantCulture), float.Parse(y, CultureInfo.InvariantCulture)) * Canvas.PixelsPerUnit(host.App.Screen));
        return true;
    }

    private bool Press(string key)
    {
        host.PushKey(Enum.Parse<Key>(key));
        return true;
    }

    private bool Shoot(string name)
    {
        shooting = true;
        host.Shoot(Path.Combine(folder, name), filled =>
        {
            shooting = false;
            if (!filled) host.App.Log.Write(LogLevel.Error, $"The picture {name} is empty.");
        });
        return true;
    }

    private bool TellPace(string title)
    {
        frames.Sort();
        double At(double share) => frames[(int)(share * (frames.Count - 1))] * 1000;
        Console.WriteLine($"{title}: {frames.Count} frames, half within {At(.5):0.0} ms, 99 of 100 within {At(.99):0.0} ms, the slowest {At(1):0.0} ms");
        frames.Clear();
        return true;
    }
}
