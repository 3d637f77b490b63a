/*
 * Opens one web view at a time and turns the messages its page sends into toasts, a loading
 * indicator, logged events or a script call back into the page. openWebView hides the old view
 * before it makes and subscribes to a new one. Closing, a page error and opening another page all
 * go through hideWebView, which disposes the view and unhooks the escape click. Only OnClose runs
 * the close callback.
 */
using System.Text.Json;
using System.Text.RegularExpressions;

namespace LumoGame;

/// <summary>Shows one web page at a time, and answers what it says to the game.</summary>
public sealed partial class WebViewController : MonoSingleton<WebViewController>
{
    private const string NoInternet = "Oops! There is no Internet connection.";

    private string source = "";
    private bool showsLoading;

    public IWebView? webView { get; private set; }

    /// <summary>Runs once, when the page or the player closes the view.</summary>
    public Action? onCloseWebView { get; set; }

    private static NativeSample Device => NativeSample.Instance;

    /// <summary>
    /// Null or empty text gives an empty dictionary, which matches the serializer below: it writes
    /// an empty map as "" and not as "{}".
    /// </summary>
    public static Dictionary<string, string> DeserializeStringToDictionary(string? json) =>
        string.IsNullOrEmpty(json) ? [] : GameNet.Wire.Read<Dictionary<string, string>>(json);

    // The default encoder escapes whatever could end a script.
    public static string SerializeDictionaryToJsonString(Dictionary<string, string> map) =>
        map.Count == 0 ? "" : JsonSerializer.Serialize(map);

    public void openWebView(string url, string sou)
    {
        // Without a connection the callback is dropped unrun, or it would fire when some later
        // page closes.
        if (!Node.App.Connected)
        {
            onCloseWebView = null;
            Device.showNativeToast(NoInternet);
            return;
        }
        // Leaves onCloseWebView alone, so a callback set before this call still belongs to the new
        // page. It also unhooks the escape click, which keeps OnClose from being subscribed twice.
        hideWebView();
        webView = OutsideServices.Instance.MakeWebView();
        source = sou;
        webView.MessageReceived += OnReceivedMessage;
        webView.Failed += OnPageErrorReceived;
        webView.CloseRequested += OnClose;
        // With an empty address the view exists and its messages are heard, but nothing is shown
        // and the escape click stays unhooked.
        if (url.Length == 0) return;
        InputManager.Instance.escapeClick += OnClose;
        webView.Show(url);
    }

    public void OnClose()
    {
        // The callback is cleared before it runs, so it may open another page and set a new
        // callback without losing that one, and a second close finds nothing to call.
        var closed = onCloseWebView;
        onCloseWebView = null;
        hideWebView();
        closed?.Invoke();
    }

    /// <summary>Takes away the view and all that belongs to it, without telling anybody.</summary>
    public void hideWebView()
    {
        webView?.Dispose();
        webView = null;
        InputManager.Instance.escapeClick -= OnClose;
        ShowLoading(false);
    }

    private void OnPageErrorReceived(string errorMessage)
    {
        hideWebView();
        Device.showNativeToast(errorMessage);
    }

    private void OnReceivedMessage(WebMessage message)
    {
        // A path that is not listed is ignored. Arg gives "" for a missing argument, so "loading"
        // without "ishide" shows the indicator.
        switch (message.Path)
        {
            case "close": OnClose(); break;
            case "loading": ShowLoading(Arg("ishide") != "true"); break;
            case "toast": ShowToast(Arg("text")); break;
            case "event_record": RecordEvent(Arg("path"), Arg("dic")); break;
            case "getUserInfo" or "getRedeemInfo": getUserInfoBack(Arg("callbackId")); break;
            case "getABTest": webView?.Evaluate("getABTestCb(0);"); break;
        }

        string Arg(string name) => message.Args.GetValueOrDefault(name, "");
    }

    private void ShowLoading(bool shown)
    {
        // An indicator is dismissed only if this class has shown it, so hiding a view doesn't end
        // one that other code put up.
        if (shown) Device.showNativeLoading();
        else if (showsLoading) Device.dismissNativeLoading();
        showsLoading = shown;
    }

    private static void ShowToast(string text)
    {
        Log.Info(text);
        Device.showNativeToast(text);
    }

    private static void RecordEvent(string path, string json)
    {
        // The JSON comes from the page, so a parse error ends in a warning here. An event with an
        // empty path is logged but not recorded.
        try
        {
            var values = DeserializeStringToDictionary(json);
            Log.Info($"The page records {path}: {json}");
            if (path.Length > 0) TLog.SimpleRecord(path, values);
        }
        catch (JsonException e)
        {
            Log.Warning($"The page's event is refused: {e.Message}");
        }
    }

    /// <summary>
    /// Only the game's own pages learn about the player, and only through a function with a plain name.
    /// </summary>
    private void getUserInfoBack(string funName)
    {
        var (settings, app) = (ServiceSettings.Current.WebPage, Node.App);
        // With no view the address is null and fails the first test, which is why webView can't be
        // null further down.
        if (!Uri.TryCreate(webView?.Url, UriKind.Absolute, out var page) || page.Scheme != Uri.UriSchemeHttps
            || !page.Host.Equals(settings.Server, StringComparison.OrdinalIgnoreCase) || !PlainName().IsMatch(funName))
        {
            Log.Warning("A page's question about the player is refused.");
            return;
        }
        var info = SerializeDictionaryToJsonString(new()
        {
            ["auth_token"] = settings.Token,
            ["server"] = settings.Server,
            ["version"] = app.Version.Replace(".", ""),
            ["source"] = source,
            ["init_version"] = app.Store.GetString(Constant.Setting.ActivateVersion).Replace(".", ""),
            ["language"] = $"{GameEntry.Localization.Language}",
            ["device_id"] = app.DeviceId,
        });
        // For the name "cb" the page runs cb({...}); with the map as an object literal.
        webView!.Evaluate($"{funName}({info});", result => Log.Info("success = " + result));
    }

    /// <summary>
    /// \A and \z hold the whole text to the pattern, where $ would let a final line break through.
    /// "cb_1" passes; "1cb", "a.b" and "" don't.
    /// </summary>
    [GeneratedRegex(@"\A[A-Za-z_$][A-Za-z0-9_$]*\z")]
    private static partial Regex PlainName();
}
