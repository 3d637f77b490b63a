namespace LumoGame;

/// <summary>How the time left is written.</summary>
public enum CountdownStyle
{
    /// <summary>"23:59:59", from a day on "3d 4h".</summary>
    Days,

    /// <summary>"120:00:00".</summary>
    Hours,

    /// <summary>"59:59".</summary>
    Minutes,

    /// <summary>"3d 4h", "1h20min", "59:59", "59s".</summary>
    Shortest,

    /// <summary>"3d 4h", "5h", "59:59".</summary>
    Brief,
}

/// <summary>Shows the time that is left. It asks again and again while it is shown, so it can't drift.</summary>
public sealed class CountdownLabel : Component
{
    private const float AskEvery = .25f;
    private const long SecondsOfHour = 3600;

    /// <summary>Where none is named, the label beside this component.</summary>
    public Label? Time;

    public CountdownStyle Style;

    /// <summary>The key of a text that takes the time as {0}, and of one that stands in its place at the end.</summary>
    public string AroundKey = "", EndedKey = "";

    private Func<double>? secondsLeft;
    private Action? ended;
    private long shown = -1;
    private double nextAsk;
    private bool inBrief;

    /// <summary>Takes the brief style for as long as there is no room for the other.</summary>
    public bool InBrief { set => (inBrief, shown, nextAsk) = (value, -1, 0); }

    private Label Label => Time.Alive() ? Time : Get<Label>()!;

    private CountdownStyle StyleNow => inBrief ? CountdownStyle.Brief : Style;

    public static string Format(long seconds, CountdownStyle style) => style switch
    {
        CountdownStyle.Shortest when seconds >= SecondsOfHour && seconds < TimeUtils.DaySeconds =>
            TimeUnits.Hours(seconds / SecondsOfHour)
            + (seconds % SecondsOfHour / 60 is > 0 and var minutes ? TimeUnits.Minutes(minutes) : ""),
        CountdownStyle.Shortest => TimeSpan.FromSeconds(seconds).ToFullString(),
        CountdownStyle.Minutes => TimeUtils.TimeFormat(seconds, TimeFormatType.MM_SS, "{0}:{1}", fillzero: true),
        CountdownStyle.Days when seconds >= TimeUtils.DaySeconds => TimeSpan.FromSeconds(seconds).ToFullString(),
        CountdownStyle.Brief when seconds < SecondsOfHour => Format(seconds, CountdownStyle.Minutes),
        CountdownStyle.Brief when seconds < TimeUtils.DaySeconds => TimeUnits.Hours(seconds / SecondsOfHour),
        CountdownStyle.Brief => Format(seconds, CountdownStyle.Days),
        _ => TimeUtils.TimeFormat(seconds, TimeFormatType.HH_MM_SS, "{0}:{1}:{2}", fillzero: true),
    };

    /// <summary>Shows the time at once. <paramref name="onEnded"/> comes once, and never inside this call.</summary>
    public void Follow(Func<double> seconds, Action? onEnded = null)
    {
        (secondsLeft, ended, shown, nextAsk) = (seconds, onEnded, -1, 0);
        Refresh();
    }

    /// <summary>Counts towards a moment of the player's wall clock.</summary>
    public void Until(DateTime end, Action? onEnded = null) =>
        Follow(() => (end - TimeUtils.Now).TotalSeconds, onEnded);

    /// <summary>Leaves the label to others.</summary>
    public void Stop() => (secondsLeft, ended) = (null, null);

    protected override void OnEnabled() => (shown, nextAsk) = (-1, 0);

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
        var countsDays = seconds >= TimeUtils.DaySeconds
            && StyleNow is not (CountdownStyle.Hours or CountdownStyle.Minutes);
        var step = countsDays ? seconds - seconds % SecondsOfHour : seconds;
        if (step != shown) Label.Text = TextOf(shown = step);
        return seconds > 0;
    }

    private string TextOf(long seconds)
    {
        if (seconds == 0 && EndedKey.Length > 0) return EndedKey.ToLocalizedString();
        var time = Format(seconds, StyleNow);
        return AroundKey.Length > 0 ? AroundKey.ToLocalizedString(time) : time;
    }
}
