namespace LumoGame;

/// <summary>Heaps of diamonds or coins: handful, pile, purse, hat box, crate and chest.</summary>
public static class ShopPictures
{
    public const int Purse = 3, Chest = 6;

    /// <summary>The least amounts of the second to the sixth picture.</summary>
    private static readonly int[] Steps = [1500, 4000, 10000, 20000, 50000];

    /// <summary>The same on a card, which shows a purse at the least.</summary>
    private static readonly int[] CardSteps = [0, 0, 5000, 10000, 16000];

    public static Sprite? Heap(RewardItem currency, int smallest = 1, int largest = Chest) =>
        Picture(currency, Math.Clamp(SizeOf(currency, Steps), smallest, largest));

    /// <summary>What stands for a whole pack.</summary>
    public static Sprite? Of(DRShop row, List<RewardItem> rewards)
    {
        if (row.Id == StaticShopItemID.Energy_Offers) return App.Current.Sprites.Get("art/interface/heart-infinite");
        if (rewards is not [var first, ..]) return null;
        return first.IsCurrency() ? Picture(first, SizeOf(first, CardSteps)) : first.GetRewardSprite();
    }

    private static int SizeOf(RewardItem currency, int[] steps) => 1 + steps.Count(step => currency.rewardNum >= step);

    private static Sprite? Picture(RewardItem currency, int size) => App.Current.Sprites.Get(
        currency.rewardID == Constant.Item.Coin ? $"art/interface/coins-{size}" : $"art/interface/diamonds-{size}");
}
