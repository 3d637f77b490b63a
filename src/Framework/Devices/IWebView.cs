namespace Framework;

/// <summary>What a page says to the game.</summary>
public sealed record WebMessage(string Path, IReadOnlyDictionary<string, string> Args);

/// <summary>A web page over the whole screen, without a toolbar. Disposing takes it away.</summary>
public interface IWebView : IDisposable
{
    event Action<WebMessage>? MessageReceived;

    /// <summary>The page can't be loaded, and why.</summary>
    event Action<string>? Failed;

    /// <summary>The player has made the view's own gesture of closing.</summary>
    event Action? CloseRequested;

    /// <summary>Where the page stands now; it may have followed links.</summary>
    string Url { get; }

    void Show(string url);

    /// <summary>Runs a script in the page; the callback hears its result if it succeeds.</summary>
    void Evaluate(string script, Action<string>? succeeded = null);
}
