namespace LumoGame;

/// <summary>What others may count in an event.</summary>
public enum Achievement { StreakGift, CoinRushPot, GemRushPot, RaceCup, PassReward, NormalSpin, PhotoPiece }

/// <summary>Hears what happens in the events. Every class that implements this is found by itself.</summary>
public interface IEventWatcher
{
    /// <summary>Counts it at once, and returns what there is to show for it.</summary>
    Action? OnAchieved(Achievement what, int count);

    /// <summary>The player has been told that an event's turn is over.</summary>
    void OnEndSeen();
}

/// <summary>The one door by which an event tells the rest of the game: this was achieved.</summary>
public static class EventNews
{
    private static readonly PerGame<IReadOnlyList<IEventWatcher>> Watchers = new(PlugIns.Make<IEventWatcher>);
    private static readonly PerGame<Action?> KeptShow = new();

    /// <summary>
    /// Told in the frame that pays. What it returns is to be run when the event's own show has ended.
    /// </summary>
    public static Action? Achieved(Achievement what, int count = 1) =>
        Watchers.Value.Aggregate(default(Action), (shows, watcher) => shows + watcher.OnAchieved(what, count));

    /// <summary>The same for rules that pay without a screen, which calls <see cref="ShowKept"/> later.</summary>
    public static void AchievedUnseen(Achievement what, int count = 1) =>
        KeptShow.Value = Achieved(what, count) ?? KeptShow.Value;

    public static void ShowKept()
    {
        KeptShow.Value?.Invoke();
        KeptShow.Value = null;
    }

    public static void EndSeen()
    {
        foreach (var watcher in Watchers.Value) watcher.OnEndSeen();
    }
}
