/*
 * Buys products from prepared game states and checks that each counted reward grows by the amount
 * the store listed for it. The theory claims what is already waiting, notes the stocks, buys
 * through the game script, claims again and compares the differences as text. Claim collects goods
 * that passes and the fortune boost hold back until asked, and Stock knows which manager keeps
 * which kind of item.
 */
using Merge;
using static LumoGame.Constant.Item;

namespace Game.Tests.Shop;

/// <summary>What the store's sheet lists is what the buyer has in the end.</summary>
public sealed class GoodsTests : ShopGame
{
    private static AmorelSeasonManager Pass => AmorelSeasonManager.Instance;

    private static DodOvavMergePassManager MallPass => DodOvavMergePassManager.Instance;

    [Theory]
    [InlineData("level 40, day 3", "2 3 4 5 14 14 16 24 28 31 41 53")]
    [InlineData("level 40, piggy 20", "25 26")]
    [InlineData("level 40, fortune 82", "120")]
    [InlineData("level 151, day 4, photos 0", "112")]
    [InlineData("level 40, pass 14, pass-claimed 2", "27 145")]
    [InlineData("level 40, pass 60, pass-bought", "145")]
    [InlineData("level 40, pass 285", "144")]
    [InlineData("level 40, pass 60, pass-ends 170s", "144")]
    [InlineData("mall 101 5, mall-pass 3", "150")]
    public void What_the_sheet_lists_comes(string situation, string products)
    {
        StartAs(situation);
        AwaitStore();
        foreach (var id in products.Split(' ').Select(int.Parse))
        {
            // Rewards already due must be taken before the snapshot, or they would count as part
            // of this purchase.
            Claim();
            var listed = ShopManager.Instance.GoodsOf(Row(id)).FindAll(IsCounted);
            var before = listed.ConvertAll(Stock);
            game.Play($"buy {id}, wait .1");
            Claim();
            var came = listed.Zip(before, static (goods, had) => $"{goods.rewardID}:{Stock(goods) - had}");
            // The id on both sides only names the product in a failure. The rest must agree in
            // form and order, as rewardID:amount pairs.
            Assert.Equal($"{id} {ItemManager.RewardList2String(listed)}", $"{id} {string.Join(',', came)}");
        }
    }

    // Packs open by themselves, and times run.
    private static bool IsCounted(RewardItem goods) => !goods.IsPack() && !ItemIdIsTimeLimit(goods.rewardID);

    private static void Claim()
    {
        foreach (var row in Pass.passRewards) Pass.ClaimPassReward(row.grade);
        Pass.ClaimDeluxeDailyReward();
        MallPass.TryClaimAllRewards(MallPass.Record.currentFloorId, out _);
        if (FortuneBoostManager.Instance.WasBought) FortuneBoostManager.Instance.Claim();
    }

    /// <summary>
    /// Booster items form one run of ids, so the distance from BottomBarHorizontalBomb is the
    /// BoosterType: the first gives 0, the next 1.
    /// </summary>
    private static int Stock(RewardItem goods) => goods.rewardID switch
    {
        MergeGiftBox => MergeManager.Instance.GiftBoxCount,
        Photo_Pieces => PhotoPuzzleManager.Instance.Pieces,
        >= BottomBarHorizontalBomb and <= BoardColorBomb =>
            BoosterHelper.GetStock((BoosterType)(goods.rewardID - BottomBarHorizontalBomb)),
        _ => ItemManager.Instance.RewardNum(goods.rewardID),
    };
}
