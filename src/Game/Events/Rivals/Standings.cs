namespace LumoGame;

/// <summary>The order of a ranking: the higher score first, and the player before all who have her score.</summary>
public static class Standings
{
    private const string TextYou = "1024403";

    /// <summary>From 1.</summary>
    public static int PlaceOf(int score, IEnumerable<Rival> rivals) => 1 + rivals.Count(rival => rival.Score > score);

    public static List<RankingLine> Lines(int score, IEnumerable<Rival> rivals)
    {
        var player = RankingLine.OfPlayer(score);
        if (string.IsNullOrEmpty(player.Name)) player = player with { Name = TextYou.ToLocalizedString() };
        return [.. rivals.Select(static rival => rival.Line).Prepend(player)
            .OrderByDescending(static line => line.Score)];
    }
}
