namespace Game.Tests;

/// <summary>Those who walk about the mall: first without a screen, then on the building's page.</summary>
public sealed class CrowdTests() : HomeGame("mall-done, residents 401 402 403")
{
    private const float Step = 1 / 20f;

    private static DodOvavAmbientController People =>
        GameEntry.UI.GetForms<DodOvavDialog>().Single().Panel.AmbientController;

    private static (int Id, Vector2 Place)[] Seen =>
        [.. People.Crowd!.Everybody.Select(static shopper => (shopper.Customer.Id, shopper.Place))];

    private sealed class Store(int id, RandomSource luck) : IShoppersStore
    {
        public int Id => id;

        public int Level => id - 98;

        public bool IsOpen { get; set; } = true;

        public Vector2 Entrance => new(40, 48);

        public Vector2 DrawPlace(out bool isTill) =>
            (isTill = luck.Value < .5f) ? new Vector2(224, 18) : new Vector2(70 + luck.Range(0, 3) * 45, 16);
    }

    [Theory]
    [InlineData(1, 0)]
    [InlineData(2, .8f)]
    [InlineData(3, .8f)]
    public void Ten_thousand_steps_leave_nobody_stuck_doubled_or_in_a_crush(int seed, float looksOn)
    {
        var luck = new RandomSource(seed);
        float[] street = [-430, -290, -150, -60, 150, 290, 430];
        var rules = new ShopperRules { LooksOn = looksOn, NextIn = new Vector2(.5f, 1), StoreGap = 22 };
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
                var store = stores[step / 1000 % stores.Length];
                store.IsOpen = !store.IsOpen;
                crowd.SetStores(stores);
            }
            crowd.Tick(Step);
            most = Math.Max(most, crowd.Everybody.Count);
            Assert.Equal(crowd.Everybody.Count,
                crowd.Everybody.DistinctBy(static shopper => shopper.Customer.Id).Count());
            Assert.All(stores, store =>
                Assert.InRange(crowd.Everybody.Count(shopper => shopper.IsOf(store)), 0, rules.MostInStore));
            foreach (var shopper in crowd.Everybody)
            {
                var (state, seconds) = sinceChange.GetValueOrDefault(shopper);
                sinceChange[shopper] = (shopper.State, seconds = state == shopper.State ? seconds + Step : 0);
                Assert.True(seconds < 60,
                    $"{shopper.Customer.Name} {shopper.State} at {shopper.Place} since step {step - seconds / Step}");
                if (shopper.IsOutside || shopper.Alpha == 0) continue;
                shoppers.Add(shopper.Customer.Id);
                Assert.True(shopper.Store!.IsOpen);
                if (shopper.Customer.NpcType == (int)DodOvavNpcType.Regular)
                    Assert.Equal(shopper.Customer.FloorID, shopper.Store.Id);
            }
        }
        Assert.InRange(most, 12, rules.MostWanted);
        Assert.True(shoppers.Count > 12, $"{shoppers.Count}");

        foreach (var store in stores) store.IsOpen = false;
        crowd.SetStores(stores);
        Assert.All(crowd.Everybody, static shopper => Assert.True(shopper.IsOutside));
        for (var step = 0; step < 1000; step++) crowd.Tick(Step);
        Assert.All(crowd.Everybody, static shopper => Assert.False(shopper.GoesShopping));
    }

    [Fact]
    public void Two_who_go_side_by_side_don_t_wait_for_each_other()
    {
        var crowd = new MallCrowd(new ShopperRules(),
            new ShoppersStreet([new Vector2(-430, 0), new Vector2(430, 0)], Vector2.Zero), new RandomSource(1));
        crowd.SetStores([new Store(100, new RandomSource(1))]);
        Assert.All((int[])[401, 402],
            id =>
                Assert.NotNull(crowd.Adopt(GameEntry.DataTable.Row<DRDodOvavNPC>(id)!,
                    new Vector2(-100, id == 401 ? -2 : 2))));
        for (var step = 0; step < 200; step++) crowd.Tick(Step);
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
        Assert.True(before.Length > 8);
        game.Play(absence);
        UIManager.TryGetMainPageUI(out var hub);
        hub!.GetBottomBtn(MainPageUI.BottomIconIndex.DodOvav)!.Click();
        Assert.True(Host.RunUntil(static () => GameEntry.UI.GetForms<DodOvavDialog>()
            .Any() && People.HasActiveSession, 2));

        var kept = Seen.Count(now =>
            before.Any(then => then.Id == now.Id && Vector2.Distance(then.Place, now.Place) < OfASecond));
        // Whoever was just fading away at the street's end is not awaited.
        if (same) Assert.InRange(kept, before.Length - 1, before.Length);
        else Assert.InRange(kept, 0, before.Length / 2);
    }

    [Fact]
    public void A_full_mall_is_busy_from_the_first_moment_on()
    {
        const int Moments = 8;
        game.Play("tap DodOvavBtn, wait 1");
        for (var moment = 0; moment < Moments; moment++)
        {
            var inside = People.Crowd!.Everybody.Count(static shopper => shopper is { IsOutside: false, Alpha: > 0 });
            Assert.True(inside * 2 >= People.Crowd.Stores.Count(static store => store.IsOpen) * 3, $"{inside} inside");
            game.Play("mall-crowd 20");
        }
    }

    [Fact]
    public void Nobody_moves_while_a_store_opens()
    {
        game.Play("tap DodOvavBtn, wait 3");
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
        Assert.InRange(quiet, Frames * .9f, Frames);
    }
}
