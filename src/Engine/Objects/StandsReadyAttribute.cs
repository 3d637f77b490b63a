namespace Engine;

/// <summary>
/// The game has no use for this type yet. It works and stays, and loses the mark with its first user.
/// </summary>
[AttributeUsage(AttributeTargets.All, Inherited = false)]
public sealed class StandsReadyAttribute : Attribute;
