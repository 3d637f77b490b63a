namespace LumoGame;

/// <summary>
/// What giving up would cost besides the life. The leaving button shows the first page, and the others follow by
/// themselves. Pressed again it hurries through them, and leaves after the last.
/// </summary>
public sealed class RetainContinuePanel : Component
{
    private const string CellsPage = "match3/dialogs/StakeCells";
    private const int FewCells = 3;
    private const float FewCellsScale = 1.28f, PageTime = 2, HurriedPageTime = .5f;

    private readonly Queue<LevelStakes.View> pagesLeft = [];
    private LevelStakes stakes = null!;
    private Action afterLastPage = null!;
    private Node? page;
    private OwnedTimer? nextTurn;
    private bool isHurried;

    public void OnOpen(Action onLeave)
    {
        (stakes, afterLastPage) = (new LevelStakes(MatchGameScene.Instance), onLeave);
        pagesLeft.Clear();
        if (stakes.HasActivity) pagesLeft.Enqueue(MakeCells);
        foreach (var (_, make) in stakes.Pages) pagesLeft.Enqueue(make);
        Stay();
        Node.Active = false;
    }

    /// <summary>What every press of the leaving button does.</summary>
    public void PressLeave()
    {
        isHurried = Node.Active || pagesLeft.Count == 0;
        TurnPage();
    }

    /// <summary>The player has thought better of it: the pages stand still.</summary>
    public void Stay()
    {
        nextTurn?.Cancel();
        isHurried = false;
    }

    protected override void OnDisabled() => Stay();

    private void TurnPage()
    {
        nextTurn?.Cancel();
        if (pagesLeft.TryDequeue(out var make))
        {
            Show(make);
            nextTurn = After(isHurried ? HurriedPageTime : PageTime, TurnPage);
        }
        else if (isHurried)
        {
            if (!stakes.Scene.IsWinCertain) stakes.GivenUp?.Invoke();
            afterLastPage();
        }
    }

    private void Show(LevelStakes.View make)
    {
        if (page.Alive()) page.Destroy();
        Node.Active = true;
        page = make(Node);
        page.Scale = .85f;
        page.ScaleTo(1, .2f).Ease(Ease.OutBack);
    }

    private Node MakeCells(Node parent)
    {
        var view = Node.App.Templates.Make(CellsPage, parent).Get<RetainPage>()!;
        foreach (var (_, make) in stakes.Cells) make(view.cells!);
        if (stakes.Cells.Count() <= FewCells) view.cells!.Scale = FewCellsScale;
        view.tip.Text = stakes.Tip;
        return view.Node;
    }
}

/// <summary>A page with a line of text under a row of cells or a strip.</summary>
public sealed class RetainPage : Component
{
    public Label tip = null!;
    public Node? cells;
    public RetainContinueAnimItem? strip;
}
