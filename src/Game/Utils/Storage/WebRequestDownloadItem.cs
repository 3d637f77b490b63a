namespace LumoGame;

[StandsReady]
public delegate void BoolCallBack(bool value);

[StandsReady]
public delegate void IntCallBack(int value);

[StandsReady]
public delegate void BigIntCallBack(BigInteger value);

[StandsReady]
public delegate void ObjCallBack(object? value);

[StandsReady]
public delegate void StringCallBack(string value);

/// <summary>One file that is fetched into a folder.</summary>
[StandsReady]
public abstract class DownloadItem
{
    private readonly string m_srcUrl, m_saveFilePath;

    protected DownloadItem(string url, string path)
    {
        // What an address ends with may name any place; only a bare file name counts.
        var name = Uri.TryCreate(url, UriKind.Absolute, out var address)
            ? Uri.UnescapeDataString(address.AbsolutePath)
            : url;
        name = name[(name.LastIndexOfAny(['/', '\\']) + 1)..];
        m_srcUrl = url;
        m_saveFilePath = $"{path}/{string.Concat(name.Split(Path.GetInvalidFileNameChars()))}";
    }

    public string SrcUrl => m_srcUrl;

    public string SaveFilePath => m_saveFilePath;

    public bool isStartDownload { get; protected set; }

    /// <summary>Calls with the file's path, or with an empty text when it did not arrive.</summary>
    public abstract void StartDownload(StringCallBack? callback);

    /// <summary>From 0 to 1.</summary>
    public abstract float GetProcess();

    public abstract long GetCurrentLength();

    public abstract long GetLength();

    public abstract void Destroy();
}

/// <summary>Fetches the file in one request; it appears under its name only when it is whole.</summary>
[StandsReady]
public sealed class WebRequestDownloadItem(string url, string path) : DownloadItem(url, path)
{
    private long length;
    private int request;

    public override void StartDownload(StringCallBack? callback)
    {
        var own = ++request;
        isStartDownload = true;
        GameEntry.WebRequest.Get(SrcUrl, body =>
        {
            if (own == request) End(Keep(body), callback);
        }, error =>
        {
            if (own != request) return;
            Log.Error("Download Error:" + error);
            End("", callback);
        });
    }

    public override float GetProcess() => length > 0 ? 1 : 0;

    public override long GetCurrentLength() => length;

    public override long GetLength() => length;

    /// <summary>The answer of a request that still runs is dropped.</summary>
    public override void Destroy()
    {
        request++;
        isStartDownload = false;
    }

    private void End(string path, StringCallBack? callback)
    {
        isStartDownload = false;
        callback?.Invoke(path);
    }

    private string Keep(byte[] body)
    {
        try
        {
            WholeFile.Write(SaveFilePath, body);
            length = body.Length;
            return SaveFilePath;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Error("Download Error:" + e.Message);
            return "";
        }
    }
}
