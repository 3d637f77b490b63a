namespace LumoGame;

/// <summary>Keeps the parts of an effect in their order around the canvas that it lies in.</summary>
[NotBuilt]
public sealed class UIEffectDepth : Component
{
    public void Refresh() { }
}

/// <summary>Flies what was won to where it is counted. Without flights the counting goes on at once.</summary>
[NotBuilt]
public sealed class TrailPlayUI : MonoSingleton<TrailPlayUI>
{
    public void ShowRewardAnim(int itemId, int amount, Action? done) => done?.Invoke();

    public void ShowDiamond(Node? from, Node? to, bool consume, Action? completionBlock) => completionBlock?.Invoke();

    public void ShowExtraDiamondAni(Node? from, Node? to, bool consume, Action? completionBlock, bool sound, Action<int>? ReachTargetBlock)
    {
        ReachTargetBlock?.Invoke(0);
        completionBlock?.Invoke();
    }
}

[NotBuilt]
public static class EffectMoveManager
{
    public static Node? ObjThreeMatchEntrance => null;

    public static bool ShowBoosterAnim(Node? from, float duration, Image? image, bool normal, Action? completion, Node? to = null) => Skip(completion);

    public static bool ShowDiamondAnimation(Node? from, Node? to, bool consume, Action? completion, bool sound = true) => Skip(completion);

    public static bool ShowCoinAnimation(Node? from, Node? to, bool consume, Action? completion, bool sound = true) => Skip(completion);

    public static bool ShowLiveAnimation(Node? from, Node? to, float duration, Action? completion) => Skip(completion);

    private static bool Skip(Action? completion)
    {
        completion?.Invoke();
        return false;
    }
}
