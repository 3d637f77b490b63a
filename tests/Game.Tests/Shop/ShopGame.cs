/*
 * Starts a game at level 40, holds back until its store is ready, and gives the shop tests short
 * ways to product rows, purchase counts and label texts.
 */
namespace Game.Tests.Shop;

/// <summary>A player with an empty purse, and a store that has started.</summary>
public abstract class ShopGame : HomeGame
{
    protected const string Penniless = "level 40, coins 0, diamonds 0";
    protected const UIFormType Popup = UIFormType.PurchaseSuccessDialogExp;

    protected ShopGame() : base(Penniless) => AwaitStore();

    protected static IAPManager Purchases => IAPManager.Instance;

    protected static DRShop Row(int id) => ShopManager.Instance.GetByID(id)!;

    protected static int Count(int id) => ShopManager.Instance.GetPurchaseCount(id);

    /// <summary>
    /// Fails the test if the store is not ready in time.
    /// </summary>
    protected void AwaitStore() => Assert.True(Host.RunUntil(Purchases.IsInitialized, 10));

    protected string TextOf(string path) => Host.Named(path).Get<Label>()!.Text;
}
