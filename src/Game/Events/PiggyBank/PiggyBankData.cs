namespace LumoGame;

public sealed record PiggyBankData
{
    public int commonShopId, highLevelShopId;

    /// <summary>The bank is full when either is reached. Both are 0 once its turn is over.</summary>
    public int targetDiamond, targetCoin;

    public int currentCoin, currentDiamond, levelGainDiamond, levelGainCoin;

    /// <summary>Stays −1: the deadline of a full bank is that of the turn.</summary>
    public long endTime;

    public bool full, hasBuyHighLevelShop, hasBuyCommonShop, hasShowLastBuyTips;

    /// <summary>Counts the turns; each has one free gift.</summary>
    public int cycle;

    /// <summary>How full it is, from 0 to 1.</summary>
    public float Share() => full ? 1 : Math.Max(Part(currentDiamond, targetDiamond), Part(currentCoin, targetCoin));

    /// <summary>The bank after one more win.</summary>
    public PiggyBankData Fed()
    {
        var (coins, diamonds) = (currentCoin + levelGainCoin, currentDiamond + levelGainDiamond);
        var fills = coins >= targetCoin || diamonds >= targetDiamond;
        return this with { currentCoin = coins, currentDiamond = diamonds, full = fills };
    }

    private static float Part(int count, int target) => target > 0 ? (float)count / target : 0;
}
