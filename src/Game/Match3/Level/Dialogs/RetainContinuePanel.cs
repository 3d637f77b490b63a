namespace LumoGame;

/// <summary>What giving up would cost besides the life: one page for each press of a leaving button.</summary>
public sealed class RetainContinuePanel : Component
{
    private const string CellsPage = "match3/dialogs/StakeCells";
    private const int FewCells = 3;
    private const float FewCellsScale = 1.28f;

    private readonly Queue<LevelStakes.View> pagesLeft = [];
    private LevelStakes stakes = null!;
    private Node? page;

    public void OnOpen()
    {
        stakes = new LevelStakes(MatchGameScene.Instance);
        pagesLeft.Clear();
        if (stakes.HasActivity) pagesLeft.Enqueue(MakeCells);
        foreach (var (_, make) in stakes.Pages) pagesLeft.Enqueue(make);
        Node.Active = false;
    }

    /// <summary>Shows the next page; false when there is none left and the leaving goes through.</summary>
    /// <param name="stays">The button that was pressed leads back into the level, so nothing is given up.</param>
    public bool TryRetainContinue(Button pressed, bool stays = false)
    {
        if (!pagesLeft.TryDequeue(out var make))
        {
            if (!stays && !stakes.Scene.IsWinCertain) stakes.GivenUp?.Invoke();
            return false;
        }
        if (page.Alive()) page.Destroy();
        Node.Active = true;
        page = make(Node);
        page.Scale = .85f;
        page.ScaleTo(1, .2f).Ease(Ease.OutBack);
        // A double tap is one press: its second half would go past a page that nobody has seen.
        pressed.ChangeMeaning();
        return true;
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
