namespace LumoGame;

/// <summary>Shrinks what is laid out for the usual screen until it fits the height of a shorter one.</summary>
public sealed class StoryFit : Component
{
    protected override void OnEnabled() => OnRectChanged();

    protected override void OnRectChanged() => Node.Scale = MathF.Min(1, Node.Height / Screen.ReferenceHeight);
}
