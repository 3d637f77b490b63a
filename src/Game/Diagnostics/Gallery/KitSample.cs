/*
 * Feeds whichever widgets a gallery page has set and passes over those it left out, so one
 * component serves many pages. OnStarted fills them once; after that the ladder changes when a
 * step is claimed, and the entries change with each win. The wins share the points, which only
 * grow.
 */
namespace LumoGame;

/// <summary>Fills the widgets of the events' kit with made-up numbers, and lets a win arrive now and then.</summary>
public sealed class KitSample : Component
{
    private const float Round = 6;
    private const int Goal = 25, Gain = 4;

    public HomeEntry[]? Entries;
    public PriceButton[]? Prices;
    public RankingRow[]? Rows;
    public CountdownLabel? Countdown;
    public CountBar? Progress;
    public LadderView? Ladder;

    /// <summary>Portraits for the rows, rewards for the ladder, or the icon that flies.</summary>
    public Sprite[] Pictures = [];

    public string[] Words = [];

    /// <summary>
    /// With a goal of 25, 18 shows as 18 of 25 and none waiting. A win adds 8, and 26 shows as 1 of
    /// 25 with one waiting.
    /// </summary>
    private int points = 18;

    protected override void OnStarted()
    {
        if (Countdown.Alive()) Countdown.Until(TimeUtils.Now.AddHours(5.7));
        if (Progress.Alive()) Progress.Show(35, 50);
        if (Ladder.Alive()) FillLadder(Ladder, [0, 1, 2]);
        if (Entries is { Length: > 0 }) FillEntries(Entries);
        // Words and Pictures must reach as far as the rows. Scores fall by 215 a row, 1480, 1265,
        // 1050, 835, and the fourth row is the player's.
        foreach (var (i, row) in (Rows ?? []).Index())
            row.Show(new RankingLine(Words[i], Pictures[i], 1480 - 215 * i, IsPlayer: i == 3), i + 1,
                [new RewardItem()]);
        // The pattern fits exactly six buttons, in this order; with any other number no price is
        // filled.
        if (Prices is not [var coins, var diamonds, var money, var advertisement, var free, var main]) return;
        coins.ShowCoins(1200);
        diamonds.ShowDiamonds(900);
        money.ShowMoney("$4.99");
        advertisement.ShowAd();
        free.ShowFree();
        main.ShowDiamonds(12000);
    }

    private void FillLadder(LadderView view, List<int> paid)
    {
        var steps =
            Pictures.Zip(Words, (picture, amount) => new LadderStep(4, []) { Picture = picture, Amount = amount });
        // A claim shows the ladder again with a new list that is longer by that step, which is how
        // it comes to look paid.
        view.Show(new RewardLadder([.. steps]), points, paid, step => FillLadder(view, [.. paid, step]));
    }

    private void FillEntries(HomeEntry[] entries)
    {
        foreach (var (i, entry) in entries.Index())
        {
            var end = TimeUtils.Now.AddHours(86 - 16 * i);
            // The first entry gets no time, since it shows points. The others end 70, 54, 38 hours
            // from now, and so on.
            if (i != 0) entry.ShowTime(() => (end - TimeUtils.Now).TotalSeconds);
            entry.Show(new EntryState(Dot: i == 1, Waiting: i == 2 ? 5 : 0));
        }
        ShowPoints();
        After(1, Win);

        void ShowPoints() =>
            entries[0].Show(new EntryState(points % Goal, Goal, points / Goal, Waiting: points / Goal));

        void Win()
        {
            // The next win is set when this gain reports its end, three seconds later, so two
            // gains don't overlap.
            entries[0].ShowGain(Pictures[0], Gain, doubled: true, () => After(Round / 2, Win));
            entries[^1].ShowPlusOne(() => { });
            points += 2 * Gain;
            ShowPoints();
        }
    }
}
