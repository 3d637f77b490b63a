namespace LumoGame;

[NotBuilt]
public sealed class FortuneBoostManager : MonoSingleton<FortuneBoostManager>
{
    /// <summary>Tokens of a won level by its difficulty.</summary>
    public static readonly IReadOnlyDictionary<int, int> levelTokenDict = new Dictionary<int, int> { [0] = 5, [1] = 10, [2] = 15 };

    /// <summary>Levels won since the game was started.</summary>
    public int level;

    public bool HasCollectedMaxTokens => false;

    public bool showFirstActivity, canShowMainDialogThisTime = true;

    public bool CanShowFortuneBoostEntry() => false;

    public void AddTokenNum(int tokens) { }

    public void UpdateCurrentLevel() { }

    public bool HasThrowOneLevel() => false;

    public bool HasPurchaseFortuneBoost() => false;

    public bool HasGetAllRewardCanClaim() => false;

    public void PurchaseFortuneBoostSuccess() { }
}
