namespace LumoGame;

/// <summary>Tells what a loss would cost in one event. Every class that implements this is found by itself.</summary>
public interface ILevelStake
{
    /// <summary>Asked whenever the quit dialog or the continue offer opens.</summary>
    void AddTo(LevelStakes stakes);
}

/// <summary>The order of the cells on the first page, which has room for four.</summary>
public enum StakeCell { Customer, Storm, Baby, PiggyBank, Fortune, Merge, Pass, Photo, Collect, LightBall, Rank, Town }

/// <summary>The order of the pages that follow the cells.</summary>
public enum StakePage { Collect, GiftBar, LightBall, CoinRush, Streak }

/// <summary>
/// What a loss of the level that is being played would cost: cells for the gains, pages for the streaks.
/// </summary>
public sealed class LevelStakes
{
    private const string TextMall = "30223", TextOneItem = "30207", TextTwoItems = "30208", TextPlain = "1000302";
    private const string PlainCell = "match3/dialogs/Stake";
    private const int MostCells = 4;

    private static readonly PerGame<IReadOnlyList<ILevelStake>> Events = new(PlugIns.Make<ILevelStake>);

    private readonly List<(StakeCell Turn, View View)> cells = [];
    private readonly List<(StakePage Turn, View View)> pages = [];
    private readonly SortedList<StakeCell, string> names = [];

    public LevelStakes(MatchGameScene scene)
    {
        Scene = scene;
        foreach (var feature in Events.Value) App.Current.Guard(null, feature, stake => stake.AddTo(this));
    }

    /// <summary>Makes a cell or a page below a parent.</summary>
    public delegate Node View(Node parent);

    public MatchGameScene Scene { get; }

    public int Level => PuzzleMatchManager.CurrentLevel;

    /// <summary>The level's difficulty, one of <see cref="LevelPosition"/>.</summary>
    public int Difficulty => LevelPosition.Known(Scene.level.position);

    /// <summary>There is enough at stake for the page of cells. Hammers and town goals alone are not.</summary>
    public bool HasActivity
    {
        get => cells.Count > 0
            && (field || cells.Exists(static cell => cell.Turn is not (StakeCell.Baby or StakeCell.Town)));
        set;
    }

    /// <summary>What happens when the player has seen every page and still leaves.</summary>
    public Action? GivenUp { get; set; }

    public IEnumerable<(StakeCell Turn, View Make)> Cells => cells.OrderBy(cell => cell.Turn).Take(MostCells);

    public IEnumerable<(StakePage Turn, View Make)> Pages => pages.OrderBy(page => page.Turn);

    public string Tip => names.Values switch
    {
        _ when Cells.Any(cell => cell.Turn is StakeCell.Customer or StakeCell.Merge) => Text(TextMall),
        [var one, var two, ..] => Text(TextTwoItems).Replace("{item1}", Text(one)).Replace("{item2}", Text(two)),
        [var one] => Text(TextOneItem).Replace("{item}", Text(one)),
        _ => Text(TextPlain),
    };

    /// <summary>A cell of a picture and an amount.</summary>
    public void AddCell(StakeCell turn, Sprite? icon, string amount = "") =>
        AddCell<ActivityContinueCell>(turn, PlainCell, cell => cell.Show(new Stake(icon, amount)));

    /// <summary>The same with a picture's name in the art.</summary>
    public void AddCell(StakeCell turn, string picture, string amount = "") =>
        AddCell(turn, App.Current.Sprites.Get("art/" + picture), amount);

    /// <summary>A cell with a layout of its own, 62 wide and high.</summary>
    public void AddCell<T>(StakeCell turn, string layout, Action<T> fill) where T : Component =>
        cells.Add((turn, Filled(layout, fill)));

    /// <summary>A page, 286 by 144. It is made and filled when the player turns to it.</summary>
    public void AddPage<T>(StakePage turn, string layout, Action<T> show) where T : Component =>
        pages.Add((turn, Filled(layout, show)));

    /// <summary>Has the line under the cells name this gain, also when its cell finds no room.</summary>
    public void Mention(StakeCell turn, string textKey) => names[turn] = textKey;

    private static string Text(string key) => key.ToLocalizedString().Replace("#FFFBF2", "#C01E68");

    private static View Filled<T>(string layout, Action<T> fill) where T : Component => parent =>
    {
        var node = parent.App.Templates.Make(layout, parent);
        if (node.FindAll<T>(withHidden: true).FirstOrDefault() is { } view) fill(view);
        return node;
    };
}
