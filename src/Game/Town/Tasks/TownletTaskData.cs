namespace LumoGame;

/// <summary>One wish of somebody in the town.</summary>
[NotBuilt]
public sealed class TownletTaskData;
