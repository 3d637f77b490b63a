/*
 * Plays one moment of a coin rush run: standing, climbing after a win or falling after a loss. The
 * caller passes a snapshot in CoinRushDialog.Data; OnOpen sets the counters and the lake to the
 * state before the move, then runs Climb, Fall or Stand. The lake animates the pawns while the
 * panel animates the counters. The exits stay hidden until the routine calls ShowExits, and the
 * caller's callback runs in OnClosed.
 */
namespace LumoGame;

public sealed class CoinRushDialog : PanelDialog<CoinRushDlgPanel>
{
    /// <summary>The run as it stood when the dialog was asked for; a lost one is gone by the time it opens.</summary>
    public sealed record Data(CoinRushType RushType, int level, int curPlayer, int lastPlayer, Action? closeCallBack)
    {
        public bool fromLevelSuccess { get; init; }

        public bool fromLevelFail { get; init; }
    }
}

/// <summary>
/// The run as a way over the lake: where the player stands, her hop after a win, her fall after a loss.
/// </summary>
public sealed class CoinRushDlgPanel : DialogPanel
{
    public const string GuideKey = "shown_coin_rush_guide";

    private const string TextLevel = "30317", TextGoOn = "30179", TextOk = "1019005";
    private const string TextFell = "1019003", TextDroppedOut = "1019004";
    private const string TextGuideYou = "30652", TextGuideSteps = "30653", TextGuidePot = "30654";
    private const int CounterSound = 3005, GuideStep = 4;
    private const float CountersDelay = 1.4f, Swell = 1.2f, SwellTime = .2f, CountTime = .8f, GuideDelay = .4f;

    public LookSwitch looks = null!;
    public CoinRushLake lake = null!;
    public CountdownLabel timer = null!;
    public Label txtLevel = null!, txtPlayer = null!, potAmount = null!, news = null!, goText = null!;
    public Node levelEffect = null!, playerEffect = null!, closeButton = null!;
    public Button goButton = null!, helpButton = null!;

    private CoinRushDialog.Data? data;

    /// <summary>
    /// Needs data, so it may only be read after OnOpen has accepted its argument.
    /// </summary>
    private CoinRushKind Kind => CoinRushKind.Of(data!.RushType);

    /// <summary>Nothing waits for the dialog to close, so its button may lead into the next level.</summary>
    private bool LeadsOn => data is { closeCallBack: null, fromLevelFail: false };

    public override void OnOpen(object? userData)
    {
        data = userData as CoinRushDialog.Data;
        if (data is null)
        {
            Dialog.Close(ignoreFade: true);
            return;
        }
        // A climb starts one step back: with level 3 of 7 the panel opens on 2/7 and the former
        // players, and the animation brings both up to date. At level 0 there is no step to go
        // back to.
        var climbs = data is { fromLevelSuccess: true, level: > 0 };
        looks.Show((int)data.RushType);
        timer.Follow(CoinRushManager.GetTodayLeftTime);
        potAmount.Text = $"{Kind.Pot}";
        goText.Text = LeadsOn
            ? TextLevel.ToLocalizedString(PuzzleMatchManager.CurrentLevel)
            : (data.fromLevelFail ? TextOk : TextGoOn).ToLocalizedString();
        news.Text = "";
        levelEffect.Active = false;
        playerEffect.Active = false;
        txtLevel.Node.Scale = txtPlayer.Node.Scale = 1;
        ShowLevel(climbs ? data.level - 1 : data.level);
        ShowPlayers(climbs ? data.lastPlayer : data.curPlayer);
        lake.Show(data.RushType, climbs ? data.level - 1 : data.level);
        closeButton.Active = goButton.Node.Active = false;
        Run(climbs ? Climb() : data.fromLevelFail ? Fall() : Stand());
    }

    public override void OnCloseButton()
    {
        Dissolve.Begin();
        Dialog.Close(ignoreFade: true);
    }

    /// <summary>
    /// Called from here and not from OnCloseButton, because Climb and a missing argument close the
    /// dialog directly.
    /// </summary>
    public override void OnClosed() => data?.closeCallBack?.Invoke();

    protected override void OnCreated()
    {
        // The data is read at the click, so the handler goes by the run shown at that time.
        helpButton.Clicked.Add(() => GameEntry.UI.OpenUIForm(UIFormType.CoinRushTipDialog, data!.RushType));
        goButton.Clicked.Add(() =>
        {
            if (LeadsOn) ThreeMatchUtils.LeaveForLevel(CoinRushManager.Source, OnCloseButton);
            else OnCloseButton();
        });
    }

    private IEnumerator<Wait> Stand()
    {
        if (data!.RushType == CoinRushType.Coin) GameEntry.Sound.PlaySound(CoinRushStartPanel.CoinRunSound);
        ShowExits();
        if (FirstTimes.IsOver(GuideKey)) yield break;
        yield return Wait.Seconds(GuideDelay);
        // Each tip opens the next when it closes. The guide counts as seen only after the last
        // one, so breaking off earlier brings it back. A run for coins skips the tip on the pot.
        Explain(TextGuideYou, lake.Crowd, () => Explain(TextGuideSteps, lake.StepOf(GuideStep), () =>
        {
            if (data.RushType == CoinRushType.Gem) Explain(TextGuidePot, potAmount.Node, Learned, above: false);
            else Learned();
        }));

        static void Learned() => FirstTimes.Set(GuideKey, true);
    }

    private IEnumerator<Wait> Climb()
    {
        // The counters start before the jump and run alongside it; they are awaited further down,
        // so the exits don't appear before both are done.
        var counters = UpdateTopInfo();
        yield return Run(lake.DoJumpAnim());
        // Falling from 70 players to 43 tells of 27; a difference of 1 or less goes unmentioned.
        if (data!.lastPlayer - data.curPlayer is > 1 and var fallen) Tell(TextDroppedOut.ToLocalizedString(fallen));
        yield return counters;
        // When the win dialog takes over, the exits stay hidden and its callback closes this one.
        if (CoinRushManager.Instance.CheckShowWinDialog(() => Dialog.Close(ignoreFade: true))) yield break;
        ShowExits();
    }

    private IEnumerator<Wait> Fall()
    {
        // Comes before the animation, so it doesn't depend on the fall being watched to its end.
        CoinRushManager.Instance.AfterEnterFailDialog();
        yield return Run(lake.DoFailJump());
        Tell(TextFell.ToLocalizedString());
        ShowExits();
    }

    /// <summary>
    /// The steps add up to 3 s: 1.4 of delay, four scalings of 0.2 and 0.8 of counting. The level
    /// changes at the height of its swell, and the players are counted only after that.
    /// </summary>
    private Sequence UpdateTopInfo() => Motion.Sequence().OwnedBy(this, endWithHiding: true)
        .Wait(CountersDelay)
        .Append(txtLevel.Node.ScaleTo(Swell, SwellTime))
        .Call(() =>
        {
            ShowLevel(data!.level);
            Ring(levelEffect);
        })
        .Append(txtLevel.Node.ScaleTo(1, SwellTime))
        .Append(txtPlayer.Node.ScaleTo(Swell, SwellTime))
        .Append(Motion.Float(data!.lastPlayer, data.curPlayer, CountTime, ShowPlayers))
        .Call(() => Ring(playerEffect))
        .Append(txtPlayer.Node.ScaleTo(1, SwellTime));

    private void ShowLevel(int level) => txtLevel.Text = $"{level}/{Kind.Length}";

    /// <summary>
    /// Takes a float because the counter passes values between whole numbers; 65.4 shows as 65.
    /// </summary>
    private void ShowPlayers(float players) => txtPlayer.Text = $"{players:0}/{Kind.Players}";

    private void ShowExits()
    {
        closeButton.Active = goButton.Node.Active = true;
        goButton.Node.Parent!.PopIn();
    }

    private void Tell(string text)
    {
        news.Text = text;
        news.Node.PopIn();
    }

    private static void Ring(Node effect)
    {
        GameEntry.Sound.PlaySound(CounterSound);
        effect.Active = true;
    }

    private static void Explain(string key, Node at, Action? next, bool above = true) =>
        GameEntry.UI.OpenUIForm(UIFormType.BoxRewardTipsDialog, new BoxRewardTipsDialogData
        {
            tips = key.ToLocalizedString(),
            target = at,
            ShowInTop = above,
            closeAction = next,
        });
}
