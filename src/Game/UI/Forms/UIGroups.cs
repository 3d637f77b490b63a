namespace LumoGame;

/// <summary>The groups of forms, from back to front.</summary>
public static class UIGroups
{
    public const string Scene = "Scene-0", Default = "Default-0", Dialog = "Dialog-0", Top = "Top-0", Over = "Over-0";

    // The counters of the home hub are lifted to 30000, above dialogs and below guides.
    public static readonly IReadOnlyList<(string Name, int Depth)> All =
        [(Scene, 0), (Default, 1), (Dialog, 2), (Top, 4), (Over, 5)];
}
