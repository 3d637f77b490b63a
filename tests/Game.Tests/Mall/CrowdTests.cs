/*
 * Steps a MallCrowd through time and checks the rules its shoppers keep. Tests without a screen
 * build the crowd from their own rules, street and stores, set the stores first and then call Tick
 * themselves; a seeded source makes a run repeatable. The other tests open the mall's page by
 * script and read the crowd from its ambient controller. A crowd learns that a store has opened or
 * closed through SetStores, so this is called again after each change.
 */
namespace Game.Tests;

/// <summary>Those who walk about the mall: first without a screen, then on the building's page.</summary>
public sealed class CrowdTests() : HomeGame("mall-done, residents 401 402 403")
{
    private const float Step = 1 / 20f;

    /// <summary>
    /// Looks for the dialog at each use, because closing and reopening the page may bring another
    /// one. Single throws unless exactly one is open.
    /// </summary>
    private static DodOvavAmbientController People =>
        GameEntry.UI.GetForms<DodOvavDialog>().Single().Panel.AmbientController;

    /// <summary>
    /// A copy of ids and places at this moment, so it can be compared with the crowd after it has
    /// moved on.
    /// </summary>
    private static (int Id, Vector2 Place)[] Seen =>
        [.. People.Crowd!.Everybody.Select(static shopper => (shopper.Customer.Id, shopper.Place))];

    /// <summary>
    /// A store the test can open and close. It shares the crowd's random source, so one seed
    /// settles both.
    /// </summary>
    private sealed class Store(int id, RandomSource luck) : IShoppersStore
    {
        public int Id => id;

        public int Level => id - 98;

        public bool IsOpen { get; set; } = true;

        public Vector2 Entrance => new(40, 48);

        /// <summary>
        /// About half the draws lead to the till, the others to a shelf at 70 and 45 more for each
        /// number drawn: a draw of 1 gives x 115.
        /// </summary>
        public Vector2 DrawPlace(out bool isTill) =>
            (isTill = luck.Value < .5f) ? new Vector2(224, 18) : new Vector2(70 + luck.Range(0, 3) * 45, 16);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Ten_thousand_steps_leave_nobody_stuck_doubled_or_in_a_crush(int seed)
    {
        var luck = new RandomSource(seed);
        float[] street = [-430, -290, -150, -60, 150, 290, 430];
        var rules = new ShopperRules { NextIn = new Vector2(.5f, 1), StoreGap = 22 };
        var crowd = new MallCrowd(rules,
            new ShoppersStreet([.. street.Select(static x => new Vector2(x, 0))], new Vector2(0, 5)), luck);
        DodOvavManager.Instance.FillAmbientNpcConfigs(crowd.Customers);
        Store[] stores = [.. Enumerable.Range(100, 6).Select(id => new Store(id, luck))];
        crowd.SetStores(stores);
        crowd.Begin();
        var (most, shoppers) = (0, new HashSet<int>());
        var sinceChange = new Dictionary<Shopper, (ShopperState State, float Seconds)>();
        for (var step = 0; step < 10_000; step++)
        {
            // Now and then a store closes, and opens again later.
            if (step % 1000 == 500)
            {
                // The stores take turns: step 500 closes the first and 1500 the second. After six
                // turns step 6500 opens the first again, so a store can be closed for 300 seconds.
                var store = stores[step / 1000 % stores.Length];
                store.IsOpen = !store.IsOpen;
                crowd.SetStores(stores);
            }
            crowd.Tick(Step);
            most = Math.Max(most, crowd.Everybody.Count);
            // A customer may be there only once; two shoppers for one customer would make the
            // distinct count smaller.
            Assert.Equal(crowd.Everybody.Count,
                crowd.Everybody.DistinctBy(static shopper => shopper.Customer.Id).Count());
            Assert.All(stores, store =>
                Assert.InRange(crowd.Everybody.Count(shopper => shopper.IsOf(store)), 0, rules.MostInStore));
            foreach (var shopper in crowd.Everybody)
            {
                // A shopper not seen before starts from zero seconds. Each step in the same state
                // adds .05, and a change of state sets the count back, so 60 seconds mean 1200
                // steps without a change.
                var (state, seconds) = sinceChange.GetValueOrDefault(shopper);
                sinceChange[shopper] = (shopper.State, seconds = state == shopper.State ? seconds + Step : 0);
                Assert.True(seconds < 60,
                    $"{shopper.Customer.Name} {shopper.State} at {shopper.Place} since step {step - seconds / Step}");
                // The rules below are for those inside a store. On the street, or faded out
                // completely, there is none to compare with.
                if (shopper.IsOutside || shopper.Alpha == 0) continue;
                shoppers.Add(shopper.Customer.Id);
                Assert.True(shopper.Store!.IsOpen);
                // A regular customer goes only to the store of her own floor; other kinds may go
                // to any open one.
                if (shopper.Customer.NpcType == (int)DodOvavNpcType.Regular)
                    Assert.Equal(shopper.Customer.FloorID, shopper.Store.Id);
            }
        }
        // The crowd must have reached twelve at some step, or the limits above would have been
        // tested on an almost empty mall.
        Assert.InRange(most, 12, rules.MostWanted);
        Assert.True(shoppers.Count > 12, $"{shoppers.Count}");

        foreach (var store in stores) store.IsOpen = false;
        crowd.SetStores(stores);
        // Checked before the next step: whoever was inside is put out at once when the stores
        // close.
        Assert.All(crowd.Everybody, static shopper => Assert.True(shopper.IsOutside));
        for (var step = 0; step < 1000; step++) crowd.Tick(Step);
        // After 50 more seconds nobody may still be on the way to a store.
        Assert.All(crowd.Everybody, static shopper => Assert.False(shopper.GoesShopping));
    }

    /// <summary>A till in the middle, and a shelf behind it.</summary>
    private sealed class Corridor : IShoppersStore
    {
        public static readonly Vector2 Till = new(150, 0), Shelf = new(250, 0);

        private bool isTillDrawn;

        public int Id => 100;

        public int Level => 2;

        public bool IsOpen => true;

        public Vector2 Entrance => default;

        /// <summary>
        /// Till and shelf are drawn in turn, beginning with the till. So the buyer is sent to the
        /// till and the follower to the shelf behind it, past the buyer.
        /// </summary>
        public Vector2 DrawPlace(out bool isTill) => (isTill = isTillDrawn = !isTillDrawn) ? Till : Shelf;
    }

    [Fact]
    public void Who_stands_at_the_till_is_waited_for_and_a_look_takes_half_a_second()
    {
        const float Gap = 28;
        var crowd = Crowd(new ShopperRules { StoreGap = Gap, Spread = 0, SecondStore = 0 }, new Corridor());
        var buyer = Adopt(crowd, 401);
        // Gives the buyer a second's lead, so that he is ahead of the follower.
        for (var step = 0; step < 20; step++) crowd.Tick(Step);
        var follower = Adopt(crowd, 402);
        var (waited, looked) = (0f, 0f);
        // The follower starts outside, so being outside ends the loop only after a look has been
        // counted. The limit is 50 seconds.
        for (var step = 0; step < 1000 && !follower.IsOutside | looked == 0; step++)
        {
            crowd.Tick(Step);
            if (buyer.IsAtTill && !follower.IsOutside)
            {
                // The follower keeps the gap of 28 behind the buyer. With the till at 150 and no
                // step aside that is at most 122, and .1 for rounding.
                Assert.InRange(follower.Place.X, 0, Corridor.Till.X - buyer.Aside.X - Gap + .1f);
                waited += Step;
            }
            if (follower.State == ShopperState.Stands) looked += Step;
        }
        Assert.True(waited > 1);
        Assert.Equal((.5f, true), (MathF.Round(looked, 1), follower.IsOutside));
    }

    [Fact]
    public void A_fuller_store_is_chosen_as_often_as_an_empty_one()
    {
        const int Draws = 400;
        var luck = new RandomSource(1);
        var (full, empty) = (new Store(100, luck), new Store(101, luck));
        var crowd = Crowd(new ShopperRules(), full);
        // Both can only go to the one store there is, which makes it the fuller one before the
        // empty store is added.
        Adopt(crowd, 401);
        Adopt(crowd, 402);
        crowd.SetStores([full, empty]);
        var chosen = 0;
        for (var draw = 0; draw < Draws; draw++)
        {
            var next = Adopt(crowd, 403);
            if (next.Store == full) chosen++;
            // Taken out again after each draw, so that all 400 choices meet the same two stores,
            // one with two guests and one with none.
            crowd.Remove(next);
        }
        Assert.InRange(chosen, Draws * .4f, Draws * .6f);
    }

    private static MallCrowd Crowd(ShopperRules rules, IShoppersStore store)
    {
        var crowd = new MallCrowd(rules, new ShoppersStreet([new Vector2(-430, 0), new Vector2(430, 0)], Vector2.Zero),
            new RandomSource(1));
        crowd.SetStores([store]);
        return crowd;
    }

    /// <summary>
    /// Puts a guest on the street at x -100. Lane is the height at which she walks, so two guests
    /// can start side by side.
    /// </summary>
    private static Shopper Adopt(MallCrowd crowd, int guest, float lane = 0) =>
        crowd.Adopt(GameEntry.DataTable.Row<DRDodOvavNPC>(guest)!, new Vector2(-100, lane))!;

    [Fact]
    public void Two_who_go_side_by_side_don_t_wait_for_each_other()
    {
        var crowd = Crowd(new ShopperRules(), new Store(100, new RandomSource(1)));
        Adopt(crowd, 401, lane: -2);
        Adopt(crowd, 402, lane: 2);
        for (var step = 0; step < 200; step++) crowd.Tick(Step);
        // Ten seconds are enough for both to get inside or onto a ride. If each waited for the
        // other, they would still be on the street.
        Assert.All(crowd.Everybody, static shopper =>
            Assert.True(shopper.IsRiding || !shopper.IsOutside, $"{shopper.State} at {shopper.Place}"));
    }

    [Theory]
    [InlineData("tap HomeBtn, wait 1", true)]
    [InlineData("tap HomeBtn, wait 6", false)]
    public void Whoever_is_back_at_once_finds_everybody_where_they_were(string absence, bool same)
    {
        const float OfASecond = 25;
        game.Play("tap DodOvavBtn, wait 1, mall-crowd 40");
        var before = Seen;
        Assert.True(before.Length > 3);
        game.Play(absence);
        UIManager.TryGetMainPageUI(out var hub);
        hub!.GetBottomBtn(MainPageUI.BottomIconIndex.DodOvav)!.Click();
        // The page must be there before People is read, as Single would throw without it. The
        // session may begin a little later.
        Assert.True(Host.RunUntil(static () => GameEntry.UI.GetForms<DodOvavDialog>()
            .Any() && People.HasActiveSession, 2));

        // Matched by customer, and near enough within 25 units, since everybody walks on for a
        // moment while the page comes back.
        var kept = Seen.Count(now =>
            before.Any(then => then.Id == now.Id && Vector2.Distance(then.Place, now.Place) < OfASecond));
        // Whoever was just fading away at the street's end is not awaited.
        if (same) Assert.InRange(kept, before.Length - 1, before.Length);
        else Assert.InRange(kept, 0, before.Length / 2);
    }

    [Fact]
    public void Up_to_six_are_there_at_first_and_others_come_one_by_one()
    {
        const int Seconds = 120;
        game.Play("tap DodOvavBtn, wait .1");
        var crowd = People.Crowd!;
        Assert.InRange(crowd.Everybody.Count, 1, 6);
        var first = crowd.Everybody.Max(static shopper => shopper.Number);
        for (var time = 0f; time < Seconds; time += Step) crowd.Tick(Step);
        // Numbers rise with each arrival, so the difference counts them: 10 to 40 in 120 seconds,
        // or one every 3 to 12 seconds.
        Assert.InRange(crowd.Everybody.Max(static shopper => shopper.Number) - first, Seconds / 12, Seconds / 3);
    }

    [Fact]
    public void Nobody_moves_while_a_store_opens()
    {
        game.Play("tap DodOvavBtn, wait 3");
        // While suspended, places must stay exactly the same and no customer may be drawn;
        // afterwards both have to come back.
        People.SetPresentationSuspended(true);
        var before = Seen;
        Host.Run(2);
        Assert.Equal(before, Seen);
        Assert.DoesNotContain(People.Node.FindAll<DodOvavNpcActor>(withHidden: false), static actor => actor.NpcId > 0);

        People.SetPresentationSuspended(false);
        Host.Run(1);
        Assert.NotEqual(before, Seen);
        Assert.Contains(People.Node.FindAll<DodOvavNpcActor>(withHidden: false), static actor => actor.NpcId > 0);
    }

    [Fact]
    public void Only_arrivals_and_feelings_cost_memory()
    {
        const int Frames = 600;
        game.Play("tap DodOvavBtn, wait 3, mall-crowd 60");
        var (people, quiet) = (People, 0);
        for (var frame = 0; frame < Frames; frame++)
        {
            if (Garbage.BytesOf(() => people.Tick(1 / 60f)) == 0) quiet++;
        }
        // A frame is quiet when its tick allocates nothing. One in ten may allocate, so 540 of 600
        // must be quiet.
        Assert.InRange(quiet, Frames * .9f, Frames);
    }
}
