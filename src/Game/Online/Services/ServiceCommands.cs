/*
 * Lets the debug console act on the outside services: switch the network, plan notices, open a web
 * page and speak in its name, and copy the push token. The page and the notices are reached
 * through Shield.Behind, which hands out the provider under its proxy, or null if that is of
 * another class than the local one. A page has to be opened before anything can be said as it.
 */
using static LumoGame.DebugDialog;

namespace LumoGame;

/// <summary>What the console can do to the outside services, and how it plays a web page.</summary>
internal static class ServiceCommands
{
    /// <summary>
    /// Used only when the settings name no server. The ending .invalid is reserved, so this host
    /// can belong to no real site.
    /// </summary>
    private const string SampleHost = "page.invalid";

    /// <summary>The stand-in for a page, while one is open.</summary>
    public static LocalWebView? Page =>
        WebViewController.Instance.webView is { } page ? Shield.Behind<LocalWebView>(page) : null;

    /// <summary>The notifications that wait, the earliest first.</summary>
    public static IEnumerable<string> Notices =>
        Shield.Behind<LocalNotifications>(NotificationManager.Instance.Center)?.Scheduled.Select(static notice =>
            $"{notice.FireTime:MM-dd HH:mm}  #{notice.Id}  {notice.Title}\n{notice.Text}") ?? [];

    [Command("network", "Network on / off", ServiceGroup)]
    private static string SwitchNetwork()
    {
        // Names the state to change to, not the present one: a connected device gives "offline".
        var word = App.Current.Connected ? "offline" : "online";
        new Situation(word).ApplyNow();
        return $"The device is {word}";
    }

    [Command("notify", "Plan notices", ServiceGroup)]
    private static string ScheduleNotifications()
    {
        NotificationManager.Instance.SendNotification();
        // Notices is read afresh here, after the planning, so the count takes in what was just
        // planned.
        return $"{Notices.Count()} wait: see Log, Notices";
    }

    [Command("leaveApp", "Tells that the player leaves")]
    private static void Leave() => NotificationManager.Instance.SnedEnterOrLeaveConfig(true);

    [Command("page", "Open a page", ServiceGroup)]
    private static string OpenPage(string url = "")
    {
        // A missing or empty server falls back to the sample host. A url given to the command
        // overrules both.
        var host = ServiceSettings.Current.WebPage.Server is { Length: > 0 } own ? own : SampleHost;
        WebViewController.Instance.openWebView(url.Length > 0 ? url : $"https://{host}/", nameof(DebugDialog));
        return Page is { } page ? $"{page.Url} is open" : "No page is open";
    }

    /// <summary>As in <c>says toast text=Hello</c>.</summary>
    [Command("says", "The page says", ServiceGroup)]
    private static void SpeakAsPage(string path, string[] namesAndValues) =>
        (Page ?? throw new FormatException("No page is open")).Send(path,
        [
            .. namesAndValues.Select(static pair => pair.Split('=', 2) is [var name, var value]
                ? (name, value)
                : throw new FormatException("Write name=value")).DistinctBy(static pair => pair.name),
        ]);

    [Command("token", "Copy push token", ServiceGroup)]
    private static string OnClickCopyFCMToken()
    {
        // Null and empty both count as no token, and the clipboard then keeps what it had.
        if (FBRemoteConfigManager.Instance.FCMtoken is not { Length: > 0 } token) return "There is no push token";
        App.Current.Input.Clipboard.Text = token;
        return "Copied";
    }
}
