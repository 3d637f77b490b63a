namespace Framework;

/// <summary>A manager that lives as long as the game and is reached through the game's entry object.</summary>
public abstract class FrameworkComponent : Component;
