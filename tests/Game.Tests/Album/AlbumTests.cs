/*
 * Checks the card album from the draw of a single card up to the dialogs that show packs, pages
 * and volumes. Packs are granted through AddPacks or as item rewards, wait in
 * Album.Data.unopenedPacks, and are opened either directly with Open or on screen by the
 * open-packs step. Many tests restart the game in between, because packs, cards, stars and
 * payments have to survive in the store. The last tests cover spoilt records and the sale of tile
 * looks.
 */
namespace Game.Tests.Album;

public sealed class AlbumTests() : HomeGame("level 20, coins 0, diamonds 0")
{
    private static DecorationManager Album => DecorationManager.Instance;

    private static UserModel Purse => ProxyManager.userProxy.Model;

    /// <summary>
    /// Callers have no other pack waiting, so the pack that comes back is the one just granted.
    /// </summary>
    private static OpenedPack Open(CardPackType type)
    {
        Album.AddPacks(type, 1);
        return Album.OpenNextPack()!;
    }

    [Fact]
    public void Ten_thousand_draws_keep_weights_and_guarantees()
    {
        var grades = GameEntry.DataTable.Rows<DRCardStar>().ToList();
        // below counts, for each grade, the draws in a row that stayed under it; doubles counts
        // the cards in a row that were not new. free collects only grades that no guarantee has
        // forced.
        var (below, free, doubles) = (grades.ToDictionary(row => row.Id, _ => 0), new List<int>(), 0);
        // The fixed seed makes the run repeatable, so the statistical checks at the end cannot
        // fail by chance now and then.
        var (draw, cards) = (new CardDraw(Album.Data, new RandomSource(7)), Album.GetCollectingVolumeCards());
        // Every second card is owned and stays so: each grade always has both kinds.
        foreach (var (index, card) in cards.Index()) card.isCollected = index % 2 == 0;
        var rule = GameEntry.DataTable.Rows<DRCardNew>().RuleFor(Album.Data.AllVolumeCollectedCardCount)!;
        var (packs, rolledNew) = (GameEntry.DataTable.Rows<DRCardPack>().ToList(), new List<bool>());
        for (var (drawn, turn) = (0, 0); drawn < 10_000; turn++)
        {
            // Every tenth turn takes the next kind of pack and the turns between take the first:
            // turn 10 gives index 1, turn 20 index 2, turns 11 to 19 index 0.
            var pack = packs[turn % 10 == 0 ? turn / 10 % packs.Count : 0];
            for (var index = 0; index < pack.Number; index++, drawn++)
            {
                // Must be read before Pick, since the guarantee rests on the draws so far. If
                // several grades are due, the last row wins.
                var due = grades.LastOrDefault(row => below[row.Id] >= row.Limit)?.Id;
                var card = draw.Pick(cards, pack, index);
                var grade = (int)card.cardStarGrade;
                // The first card has exactly the star of its pack, and a due guarantee sets a
                // lower bound. Both would distort the weights, so only the remaining draws are
                // counted as free.
                if (index == 0) Assert.Equal(pack.Star, grade);
                else if (due is { } least) Assert.InRange(grade, least, 5);
                else free.Add(grade);
                // A card must be new once the limit of doubles is reached, or when a five star
                // card opens the pack. These forced cases stay out of the share of new cards.
                if (doubles >= rule.Limit || (index, grade) == (0, 5)) Assert.True(card.isNewCard);
                else rolledNew.Add(card.isNewCard);
                doubles = card.isNewCard ? 0 : doubles + 1;
                // After a grade 3, the counters of 4 and 5 go up by one and those of 1 to 3 return
                // to zero.
                foreach (var row in grades) below[row.Id] = grade < row.Id ? below[row.Id] + 1 : 0;
            }
        }
        foreach (var row in grades)
            AssertShare(row.Weight, grades.Sum(each => each.Weight), free.ConvertAll(grade => grade == row.Id));
        AssertShare(rule.WeightNew, rule.WeightNew + rule.WeightOld, rolledNew);

        static void AssertShare(int weight, double of, List<bool> hits)
        {
            var (aim, share) = (weight / of, hits.Count(hit => hit) / (double)hits.Count);
            // Allows four standard deviations. With an aim of .5 and 10,000 hits one deviation is
            // .005, so the share may be off by .02.
            Assert.Equal(aim, share, tolerance: 4 * Math.Sqrt(aim * (1 - aim) / hits.Count));
        }
    }

    [Fact]
    public void Packs_fill_both_volumes_and_every_page_and_volume_pays_once()
    {
        var (stars, finished) = (0, new List<FinishParam>());
        for (var packs = 1; !Album.Data.allVolumesCollected; packs++)
        {
            // Ends the loop with a failure if the album does not fill within 400 packs.
            Assert.InRange(packs, 1, 400);
            // Runs through four neighbouring pack types: pack 1 gives the one after Normal, pack 4
            // gives Normal itself.
            var opened = Open(CardPackType.Normal + packs % 4);
            stars += opened.Cards.Where(card => !card.isNewCard).Sum(CardDraw.GetCardDecomposedStarCount);
            finished.AddRange(opened.Finished);
            // A restart after every fortieth pack shows that progress is read back and that
            // nothing is paid again because of it.
            if (packs % 40 == 0) Restart();
        }
        Restart();
        var extra = Open(CardPackType.Radiant);
        Assert.Equal((0, 0), (extra.Finished.Count, extra.Cards.Count(card => card.isNewCard)));
        // The extra pack carries the star count from before it was opened, which must equal the
        // worth of all earlier duplicates. The 20 finishes are pages and volumes together.
        Assert.Equal((stars, 162, 20), (extra.StarsBefore, Album.Data.AllVolumeCollectedCardCount, finished.Count));
        var promised = GameEntry.DataTable.Rows<DRCardTheme>().Select(row => row.Rewards)
            .Concat(GameEntry.DataTable.Rows<DRCardVolume>().Select(row => row.Rewards))
            .SelectMany(ItemManager.String2RewardList);
        // The purse began with no coins, so a page or volume paid twice, or not at all, would
        // break the equality.
        Assert.Equal(promised.AmountOf(Constant.Item.Coin), Purse.CoinCount);
    }

    [Fact]
    public void Granted_packs_outlive_kills_wait_for_their_level_and_each_is_opened_once()
    {
        var rewards = ItemManager.String2RewardList("3:100,3002:2,3004:1");
        ItemManager.Instance.GetRewards(rewards, "test");
        Restart();
        Host.Run(3);
        Assert.False(Album.IsDecorationUnLock());
        Restart("level 106");
        // Two Silver and one Radiant were granted. The start at level 106 has already opened one
        // Silver and the next restart opens the other, so each start shortens the list by one.
        Assert.Equal([CardPackType.Silver, CardPackType.Radiant], Album.Data.unopenedPacks);
        Restart();
        Assert.Equal([CardPackType.Radiant], Album.Data.unopenedPacks);
        game.Play("open-packs");
        var (cards, stars, called) = (Album.Data.AllVolumeCollectedCardCount, Album.Data.starsCount, 0);
        Assert.True(Album.IsDecorationUnLock() && Album.ShowEntryRed() && cards > 6);

        // These packs are open by now, so handing the same rewards over again may only call back,
        // without new cards or stars.
        Album.CheckShowPackReward(rewards, 0, () => called++);
        Assert.Equal((cards, stars, 1), (Album.Data.AllVolumeCollectedCardCount, Album.Data.starsCount, called));
    }

    [Fact]
    public void Everybody_who_hands_packs_over_hears_of_the_end_once()
    {
        var called = new List<string>();
        // A reward without packs has nothing to wait for and calls back at once, in spite of its
        // delay of 5.
        Album.CheckShowPackReward(ItemManager.String2RewardList("3:100"), 5, () => called.Add("coins"));
        Assert.False(Album.IsDecorationUnLock());
        // The one with a delay is handed over first but is told last, while the two without keep
        // their order.
        foreach (var (name, delay) in new[] { ("late", 1.6f), ("first", 0), ("second", 0) })
        {
            var pack = ItemManager.String2RewardList("3001:1");
            ItemManager.Instance.GetRewards(pack, "test");
            Album.CheckShowPackReward(pack, delay, () => called.Add(name));
        }
        Assert.Equal(["coins"], called);
        game.Play("open-packs, wait 1");
        Assert.Equal(["coins", "first", "second", "late"], called);
    }

    [Fact]
    public void What_follows_the_packs_comes_before_the_dialogs_that_wait()
    {
        Album.AddPacks(CardPackType.Silver, 1);
        Album.ShowUnopenedPacks(static () => GameEntry.UI.OpenUIForm(UIFormType.LuckySpinDialog));
        // This dialog is asked for while packs are still showing. The callback's dialog opens
        // ahead of it, though it was not yet open when this request came.
        GameEntry.UI.OpenUIForm(UIFormType.RemoveADSOfferDialog);
        game.Play("open-packs, wait 1");
        Assert.Equal((true, false), (IsOpen(UIFormType.LuckySpinDialog), IsOpen(UIFormType.RemoveADSOfferDialog)));
    }

    [Fact]
    public void The_store_sells_one_pack_for_its_price_and_none_without_it()
    {
        StartAs("album 0, stars 249");
        game.Play("tap TileThemeBtn, tap Btn_Store, tap Offer2/Buy, until GlobalToast");
        Assert.Equal(249, Album.Data.starsCount);
        // The place is worked out once, before either tap, so that both taps land on the same spot
        // whatever the first one opens.
        var buy =
            HeadlessHost.MiddleOf(GameEntry.UI.GetForms<DecorationStarStoreDialog>().Single().Panel.Offers[0].Buy.Node);
        Host.PushTap(buy);
        Host.PushTap(buy);
        game.Play("until DecorationPackRewardDialog");
        Assert.False(Album.HasUnopenedPack);
        // The lower end is 249 less 100. Duplicates in the opened pack give stars back, which is
        // why the count may lie above it.
        Assert.InRange(Album.Data.starsCount, 149, 199);
        game.Play("open-packs, wait .5");
        Assert.Equal($"{Album.Data.starsCount}", TileThemeDialog.Instance!.decorationPanel.StarCount.Text);
    }

    /// <summary>
    /// The album holds 162 cards, so 161 is the last count at which the store still has something
    /// new to offer.
    /// </summary>
    [Theory]
    [InlineData(161, true, "1023102")]
    [InlineData(162, false, "1023104")]
    public void The_store_promises_nothing_new_once_every_card_is_there(int cards, bool dot, string note)
    {
        StartAs($"album {cards}, stars 500");
        // The flags are worked out here, so this has to come before they are read.
        Album.CheckReDotData();
        Assert.Equal((dot, dot), (Album.ShowShopRed(), Album.ShowEntryRed()));
        game.Play("tap TileThemeBtn, tap Btn_Store");
        Assert.Equal(note, GameEntry.UI.GetForms<DecorationStarStoreDialog>().Single().Panel.Note.TextKey);
    }

    [Fact]
    public void The_last_card_of_a_volume_sends_the_rest_to_the_next_which_introduces_itself_once()
    {
        StartAs("album 80");
        game.Play("packs 3004, open-packs, tap GoButton, until TileThemeDialog");
        Assert.Equal([(1, false), (2, true)],
            Album.Data.Volumes.Select(volume => (volume.volumeId, volume.isCollecting)));
        // A Radiant pack has six cards and at least one of them went into completing the first
        // volume, which leaves five at most for the second.
        Assert.InRange(Album.GetCollectingVolume()!.CollectedCardCount, 1, 5);
        game.Play("packs 3001, open-packs, wait 1");
        Assert.False(IsOpen(UIFormType.DecorationStartDialog));
    }

    [Fact]
    public void What_any_of_the_packs_has_completed_is_celebrated_after_the_last_and_only_then()
    {
        StartAs("album 80");
        // There is no assertion because the steps are the check: the second pack follows the first
        // without a celebration, and the page and the volume are then taken one after the other.
        // The last pack must close without any.
        game.Play("packs 3004 3001, tap TapToGet, tap TapToGet, until FinishGetButton, tap FinishGetButton, wait 3, "
            + "tap FinishGetButton, gone DecorationPackRewardDialog");
        game.Play("packs 3001, tap TapToGet, gone DecorationPackRewardDialog");
    }

    [Fact]
    public void A_full_volume_sends_up_the_towns_new_look_and_the_page_after_it_begins_anew()
    {
        StartAs("album 80");
        game.Play("packs 3004, tap TapToGet, until FinishGetButton");
        var finish = GameEntry.UI.GetForms<DecorationPackRewardDialog>().Single().Panel.FinishPanel;
        var full = Album.Data.Volumes.First();
        // A null theme stands for the whole volume. The made-up order of page, volume, page puts
        // the town's new look between the volume and the second page.
        finish.Show([new(full, full.themes[0]), new(full, null), new(full, full.themes[1])], static () => { });

        AssertSeen("Page complete!", finish.ThemeRoot, finish.Progress.Node);
        game.Play("tap FinishGetButton, wait 3");
        AssertSeen("Book complete!", finish.VolumeRoot, finish.Progress.Node);
        game.Play("tap FinishGetButton, wait .5");
        AssertSeen("A new look!", finish.LookRoot);
        Assert.Same(TownLetBuildingTheme.Of(1).PreViewSprite, finish.Look.Img_Preview.Sprite);
        // The look gives way to the next page by itself, without a tap.
        game.Play("wait 3");
        AssertSeen("Page complete!", finish.ThemeRoot, finish.Progress.Node);

        void AssertSeen(string headline, params Node[] shown)
        {
            // The parts are compared in the order of this array, so callers must name theirs in
            // the same order, and a part left active by mistake also fails.
            Assert.Equal(headline, finish.Headline.Text);
            Node[] parts = [finish.ThemeRoot, finish.VolumeRoot, finish.LookRoot, finish.Progress.Node];
            Assert.Equal(shown, parts.Where(static part => part.Active));
        }
    }

    [Fact]
    public void Pages_that_slide_take_no_further_tap()
    {
        StartAs("album 90");
        game.Play("tap TileThemeBtn, until TileThemeDialog, wait 1");
        var album = TileThemeDialog.Instance!.decorationPanel;
        var (left, right) = (HeadlessHost.MiddleOf(album.LeftButton.Node), HeadlessHost.MiddleOf(album.RightButton.Node));
        // The album opens on the second volume. The tap on the left starts the slide to the first,
        // and both taps on the right fall into that slide and are lost.
        foreach (var place in new[] { left, right, right }) Host.Tap(place);
        Host.Tap(album.Btn_Tips.Node);
        Host.Run(1);
        Assert.Equal("1", Assert.Single(album.VolumesPanel, static page => page.Node.Active).TopIndex.Text);
        Assert.False(IsOpen(UIFormType.DecorationTipsDialog));
        Host.Tap(right);
        Host.Run(1);
        Assert.Equal("2", Assert.Single(album.VolumesPanel, static page => page.Node.Active).TopIndex.Text);

        GameEntry.UI.OpenUIForm(UIFormType.DecorationThemeDialog);
        Host.Run(1);
        var pages = GameEntry.UI.GetForms<DecorationThemeDialog>().Single().Panel;
        // Two quick taps move one page, from index 0 to 1, because the second meets the slide. A
        // single tap after the pause then reaches 2.
        foreach (var (taps, page) in new[] { (2, 1), (1, 2) })
        {
            for (var tap = 0; tap < taps; tap++) Host.Tap(pages.RightButton.Node);
            Host.Run(1);
            Assert.Equal(Album.Data.Volumes.First().themes[page].NameKey().ToLocalizedString(),
                Assert.Single(pages.Themes, static shown => shown.Node.Active).Title.Text);
        }
    }

    [Fact]
    public void A_pages_dot_goes_once_the_page_was_seen()
    {
        game.Play("packs 3004, open-packs, tap TileThemeBtn, until TileThemeDialog, wait 1");
        var dotted = Dotted();
        Host.Tap(dotted[0].Node);
        game.Play("until DecorationThemeDialog, wait 1, key Escape, gone DecorationThemeDialog");
        // Only the page that was opened loses its dot; the others must keep theirs in the same
        // order.
        Assert.Equal(dotted.Skip(1), Dotted());

        static List<DecorationTheme> Dotted() => TileThemeDialog.Instance!.Node.FindAll<DecorationTheme>()
            .FindAll(static page => page.ThemeRedDot.ActiveInTree);
    }

    [Theory]
    [InlineData("{")]
    [InlineData("""{"collectingVolumes":[{"volumeId":1,"themes":[null]}]}""")]
    [InlineData("""{"starAndCardMinmium":{"starMinmium":[]}}""")]
    public void A_spoilt_record_gives_way_to_one_that_can_be_drawn_from(string text)
    {
        Host.Step();
        // The spare copy has to go as well, or the game could load that and the spoilt text would
        // go untested.
        game.App.Store.Delete(DecorationManager.BLIND_BOX_DATA_KEY + ".spare");
        game.App.Store.SetString(DecorationManager.BLIND_BOX_DATA_KEY, text);
        Restart();
        Assert.Equal(6, Open(CardPackType.Radiant).Cards.Count);
    }

    [Fact]
    public void A_grade_without_cards_gives_the_nearest()
    {
        var cards = Album.GetCollectingVolumeCards().FindAll(card => card.cardStarGrade != StarGrade.FiveStar);
        var radiant = GameEntry.DataTable.Row<DRCardPack>((int)CardPackType.Radiant)!;
        // Index 0 asks for the pack's own star, which the filter has taken away, so the grade next
        // to it has to serve.
        Assert.Equal(StarGrade.FourStar, new CardDraw(Album.Data, new RandomSource(1))
            .Pick(cards, radiant, 0).cardStarGrade);
    }

    [Fact]
    public void Looks_are_sold_only_from_a_loaded_catalogue_and_for_their_price()
    {
        var looks = TileThemeManager.Instance;
        // Before Init there is no catalogue to choose from, so the choice stays at 1.
        looks.SelectItemBg(6);
        Assert.Equal((1, "24/24"), (looks.SelectBgId, looks.TileStr()));
        looks.Init();
        Assert.Equal([1, 2, 4, 5, 3], looks.TileThemeDatas.Select(theme => theme.id));
        Assert.Equal([1, 6, 7, 2, 3, 4, 5], looks.TileThemeBgDatas.Select(background => background.id));

        game.Play("diamonds 999, tap TileThemeBtn, until TileThemeDialog, looks");
        // With 999 diamonds the purchase leads to the shop and leaves both the chosen look and the
        // purse as they were.
        game.Play("tap Pieces5, tap previewPanel/Purchase, until ShopDialog");
        Assert.Equal((1, 999), (looks.SelectId, Purse.DiamondCount));
        GameEntry.UI.CloseUIForm(UIFormType.ShopDialog);
        game.Play("diamonds 1000, tap previewPanel/Purchase, gone previewPanel");
        game.Play("diamonds 1000, drag Shelf 0 240, wait 1, tap Board3, tap bgPreviewPanel/Purchase, "
            + "gone bgPreviewPanel");
        // The choices must come back from the store, so the manager is fetched anew and
        // initialised before it is read.
        Restart();
        (looks = TileThemeManager.Instance).Init();
        Assert.Equal((5, 3, 0), (looks.SelectId, looks.SelectBgId, Purse.DiamondCount));
    }
}
