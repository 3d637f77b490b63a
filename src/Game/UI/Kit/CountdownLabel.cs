namespace LumoGame;

/// <summary>Shows the time that is left. It asks again and again while it is shown, so it can't drift.</summary>
public sealed class CountdownLabel : Component
{
    private const float AskEvery = .25f;

    /// <summary>Where none is named, the label beside this component.</summary>
    public Label? Time;

    public CountdownStyle Style;

    /// <summary>The key of a text that takes the time as {0}, and of one that stands in its place at the end.</summary>
    public string AroundKey = "", EndedKey = "";

    private Func<double>? secondsLeft;
    private Action? ended;
    private long shown = -1;
    private double nextAsk;

    private Label Label => Time.Alive() ? Time : Get<Label>()!;

    /// <summary>Shows the time at once. <paramref name="onEnded"/> comes once, and never inside this call.</summary>
    public void Follow(Func<double> seconds, Action? onEnded = null)
    {
        secondsLeft = seconds;
        ended = onEnded;
        shown = -1;
        nextAsk = 0;
        Refresh();
    }

    /// <summary>Counts towards a moment of the player's wall clock.</summary>
    public void Until(DateTime end, Action? onEnded = null) =>
        Follow(() => (end - TimeUtils.Now).TotalSeconds, onEnded);

    /// <summary>Leaves the label to others.</summary>
    public void Stop()
    {
        secondsLeft = null;
        ended = null;
    }

    protected override void OnEnabled()
    {
        shown = -1;
        nextAsk = 0;
    }

    protected override void OnUpdate()
    {
        var now = Node.App.Clock.RealNow;
        if (now < nextAsk) return;
        nextAsk = now + AskEvery;
        if (Refresh() || ended is not { } call) return;
        ended = null;
        call();
    }

    /// <summary>Whether time is left.</summary>
    private bool Refresh()
    {
        if (secondsLeft is null) return false;
        var seconds = (long)Math.Ceiling(Math.Max(0, secondsLeft()));
        if (seconds != shown) Label.Text = TextOf(shown = seconds);
        return seconds > 0;
    }

    private string TextOf(long seconds)
    {
        if (seconds == 0 && EndedKey.Length > 0) return EndedKey.ToLocalizedString();
        var time = Style.Write(seconds);
        return AroundKey.Length > 0 ? AroundKey.ToLocalizedString(time) : time;
    }
}
