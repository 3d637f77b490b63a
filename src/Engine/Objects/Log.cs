namespace Engine;

/// <summary>How much a line matters; nothing is written as Off, which silences a sink.</summary>
public enum LogLevel { Info, Warning, Error, Off }

/// <summary>One line that the game wrote about itself.</summary>
public readonly record struct LogLine(LogLevel Level, string Text, Exception? Exception);

/// <summary>Where every message goes: to the console, and to whoever listens.</summary>
public sealed class LogSink
{
    private const int MostKept = 100;

    private readonly List<string> errorTexts = [];

    public event Action<LogLine>? Written;

    /// <summary>The least level that is printed.</summary>
    public LogLevel Printed { get; set; } = LogLevel.Info;

    public int Errors { get; private set; }

    /// <summary>What the errors say, for whoever has to tell them; of very many only the first.</summary>
    public IReadOnlyList<string> ErrorTexts => errorTexts;

    public void Write(LogLevel level, string text, Exception? exception = null)
    {
        var whole = exception is null ? text : $"{text}\n{exception}";
        if (level == LogLevel.Error)
        {
            Errors++;
            if (errorTexts.Count < MostKept) errorTexts.Add(whole);
        }
        if (level >= Printed) Console.Error.WriteLine($"{level}: {whole}");
        Written?.Invoke(new LogLine(level, text, exception));
    }
}

/// <summary>Short ways to the log of the running game.</summary>
public static class Log
{
    public static void Info(string text) => App.Current.Log.Write(LogLevel.Info, text);

    public static void Warning(string text) => App.Current.Log.Write(LogLevel.Warning, text);

    public static void Error(string text, Exception? exception = null) =>
        App.Current.Log.Write(LogLevel.Error, text, exception);
}
