namespace LumoGame;

/// <summary>Earlier versions kept the small numbers about single levels in one record, by subject and level.</summary>
internal static class EarlierLevelNotes
{
    private const string Key = "LevelNotes", SpareKey = "LevelNotes.spare", BoardPrints = "shown_steps_for_board";

    /// <summary>Gives each number a key of its own.</summary>
    public static void Take()
    {
        var store = App.Current.Store;
        if (GameEntry.Setting.GetObject<Dictionary<string, Dictionary<string, int>>>(Key) is not { } notes) return;
        notes.Remove(BoardPrints);
        foreach (var (subject, levels) in notes)
            foreach (var (level, number) in levels) store.SetInt($"{subject}_{level}", number);
        store.Delete(Key);
        store.Delete(SpareKey);
    }
}
