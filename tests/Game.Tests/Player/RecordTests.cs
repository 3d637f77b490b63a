/*
 * Checks that what a player owns and has done survives restarts, broken records and clocks that
 * jump. A typical test changes the game through Player or a manager, restarts it and compares what
 * the new run reads back. Restart takes the seconds that the clock moves, negative ones included,
 * and an action that damages the store. Expected coins include the 100 that a new player starts
 * with.
 */
using static LumoGame.NewPlayerGuideStep;

namespace Game.Tests.Player;

public sealed class RecordTests : PlayerGame
{
    [Theory]
    [InlineData("{\"CoinCount\":6")]
    [InlineData("{\"CoinCount\":\"many\"}")]
    [InlineData("null")]
    [InlineData("")]
    public void A_broken_record_loses_nothing(string broken)
    {
        Grant("3:500,2:7");
        Restart(damage: store => store.SetString("UserProxy", broken));
        // One copy is broken at a time. The first restart has to live on the spare and leave a
        // sound main copy behind, or breaking the spare next would lose the 500 granted coins.
        Restart(damage: store => store.SetString("UserProxy.spare", broken));
        Assert.Equal((600, 7), (Player.Model.CoinCount, Player.Model.DiamondCount));
    }

    [Fact]
    public void Thirty_changes_write_the_store_once_and_idle_frames_never()
    {
        // Lets writes that are still due from the start happen before the count is taken.
        Play(1);
        var before = Store.Writes;
        for (var type = 0; type < 30; type++) Player.SetSkinPath(1, 0, type, $"skin{type}");
        Play(30);
        Assert.Equal(before + 1, Store.Writes);
        Restart();
        Assert.Equal(("skin0", "skin28"), (Player.GetCharacter(1).clothSkinPath, Player.GetCharacter(1).beltSkin));
    }

    [Fact]
    public void The_look_of_an_old_record_becomes_the_first_character_also_when_it_is_complete()
    {
        var old = new UserModel();
        // Every string field of the look gets its own name as value, so one that lands in the
        // wrong place shows. NickName is not among them and keeps its default.
        foreach (var skin in typeof(BasicLook).GetFields().Where(static field => field.FieldType == typeof(string)))
            skin.SetValue(old, "old " + skin.Name);
        Restart(damage: store => store.SetString("UserProxy", SavedRecord.Write(old)));
        Assert.Equal(("old faceSkin", "Designer"), (Player.GetCharacter(1).faceSkin, Player.Model.NickName));
    }

    [Fact]
    public void Changes_to_the_current_character_outlast_a_restart_and_a_switch()
    {
        Player.GetCharacter(2).backgroundName = "bg_dinner2";
        Player.SwitchCharacter(2);
        Restart();
        // The crown goes to whoever is current, which is character 2 only if the switch was saved.
        // Single also fails if going to 1 and back doubles the entry.
        Player.AddSpecialSkeletonSkin("crown");
        Player.SwitchCharacter(1);
        Player.SwitchCharacter(2);
        Assert.Equal(("crown", "scenes/scenes2-3"),
            (Player.Model.CurrentCharacter.cacheSpecialSkeletonSkinList.Single(), Player.GetDinnerSkinPath(1)));
    }

    [Theory]
    [InlineData(1, 1, 14, 0, "new")]
    [InlineData(1, 1, 14, 14, "")]
    [InlineData(1, 1, 8, 52, "new")]
    [InlineData(2, 1, 8, 8, "")]
    [InlineData(2, 3, 6, 6, "new")]
    [InlineData(1, 0, 6, 6, "")]
    public void Skins_are_read_back_by_the_types_of_their_slot(int character, int section, int written, int read,
        string expected)
    {
        // Writing and reading number their types differently: in section 1 a path written as 14 is
        // read as 0 and one written as 8 is read as 52, while section 3 uses 6 for both.
        Player.SetSkinPath(character, section, written, "new");
        Assert.Equal(expected, Player.GetSkinPath(character, section, read));
    }

    [Fact]
    public void A_guide_moves_on_only_from_its_own_step()
    {
        Player.SetNewUserGuideStatus(12_002);
        Player.CompleteNewUserGuide(MatchGameEntry1, Dimen1, Dimen2);
        Player.CompleteNewUserGuide(MatchGameEntry1, Dimen1, Dimen2);
        Player.CompleteNewUserGuide(AmorelSeasonFirstReward, Dimen4, Dimen5);
        Assert.Equal(22_003, Player.Model.newUserGuideStatus);
    }

    [Fact]
    public void The_progress_of_an_account_replaces_the_own()
    {
        var info = new LoginUserInfo { coin = 9, ThreeMatchLevel = 40, CurrentCharacterID = 3 };
        info.CharactersDic = [new() { id = 3, hairSkinPath = "bob", coatSkin = "mac" }];
        // The account's values are not merged with the local ones: the new player's 100 coins
        // become 9, not 109.
        Player.SaveLoginData(new UserLoginResponse("u1", "mail", info));
        Restart();
        var current = Player.Model.CurrentCharacter;
        Assert.Equal((true, 9, 40, "bob", "mac"),
            (Player.IsLoginUser, Player.Model.CoinCount, PuzzleMatchManager.CurrentLevel, current.hairSkinPath,
                current.coatSkin));
    }

    [Theory]
    [InlineData("2030-03-01T23:59:00.0000000", 4)]
    [InlineData("28.02.2030 09:00:00", 5)]
    [InlineData("2031-01-01T00:00:00.0000000", 1)]
    [InlineData("soon", 1)]
    public void The_players_age_is_read_in_any_form_and_is_never_absurd(string activated, int day)
    {
        Store.SetString("ActivateDate", activated);
        // Days are counted by date, the first being day 1. With the clock on 4 March, 1 March at
        // 23:59 gives 4 and 28 February gives 5. A date to come and an unreadable one give 1.
        Assert.Equal(day, UserLTManager.Instance.LT);
    }

    [Fact]
    public void A_first_start_with_a_clock_that_is_ahead_holds_no_later_day_up()
    {
        Assert.Equal((1, 1), Days());
        // The clock now stands a year before the stored first start. Unless that date moves back
        // too, the restart two days later would still show day 1 instead of 3.
        Restart(-365 * TimeUtils.DaySeconds);
        Assert.Equal((1, 1), Days());
        Restart(2 * TimeUtils.DaySeconds);
        Assert.Equal((3, 3), Days());

        static (int, int) Days() => (Player.UserActiveDay, UserLTManager.Instance.LT);
    }

    [Fact]
    public void The_layer_follows_the_wins_of_the_day_before()
    {
        for (var level = 2; level < 24; level++)
        {
            // Levels 2 to 23 make 22 wins; each is reported twice, and the repeat must not count.
            PuzzleMatchManager.CurrentLevel = level;
            UserLayerManager.Instance.OnLevelSuccess(TimeUtils.Now);
            UserLayerManager.Instance.OnLevelSuccess(TimeUtils.Now);
        }
        Restart(TimeUtils.DaySeconds);
        Assert.Equal((UserLayerType.Hardcore, 22),
            (UserLayerManager.Instance.CurrentLayer, UserLayerManager.Instance.Data.LastJudgePassCount));
        Restart(TimeUtils.DaySeconds);
        Assert.Equal(UserLayerType.Median, UserLayerManager.Instance.CurrentLayer);
    }

    [Fact]
    public void Purchases_are_counted_for_ever_and_for_the_day()
    {
        ShopManager.Instance.AddPurchaseCount(StaticShopItemID.Energy_Offers);
        ShopManager.Instance.AddPurchaseCount(StaticShopItemID.Daily_Coin_Sale);
        Restart(3600);
        ShopManager.Instance.AddPurchaseCount(StaticShopItemID.Daily_Coin_Sale);
        Assert.Equal((2, 2, true), Bought());
        // Only 12.5 hours have passed since the first purchase, so the daily count ends with the
        // date and not after 24 hours.
        Restart(11.5 * 3600);
        Assert.Equal((2, 0, false), Bought());

        static (int, int, bool) Bought() => (
            ShopManager.Instance.GetPurchaseCount(StaticShopItemID.Daily_Coin_Sale),
            ShopManager.Instance.GetTodayPurchaseCount(StaticShopItemID.Daily_Coin_Sale),
            ShopManager.Instance.PurchaseLivesPacks());
    }

    [Theory]
    [InlineData(100, 700)]
    [InlineData(900, 0)]
    [InlineData(-400 * 86400, 800)]
    public void The_coin_bonus_runs_down_and_never_lasts_longer_than_it_was_given_for(double away, long left)
    {
        Grant("108:600,108:200");
        // The two grants add up to 800 seconds. Being away for 900 leaves 0 rather than -100, and
        // a clock set back by 400 days leaves 800 rather than more.
        Restart(away);
        Assert.Equal(left, DailyCoinGiftManager.Instance.CurrentCD);
        Play(60);
        Assert.Equal(Math.Max(0, left - 60), DailyCoinGiftManager.Instance.CurrentCD);
    }

    [Fact]
    public void Reward_texts_are_read_and_written_and_recording_leaves_them_alone()
    {
        var rewards = ItemManager.String2RewardList("3:10, 2:5,3:1");
        RewardItemGroup.RecordReward("waiting", rewards);
        RewardItemGroup.RecordReward("waiting", rewards);
        // Added after recording, so it would show up in a record that shared this list. The record
        // sums by kind, 10 + 1 twice giving 3:22, while the list keeps both entries of kind 3.
        rewards.Add(ItemManager.String2RewardItem("4001:2-a-b"));
        Assert.Equal("3:10,2:5,3:1,4001:2-a-b", ItemManager.RewardList2String(rewards));
        Assert.Equal("3:22,2:10", ItemManager.RewardList2String(RewardItemGroup.GetRecord("waiting")!.list));
        Assert.All(["", "3", "3:x", "3:100-abc"],
            static text => Assert.Throws<FormatException>(() => ItemManager.String2RewardList(text)));
    }

    [Fact]
    public void A_deep_copy_of_a_reward_shares_the_row_that_was_looked_up()
    {
        var reward = new RewardItem(3, 10);
        var row = reward.DRItem;
        var copy = CloneUtility.DeepClone(reward);
        copy.rewardNum++;
        Assert.Equal(("+10", "+11"), (reward.RewardString, copy.RewardString));
        Assert.Same(row, copy.DRItem);
    }
}
