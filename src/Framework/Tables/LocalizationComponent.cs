namespace Framework;

/// <summary>The words of the game in the player's language. Loads end with <see cref="LoadSucceeded{T}"/> or <see cref="LoadFailed{T}"/> of this class.</summary>
public sealed partial class LocalizationComponent : FrameworkComponent
{
}
