namespace LumoGame;

/// <summary>
/// Tells every <see cref="ILevelEvent"/> of won and lost levels, and keeps what they want to show at home.
/// </summary>
public sealed class LevelEvents : Singleton<LevelEvents>
{
    private readonly List<(GainShow Show, bool Alone)> shows = [];

    public List<ILevelEvent> All { get; } = [.. PlugIns.Make<ILevelEvent>().OrderBy(feature => feature.Turn)];

    /// <summary>A win is booked whose gains the player has not seen arrive yet.</summary>
    public bool GainsOnTheirWay => shows.Count > 0;

    public void BeginLevel() => Tell(feature => feature.BeginLevel());

    /// <summary>What holds for a try that begins now.</summary>
    public LevelPerks AskPerks()
    {
        LevelPerks perks = new();
        Tell(feature => feature.AddTo(perks));
        return perks;
    }

    public void BookWin(WonLevel win) => Tell(feature =>
    {
        if (feature.BookWin(win) is { } show) shows.Add((show, feature.ShowsAlone));
    });

    public void BookLoss() => Tell(feature => feature.BookLoss());

    public void BookAbandoned() => Tell(feature => feature.BookAbandoned());

    public void Introduce(int opened) => Tell(feature => feature.Introduce(opened));

    public void GoOnAt(int level) => Tell(feature => feature.GoOnAt(level));

    /// <summary>Lets one after the other show what can't wait, and then goes on.</summary>
    public void ComeHome(bool won, Action done) => ComeHome(won, done, first: 0);

    // One that fails must not lock the player out of the hub.
    private void ComeHome(bool won, Action done, int first)
    {
        if (first == All.Count)
        {
            done();
            return;
        }
        var isOver = false;
        try
        {
            All[first].ComeHome(won, GoOn);
        }
        catch (Exception e)
        {
            App.Current.Report(null, e);
            GoOn();
        }

        void GoOn()
        {
            if (isOver) return;
            isOver = true;
            ComeHome(won, done, first + 1);
        }
    }

    public void OpenDialogs() => GameEntry.UI.OpenInTurn(() => Tell(feature => feature.OpenDialogs()));

    /// <summary>Groups that follow one another; the shows of a group play side by side.</summary>
    public GainShow[][] Shows() =>
    [
        .. shows.Where(gain => gain.Alone).Select(gain => (GainShow[])[gain.Show]),
        [.. shows.Where(gain => !gain.Alone).Select(gain => gain.Show)],
    ];

    public void ForgetShows() => shows.Clear();

    // One event that fails must not cost the player the gains of the others.
    private void Tell(Action<ILevelEvent> news)
    {
        foreach (var feature in All) App.Current.Guard(null, feature, news);
    }
}
