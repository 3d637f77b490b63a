namespace LumoGame;

/// <summary>What giving up would cost besides the life: one page for each press of a leaving button.</summary>
public sealed class RetainContinuePanel : Component
{
    private const string TextCoinRush = "31240";

    public Node continueContent = null!, collectProgressContinue = null!, superLightBallContinue = null!, coinRushContinue = null!, winStreakContinue = null!;
    public Node consecutiveSuccessContinue = null!;
    public ConsecutiveSuccessContinue winsBar = null!;
    public ActivityContinueCell[] cells = [];
    public Label txtContinueTip = null!, coinRushTips = null!;

    private readonly Queue<Node> pagesLeft = [];

    public void OnOpen()
    {
        var stakes = new LevelStakes(MatchGameScene.Instance);
        var (streak, rush) = (ConsecutiveSuccessHelper.Instance, CoinRushManager.Instance);
        (Node Page, bool Applies)[] pages =
        [
            (continueContent, stakes.HasActivity),
            (collectProgressContinue, stakes.CompletesCollectStep),
            (consecutiveSuccessContinue, streak.ConsecutiveSuccessBonusEnable(PuzzleMatchManager.CurrentLevel) && streak.ConsecutiveSuccessCount > 0),
            (superLightBallContinue, SuperLightBallManager.Instance.HasSuperLightBall()),
            (coinRushContinue, rush.ShowInMatchGame),
            (winStreakContinue, StreakWinManager.Instance.ShowInMatchGame),
        ];
        pagesLeft.Clear();
        foreach (var (page, _) in pages.Where(page => page.Applies)) pagesLeft.Enqueue(page);

        ActivityContinueCell.Fill(cells, stakes.Cells);
        txtContinueTip.Text = stakes.Tip;
        coinRushTips.Text = TextCoinRush.ToLocalizedString(rush.Current_Max_Level - rush.CurrentLevel);
        winsBar.RefreshUI();
        Node.Active = false;
    }

    /// <summary>Shows the next page; false when there is none left and the leaving goes through.</summary>
    public bool TryRetainContinue()
    {
        if (!pagesLeft.TryDequeue(out var next))
        {
            if (CoinRushManager.Instance.CheckFailShowDialog(null)) AdManager.Instance.HideBanner();
            return false;
        }
        foreach (var page in Node.Children) page.Active = page == next;
        Node.Active = true;
        return true;
    }
}
