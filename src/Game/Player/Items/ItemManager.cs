/*
 * Hands each reward to the proxy or manager that keeps its kind and logs many of the gains. The
 * list methods run through GetReward one item at a time, and older entries are turned into
 * RewardItem first. What the amount means depends on the id: pieces for most items, a duration for
 * the timed ones. RewardNum reads balances back from the player's model.
 */
namespace LumoGame;

/// <summary>Gives the player what was won or bought: each item goes to whoever keeps its kind.</summary>
public sealed partial class ItemManager : Singleton<ItemManager>
{
    private static UserProxy Player => ProxyManager.userProxy;

    /// <summary>
    /// Grants one item. The first of <paramref name="args"/> is told to the analytics: a text for coins, the diamonds
    /// paid for boosters. Money and moves are not granted here.
    /// </summary>
    public void GetReward(RewardItem itemData, string source, bool notify = false, params object[]? args)
    {
        // The one extra value is read in two ways: an int is the cost and a text the coin note.
        // With 50 the cost is 50 and the note null; with a text the cost is 0.
        var (id, amount, extra) = (itemData.rewardID, itemData.rewardNum, args?.FirstOrDefault());
        var (level, chapter, cost) = (PuzzleMatchManager.CurrentLevel, Player.Model.ChapterID, extra as int? ?? 0);
        // The first matching case wins, and an id without a case is passed over silently.
        switch (id)
        {
            case Constant.Item.Live:
                Player.AddLive(amount, notify);
                break;
            case Constant.Item.Diamond:
                Player.AddDiamond(amount, notify);
                TLog.diamond_gain(source, amount, level, chapter);
                break;
            case Constant.Item.Coin:
                Player.AddCoin(amount, notify);
                TLog.coin_gain(source, amount, level, chapter, extra as string);
                break;
            case >= Constant.Item.BottomBarHorizontalBomb and <= Constant.Item.BoardColorBomb:
                // The type is the distance from the first booster id: that id gives 0, the next 1.
                // BoosterType must therefore keep the order of the item ids.
                BoosterHelper.AddAmount((BoosterType)(id - Constant.Item.BottomBarHorizontalBomb), amount, source,
                    notify, cost);
                break;
            case Constant.Item.SliverCoin:
                Player.AddSliverCoin(amount, notify);
                TLog.sliver_coin_gain(source, amount);
                break;
            case Constant.Item.Crystal:
                Player.AddCrystal(amount, notify);
                break;
            case Constant.Item.Live_Limit:
                // The amount is a time here, not a number of lives.
                EnergyCDManager.Instance.StartLifeNotConsumeCountDown(amount);
                break;
            case >= Constant.Item.BoardHorizontalBomb_Limit and <= Constant.Item.limit_double_reward:
                // The range only lets ids in; TimedBooster picks the type to grant and the code to
                // log, so a new id in the range needs an arm there.
                var (type, code) = TimedBooster(id);
                BoosterHelper.AddTimelimitBoardBooster(type, amount);
                TLog.booster_gain(code, level, source, amount, cost);
                break;
            case Constant.Item.limit_coin_up25:
                // Prolongs a bonus that is still running and otherwise starts one now: 600 seconds
                // left and 1800 more make 2400.
                DailyCoinGiftManager.Instance.AddDuration(amount);
                TLog.booster_gain(TLog.Constant.Booster_CoinUp25, level, source, amount, cost);
                break;
            case Constant.Item.FrenzyGift:
                // Only logged; no balance changes here.
                TLog.gift_gain(source, amount, level, chapter);
                break;
            case Constant.Item.Photo_Pieces:
                PhotoPuzzleManager.Instance.AddPhotoPiecesCount(amount);
                break;
            // Packs are known by a test rather than by a constant, so ids named in the cases above
            // are taken first. The cast needs CardPackType values equal to the item ids.
            case var _ when itemData.IsPack():
                DecorationManager.Instance.AddPacks((CardPackType)id, amount);
                break;
            case Constant.Item.MergeGiftBox:
                Merge.MergeManager.Instance.TryAddGiftBoxCount(amount);
                break;
        }
    }

    /// <summary>Without a list nothing happens, and nobody is called.</summary>
    public void GetRewards(List<RewardItem>? itemDataList, string source, bool notify = false,
        Action? GetRewardDone = null)
    {
        if (itemDataList is null) return;
        // No extra value is passed on, so these gains are logged with cost 0 and without a coin
        // note.
        foreach (var item in itemDataList) GetReward(item, source, notify);
        // Runs once after the last item, and for an empty list too.
        GetRewardDone?.Invoke();
    }

    /// <summary>Grants the list without telling the counters, and returns it to be shown.</summary>
    public List<RewardItem> Grant(List<RewardItem> rewards, string source)
    {
        GetRewards(rewards, source);
        // The very list that came in, not a copy; sorting or changing it changes the caller's.
        return rewards;
    }

    /// <summary>Older entries know only a few items, and their counters always hear of them.</summary>
    public void GetReward(OldItemData itemData, string source, bool notify = true, params object[]? args)
    {
        // Chosen by RealId; an entry of another kind is skipped without a grant or a log.
        if (itemData.RealId is Constant.Item.Live or Constant.Item.Diamond or Constant.Item.Coin
            or Constant.Item.Live_Limit or Constant.Item.FrenzyGift)
            GetReward(itemData.ToRewardItem(), source, notify: true, args);
    }

    public void GetRewards(List<OldItemData>? itemDataList, string source, bool notify = true,
        Action? GetRewardDone = null)
    {
        if (itemDataList is null) return;
        foreach (var item in itemDataList) GetReward(item, source, notify);
        GetRewardDone?.Invoke();
    }

    /// <summary>
    /// A null list counts as one without the item.
    /// </summary>
    public bool CheckReward(List<OldItemData>? itemDataList, int itemId) =>
        itemDataList?.Exists(item => item.id == itemId) == true;

    /// <summary>How many lives, diamonds, coins or how much money the player holds; 0 for other items.</summary>
    public int RewardNum(int id) => id switch
    {
        Constant.Item.Live => Player.Model.LiveCount,
        Constant.Item.Diamond => Player.Model.DiamondCount,
        Constant.Item.Coin => Player.Model.CoinCount,
        Constant.Item.Money => Player.Model.MoneyCount,
        _ => 0,
    };

    /// <summary>
    /// The last arm takes whatever isn't named above as the double reward, so call this only with
    /// ids from the timed range.
    /// </summary>
    private static (BoosterType Type, int LogCode) TimedBooster(int id) => id switch
    {
        Constant.Item.BoardHorizontalBomb_Limit =>
            (BoosterType.BoardHorizontalBomb, TLog.Constant.Booster_Board_HorizontalBomb),
        Constant.Item.BoardVerticalBomb_Limit =>
            (BoosterType.BoardVerticalBomb, TLog.Constant.Booster_Board_VerticalBomb),
        Constant.Item.BoardRoundBomb_Limit => (BoosterType.BoardRoundBomb, TLog.Constant.Booster_Board_RoundBomb),
        Constant.Item.BoardColorBomb_Limit => (BoosterType.BoardColorBomb, TLog.Constant.Booster_Board_ColorBomb),
        Constant.Item.limit_Step5 => (BoosterType.Step5, TLog.Constant.Booster_Add5Step),
        _ => (BoosterType.DoubleReward, TLog.Constant.Booster_DoubleReward),
    };
}
