namespace Tools;

/// <summary>Where the player stood at the end of a day.</summary>
internal sealed record DayRecord(int Day, DateTime Date, int Level, int Chapter, int Coins, int Diamonds, int Lives,
    int PopupsFirst, IReadOnlyList<UIFormType> Met)
{
    public static DayRecord Now(int day, Encounters encounters)
    {
        var player = ProxyManager.userProxy.Model;
        return new DayRecord(day, TimeUtils.Now, PuzzleMatchManager.CurrentLevel, player.ChapterID, player.CoinCount, player.DiamondCount,
            player.LiveCount, encounters.BeforeFirstLevel.Count, encounters.TakeFresh());
    }
}

/// <summary>Tells the month day by day.</summary>
internal sealed class MonthReport(PlayedGame game, Ledger ledger)
{
    public void Tell(DayRecord day) => Console.WriteLine($"{day.Day,3} {day.Date:ddd dd.MM.} level {day.Level,3} chapter {day.Chapter,2} "
        + $"coins {day.Coins,5} diamonds {day.Diamonds,5} lives {day.Lives} popups first {day.PopupsFirst}  {string.Join(' ', day.Met)}");

    public void TellEnd(IEnumerable<UIFormType> neverMet)
    {
        foreach (var balance in (string[])["coins", "diamonds", "lives"])
            Console.WriteLine($"{balance}: {string.Join(", ", ledger.Of(balance))}");
        Console.WriteLine($"Never opened: {string.Join(' ', neverMet)}");
        Console.WriteLine($"{game.Kills} kills, {game.Faults.Count} faults");
    }
}
