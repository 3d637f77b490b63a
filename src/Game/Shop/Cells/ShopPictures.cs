namespace LumoGame;

/// <summary>Handful, pile, purse, hat box, crate and chest.</summary>
public static class ShopPictures
{
    public const int Chest = 6;

    /// <summary>The least amounts of the second to the sixth picture.</summary>
    private static readonly int[] Steps = [1500, 4000, 10000, 20000, 50000];

    public static Sprite? Heap(RewardItem currency, int smallest = 1, int largest = Chest)
    {
        var size = Math.Clamp(1 + Steps.Count(step => currency.rewardNum >= step), smallest, largest);
        return App.Current.Sprites.Get(currency.rewardID == Constant.Item.Coin
            ? $"art/interface/coins-{size}"
            : $"art/interface/diamonds-{size}");
    }
}
