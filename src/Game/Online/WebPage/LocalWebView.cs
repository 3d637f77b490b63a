namespace LumoGame;

/// <summary>Stands in for a web view. It loads and draws nothing: a test or the console plays the page.</summary>
public sealed class LocalWebView : IWebView
{
    public event Action<WebMessage>? MessageReceived;

    public event Action<string>? Failed;

    /// <summary>A page that is not drawn has no button to close it.</summary>
    public event Action? CloseRequested { add { } remove { } }

    /// <summary>Set it to follow a link.</summary>
    public string Url { get; set; } = "";

    public bool Shown { get; private set; }

    /// <summary>What the game has run in the page.</summary>
    public List<string> Scripts { get; } = [];

    public void Show(string url)
    {
        Url = url;
        Shown = true;
        StandIns.Answer(Service.WebPage, state =>
        {
            if (Shown && state != ServiceState.Working) Failed?.Invoke("The page can't be loaded.");
        });
    }

    public void Evaluate(string script, Action<string>? succeeded = null)
    {
        Scripts.Add(script);
        succeeded?.Invoke("");
    }

    /// <summary>Speaks as the page.</summary>
    public void Send(string path, params (string Name, string Value)[] args) =>
        MessageReceived?.Invoke(new WebMessage(path, args.ToDictionary()));

    public void Dispose()
    {
        Shown = false;
        MessageReceived = null;
        Failed = null;
    }
}
