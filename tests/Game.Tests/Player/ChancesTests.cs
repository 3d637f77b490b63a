/*
 * Compares the chances told on a page with the shares of 20,000 draws from the same state of the
 * game. Apply brings the player into that state, the draws are counted by name, star grade or
 * item, and AssertKept sets the counts against the page. The test of promised prizes works
 * differently: it takes 100 spins in a row and reads the page before each.
 */
using Merge;

namespace Game.Tests;

/// <summary>What the pages of chances tell is what the draws do.</summary>
public sealed class ChancesTests() : HomeGame("album 50")
{
    private const int Draws = 20_000;
    private const string TextMissing = "1030505";

    /// <summary>
    /// xUnit builds a new instance for each test case, so every case starts from the same seed and
    /// a failure can be repeated.
    /// </summary>
    private readonly RandomSource luck = new(7);

    [Fact]
    public void The_lucky_wheel_keeps_its_page()
    {
        // One spin is behind the player, so the page tells of the second and the lots must be
        // those of spin 2.
        Apply("spun 1");
        var drawn = Tally(() => LuckySpinPrizes.Normal(LuckySpinPrizes.NormalLots(spin: 2).Draw(luck)));
        AssertKept(LuckySpinChances.OfNormal(), line => drawn.GetValueOrDefault(line.Name));
    }

    [Fact]
    public void A_promised_prize_is_told_as_sure_where_its_spin_is_paid_alone()
    {
        List<int> sure = [], sureOfFour = [];
        for (var spin = 1; spin <= 100; spin++)
        {
            var promise = LuckySpinPrizes.PromiseAfter(spin - 1)!.Value;
            LuckySpinManager.Instance.Restart();
            // The page is read before the spin is taken, first with 1200 diamonds and then with
            // none. Spin 1 is sure on both readings, while the later promises, from spin 5 on,
            // reach 100% only without diamonds.
            Apply("diamonds 1200");
            if (Told().ContainsValue("100%")) sureOfFour.Add(spin);
            Apply("diamonds 0");
            var told = Told();
            var prize = LuckySpinChances.NameOf(LuckySpinManager.Instance.TakeSpins(1).Single());
            if (Assert.Contains(prize, told) != "100%") continue;
            sure.Add(spin);
            Assert.Equal((spin, prize), (promise.Spin, LuckySpinChances.NameOf(promise.Prize)));
        }
        Assert.Equal([1, 5, 10, 20, 30, 50, 70, 100], sure);
        Assert.Equal([1], sureOfFour);

        static Dictionary<string, string> Told() =>
            LuckySpinChances.OfNormal().Lines.ToDictionary(static line => line.Name, static line => line.Chance);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(3)]
    [InlineData(6)]
    [InlineData(7)]
    public void The_great_wheel_keeps_its_page_at_every_spin(int spins)
    {
        Apply($"spun {LuckySpinManager.Normal_Max + spins}");
        var won = LuckySpinManager.Instance.SpinProInfo.has_gain_index;
        var drawn = Tally(() => LuckySpinPrizes.Pro(LuckySpinPrizes.DrawPro(won, luck)!.Value));
        AssertKept(LuckySpinChances.OfPro(), line => drawn.GetValueOrDefault(line.Name));
    }

    [Fact]
    public void Packs_keep_the_page_of_the_album()
    {
        var album = DecorationManager.Instance;
        var (cards, pack) = (album.GetCollectingVolumeCards(), DecorationManager.GetCardPack(CardPackType.Silver)!);
        var (draw, drawn) = (new CardDraw(album.Data, luck), new int[6]);
        for (var i = 0; i < Draws; i++)
        {
            // Cleared before each pick, so that what one pick leaves here can't shift the chances
            // of the next.
            album.Data.starAndCardMinmium = new();
            var card = draw.Pick(cards, pack, index: 1);
            drawn[(int)card.cardStarGrade]++;
            // Slot 0 counts new cards on top of their grade, so one draw can raise two counters.
            if (card.isNewCard) drawn[0]++;
        }
        AssertKept(CardChances.OfPacks(), line => drawn[line.Stars]);
    }

    [Fact]
    public void Gift_boxes_keep_the_page_of_the_malls_pass()
    {
        Apply("mall 104 5, merge-played 104 60");
        var page = GiftBoxChances.OfFloor(GameEntry.DataTable.Row<DRDodOvavFloor>(104)!);
        var config = GameEntry.Resource.LoadAssetSync<MergeGiftBoxConfig>(
            AssetUtility.GetAsset(MergeManager.GiftBoxConfigPath))!;
        var opened = MergeManager.Instance.GetBoardSaveData(104)!.openedGiftBoxCount;
        var drawn = Enumerable.Range(0, Draws)
            .CountBy(_ => config.TrySelectItemId(opened, luck.Value, out var thing) ? thing : 0).ToDictionary();
        Assert.Equal(3, page.Lines.Count);
        AssertKept(page, line => drawn[config.ItemsAfter(opened)[page.Lines.IndexOf(line)].ItemId]);
    }

    private static Dictionary<string, int> Tally(Func<RewardItem> draw) => Enumerable.Range(0, Draws)
        .Select(_ => LuckySpinChances.NameOf(draw())).CountBy(name => name).ToDictionary();

    /// <summary>A line without a chance tells what can't be drawn now.</summary>
    private static void AssertKept(ChancesPage page, Func<ChanceLine, int> drawn)
    {
        var sum = 0d;
        foreach (var line in page.Lines)
        {
            var share = line.Chance.EndsWith('%') ? double.Parse(line.Chance.TrimEnd('%')) / 100 : 0;
            // Four standard deviations of a share measured over Draws: at 50% that is 4 * sqrt(.25
            // / 20000), about .014. A share of 0 gets no tolerance at all, so one such draw fails
            // the test.
            var luck = 4 * Math.Sqrt(share * (1 - share) / Draws);
            Assert.Equal(share, drawn(line) / (double)Draws, tolerance: luck + (share > 0 ? .001 : 0));
            if (line.Name != TextMissing.ToLocalizedString()) sum += share;
        }
        Assert.Equal(1, sum, precision: 6);
    }
}
