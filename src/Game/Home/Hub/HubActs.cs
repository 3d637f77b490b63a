/*
 * Puts samples on the home screen on demand: entries in its columns, things that fly, and a guide.
 * Its private methods are named and described by their Act attributes. Crowding and teaching reach
 * the page through Hub, while the flights are drawn by the shared TrailPlayUI overlay and, in
 * all-flights, end at the hub's coin counter.
 */
namespace LumoGame;

internal static class HubActs
{
    // As many as can run at once: the others take turns with these.
    private static readonly (string Slot, string Picture)[] Samples =
    [
        ("CollectEntry", "events/collect/entry-blue"), ("WinStreakCell", "events/streak/entry-spring"),
        ("TownletEntry", "parts/tab-town"), ("PopularityRaceCell", "events/race/entry"),
        ("CoinRushCell", "events/rush/entry-gem"), ("PhotoPuzzleEntry", "offers/entry/photo"),
        ("SuperLightBallEntry", "events/ball/entry"), ("AmorelSeasonEntry", "events/pass/entry"),
        ("PiggyBankEntry", "offers/entry/piggy"), ("EndlessTreasureCell", "offers/entry/treasure"),
        ("LuckySpinEntry", "offers/entry/spin"), ("GiftPackEntry", "offers/entry/pack-sweets"),
        ("SalesCell", "offers/entry/pack-love"), ("RemoveADsGiftEntry", "interface/no-film"),
        ("BtnShop", "interface/diamonds-4"),
    ];

    /// <summary>
    /// Looked up anew at each use. It throws instead of giving null, so crowd-entries and teach
    /// stop before they have changed anything.
    /// </summary>
    private static Node Hub => UIManager.TryGetMainPageUI(out var hub) ? hub.Node : throw NotAtHome;

    private static InvalidOperationException NotAtHome => new("The player is not at home.");

    [Act("crowd-entries", "fills the hub's columns with as many sample entries as can run at once")]
    private static void CrowdEntries()
    {
        foreach (var column in Hub.FindAll<EntrySlots>())
        {
            // The entries that EntrySlots.Fill made go first, so the column holds samples only.
            column.Node.DestroyChildren();
            // The index is counted after the filter, so it starts at 0 in each column, and the
            // samples stand in the order of Samples, not of the column's names.
            foreach (var (index, (_, picture)) in Samples.Where(sample => column.names.Contains(sample.Slot)).Index())
            {
                var entry = App.Current.Templates.Make("kit/HomeEntry", column.Node).Get<HomeEntry>()!;
                entry.ShowPicture(App.Current.Sprites.Get("art/" + picture));
                // Entries 0, 3, 6 and so on show 18 and 25 with a dot. The others show 11 hours
                // per index: 39,600 seconds for entry 1, twice that for entry 2. Since 0 falls in
                // the first group, no time is zero.
                if (index % 3 == 0) entry.Show(new EntryState(18, 25, Dot: true));
                else entry.ShowTime(() => index * TimeSpan.FromHours(11).TotalSeconds);
            }
        }
    }

    [Act("collect-flight", "lets so many gathered sweets pop up, double, and fly to the left column")]
    private static void CollectFlight(int count) => TrailPlayUI.Instance
        .ShowCollect(new(-1.9f, 3), App.Current.Sprites.Get("art/parts/candy-blue"), count, doubleEffect: true);

    [Act("all-flights", "sends to the coins whatever can fly, also what no feature sends yet")]
    private static void FlyAll()
    {
        const float Slow = 1.4f;
        // Without a coin counter this throws before the first flight starts.
        var (overlay, to) = (TrailPlayUI.Instance, RewardCounters.OfHub().Coin ?? throw NotAtHome);
        // Each flight takes a start node, so the loop below can treat them alike. The last ignores
        // it and passes the counter for both nodes.
        Action<Node>[] flights =
        [
            from => overlay.ShowPieces(from, to, consume: false),
            from => overlay.ShowMoney(from, to, consume: true),
            from => overlay.ShowSliverCoin(from, to, consume: false),
            from => overlay.ShowCrystal(from, to, consume: true),
            from => overlay.ShowExtraCoinAni(from, to, consume: false),
            from => overlay.ShowExtraDiamondAni(from, to, consume: false),
            from => overlay.ShowBombTrail(from, to, Slow),
            from => overlay.ShowLife(from, to, Slow),
            from => overlay.ShowMagic(from, to, Slow),
            from => overlay.ShowHorizalBooster(from, to, Slow),
            from => overlay.ShowVerticalBooster(from, to, Slow),
            from => overlay.ShowColorBombBooster(from, to, Slow),
            from => overlay.ShowRoundBombBooster(from, to, Slow),
            _ => overlay.ShowMoneyBox(to, Slow, to),
        ];
        foreach (var (index, fly) in flights.Index())
        {
            // Four starts to a row, 90 apart, with rows 110 apart going down. Index 5 is column 1
            // of row 1, at (-45, -10).
            var place = new Vector2(index % 4 * 90 - 135, 100 - index / 4 * 110);
            var start = new Node("start", overlay.Node) { LocalPosition = place };
            fly(start);
            // The start node is given up once the call returns, so a flight can rely on it only
            // during the call.
            start.Destroy();
        }
    }

    [Act("teach", "shows a feature's guide at a node of the hub: a hole, a text, and a hand that drags from there")]
    private static void Teach(string node, string textKey)
    {
        // The node is a path below the hub, such as BottomMainArea/TaskBtn.
        var target = Hub.Descendant(node) ?? throw new FormatException($"There is no {node} at home");
        // The result is dropped, so a refused request shows nothing and reports nothing. The
        // finger's two ends are screen positions taken now, from the target's centre to the middle
        // of the screen; they don't follow a target that moves later.
        NewPlayerGuideUI.ShowCustomGuide(new NewPlayerGuideRequest
        {
            HighlightTarget = target,
            HighlightScale = 2.2f,
            UseTargetRectOnly = true,
            GuideHeadType = NewPlayerGuideHeadType.Amy,
            Tips = textKey.ToLocalizedString(),
            TipsOffset = new Vector2(0, 250),
            ArrowOffset = new Vector2(0, 75),
            ArrowRotation = 180,
            CloseOnMaskClick = true,
            FingerMode = NewPlayerGuideFingerMode.Drag,
            FingerStartScreenPosition = target.ToScreen(target.Rect.Center),
            FingerEndScreenPosition = App.Current.Screen.Pixels / 2,
        });
    }
}
