namespace LumoGame;

/// <summary>What the story remembers of the player's choices.</summary>
public static class StoryMemory
{
    private const string KeptPrefix = "Story.Kept.", PaidKey = "Story.Paid";

    public static bool IsKept(string name) => GameEntry.Setting.GetBool(KeptPrefix + name);

    /// <summary>For good; later chapters may ask for it.</summary>
    public static void Keep(string? name)
    {
        if (name is not null) GameEntry.Setting.SetBool(KeptPrefix + name, true);
    }

    /// <summary>A story that was broken off begins again, and then what was paid in it costs nothing.</summary>
    public static bool IsPaid(int choiceId) => GameEntry.Setting.GetString(PaidKey).Split(' ').Contains($"{choiceId}");

    public static void MarkPaid(int choiceId) =>
        GameEntry.Setting.SetString(PaidKey, $"{GameEntry.Setting.GetString(PaidKey)} {choiceId}");

    public static void ForgetPayments() => GameEntry.Setting.SetString(PaidKey, "");
}
