namespace Engine;

/// <summary>Runs a game without a window, on a clock that is moved by hand.</summary>
public sealed partial class HeadlessHost : IHost, IDisposable
{
    public const float FrameTime = 1 / 60f;

    /// <summary>A Monday at noon.</summary>
    public static readonly DateTime UsualDate = new(2030, 3, 4, 12, 0, 0, DateTimeKind.Utc);

    public HeadlessHost(App? app = null)
    {
        App = app ?? new App();
        // A game lives through the same frames on every machine, on any day and in any zone.
        App.Clock.Zone = TimeZoneInfo.Utc;
        App.Clock.SetDate(UsualDate);
        App.Pace.SpareTime = double.PositiveInfinity;
        App.Rules.Seed(1);
        App.Looks.Seed(1);
    }

    public App App { get; }

    /// <summary>Lives through frames without drawing.</summary>
    public void Run(float seconds, float frame = FrameTime)
    {
        for (var frames = (int)MathF.Ceiling(seconds / frame - .001f); frames > 0; frames--) Step(frame);
    }

    /// <summary>Runs until the condition holds; false when it does not within that many seconds of the game.</summary>
    public bool RunUntil(Func<bool> condition, float seconds = 60, float frame = FrameTime)
    {
        for (var left = seconds; left > 0; left -= frame)
        {
            if (condition()) return true;
            Step(frame);
        }
        return condition();
    }

    public void Step(float frame = FrameTime)
    {
        App.Frame(frame);
        App.EndFrame();
    }

    public void Dispose() => App.Dispose();
}
