/*
 * Listens to the log from creation to destruction. Hear sifts and counts the lines by signature,
 * and Report hands them to TLog. Counts and flag are used on the creating thread only, so they
 * need no lock.
 */
namespace LumoGame;

/// <summary>Passes the log's errors on to analytics, each a few times at most.</summary>
public sealed class ExceptionLogger : Component
{
    public const int MaxReportCountPerError = 5;

    private readonly Dictionary<string, int> logCountBySignature = [];
    private readonly int mainThread = Environment.CurrentManagedThreadId;
    private bool reporting;

    protected override void OnCreated() => Node.App.Log.Written += Hear;

    protected override void OnDestroyed() => Node.App.Log.Written -= Hear;

    private void Hear(LogLine line)
    {
        // An error logged while a report is under way would otherwise lead to another report, and
        // so on without end.
        if (line.Level != LogLevel.Error || reporting || Environment.CurrentManagedThreadId != mainThread) return;
        var trace = line.Exception?.StackTrace ?? "";
        // Errors with the same trace count as one even if their texts differ; without a trace the
        // text decides.
        var signature = $"{(line.Exception is null ? "Error" : "Exception")}|{(trace.Length > 0 ? trace : line.Text)}";
        var count = logCountBySignature.GetValueOrDefault(signature);
        if (count >= MaxReportCountPerError) return;
        logCountBySignature[signature] = count + 1;
        Report(line, trace);
    }

    // A report that fails is neither reported nor thrown at whoever wrote the line.
    private void Report(LogLine line, string trace)
    {
        reporting = true;
        try
        {
            if (line.Exception is null) TLog.engine_error(line.Text, trace);
            else TLog.engine_exception(line.Text, trace);
        }
        catch (Exception e)
        {
            // Written as information, since Hear passes over all but errors.
            Log.Info($"An error can't be reported: {e.Message}");
        }
        finally
        {
            reporting = false;
        }
    }
}
