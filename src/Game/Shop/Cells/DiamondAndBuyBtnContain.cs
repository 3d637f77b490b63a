namespace LumoGame;

/// <summary>
/// An advertisement's button beside a price. An experiment may put the price first, or make it larger.
/// </summary>
[StandsReady]
public sealed class DiamondAndBuyBtnContain : Component
{
    private const float Width = 145, Height = 50, Favour = 20;
    private const int LastPlainGroup = 4;

    public Node ADButton = null!, BuyButton = null!;

    public void UpdateBtnState()
    {
        var urges = (int)ABTestManager.Instance.GetStepOptimize0705 > LastPlainGroup;
        var hasPaid = IAPManager.IsIAPPurchasedUser;
        var shift = urges && hasPaid ? Favour : 0;
        ADButton.Size = new Vector2(Width - shift, Height);
        BuyButton.Size = new Vector2(Width + shift, Height);
        (urges && !hasPaid ? BuyButton : ADButton).SiblingIndex = 0;
    }
}
