namespace LumoGame;

/// <summary>Lines that are written in the test mode only.</summary>
public static class DebugLogUtils
{
    private static readonly PerGame<bool> logEnalbe = new();

    public static bool LogEnalbe { get => logEnalbe.Value; set => logEnalbe.Value = value; }

    public static void Log(string text)
    {
        if (LogEnalbe) Engine.Log.Info(text);
    }
}
