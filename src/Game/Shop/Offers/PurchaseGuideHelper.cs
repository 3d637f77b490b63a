namespace LumoGame;

/// <summary>Leads to the discount store at the right moment.</summary>
[NotBuilt]
public sealed class PurchaseGuideHelper : TSingleton<PurchaseGuideHelper>
{
    private PurchaseGuideHelper() { }

    public void AddBackFrom3MatchCount() { }
}
