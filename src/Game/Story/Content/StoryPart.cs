namespace LumoGame;

/// <summary>The story of one chapter.</summary>
[NotBuilt]
public sealed class StoryPart;
