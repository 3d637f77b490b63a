namespace Tools;

/// <summary>
/// The forms that she has met, and those that opened by themselves: before the first level of a day, and in each visit.
/// </summary>
internal sealed class Encounters
{
    private readonly HashSet<UIFormType> met = [];
    private readonly List<UIFormType> fresh = [], beforeFirstLevel = [], opened = [];
    private readonly PlayedGame game;
    private App? watched;
    private List<UIFormType>? visit;
    private bool hasPlayed, wasInLevel;

    public Encounters(PlayedGame game)
    {
        this.game = game;
        game.FrameEnded += () => Watch(game.App);
    }

    /// <summary>Something has opened in the frame that ends.</summary>
    public event Action? Opened;

    /// <summary>She looks around by herself, and what opens is no surprise.</summary>
    public bool IsVisit { get; set; }

    /// <summary>What opened by itself today before the first level.</summary>
    public IReadOnlyList<UIFormType> BeforeFirstLevel => beforeFirstLevel;

    /// <summary>What opened by itself each time between a level, or the game's start, and a calm home.</summary>
    public List<List<UIFormType>> Visits { get; } = [];

    /// <summary>Without the ids that are only reserved, and have no layout.</summary>
    public IEnumerable<UIFormType> NeverMet =>
        GameEntry.DataTable.Rows<DRUIForm>().Where(row => game.App.Templates.Has($"forms/{row.AssetName}"))
            .Select(row => (UIFormType)row.Id).Except(met).Order();

    public void BeginDay()
    {
        beforeFirstLevel.Clear();
        hasPlayed = false;
    }

    /// <summary>She stands at home, and nothing waits for her any more.</summary>
    public void ReachHome()
    {
        if (visit is not null) Visits.Add(visit);
        visit = null;
    }

    /// <summary>The forms that are new to her since the last call.</summary>
    public List<UIFormType> TakeFresh()
    {
        List<UIFormType> taken = [.. fresh];
        fresh.Clear();
        return taken;
    }

    private void Watch(App app)
    {
        hasPlayed |= TileEntryManager.InTileGame;
        if (wasInLevel && !TileEntryManager.InTileGame) visit = [];
        wasInLevel = TileEntryManager.InTileGame;
        if (opened.Count > 0) Opened?.Invoke();
        foreach (var form in opened.Where(ComesByItself))
        {
            if (!hasPlayed) beforeFirstLevel.Add(form);
            visit?.Add(form);
        }
        opened.Clear();
        if (watched == app) return;
        watched = app;
        visit ??= [];
        EventManager.Instance.AddEventListener(Constant.Event.GUIFormOpen, args => Meet((UIFormType)(int)args![0]!));
    }

    private void Meet(UIFormType form)
    {
        opened.Add(form);
        if (form > 0 && met.Add(form)) fresh.Add(form);
    }

    // Where an invitation leads is what she has chosen.
    private bool ComesByItself(UIFormType form) => !IsVisit
        && GameEntry.DataTable.Row<DRUIForm>((int)form) is { Mutex: true }
        && (GameEntry.UI.GetUIInfo((int)form) is { IsUnasked: true }
            || TileEntryManager.Instance is { IsDialogCheckDone: false });
}
