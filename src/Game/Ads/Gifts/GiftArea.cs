namespace LumoGame;

/// <summary>The balloon that brings a tool for an advertisement when the moves run short.</summary>
[NotBuilt]
public static class GiftArea
{
    public static void PlayAnimation() { }
}
