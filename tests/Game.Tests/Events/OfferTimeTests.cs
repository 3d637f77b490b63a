namespace Game.Tests.Events;

/// <summary>What ends and begins by itself among the offers, for somebody whose window stands open.</summary>
public sealed class OfferTimeTests() : HomeGame(Running)
{
    private const string Running = "level 151, day 12, coins 0, diamonds 0, offers, gift-packs, welcome-gift, "
        + "treasure 4, photos 1 3, photo-pieces 12, fortune 50, fortune-bought, bought 65";

    private static readonly string[] Records =
        ["GiftPackData", "NewPlayerGiftStartDay", "EndlessTreasureData", "VibeThemeManagerData_SaveKey",
            "FBAndPBData", "FortuneBoostData_SaveKey", "AmorelQuorvPiggyBankData", "PHOTO_PUZZLE_DATA_KEY"];

    private static FortuneBoostManager Boost => FortuneBoostManager.Instance;

    private static PhotoPuzzleManager Puzzle => PhotoPuzzleManager.Instance;

    private static string Saved => string.Join('\n', Records.Select(static key => App.Current.Store.GetString(key)));

    [Fact]
    public void A_clock_that_goes_back_and_forth_changes_no_offer()
    {
        game.Play("answer-all, wait 1");
        var before = Saved;
        Restart("later -10d");
        game.Play("answer-all, wait 1");
        Assert.Equal(before, Saved);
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
        long[] Left() => [EndlessTreasureManager.Instance.GetLeftTime(),
            FBAndPBManager.Instance.GetCurrentActivityRemainTime(), (long)NewPlayerGiftManager.Instance.CurrentCd];
        var before = Left();
        game.Play($"{flight}, wait 2");
        Assert.Equal(before, Left().Select(static left => left + 2));
    }

    [Fact]
    public void Who_sits_at_home_sees_the_boost_give_way_and_the_photos_begin()
    {
        StartAs("level 151, day 3, photos-due, fortune");
        game.Play("later 12h, until PhotoPuzzleEntry, later 4d 12h, gone FortuneBoostEntry, until PiggyBankEntry");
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
        game.Play("tap GiftPackEntry, until GiftPacksDialog, later 10d, gone GiftPacksDialog, gone GiftPackEntry");
    }

    [Fact]
    public void A_boost_that_is_paid_for_behind_its_end_pays_at_once()
    {
        StartAs("level 17, diamonds 0, fortune 109, offer-ends 5s");
        game.Play("tap FortuneBoostEntry, wait 1, tap Btn_Purchase, wait 6, pay, wait 3");
        Assert.Equal(55 + 80 + 110, Diamonds);
    }
}
