using System.Diagnostics;

namespace Tools;

/// <summary>
/// Notes where coins, diamonds and lives come from and go to. What is in the purse must always be what was noted, also
/// after the game was killed, and what comes once in a player's life may not come twice.
/// </summary>
internal sealed class Ledger
{
    public const string LevelLost = "level_record fail";

    /// <summary>Its id is the photo's place in a turn.</summary>
    private const string PhotoDone = "Puzzle_completed";

    /// <summary>They only pass on what others pay.</summary>
    private static readonly string[] Middlemen =
        [nameof(UserProxy), nameof(ItemManager), nameof(RewardItemGroup), nameof(UIManager), nameof(PriceButton),
            nameof(CommonRewardDialog), nameof(RewardLadder)];

    private static readonly (string Event, string Key)[] OnceInALife =
    [
        ("level_success", "current_level"), ("Pack_theme_finish", "id"), ("Pack_volume_finish", "id"),
        ("dodovav_floor_start", "floor_id"), ("dodovav_floor_complete", "floor_id"), ("dodovav_guide_step", "step_id"),
        (PhotoDone, "id"),
    ];

    private static readonly Balance[] Balances =
    [
        new("coins", Constant.Event.UserDataCoinChangeNotify, static player => player.CoinCount),
        new("diamonds", Constant.Event.UserDataDiamondChangeNotify, static player => player.DiamondCount),
        new("lives", Constant.Event.UserDataLiveChangeNotify, static player => player.LiveCount),
    ];

    private readonly PlayedGame game;
    private readonly Dictionary<string, int> purse = [];
    private readonly Dictionary<(string Balance, string Source), (int Times, int Sum)> entries = [];
    private readonly Dictionary<string, int> coinsOfDay = [];
    private readonly HashSet<string> seen = [];
    private readonly Dictionary<string, int> happened = [];
    private UserProxy? watched;
    private LoggedEvent? lastEvent;

    public Ledger(PlayedGame game)
    {
        this.game = game;
        game.FrameEnded += Check;
    }

    private sealed record Balance(string Name, int Event, Func<UserModel, int> Count);

    /// <summary>The sources and sinks of a balance, the largest first.</summary>
    public IEnumerable<string> Of(string balance) =>
        from entry in entries
        where entry.Key.Balance == balance
        orderby Math.Abs(entry.Value.Sum) descending
        select $"{entry.Key.Source} {entry.Value.Sum:+0;-0} ({entry.Value.Times}×)";

    /// <summary>Where coins came from and went to since the last call, the largest first.</summary>
    public List<string> TakeCoinsOfDay()
    {
        List<string> taken =
        [
            .. from entry in coinsOfDay
               where entry.Value != 0
               orderby Math.Abs(entry.Value) descending
               select $"{entry.Key} {entry.Value:+0;-0}",
        ];
        coinsOfDay.Clear();
        return taken;
    }

    /// <summary>How often the game has told analytics of something; a status stands after its name.</summary>
    public int Count(string happening) => happened.GetValueOrDefault(happening);

    /// <summary>How often each level was lost, by its number.</summary>
    public Dictionary<int, int> Losses { get; } = [];

    public IEnumerable<string> Happenings =>
        happened.OrderBy(entry => entry.Key).Select(entry => $"{entry.Key} {entry.Value}");

    private void Check()
    {
        if (!ProxyManager.Instance.HasProxy(nameof(UserProxy))) return;
        var player = ProxyManager.userProxy;
        if (player != watched) Take(player);
        foreach (var balance in Balances)
        {
            var count = balance.Count(player.Model);
            if (count == purse[balance.Name]) continue;
            game.Complain($"{count} {balance.Name} in the purse, {purse[balance.Name]} in the ledger");
            purse[balance.Name] = count;
        }
        CheckEvents();
    }

    // What was owed is paid while the game starts, before anybody can listen; the event log tells of it.
    private void Take(UserProxy player)
    {
        var isFirst = watched is null;
        watched = player;
        lastEvent = null;
        player.Booked += Note;
        foreach (var balance in Balances)
        {
            var (count, before) = (balance.Count(player.Model), purse.GetValueOrDefault(balance.Name));
            var paid = EventLog.Named($"{balance.Name.TrimEnd('s')}_gain").Sum(entry => (int)entry.Values["num_int"]!);
            purse[balance.Name] = count;
            if (isFirst || count == before + paid || balance.Name == "lives") continue;
            game.Complain($"{before} {balance.Name} before the end of the game and {count} after its start, "
                + $"where {paid} were paid");
        }
    }

    private void Note(int changed, int amount)
    {
        if (Array.Find(Balances, balance => balance.Event == changed) is not { } known) return;
        purse[known.Name] += amount;
        var source = Source();
        var (times, sum) = entries.GetValueOrDefault((known.Name, source));
        entries[(known.Name, source)] = (times + 1, sum + amount);
        if (changed == Constant.Event.UserDataCoinChangeNotify)
            coinsOfDay[source] = coinsOfDay.GetValueOrDefault(source) + amount;
    }

    private static string Source() => new StackTrace().GetFrames()
        .Select(frame => OwnerOf(frame.GetMethod()?.DeclaringType))
        .FirstOrDefault(type => type?.Assembly == typeof(UserProxy).Assembly && !Middlemen.Contains(type.Name))?.Name
        ?? PopupAnswers.Open.LastOrDefault()?.GetType().Name ?? "unknown";

    private static Type? OwnerOf(Type? type) => type?.DeclaringType is { } outer ? OwnerOf(outer) : type;

    private void CheckEvents()
    {
        var fresh = EventLog.Entries.Reverse().TakeWhile(entry => entry != lastEvent).ToList();
        if (fresh.Count == 0) return;
        lastEvent = fresh[0];
        foreach (var entry in fresh.Where(entry => entry.Channel == EventChannel.Analytics))
        {
            var name = entry.Values.TryGetValue("status", out var status) ? $"{entry.Name} {status}" : entry.Name;
            happened[name] = happened.GetValueOrDefault(name) + 1;
            if (name == LevelLost && entry.Values["current_level"] is int level)
                Losses[level] = Losses.GetValueOrDefault(level) + 1;
        }
        foreach (var entry in fresh)
            foreach (var (name, key) in OnceInALife)
                if (entry.Name == name && entry.Values.TryGetValue(key, out var value)
                    && !seen.Add($"{name} {value} {TurnOf(name)}"))
                    game.Complain($"Came twice: {name} {value}");
    }

    private static long TurnOf(string happening) =>
        happening == PhotoDone ? PhotoPuzzleManager.Instance.Data.StartTimeTick : 0;
}
