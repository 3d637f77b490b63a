/*
 * Prints the course of the game to the console, TellDay for each day and TellEnd for the whole.
 * The figures come from the ledger, the encounters and the present state of the game. Several
 * daily figures are differences to the last call, so TellDay must run once a day, or its next line
 * covers the wrong span.
 */
namespace Tools;

/// <summary>Tells the month day by day, and what is to be read from the whole of it.</summary>
internal sealed class MonthReport(PlayedGame game, Ledger ledger, Encounters encounters)
{
    private const string Won = "level_record success";
    private const int HardLevels = 8;

    /// <summary>
    /// The count of each happening when Since last asked for it; one not asked for yet starts from
    /// 0.
    /// </summary>
    private readonly Dictionary<string, int> before = [];
    private int toldVisits;

    public void TellDay()
    {
        var player = ProxyManager.userProxy.Model;
        // Since and TakeMinutes move their marks when read, so a second reading of the same figure
        // here would give 0.
        Console.WriteLine($"{game.Day,3} {TimeUtils.Now:ddd dd.MM.} "
            + $"level {PuzzleMatchManager.CurrentLevel,3} chapter {player.ChapterID,2} "
            + $"floor {DodOvavManager.Instance.CurrentFloorId}:{DodOvavManager.Instance.CurrentProgress} "
            + $"coins {player.CoinCount,6} diamonds {player.DiamondCount,5} lives {player.LiveCount} "
            + $"won {Since(Won),2} lost {Since(Ledger.LevelLost)} adverts {Since("ad_record"),2} "
            + $"minutes {game.TakeMinutes(),3:0} "
            + $"popups before a level {encounters.BeforeFirstLevel.Count,2}");
        Tell("coins", ledger.TakeCoinsOfDay());
        Tell("before a level", encounters.BeforeFirstLevel);
        // Leaves out the visits of earlier days and those without popups. The popups of one visit
        // are joined by a plus.
        Tell("in one visit", [.. encounters.Visits.Skip(toldVisits).Where(static visit => visit.Count > 0)
            .Select(static visit => string.Join(" + ", visit))]);
        // Empty visits are counted as well, because Skip works on the whole list.
        toldVisits = encounters.Visits.Count;
        Tell("new", encounters.TakeFresh());
    }

    public void TellEnd()
    {
        foreach (var balance in (string[])["coins", "diamonds", "lives"])
            Console.WriteLine($"{balance}: {string.Join(", ", ledger.Of(balance))}");
        Console.WriteLine($"Happened: {string.Join(", ", ledger.Happenings)}");
        Tell("Levels lost most", ledger.Losses.OrderByDescending(level => level.Value).Take(HardLevels));
        // Groups the visits by their number of popups: visits with 0, 2 and 2 give 0 once and 2
        // twice.
        Tell("Visits at home, by popups",
            encounters.Visits.CountBy(visit => visit.Count).OrderBy(visits => visits.Key));
        Tell("Their popups",
            encounters.Visits.SelectMany(visit => visit).CountBy(form => form).OrderByDescending(forms => forms.Value));
        Console.WriteLine($"Never opened: {string.Join(' ', encounters.NeverMet)}");
        Console.WriteLine($"{game.Kills} kills, {game.Faults.Count} faults");
    }

    private static void Tell<T>(string title, IEnumerable<KeyValuePair<T, int>> counts) =>
        Console.WriteLine($"{title}: {string.Join(", ", counts.Select(count => $"{count.Key} {count.Value}×"))}");

    /// <summary>
    /// Stays silent on an empty collection, while the overload for counts prints its title in any
    /// case.
    /// </summary>
    private static void Tell<T>(string title, IReadOnlyCollection<T> things)
    {
        if (things.Count > 0) Console.WriteLine($"      {title}: {string.Join(", ", things)}");
    }

    /// <summary>
    /// With 5 counted at the last call and 8 now, it returns 3 and keeps 8 for the next.
    /// </summary>
    private int Since(string happening)
    {
        var (count, earlier) = (ledger.Count(happening), before.GetValueOrDefault(happening));
        before[happening] = count;
        return count - earlier;
    }
}
