namespace LumoGame;

/// <summary>What the story remembers of the player's choices.</summary>
public static class StoryMemory
{
    private const string KeptPrefix = "Story.Kept.", PaidKey = "Story.Paid", AwaitedKey = "Story.Awaited";

    /// <summary>The chapter that was reached before its story had been written; 0 for none.</summary>
    public static int Awaited
    {
        get => GameEntry.Setting.GetInt(AwaitedKey);
        set => GameEntry.Setting.SetInt(AwaitedKey, value);
    }

    public static bool IsKept(string name) => GameEntry.Setting.GetBool(KeptPrefix + name);

    /// <summary>
    /// Later chapters may ask for what was taken. A story that begins again forgets what was taken there before; a
    /// replay takes nothing back.
    /// </summary>
    public static void Keep(string? taken, IEnumerable<string?> offered)
    {
        if (StoryDirSysHelper.CurReplayChapterId == -1)
            foreach (var name in offered.OfType<string>()) GameEntry.Setting.RemoveSetting(KeptPrefix + name);
        if (taken is not null) Keep(taken);
    }

    internal static void Keep(string name) => GameEntry.Setting.SetBool(KeptPrefix + name, true);

    /// <summary>
    /// A story that was broken off begins again, and any can be played again: what was paid in it then costs nothing.
    /// </summary>
    public static bool IsPaid(int choiceId) => GameEntry.Setting.GetString(PaidKey).Split(' ').Contains($"{choiceId}");

    public static void MarkPaid(int choiceId) =>
        GameEntry.Setting.SetString(PaidKey, $"{GameEntry.Setting.GetString(PaidKey)} {choiceId}");

    /// <summary>The story of another game goes on.</summary>
    public static void ForgetAll()
    {
        var store = App.Current.Store;
        foreach (var key in store.Keys.Where(static key => key.StartsWith(KeptPrefix)).ToList()) store.Delete(key);
        GameEntry.Setting.SetString(PaidKey, "");
        Awaited = 0;
    }
}
