/*
 * Shifts the last run's file aside when created, then appends two lines, message and trace, for
 * each log line until destroyed. File access goes through Try, which swallows refusals of the
 * disk.
 */
namespace LumoGame;

/// <summary>Copies the log into a file while the test mode is on, and keeps the file of the run before.</summary>
public sealed class FileLogHelper : Component
{
    public string CurrentLogPath => PathOf("current.log");

    public string PreviousLogPath => PathOf("previous.log");

    private string PathOf(string name) => Path.Combine(Node.App.DataFolder, name).Replace('\\', '/');

    protected override void OnCreated()
    {
        Node.App.Log.Written += Write;
        Try(() =>
        {
            // The old file must go first, because a move onto an existing file throws. If the
            // deletion fails, the move is skipped too, and new lines are added to the file of the
            // run before.
            File.Delete(PreviousLogPath);
            if (File.Exists(CurrentLogPath)) File.Move(CurrentLogPath, PreviousLogPath);
        });
    }

    protected override void OnDestroyed() => Node.App.Log.Written -= Write;

    private void Write(LogLine line)
    {
        if (!DebugLogUtils.LogEnalbe) return;
        // The exception is looked at first, so a line that carries one is labelled Exception
        // whatever its level.
        var kind = line switch
        {
            { Exception: not null } => "Exception",
            { Level: LogLevel.Info } => "Log",
            _ => line.Level.ToString(),
        };
        var message = line.Text.Length > 0 ? line.Text : "<Empty Message>";
        var trace = line.Exception?.StackTrace ?? "<Empty StackTrace>";
        string[] entry = [$"[{Node.App.Clock.LocalNow:yyyy-MM-dd HH:mm:ss.fff}][{kind}] {message}", trace];
        Try(() => File.AppendAllLines(CurrentLogPath, entry));
    }

    // Logging never fails the caller.
    private static void Try(Action file)
    {
        try
        {
            file();
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
        }
    }
}
