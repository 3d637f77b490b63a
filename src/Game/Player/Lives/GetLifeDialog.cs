/*
 * Draws the player's lives and the countdown, and decides which offers and buttons are visible.
 * OnOpen takes the caller's Data, listens for changes and calls UpdateContent, which those events
 * call again; between them OnUpdate renews only the countdown. Both buttons that leave go through
 * Leave, which keeps the caller's action in a field until OnClose runs it.
 */
namespace LumoGame;

/// <summary>Shows the lives and the time until the next, and offers to fill them up.</summary>
public sealed partial class GetLifeDialog : BaseDialog
{
    public sealed record Data
    {
        public bool playAfterWatchAd { get; init; }

        /// <summary>Where it was opened from, for the statistics.</summary>
        public int source_type { get; init; }

        public Action? CloseAction { get; init; }

        public Action? PlayAction { get; init; }
    }

    /// <summary>
    /// The number of a step goes into the statistics, from Opened as 0 to Closed as 4, so a changed
    /// order would change what is reported.
    /// </summary>
    private enum Step { Opened, Advertisement, Refill, Play, Closed }

    private const string TextUnlimited = "30090", TextNextLife = "30034", TextFull = "30033";

    public Label lifeText = null!, cdText = null!, descText = null!;
    public Image lifeImg = null!;
    public Image[] Hearts = [];
    public Sprite? normalLiveSprite, NoConsumeSprite, emptySprite;
    public Node cdObj = null!, valueArea = null!, RefillOffer = null!, AdOffer = null!;
    public Button playButton = null!, CloseButton = null!;

    private Data data = new();
    /// <summary>
    /// Set by Leave and run by OnClose. It stays null when the dialog is closed without Leave, and
    /// then neither of the caller's actions runs.
    /// </summary>
    private Action? then;
    /// <summary>
    /// Taken once on opening, so that it still holds after a life has come back.
    /// </summary>
    private bool cameWithoutLife;
    private float updateCDTime;

    private static int Lives => ProxyManager.userProxy.Model.LiveCount;

    /// <summary>
    /// False while lives are unlimited, however few are counted. Refill checks it again before it
    /// charges.
    /// </summary>
    private static bool AreWanting =>
        Lives < UserModel.MAX_LIVE_POINT && !EnergyCDManager.Instance.IsInNoConsumeStatus();

    protected override void OnInit(object? userData)
    {
        base.OnInit(userData);
        CloseButton.Clicked.Add(OnCloseClick);
        playButton.Clicked.Add(OnPlayClick);
        refillButton.Clicked.Add(OnRefillClick);
        adButton.Clicked.Add(OnAdClick);
    }

    protected override void OnOpen(object? userData)
    {
        data = userData as Data ?? new Data();
        // Drops what an earlier opening may have left, so that no stale action runs on closing.
        then = null;
        cameWithoutLife = !ThreeMatchUtils.HasLife;
        base.OnOpen(userData);
        int[] changes =
        [
            Constant.Event.UserDataLiveChangeNotify, Constant.Event.LiveCountDownTypeChangeNotify,
            Constant.Event.UpdateShopInfo, Constant.Event.PeriodEnded,
        ];
        foreach (var change in changes)
            AddEventListener(change, _ => UpdateContent());
        // The own bar appears only when the main page has none in sight; the refill animation
        // picks its starting point by this.
        valueArea.Active = !UIManager.TryGetMainPageUI(out var hub) || !hub.ValueArea.ActiveInTree;
        DiamondText.Text = $"{DiamondNeedAmount}";
        fullLives.Text = $"{UserModel.MAX_LIVE_POINT}";
        UpdateContent();
        Report(Step.Opened);
    }

    protected override void OnUpdate()
    {
        // The time adds up frame by frame, and ShowCountDown sets it back to 0, so the text is
        // renewed once per interval.
        if ((updateCDTime += Node.App.Clock.Delta) >= LiveCurrentCell.RefreshInterval) ShowCountDown();
    }

    protected override void OnClose(bool isShutdown, object? userData)
    {
        base.OnClose(isShutdown, userData);
        // Runs after the base class has closed the dialog, and not at shutdown.
        if (!isShutdown) then?.Invoke();
    }

    public void OnPlayClick() => Leave(Step.Play, data.PlayAction);

    public void OnCloseClick() => Leave(Step.Closed, data.CloseAction);

    private void Leave(Step step, Action? afterwards)
    {
        then = afterwards;
        Report(step);
        AnimaClose();
    }

    private void UpdateContent()
    {
        var unlimited = EnergyCDManager.Instance.IsInNoConsumeStatus();
        var wanting = AreWanting;
        lifeImg.Sprite = unlimited ? NoConsumeSprite : normalLiveSprite;
        lifeText.Node.Active = !unlimited;
        lifeText.Text = $"{Lives}";
        // With 3 lives the hearts 0 to 2 are full and the rest empty. Unlimited lives fill them
        // all.
        for (var i = 0; i < Hearts.Length; i++)
            Hearts[i].Sprite = unlimited || i < Lives ? normalLiveSprite : emptySprite;
        descText.TextKey = unlimited ? TextUnlimited : wanting ? TextNextLife : TextFull;
        // With full lives that are not unlimited no time is running, so the countdown is hidden.
        cdObj.Active = unlimited || wanting;
        RefillOffer.Active = wanting;
        // Who has waited here for a life wants to play with it.
        playButton.Node.Active = !wanting || (cameWithoutLife && ThreeMatchUtils.HasLife);
        AdOffer.Active = wanting && AdManager.Instance.OffersRewardedAds;
        ShowPack();
        ShowCountDown();
    }

    private void ShowCountDown()
    {
        updateCDTime = 0;
        cdText.Text = EnergyCDManager.Instance.CountDown;
    }

    private void Report(Step step, int diamonds = 0) => TLog.hp_show(data.source_type, (int)step, diamonds);
}
