using static LumoGame.EndlessTreasureItemData;

namespace LumoGame;

/// <summary>A step or a chest.</summary>
/// <param name="TreasureID">How it is paid for: <see cref="Free"/>, <see cref="Advertisement"/>, or a row of the
/// shop.</param>
public sealed record EndlessTreasureItemData(int TreasureID, string RewardStr = "")
{
    public const int Free = -1, Advertisement = 0;

    public DRShop? Row => TreasureID > Advertisement ? ShopManager.Instance.GetByID(TreasureID) : null;

    public List<RewardItem> Rewards() => Row?.Rewards() ?? ShopManager.Instance.HandleRewardStr(RewardStr) ?? [];
}

/// <summary>The loop of steps, and after how many steps each chest unlocks.</summary>
public sealed record EndlessTreasureCofigData(int[] OnceTreasureNeedConfig,
    EndlessTreasureItemData[] LoopTreasureConfig)
{
    public static readonly EndlessTreasureItemData[] OnceTreasureConfig =
        [new(Free, "3:400,5:1,4:1"), new(Free, "3:800,5:3,4:3"), new(Free, "3:1000,5:5,4:5")];

    public static readonly EndlessTreasureCofigData Base = new([6, 12, 21], Loop(Free));

    /// <summary>For players who like advertisements: no step is free, and the last chest comes sooner.</summary>
    public static readonly EndlessTreasureCofigData ADRoas = new([6, 12, 15], Loop(Advertisement));

    /// <summary>How full the bar is after so many steps. Each chest has an equal stretch of it.</summary>
    public float Progress(int count)
    {
        var needs = OnceTreasureNeedConfig;
        var next = Array.FindIndex(needs, need => count < need);
        if (next < 0) return 1;
        var before = next == 0 ? 0 : needs[next - 1];
        return (next + (float)(count - before) / (needs[next] - before)) / needs.Length;
    }

    private static EndlessTreasureItemData[] Loop(int cheapest) =>
    [
        new(cheapest, "2:100"), new(Advertisement, "2:100,8:1"), new(38),
        new(cheapest, "2:100,8:1"), new(Advertisement, "2:100,9:1,11:1"), new(39),
        new(cheapest, "2:100,8:1"), new(Advertisement, "2:100,105:1200"), new(40),
    ];
}
