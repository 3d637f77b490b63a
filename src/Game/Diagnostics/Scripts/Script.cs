namespace LumoGame;

/// <summary>
/// Makes a static method an act of a <see cref="Script"/>, which it may take as a parameter. One that returns a bool is
/// asked each frame until it says true; one that yields texts stands for those acts, where an empty one waits a frame.
/// </summary>
public sealed class ActAttribute(string word, string about) : WordAttribute(word, about);

/// <summary>
/// Plays as a person would, in a window or without: one act after another. Every word of a <see cref="Situation"/> is
/// an act too. An act that fails is an error in the log, and the end.
/// </summary>
public sealed class Script
{
    private const double Patience = 40, Calm = .3;

    /// <summary>The acts that are under way, the innermost on top.</summary>
    private readonly Stack<(string Act, IEnumerator<string> Steps)> running = [];

    private double waitsUntil, lastStep;
    private Vector2 aim;

    public Script(IHost host, IEnumerable<string> acts)
    {
        Host = host;
        lastStep = Now;
        running.Push(("", acts.GetEnumerator()));
    }

    public IHost Host { get; }

    public App App => Host.App;

    /// <summary>Where its pictures go.</summary>
    public string Folder { get; init; } = "";

    public bool IsOver => running.Count == 0;

    public bool HasFailed { get; private set; }

    /// <summary>The seconds of each frame since somebody has cleared the list.</summary>
    public List<float> Frames { get; } = [];

    private double Now => App.Clock.RealNow;

    /// <summary>Plays a file in a window, which closes at its end.</summary>
    public static void Play(WindowHost window, string path)
    {
        var acts = File.ReadLines(path).Where(static line => line.Length > 0 && line[0] != '#');
        var script = new Script(window, [.. acts]) { Folder = Path.GetDirectoryName(Path.GetFullPath(path))! };
        window.BeforeFrame += () =>
        {
            // Whoever works in another window meanwhile does not disturb it.
            if (!window.App.Pace.Focused) window.App.Focus(true);
            script.Step();
            if (!script.IsOver) return;
            if (script.HasFailed) window.Shoot(Path.Combine(script.Folder, "failed.png"), _ => window.Close());
            else window.Close();
        };
    }

    /// <summary>Plays acts, with commas between them, to their end or a stop; false when one has failed.</summary>
    public static bool Play(HeadlessHost host, string acts, float frame = HeadlessHost.FrameTime,
        Func<bool>? stop = null) => Play(host, Phrase.Split(acts), frame, stop);

    public static bool Play(HeadlessHost host, IEnumerable<string> acts, float frame = HeadlessHost.FrameTime,
        Func<bool>? stop = null)
    {
        var script = new Script(host, acts);
        for (script.Step(); !script.IsOver && stop?.Invoke() != true; script.Step()) host.Step(frame);
        return !script.HasFailed;
    }

    /// <summary>Taps a pixel, and lets a moment pass.</summary>
    public void Tap(Vector2 pixel)
    {
        Host.PushTap(pixel);
        Pause(Calm);
    }

    public void Press(Key key)
    {
        Host.PushKey(key);
        Pause(Calm);
    }

    /// <summary>Taps a node once it stands still and, if it is a control, nothing keeps it from answering.</summary>
    public bool TryTap(Node node)
    {
        var (before, pixel) = (aim, aim = HeadlessHost.MiddleOf(node));
        if (!Answers(node) || Vector2.Distance(before, pixel) > Canvas.PixelsPerUnit(App.Screen))
        {
            waitsUntil = Now + Calm;
            return false;
        }
        Tap(pixel);
        aim = default;
        return true;
    }

    /// <summary>
    /// A control answers when it is enabled, nothing covers its middle, and a tap would not be taken for a stray one;
    /// any other node always does.
    /// </summary>
    public static bool Answers(Node node) => node.Get<Control>() is not { } control
        || (control.Reacts && node.App.Pointer.Awaits(node)
            && node.App.Pointer.TopAt(HeadlessHost.MiddleOf(node)) is { } top && top.IsUnder(node));

    /// <summary>Answers, and its middle is in the window, where a person can tap it.</summary>
    public static bool IsWithinReach(Node node)
    {
        var pixel = HeadlessHost.MiddleOf(node);
        return pixel == Vector2.Clamp(pixel, Vector2.Zero, node.App.Screen.Pixels) && Answers(node);
    }

    public void Pause(double seconds) => lastStep = waitsUntil = Now + seconds;

    /// <summary>Goes on as far as it can in this frame.</summary>
    public void Step()
    {
        Frames.Add(App.Clock.RealDelta);
        try
        {
            while (!IsOver && Now >= waitsUntil && Advance()) { }
            if (!IsOver && Now > lastStep + Patience)
                throw new TimeoutException($"It did not happen in time. {CommonActs.WhyNot(App, running.Peek().Act)}");
        }
        catch (Exception e)
        {
            var acts = running.Select(static entry => entry.Act).Reverse().Skip(1);
            App.Log.Write(LogLevel.Error, $"Script, \"{string.Join(" > ", acts)}\": {e.Message}");
            running.Clear();
            HasFailed = true;
        }
    }

    /// <summary>False when the act waits for another frame.</summary>
    private bool Advance()
    {
        var rest = running.Peek().Steps;
        if (!rest.MoveNext())
        {
            running.Pop();
            lastStep = Math.Max(lastStep, Now);
            return true;
        }
        if (rest.Current.Length == 0) return false;
        running.Push((rest.Current, Perform(rest.Current)));
        return true;
    }

    private IEnumerator<string> Perform(string line)
    {
        if (!Vocabulary<ActAttribute>.Knows(line))
        {
            if (!Vocabulary<SituationWordAttribute>.Knows(line))
                throw Phrase.Unknown(line,
                    Vocabulary<ActAttribute>.Names.Concat(Vocabulary<SituationWordAttribute>.Names));
            new Situation(line).ApplyNow();
            yield break;
        }
        var act = Vocabulary<ActAttribute>.Read(line);
        object? answer;
        while ((answer = act.Call(this)) is false) yield return "";
        foreach (var inner in answer as IEnumerable<string> ?? []) yield return inner;
    }
}
