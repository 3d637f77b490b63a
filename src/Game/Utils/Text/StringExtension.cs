namespace LumoGame;

public static class StringExtension
{
    /// <summary>The words of a dictionary key in the player's language.</summary>
    public static string ToLocalizedString(this string str) => GameEntry.Localization.GetString(str);

    /// <summary>The same with its places {0}, {1} … filled.</summary>
    public static string ToLocalizedString(this string str, params ReadOnlySpan<object?> args) =>
        GameEntry.Localization.GetString(str, args);

    /// <summary>Calls with every place where a text occurs; the places don't overlap.</summary>
    public static void ForeachWhenFind(this string? str, string? findStr, Action<string, int>? action)
    {
        if (string.IsNullOrEmpty(str) || string.IsNullOrEmpty(findStr) || action is null) return;
        for (var at = 0; (at = str.IndexOf(findStr, at, StringComparison.Ordinal)) >= 0; at += findStr.Length)
            action(str, at);
    }
}
