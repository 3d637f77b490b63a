namespace Tools;

/// <summary>When the game is closed, or killed. Otherwise its window stands open.</summary>
internal enum Closing { Often, Daily, Never }

/// <summary>
/// A game that somebody plays for days: hours pass in it, and it is killed at random frames. It remembers what was
/// done last, and everything that went wrong.
/// </summary>
internal sealed class PlayedGame : IDisposable
{
    /// <summary>Long frames are cheap, and also how a slow device lives.</summary>
    public const float Frame = 1 / 15f;

    private const int ShortestLife = 60, LongestLife = 2400, RememberedDeeds = 24;
    private static readonly TimeSpan Glance = TimeSpan.FromMinutes(10);

    private const string FirstMorning = "2030-04-13 09:00";

    private readonly Random fate;
    private readonly Closing closing;
    private readonly string? folder;
    private readonly StreamWriter? diary;
    private readonly int seed;
    private readonly Queue<string> deeds = [];
    private GameHost game;
    private double killedAt;
    private int toldFrames;

    /// <param name="folder">Gets pictures of the faults, and the diary of all that was done.</param>
    public PlayedGame(int seed, Closing closing, string? folder)
    {
        this.seed = seed;
        this.closing = closing;
        this.folder = folder;
        fate = new Random(seed);
        if (folder is not null)
            diary = File.CreateText(Path.Combine(Directory.CreateDirectory(folder).FullName, "diary.txt"));
        game = Watch(new GameHost(printed: LogLevel.Off, situation: $"new, date {FirstMorning}, {NextSeed()}"));
        game.Enter();
    }

    public event Action? FrameEnded;

    public HeadlessHost Host => game.Host;

    public App App => game.App;

    public int Day { get; set; } = 1;

    public int Kills { get; private set; }

    public int Frames { get; private set; }

    /// <summary>The minutes that were lived through since the last call.</summary>
    public float TakeMinutes()
    {
        var minutes = (Frames - toldFrames) * Frame / 60;
        toldFrames = Frames;
        return minutes;
    }

    public List<string> Faults { get; } = [];

    private bool IsDue => closing == Closing.Often && App.Clock.RealNow >= killedAt;

    /// <summary>
    /// Lives on for some seconds, or until a condition holds. False when the game was killed meanwhile.
    /// </summary>
    public bool Run(float seconds, Func<bool>? until = null)
    {
        for (var left = seconds; left > 0 && until?.Invoke() != true; left -= Frame)
        {
            if (IsDue)
            {
                Kill();
                return false;
            }
            Host.Step(Frame);
            Frames++;
        }
        return true;
    }

    /// <summary>Whether a fault in sight is gone after some seconds, or with the end of this run.</summary>
    public bool Settles(Func<string?> fault, float seconds) =>
        fault() is null || !Run(seconds, until: () => fault() is null) || fault() is null;

    /// <summary>Plays acts of a script, to their end, the game's, or until they are no longer wanted.</summary>
    public void Follow(string acts, Func<bool>? until = null)
    {
        Note(acts);
        Script.Play(Host, acts, Frame, () => ++Frames > 0 && (IsDue || until?.Invoke() == true));
    }

    public void Note(string deed)
    {
        if (deed == deeds.LastOrDefault()) return;
        deeds.Enqueue(deed);
        diary?.WriteLine(FormattableString.Invariant($"{TimeUtils.Now:MM-dd HH:mm:ss} {deed}"));
        if (deeds.Count > RememberedDeeds) deeds.Dequeue();
    }

    /// <summary>Hours pass, in which the game was closed, only out of sight, or open all the time.</summary>
    public void StayAway(TimeSpan time, bool isNight = false)
    {
        var later = FormattableString.Invariant($"later {time.TotalSeconds:0}s");
        Note(later);
        if (closing == Closing.Never || closing == Closing.Daily && !isNight)
        {
            StandOpen(time);
        }
        else if (closing == Closing.Often && fate.Next(2) == 0)
        {
            App.Pause(true);
            new Situation(later).ApplyNow();
            App.Pause(false);
        }
        else
        {
            StartAgain(later);
        }
    }

    private void StandOpen(TimeSpan time)
    {
        for (var left = time; left > TimeSpan.Zero; left -= Glance)
        {
            var part = left < Glance ? left : Glance;
            new Situation(FormattableString.Invariant($"later {part.TotalSeconds:0}s")).ApplyNow();
            Run(2 * Frame);
        }
    }

    public void Kill()
    {
        Kills++;
        Note("killed");
        StartAgain("");
    }

    public void Complain(string fault, Exception? cause = null)
    {
        var known = Faults.Any(told => told.Contains(fault, StringComparison.Ordinal));
        Faults.Add($"Day {Day}, seed {seed}: {fault}");
        if (known) return;
        Console.WriteLine($"FAULT on day {Day} with seed {seed}: {fault}\n    after {string.Join("; ", deeds)}");
        if (cause is not null) Console.WriteLine($"    {cause}");
        if (folder is null) return;
        diary?.WriteLine($"FAULT {fault}");
        Host.Shoot(Path.Combine(folder, $"fault-{Faults.Count:00}.png"), _ => { });
        Host.Step(Frame);
    }

    public void Dispose()
    {
        game.Dispose();
        diary?.Dispose();
    }

    private void StartAgain(string situation)
    {
        game =
            Watch(game.Restart(string.Join(", ", ((string[])[situation, NextSeed()]).Where(word => word.Length > 0))));
        game.Enter();
    }

    private string NextSeed() => $"seed {fate.Next(1, 1_000_000)}";

    private GameHost Watch(GameHost started)
    {
        killedAt = started.App.Clock.RealNow + fate.Next(ShortestLife, LongestLife) + fate.NextDouble();
        started.App.Log.Written += line =>
        {
            if (line.Level == LogLevel.Error) Complain($"Error in the log: {line.Text}", line.Exception);
        };
        started.App.LateUpdated += () => FrameEnded?.Invoke();
        return started;
    }
}
