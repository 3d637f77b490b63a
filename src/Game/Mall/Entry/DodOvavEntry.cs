namespace LumoGame;

/// <summary>The mall's button on the home hub.</summary>
[NotBuilt]
public sealed class DodOvavEntry : Component
{
    public static DodOvavEntry? Instance => null;

    public void ShowAnim(int giftBoxes, bool doubled, Action? done) => done?.Invoke();

    public void RefreshGiftBoxRedHint() { }

    public void RefreshMergeTips() { }

    public void HideMergeTips() { }
}
