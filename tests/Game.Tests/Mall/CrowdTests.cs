namespace Game.Tests;

public sealed class CrowdTests() : HomeGame("mall 108 5")
{
    private const float Step = 1 / 20f;

    private sealed class Store(int id, RandomSource luck) : IShoppersStore
    {
        public int Id => id;

        public int Level => id % 100 + 2;

        public bool IsOpen { get; set; } = true;

        public Vector2 Entrance => new(40, 48);

        public Vector2 DrawPlace(out bool isTill)
        {
            isTill = luck.Value < .5f;
            return isTill ? new Vector2(224, 18) : new Vector2(70 + luck.Range(0, 3) * 45, 18);
        }
    }

    [Theory]
    [InlineData(1)]
    public void Look(int seed)
    {
        var luck = new RandomSource(seed);
        var rules = new ShopperRules { StreetSpeed = 45, StoreSpeed = 36, StreetGap = 34, StoreGap = 22, LookingTime = 4, SecondStore = .5f };
        float[] xs = [-430, -290, -150, -60, 150, 290, 430];
        var crowd = new MallCrowd(rules, new ShoppersStreet([.. xs.Select(static x => new Vector2(x, 119))], new Vector2(0, 124)), luck);
        DodOvavManager.Instance.FillAmbientNpcConfigs(crowd.Customers);
        crowd.SetStores([.. Enumerable.Range(100, 9).Select(id => new Store(id, luck))]);
        crowd.Begin();
        var counts = new Dictionary<string, int>();
        for (var i = 0; i < 10000; i++)
        {
            crowd.Tick(Step);
            foreach (var s in crowd.Everybody) { var k = s.State + (s.FadePace != 0 ? "~" : "") + (s.State == ShopperState.RidesDown && s.Wait < .3f ? "!" : "") + (s.IsWalking && s.Way == 0 && s.FadePace == 0 ? " blocked" : ""); counts[k] = counts.GetValueOrDefault(k) + 1; }
        }
        Assert.Fail(string.Join("\n", counts.OrderByDescending(p => p.Value).Select(p => $"{p.Key} {p.Value / 10000f:0.00}")));
    }

    [Fact]
    public void Dump()
    {
        game.Play("tap DodOvavBtn, wait 1, mall-zoom 0, mall-scroll 0, mall-crowd 90, wait 1");
        var c = GameEntry.UI.GetForms<DodOvavDialog>().Single().Panel.AmbientController;
        Assert.Fail(string.Join("\n", c.Crowd!.Everybody.Select(s => $"{s.Customer.Id} {s.State} {s.Place} -> {s.Target} a{s.Alpha} f{s.FadePace} w{s.Wait} {s.Store?.Id}"))
            + "\n" + string.Join("\n", c.Node.Children.Select(n => $"{n.Name} {n.Active} {n.LocalPosition}")));
    }
}
