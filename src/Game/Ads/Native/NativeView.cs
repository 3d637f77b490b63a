namespace LumoGame;

/// <summary>A place for an advertisement inside a dialog.</summary>
[NotBuilt]
public sealed class NativeView : Component
{
    public void Show() { }
}
