/*
 * Checks that offers which run for a time start, end and hand over to each other at the right
 * moment, whether the clock jumps, the player flies or simply stays at home. Time is moved by
 * script steps, and the managers or the entries on the home screen are then read. Several tests
 * compare saved records, and Rewrite changes such a record in the store so that the following
 * Restart has to read it. Tests without an assert rest on their "until" and "gone" steps.
 */
using System.Text.Json.Nodes;

namespace Game.Tests.Events;

/// <summary>What ends and begins by itself among the offers, for somebody whose window stands open.</summary>
public sealed class OfferTimeTests() : HomeGame(Running)
{
    private const string Running = "level 151, day 12, coins 0, diamonds 0, offers, gift-packs, welcome-gift, "
        + "treasure 4, photos 1 3, photo-pieces 12, fortune 50, fortune-bought, bought 65";

    /// <summary>
    /// The store keys of the offers under test. Saved joins their raw texts, so any changed field
    /// in one of them shows as a difference.
    /// </summary>
    private static readonly string[] Records =
        ["GiftPackData", "NewPlayerGiftStartDay", "EndlessTreasureData", "VibeThemeManagerData_SaveKey",
            "FBAndPBData", "FortuneBoostData_SaveKey", "AmorelQuorvPiggyBankData", "PHOTO_PUZZLE_DATA_KEY"];

    private static FortuneBoostManager Boost => FortuneBoostManager.Instance;

    private static PhotoPuzzleManager Puzzle => PhotoPuzzleManager.Instance;

    private static EndlessTreasureManager Treasure => EndlessTreasureManager.Instance;

    private static string Saved => string.Join('\n', Records.Select(static key => App.Current.Store.GetString(key)));

    [Fact]
    public void A_clock_that_goes_back_and_forth_changes_no_offer()
    {
        game.Play("answer-all, wait 1");
        var before = Saved;
        // The bank waits for the end of the boost.
        Assert.Equal(["AmorelQuorvPiggyBankData"], Records.Where(static key => !App.Current.Store.Has(key)));
        Restart("later -10d");
        game.Play("answer-all, wait 1");
        Assert.Equal(before, Saved);
        // Ten days forward from ten days back is the starting time again, where the offers must
        // still run as before.
        Restart("later 10d");
        game.Play("answer-all, wait 1");
        Assert.Equal(before, Saved);
    }

    [Theory]
    [InlineData("travel 13")]
    [InlineData("travel -13")]
    public void A_flight_neither_ends_nor_lengthens_what_runs_for_so_many_hours(string flight)
    {
        game.Play("wait 1");
        long[] Left() => [Treasure.GetLeftTime(),
            FBAndPBManager.Instance.GetCurrentActivityRemainTime(), (long)NewPlayerGiftManager.Instance.CurrentCd];
        var before = Left();
        game.Play($"{flight}, wait 2");
        // Only the two seconds of waiting may be missing from each remainder. Counted by local
        // time, a flight over 13 zones would shift it by 46,800 seconds.
        Assert.Equal(before, Left().Select(static left => left + 2));
    }

    [Fact]
    public void Records_that_counted_by_the_wall_clock_go_on_where_they_were()
    {
        StartAs("level 40, day 10, zone -5, treasure 4, fortune");
        game.Play("wait .1");
        // The theme's end is read before the records are changed, since it is what the restart
        // must arrive at again.
        var (began, theme) = (TimeUtils.Now.AddHours(-7), VibeThemeManager.Instance.themeEndTime);
        Rewrite("EndlessTreasureData", "EndTime", new() { ["StartTime"] = began.Ticks });
        Rewrite("FBAndPBData", "version", new()
        {
            ["version"] = 1, ["currentActivityEndTime"] = TimeUtils.GetTimeStamp(began.AddDays(5), true),
        });
        Rewrite("VibeThemeManagerData_SaveKey", "FirstLoopDate", new()
        {
            ["StartLoopDate"] = TimeUtils.Midnight(theme.AddDays(-6)),
        });
        Restart();
        // The treasure runs 96 hours, so with a start seven hours ago 89 are left; the other offer
        // has 5 * 24 - 7 = 113. Rounding to hours swallows the seconds that the restart takes.
        Assert.Equal((4, 89), (Treasure.Data.Count, (int)Math.Round(Treasure.GetLeftTime() / 3600f)));
        Assert.Equal(5 * 24 - 7, (int)Math.Round(FBAndPBManager.Instance.GetCurrentActivityRemainTime() / 3600f));
        Assert.Equal(theme, VibeThemeManager.Instance.themeEndTime);
    }

    /// <summary>
    /// One hour in, the treasure still runs its 96 hours; after five days, which are 120, they are
    /// over. The fields taken out below must be worked out again from the rest in both cases.
    /// </summary>
    [Theory]
    [InlineData("later 1h, wait .1")]
    [InlineData("later 5d, wait .1")]
    public void Another_version_finds_in_the_records_what_it_knows_and_keeps(string passes)
    {
        StartAs("level 40, day 10, zone -5, treasure 4");
        game.Play(passes);
        var before = (Treasure.Data.EndTime, Treasure.IsActive, VibeThemeManager.Instance.themeEndTime);
        Rewrite("EndlessTreasureData", "EndTime", []);
        Rewrite("EndlessTreasureData", "IsResting", []);
        Rewrite("VibeThemeManagerData_SaveKey", "FirstLoopDate", []);
        Restart();
        Assert.Equal(before, (Treasure.Data.EndTime, Treasure.IsActive, VibeThemeManager.Instance.themeEndTime));
    }

    [Fact]
    public void Who_sits_at_home_sees_the_photos_begin_and_the_boost_give_way()
    {
        StartAs("level 151, day 3, photos-due, fortune");
        // The game is not restarted in between, so each entry has to come and go on the open home
        // screen.
        game.Play("later 12h, until PhotoPuzzleEntry, later 4d 12h, gone FortuneBoostEntry, until PiggyBankEntry");
    }

    [Fact]
    public void Who_sits_at_home_has_the_pause_after_a_broken_bank_and_then_the_boost()
    {
        StartAs("level 17, piggy 20");
        game.Play("tap PiggyBankEntry, tap CommonPack/BuyButton, pay, tap Skip, tap GetButton, tap CloseButton");
        game.Play("later 2d, gone PiggyBankEntry, later 11h, wait 2");
        // One hour before the pause is over the boost must still be hidden. The next step lets
        // that hour pass and expects its entry.
        Assert.Equal((false, true), (Boost.CanShowFortuneBoostEntry(), FBAndPBManager.Instance.Data.hasCutDown));
        game.Play("later 1h, until FortuneBoostEntry");
    }

    [Fact]
    public void An_end_that_nobody_has_looked_at_for_a_day_holds_up_no_photos()
    {
        StartAs("level 151, day 12, photos 1 3");
        game.Play("later 20d, wait 2");
        // Nobody opens the page here, so the state has to go from over to started by the passing
        // of time alone.
        Assert.Equal(ActivityState.OverTime, Puzzle.State);
        game.Play("later 1d, wait 2");
        Assert.Equal(ActivityState.Start, Puzzle.State);
    }

    [Fact]
    public void The_photo_page_closes_with_its_turn_and_keeps_the_pieces()
    {
        StartAs("level 151, day 12, photos 1 3, photo-pieces 12");
        game.Play("tap PhotoPuzzleEntry, until PhotoPuzzleMainDialog, wait 1, later 20d, gone PhotoPuzzleMainDialog");
        Assert.Equal(12, Puzzle.Pieces);
    }

    [Fact]
    public void A_pack_that_has_ended_is_not_sold_on_its_open_page()
    {
        StartAs("level 25, gift-packs");
        // The page is not touched after it opened, so "gone" passes only if it closes by itself.
        game.Play("tap GiftPackEntry, until GiftPacksDialog, later 10d, gone GiftPacksDialog, gone GiftPackEntry");
    }

    /// <summary>
    /// With 109 tokens a payment brings 55 + 80 + 110 = 245 diamonds at once. With none there is
    /// nothing to pay out, so the next boost counts as bought instead. A cancelled purchase does
    /// neither.
    /// </summary>
    [Theory]
    [InlineData(109, "pay, tap GetButton", 55 + 80 + 110, false)]
    [InlineData(109, "tap ConfirmPurchase", 55 + 80 + 110, false)]
    [InlineData(0, "pay", 0, true)]
    [InlineData(109, "cancel-purchase", 0, false)]
    public void A_boost_that_is_paid_for_behind_its_end_pays_at_once_or_unlocks_the_next(
        int tokens, string payment, int diamonds, bool unlocksNext)
    {
        StartAs($"level 17, diamonds 0, fortune {tokens}, offer-ends 5s");
        // The boost ends after 5 seconds; 1 before the tap and 6 behind it put the payment past
        // that end.
        game.Play($"tap FortuneBoostEntry, wait 1, tap Btn_Purchase, wait 6, {payment}, gone FortuneBoostMainDialog");
        // The diamonds are counted after a restart, so they must have been saved, and a second
        // payout at the start would show.
        Restart();
        game.Play("wait 3");
        Assert.Equal(diamonds, Diamonds);
        Apply("piggy, fortune");
        Assert.Equal(unlocksNext, Boost.WasBought);
    }

    /// <summary>Gives a saved record the fields of an earlier version.</summary>
    private void Rewrite(string key, string without, JsonObject fields)
    {
        var record = JsonNode.Parse(game.App.Store.GetString(key))!.AsObject();
        record.Remove(without);
        // A JSON node can have only one parent, and these already belong to fields, so each is
        // cloned before it goes into the record.
        foreach (var (name, value) in fields) record[name] = value!.DeepClone();
        game.App.Store.SetString(key, record.ToJsonString());
    }
}
