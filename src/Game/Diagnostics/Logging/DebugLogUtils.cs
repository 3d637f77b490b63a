namespace LumoGame;

/// <summary>Lines for developers. A plain text is written in the test mode only, all else always.</summary>
public static class DebugLogUtils
{
    public enum LogColor { None, Red, Yellow, Green, Blue }

    private static readonly PerGame<bool> logEnalbe = new();

    public static bool LogEnalbe { get => logEnalbe.Value; set => logEnalbe.Value = value; }

    public static string WrapColor(string text, LogColor color) => color == LogColor.None
        ? text
        : $"<color={(Enum.IsDefined(color) ? $"{color}".ToLowerInvariant() : "white")}>{text}</color>";

    public static void Log(string text, LogColor color = default)
    {
        if (LogEnalbe) EditorLog(text, color);
    }

    /// <summary>Tells how a check went, and hands its result on.</summary>
    public static bool Log(bool value, string success, string fail, LogColor color = default)
    {
        if ((value ? success : fail) is { Length: > 0 } text) EditorLog(text, color);
        return value;
    }

    public static bool LogFail(bool value, string fail, LogColor color = default) => Log(value, "", fail, color);

    /// <summary>Tells a number, a vector or a box in the middle of an expression.</summary>
    public static T Log<T>(T value, string context, LogColor color = default) where T : struct
    {
        EditorLog(FormattableString.Invariant($"{context}{value}"), color);
        return value;
    }

    public static void EditorLog(object? what, LogColor color) => Engine.Log.Info(TextOf(what, color));

    public static void EditorWarning(object? what, LogColor color) => Engine.Log.Warning(TextOf(what, color));

    public static void EditorError(object? what, LogColor color) => Engine.Log.Error(TextOf(what, color));

    public static void Error(string context, LogColor color = default) => EditorError(context, color);

    /// <param name="behaviour">Whose line it is; the log tells it by itself.</param>
    public static void LogError(object? behaviour, string context, LogColor color = default) => Error(context, color);

    public static T? CatchNull<T>(T? value, string context, LogColor color = default) where T : class =>
        TryCatchNull(value, context, color) ? null : value;

    public static T? LogNull<T>(T? value, string context, LogColor color = default) where T : class
    {
        if (IsMissing(value)) EditorLog($"{context} is null", color);
        return value;
    }

    /// <summary>Whether the value is missing, which is an error.</summary>
    public static bool TryCatchNull<T>(T? value, string context, LogColor color = default) where T : class
    {
        var missing = IsMissing(value);
        if (missing) Error($"{context} is null", color);
        return missing;
    }

    private static bool IsMissing(object? value) => value is EngineObject thing ? !thing.Alive() : value is null;

    private static string TextOf(object? what, LogColor color) => WrapColor(what?.ToString() ?? "null", color);
}
