namespace Framework;

/// <summary>Named values of the game as a whole. Loads end with <see cref="LoadSucceeded{T}"/> or <see cref="LoadFailed{T}"/> of this class.</summary>
public sealed partial class ConfigComponent : FrameworkComponent
{
}
