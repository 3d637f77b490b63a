/*
 * Plays the photo puzzle through the game itself: a situation string sets level, day, coins,
 * photos and pieces, scripts of taps and waits act on the screens, and the assertions read
 * PhotoPuzzleManager, the purse and the shop. The situation given to the base class is where each
 * case begins, and StartAs puts another in its place. Restart stands for a kill of the game, so
 * what is asserted after it must have come through the save. A turn lasts twenty days and holds
 * six photos.
 */
namespace Game.Tests.Events;

public sealed class PhotoPuzzleTests() : HomeGame(Open + ", photos")
{
    private const string Open = "level 151, day 4, coins 0, diamonds 0";
    /// <summary>
    /// Leads from home into the puzzle and completes the current photo, so a test must first grant
    /// the pieces that are still missing.
    /// </summary>
    private const string Finish = "tap PhotoPuzzleEntry, tap RTrans_AutoCompletedBtn";
    private const int TurnCoins = 1700, TurnDiamonds = 290, PrizeDiamonds = 10_000, LastPhotoDiamonds = 150;

    private static PhotoPuzzleManager Puzzle => PhotoPuzzleManager.Instance;

    [Theory]
    [InlineData("level 150, day 4", ActivityState.Sleep)]
    [InlineData("level 151, day 3", ActivityState.Sleep)]
    [InlineData("level 151, day 4", ActivityState.Start)]
    public void It_begins_with_level_151_and_day_4(string situation, ActivityState state)
    {
        StartAs(situation + ", photos-due");
        Assert.Equal(state, Puzzle.State);
    }

    /// <summary>
    /// Sixty days make three turns of twenty. The puzzle is driven through its manager, without
    /// screens, in the order in which a turn begins: close the old one, check for the new one,
    /// grant the gift, finish the start.
    /// </summary>
    [Fact]
    public void Sixty_days_with_kills_pay_every_photo_and_prize_once()
    {
        var (wins, coins) = (new PhotoPuzzleLevels(), 0);
        for (var day = 0; day < 60; day++)
        {
            Calendar.Instance.Look();
            Puzzle.AfterShowOverTime();
            Puzzle.CheckActivityStart();
            Puzzle.GiveStartGift();
            Puzzle.FinishStart();
            Assert.Equal(1 + day / 20, Puzzle.Data.Turn);

            // In the second turn she plays just enough for the first photo and a bit.
            var finished = Puzzle.FinishCount;
            // Days 20 to 39 bring one win each, the others fourteen, so the second turn is left
            // unfinished and the third has to begin all the same.
            for (var win = 0; win < (day / 20 == 1 ? 1 : 14); win++) wins.BookWin(new WonLevel(151, 0, 0, false));
            // Other events pay coins on coming home.
            var before = Coins;
            while (Puzzle.CanUnlockPieces()) Assert.Contains(Puzzle.CurrentPhoto!.LockedCells, Puzzle.Unlock);
            coins += Coins - before;
            // The game is killed on days that bring the finished count to a multiple of three, so
            // rewards just granted must survive without being paid again.
            if (Puzzle.FinishCount > finished && Puzzle.FinishCount % 3 == 0) Restart("later 1d");
            else Apply("later 1d");
        }
        // The first and third turn pay in full, the second just its first photo with 100 coins and
        // 20 diamonds: 3,500 coins and 20,600 diamonds together.
        Assert.Equal((2 * TurnCoins + 100, 2 * (TurnDiamonds + PrizeDiamonds) + 20), (coins, Diamonds));
        Assert.Equal([1, 2, 3, 4, 5, 6, 7, 13, 14, 15, 16, 17, 18], Puzzle.FinishedPhotoIDs);
        // The five photos the second turn left open, 8 to 12, go to the end of the pool, behind
        // those not yet offered.
        Assert.Equal([8, 9, 10, 11, 12], Puzzle.Data.PooledPhotos.TakeLast(5).Select(photo => photo.PhotoID));
        Assert.Equal(0, Puzzle.Pieces);
    }

    /// <summary>
    /// The scripts break off at different moments: during the show, before or after the reward is
    /// taken, among opened packs, or after the turn has run out.
    /// </summary>
    [Theory]
    [InlineData("wait 0.1")]
    [InlineData("wait 0.1, tap CloseButton, tap GetButton")]
    [InlineData("wait 1, later 20d, until GetButton")]
    [InlineData("tap GetButton, open-packs, tap RTrans_AllBtn, until GetButton")]
    [InlineData("tap GetButton, open-packs, tap RTrans_AllBtn, wait .3, later 20d, until GetButton")]
    [InlineData("tap GetButton, open-packs, wait 5, tap GetButton, until VFX_FullPhotoPuzzle, tap CloseButton")]
    public void The_last_photo_pays_once_wherever_the_game_is_killed(string acts)
    {
        StartAs(Open + ", photos 5 34, photo-pieces 3");
        // Worked out before the photo is finished, so a payment at any later moment counts, and a
        // second one after either restart breaks the equality.
        var due = Diamonds + LastPhotoDiamonds + PrizeDiamonds;
        game.Play($"{Finish}, {acts}");
        Restart();
        Assert.Equal(due, Diamonds);
        Restart("later 30d");
        Assert.Equal(due, Diamonds);
    }

    [Theory]
    [InlineData("studio")]
    [InlineData("cafe")]
    [InlineData("living")]
    public void A_room_stands_on_its_photo_as_it_was_drawn(string room)
    {
        var parts = game.App.Templates.Get($"films/photo/{room}")!.FindAll<Image>(withHidden: true)
            .Where(part => part.Sprite!.Name.Contains($"story/{room}/"));
        // A sprite's origin and size count downwards, the screen upwards, hence the factor (1,
        // -1). A sprite at (10, 20) of size (40, 60) has its centre at (30, -50); what is left of
        // the part's position is its shift.
        var shifts = parts.Select(static part => part.Node.AnchoredPosition
            - (part.Sprite!.Origin + part.Sprite.Size / 2) * new Vector2(1, -1));
        // One distinct shift means that the parts keep their drawn places relative to each other.
        // A room without matching parts fails here too.
        Assert.Single(shifts.Distinct());
    }

    /// <summary>
    /// The show is cut off after half a second, then the next photo must still accept a piece.
    /// </summary>
    [Fact]
    public void A_screen_that_was_closed_in_the_middle_of_a_show_works_again()
    {
        Apply("photos 0 5, photo-pieces 7");
        game.Play($"{Finish}, wait 0.5, tap CloseButton, tap GetButton, gone GetButton, wait 2, photo-pieces 2");
        game.Play("tap PhotoPuzzleEntry, tap Slot2, tap Cover5");
        Assert.Equal((1, 1, 20), (Puzzle.FinishCount, Puzzle.CurrentPhoto!.UnlockPiecesCount, Diamonds));
    }

    [Fact]
    public void Pieces_come_from_three_packs_and_an_advert()
    {
        Apply("photo-pieces 0");
        game.Play("tap PhotoPuzzleEntry, tap Slot1, tap Cover5, tap AdFreePieceBtn, watch-ad, tap GetButton, wait 2");
        // The advert gives a varying number of pieces, so the count is kept and the packs are
        // added to it.
        var free = Puzzle.Pieces;
        Assert.InRange(free, 4, 6);
        game.Play("tap RTrans_AllBtn");
        for (var pack = 0; pack < 3; pack++) game.Play("tap AlbumMoreBtn, tap BuyButton, pay, tap GetButton, wait 2");
        // The packs bring 12, 28 and 55 pieces in that order, and after the third none is left to
        // sell.
        Assert.Equal((free + 12 + 28 + 55, 0), (Puzzle.Pieces, Puzzle.CurrentPhoto!.UnlockPiecesCount));
        Assert.Null(ShopManager.Instance.PuzzlePiecesPack());
    }

    [Theory]
    [InlineData("photo-pieces 900", true)]
    [InlineData("photos 6", true)]
    [InlineData("later 20d, wait .1", false)]
    public void Packs_are_for_sale_while_a_turn_runs_also_to_who_has_enough(string change, bool forSale)
    {
        game.Play(change);
        Assert.Equal(forSale, ShopManager.Instance.PuzzlePiecesPack() is not null);
    }

    [Theory]
    [InlineData("photos 6", false)]
    [InlineData("photos 4, photo-pieces 900", false)]
    [InlineData("photos 4, photo-pieces 9", true)]
    public void In_the_last_turn_pieces_are_sold_only_to_who_lacks_some(string change, bool forSale)
    {
        Apply(change);
        // With no photo left in the pool no further turn can follow, so the shop has to weigh the
        // pieces owned against those still needed.
        Puzzle.Data.PooledPhotos.Clear();
        Assert.Equal(forSale, ShopManager.Instance.PuzzlePiecesPack() is not null);
    }

    [Fact]
    public void Play_leads_to_a_level_whose_win_brings_a_piece_to_the_entry()
    {
        game.Play("tap PhotoPuzzleEntry, tap AlbumMoreBtn, tap PlayButton, until LevelGoalDialog, key Escape");
        game.Play("start, win-at-once, tap BtnHome, settle PhotoPuzzleEntry, wait 3");
        Assert.Equal((6, "6"), (Puzzle.Pieces, PhotoPuzzleEntry.Instance!.Txt_PiceceNum.Text));
    }

    [Fact]
    public void The_first_win_of_a_turn_offers_a_photo_that_can_be_finished_only_once()
    {
        StartAs(Open + ", photos-due, photo-pieces 6");
        game.Play("until PhotoPuzzleStateDialog, settle 3MatchBtn, start, win-at-once, tap BtnHome");
        game.Play("until PhotoPuzzleMainDialog, wait 2");
        // The dialog has already come once by now; this looks for a second one waiting in the
        // cache.
        Assert.Null(GameEntry.UI.GetUIInfoFromCache((int)UIFormType.PhotoPuzzleMainDialog));
    }

    /// <summary>
    /// The level begins before the twenty days are over and is won after them, so coming home must
    /// show the end and not the offer to finish a photo.
    /// </summary>
    [Fact]
    public void A_turn_that_ends_during_a_level_shows_its_end_and_no_photo_to_finish()
    {
        Apply("photo-pieces 12");
        game.Play("start, later 20d, win-at-once, tap BtnHome, wait 12");
        Assert.Equal(ActivityState.OverTime, Puzzle.State);
        Assert.False(GameEntry.UI.HasUIForm(UIFormType.PhotoPuzzleMainDialog));
    }

    /// <summary>
    /// The first kill falls between the start of the activity and its dialog, the second while the
    /// dialog stands open. Five pieces are one gift, neither lost nor doubled.
    /// </summary>
    [Fact]
    public void The_start_gift_comes_once_however_the_game_is_killed()
    {
        StartAs("level 150, day 4, photos-due");
        Apply("level 151");
        Puzzle.CheckActivityStart();
        Restart();
        game.Play("until PhotoPuzzleStateDialog");
        Restart();
        Assert.Equal((5, ActivityState.InProgress), (Puzzle.Pieces, Puzzle.State));
    }

    [Fact]
    public void A_spoilt_record_starts_afresh()
    {
        // A single cost where a photo has twelve makes the saved record invalid, though it can
        // still be read.
        Puzzle.CurrentPhoto!.UnlockCost = [1];
        Puzzle.Save();
        Restart();
        Assert.Equal(12, Puzzle.CurrentPhoto!.UnlockCost.Length);
    }
}
