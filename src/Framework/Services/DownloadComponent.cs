namespace Framework;

public enum DownloadStage { Succeeded, Failed, Updated }

/// <summary>What has become of a download.</summary>
public sealed class DownloadEvent : FrameworkEventArgs<DownloadEvent>
{
    public DownloadStage Stage { get; private set; }

    public int SerialId { get; private set; }

    public string DownloadPath { get; private set; } = "";

    public long Length { get; private set; }

    public string ErrorMessage { get; private set; } = "";

    public object? UserData { get; private set; }

    internal static DownloadEvent Create(DownloadStage stage, int serialId, string path, long length, string error,
        object? userData)
    {
        var args = ReferencePool.Acquire<DownloadEvent>();
        args.Stage = stage;
        args.SerialId = serialId;
        args.ErrorMessage = error;
        args.DownloadPath = path;
        args.Length = length;
        args.UserData = userData;
        return args;
    }

    public override void Clear()
    {
        Stage = default;
        SerialId = 0;
        ErrorMessage = "";
        DownloadPath = "";
        Length = 0;
        UserData = null;
    }
}

/// <summary>Loads files from a server, one after another; each appears under its path only when it is whole.</summary>
public sealed class DownloadComponent : FrameworkComponent
{
    private readonly PriorityQueue<Job, (int Priority, int Number)> waiting = new();
    private Job? running;
    private int lastSerial;

    private sealed record Job(int SerialId, string Path, string Address, object? UserData, long MostBytes);

    public int AddDownload(string downloadPath, string downloadUri, int priority = 0, object? userData = null,
        long mostBytes = long.MaxValue)
    {
        var job = new Job(++lastSerial, downloadPath, downloadUri, userData, mostBytes);
        waiting.Enqueue(job, (-priority, job.SerialId));
        return job.SerialId;
    }

    public void RemoveAllDownloads()
    {
        waiting.Clear();
        running = null;
    }

    protected internal override void Tick(float elapse, float realElapse)
    {
        if (running is null && waiting.TryDequeue(out var job, out _)) Begin(job);
    }

    private void Begin(Job job)
    {
        running = job;
        Of<WebRequestComponent>()!.Get(job.Address, body => Keep(job, body),
            error => End(job, DownloadStage.Failed, 0, error), bytes => Progress(job, bytes),
            job.MostBytes);
    }

    private void Progress(Job job, long bytes)
    {
        if (running == job) Tell(job, DownloadStage.Updated, bytes);
    }

    private void Keep(Job job, byte[] body)
    {
        if (running != job) return;
        try
        {
            WholeFile.Write(job.Path, body);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            End(job, DownloadStage.Failed, 0, e.Message);
            return;
        }
        End(job, DownloadStage.Succeeded, body.Length, "");
    }

    private void End(Job job, DownloadStage stage, long length, string error)
    {
        if (running != job) return;
        running = null;
        Tell(job, stage, length, error);
    }

    private void Tell(Job job, DownloadStage stage, long length, string error = "") =>
        Of<EventComponent>()!.FireNow(this,
            DownloadEvent.Create(stage, job.SerialId, job.Path, length, error, job.UserData));
}
