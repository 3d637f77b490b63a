using System.Globalization;

namespace Engine;

/// <summary>
/// Plays a window as a person would, from a text with one act a line:
/// <c>wait 1.5</c>, <c>until name</c> (of something shown), <c>tap name</c>, <c>tap x y</c> (canvas units from the lower left),
/// <c>key Escape</c>, <c>shot picture.png</c>. A line that fails is an error in the log.
/// </summary>
public sealed class WindowScript
{
    private const double Patience = 30;

    private readonly WindowHost host;
    private readonly Queue<string> lines;
    private readonly string folder;
    private double waitsUntil, gaveUpAt = double.MaxValue;
    private bool shooting;

    private WindowScript(WindowHost host, string path)
    {
        this.host = host;
        folder = Path.GetDirectoryName(Path.GetFullPath(path))!;
        lines = new Queue<string>(File.ReadLines(path).Where(line => line.Length > 0 && line[0] != '#'));
    }

    /// <summary>Plays a file; the window closes at its end.</summary>
    public static void Play(WindowHost host, string path) => host.BeforeFrame += new WindowScript(host, path).Next;

    private double Now => host.App.Clock.RealNow;

    private void Next()
    {
        if (shooting || Now < waitsUntil) return;
        if (!lines.TryPeek(out var line))
        {
            host.Close();
            return;
        }
        if (gaveUpAt == double.MaxValue) gaveUpAt = Now + Patience;
        try
        {
            if (!Act(line.Split(' ', 2)) && Now < gaveUpAt) return;
            if (Now >= gaveUpAt) throw new TimeoutException("It did not happen in time.");
        }
        catch (Exception e)
        {
            host.App.Log.Write(LogLevel.Error, $"Script, \"{line}\": {e.Message}");
        }
        lines.Dequeue();
        gaveUpAt = double.MaxValue;
    }

    /// <summary>False when it can't be done yet.</summary>
    private bool Act(string[] words)
    {
        var rest = words.Length > 1 ? words[1] : "";
        switch (words[0])
        {
            case "wait": waitsUntil = Now + double.Parse(rest, CultureInfo.InvariantCulture); return true;
            case "until": return host.App.Shown(rest).Alive();
            case "tap": return Tap(rest);
            case "key": host.PushKey(Enum.Parse<Key>(rest)); return true;
            case "shot": return Shoot(rest);
            default: throw new FormatException("There is no such act.");
        }
    }

    private bool Tap(string where)
    {
        var numbers = where.Split(' ');
        Vector2 pixel;
        if (numbers.Length == 2 && float.TryParse(numbers[0], CultureInfo.InvariantCulture, out var x) && float.TryParse(numbers[1], CultureInfo.InvariantCulture, out var y))
            pixel = new Vector2(x, y) * Canvas.PixelsPerUnit(host.App.Screen);
        else if (host.App.Shown(where) is { } node && node.Alive()) pixel = node.ToScreen(node.Rect.Center);
        else return false;
        host.PushTap(pixel);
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
}
