namespace Game.Tests;

/// <summary>
/// A player's records without the rest of the game, on a device whose game can be killed and started again.
/// </summary>
public abstract class PlayerGame : IDisposable
{
    private HeadlessHost host = null!;

    protected PlayerGame() => Start(new CountingStore(), HeadlessHost.UsualDate);

    protected static UserProxy Player => ProxyManager.userProxy;

    protected static EnergyCDManager Lives => EnergyCDManager.Instance;

    protected CountingStore Store => (CountingStore)host.App.Store;

    public void Dispose()
    {
        host.Dispose();
        Assert.None(host.App.Log.ErrorTexts);
    }

    protected static void Grant(string rewards) =>
        ItemManager.Instance.GetRewards(ItemManager.String2RewardList(rewards), "test", notify: true);

    protected void Play(float seconds, float frame = 1) => host.Run(seconds, frame);

    /// <summary>For what other threads bring; no time of the game passes.</summary>
    protected void Await(Func<bool> done) => host.Await(done, frame: 0);

    /// <summary>Ends the frame, kills the game without a word, and starts it again so many seconds later.</summary>
    protected void Restart(double away = 0, Action<Store>? damage = null)
    {
        host.App.EndFrame();
        var (saved, now) = (new CountingStore(), host.App.Clock.DeviceUtc);
        foreach (var key in Store.Keys.ToArray()) saved.SetString(key, Store.GetString(key));
        damage?.Invoke(saved);
        Dispose();
        Start(saved, now.AddSeconds(away));
    }

    private void Start(Store store, DateTime now)
    {
        host = new HeadlessHost(new App { Store = store });
        host.App.Log.Printed = LogLevel.Error;
        host.App.Clock.SetDate(now);
        host.App.Clock.Recall(store);
        var entry = new Node("Managers");
        entry.Add<SettingComponent>();
        entry.Add<ResourceComponent>();
        entry.Add<EventComponent>();
        entry.Add<WebRequestComponent>();
        var tables = entry.Add<DataTableComponent>();
        foreach (var table in new[] { "Item", "Shop", "UserLayer" }) tables.LoadDataTable(table, true, null);
        for (var frames = 0; !tables.Has<DRUserLayer>(); frames++)
        {
            Assert.InRange(frames, 0, 100);
            host.Step(0);
        }
        ProxyManager.Instance.InitProxy();
        UserLayerManager.Instance.Init();
        ShopManager.Instance.Init();
        Lives.CheckCountDownData();
        Lives.CheckThreeMatchGameFail();
        entry.Add<PlayersCalendar>();
        host.Step(0);
    }

    /// <summary>Turns only what belongs to these records; all else that is timed needs the whole game.</summary>
    private sealed class PlayersCalendar : Component
    {
        private readonly ITimed[] entries = [new LivesOverTime(), new LayerOfTheDay()];

        protected override void OnUpdate()
        {
            foreach (var entry in entries)
                while (entry.Ends <= TimeUtils.GetTimeStamp(true)) entry.Turn();
        }
    }

    protected sealed class CountingStore : Store
    {
        public int Writes { get; private set; }

        public override void Commit()
        {
            if (Changed.Count > 0) Writes++;
            base.Commit();
        }
    }
}
