/*
 * Shows the gift box flying in, opens it at the first tap and claims its contents at the second.
 * OnOpen resets the state, and Usable lets a tap through only once the flight or the opening has
 * ended. Claim gives the reward and moves the chapter on before the flights begin; the end of the
 * diamonds' flight calls Leave, which enters the story and closes the dialog.
 */
namespace LumoGame;

/// <summary>Opens a finished chapter's gift, and leads on to the next story.</summary>
public sealed class ChapterCompleteRewardDialog : GuiForm
{
    public const int DiamondCount = 300, EnergyTime = 1200;

    private const string StateKey = "chapterReward";
    private const int OpenSound = 3010, FlightSound = 3011;
    private const float StartScale = .4f, DimTime = .4f, HighlightDelay = .5f;
    private const float LookTime = 1, HideDelay = .4f, CloseDelay = 1;

    public Backdrop Background = null!;
    public Button TapArea = null!;
    public CanvasGroup Panel = null!;
    public Node GiftBox = null!, GiftBoxFinalPos = null!, Landed = null!, Opened = null!;
    public Node DiamondImage = null!, EnergyImage = null!, TxtTapToOpen = null!;
    public Label ChapterName = null!, TxtDiamondCount = null!, TxtEnergyCount = null!;
    public StoryChapterCell NextChapter = null!;

    private Data data = new(default);
    private State m_State;

    /// <summary>
    /// Note writes these numbers to the preferences, so changing one changes what a stored value
    /// means.
    /// </summary>
    private enum State { Closed, Open, Claimed = 3 }

    public sealed record Data(Vector2 GiftBoxFromPos, Action? CloseAction = null);

    private static DressUpManager Tasks => DressUpManager.Instance;

    private static UserProxy Player => ProxyManager.userProxy;

    public static void Open(Vector2 position) =>
        GameEntry.UI.OpenUIForm(UIFormType.ChapterFinishRewardDialog, new Data(position));

    public void OnTapToContinue()
    {
        // Shuts out further taps until the step has run its course. FlyIn and OpenBox allow them
        // again; Claim does not, so a gift is claimed once per opening.
        Usable = false;
        if (m_State == State.Closed) OpenBox();
        else if (m_State == State.Open) Claim();
    }

    protected override void OnInit(object? userData)
    {
        base.OnInit(userData);
        TapArea.Clicked.Add(OnTapToContinue);
    }

    protected override void OnOpen(object? userData)
    {
        base.OnOpen(userData);
        data = userData as Data ?? new Data(default);
        m_State = State.Closed;
        Usable = false;
        GiftBox.Active = TxtTapToOpen.Active = true;
        Landed.Active = Opened.Active = false;
        Panel.Alpha = 1;
        TxtDiamondCount.Text = $"+{DiamondCount}";
        TxtEnergyCount.Text = $"+{ItemUtils.GetDurationTxt(EnergyTime)}";
        ShowChapters();
        FlyIn();
        // The bar is lifted one above this dialog's depth so that the counters show over it;
        // OnClose takes the highlight away again.
        After(HighlightDelay, () => UIManager.ShowMainUITop(Depth + 1, (int)MainPageUI.TopBarItemIndex.LiveAndDiamond));
    }

    protected override void OnClose(bool isShutdown, object? userData)
    {
        GiftBox.KillTweens();
        base.OnClose(isShutdown, userData);
        // On shutdown only the tween is ended; neither the caller's action nor the hub is touched.
        if (isShutdown) return;
        data.CloseAction?.Invoke();
        if (UIManager.TryGetMainPageUI(out var hub)) hub.RemoveHighlightOfLiveAndDiamondBar();
    }

    private void ShowChapters()
    {
        var chapter = Player.Model.ChapterID;
        var rows = StoryDirSysHelper.GetAllCharacDirModel(StoryDirSysHelper.GetDefaultSelectedCharacter(chapter));
        // A chapter missing from the rows gives -1, and so an empty name and no next card. For the
        // last of five rows index 5 is asked for, which gives null and hides the card's parent.
        var at = rows.FindIndex(row => row.Id == chapter);
        ChapterName.Text = at < 0 ? "" : StoryChapterCell.TitleOf(rows[at]);
        var next = at < 0 ? null : rows.ElementAtOrDefault(at + 1);
        NextChapter.Node.Parent!.Active = next is not null;
        if (next is not null) NextChapter.RefreshData(next, chapter, selected: false, next.ChapterStage);
    }

    private void FlyIn()
    {
        PlayUISound(FlightSound);
        Background.Alpha = 0;
        Background.FadeTo(1, DimTime).Ease(Ease.InOutQuad);
        // The layout has to be settled before the target's anchored position is read for the
        // flight.
        Node.RebuildLayout();
        (GiftBox.WorldPosition, GiftBox.Scale) = (data.GiftBoxFromPos, StartScale);
        // The box's own animation rests in flight and starts on landing, at the moment when taps
        // are let through.
        GiftBox.Find<Animator>()!.Stop();
        GiftBox.FlyTo("chapter-gift", GiftBoxFinalPos.AnchoredPosition, Space.Anchored).Call(() =>
        {
            Landed.Active = Usable = true;
            GiftBox.Find<Animator>()!.Play("idle");
        });
    }

    private void OpenBox()
    {
        Note(State.Open);
        PlayUISound(OpenSound);
        GiftBox.Active = false;
        TxtTapToOpen.Active = false;
        Opened.Active = true;
        After(LookTime, () =>
        {
            Usable = true;
            // ShowChapters hides the card's parent when no chapter follows, and then there is no
            // lock to open.
            if (NextChapter.Node.ActiveInTree) NextChapter.OpenLock();
        });
    }

    // Gift and next chapter are saved together; the flights only show it.
    private void Claim()
    {
        Note(State.Claimed);
        // If the chapter has already ended, nothing is given a second time, but the flights still
        // play and lead to Leave.
        if (!Tasks.HasChapterEnded)
        {
            TLog.diamond_gain("chapter_finished", DiamondCount, PuzzleMatchManager.instance.lastSelectedLevel,
                Player.Model.ChapterID);
            // The change is kept quiet here; Leave sends the notice once the diamonds have
            // arrived, so the counter does not run ahead of them.
            Player.AddDiamond(DiamondCount, notify: false);
            EnergyCDManager.Instance.StartLifeNotConsumeCountDown(EnergyTime);
            Tasks.MoveOnToNextChapter();
        }
        var counters = RewardCounters.OfHub();
        EffectMoveManager.ShowLiveAnimation(EnergyImage, counters.Live);
        EffectMoveManager.ShowDiamondAnimation(DiamondImage, counters.Diamond, consume: false, Leave);
        After(HideDelay, () => Panel.FadeTo(0, FadeTime));
    }

    private void Leave()
    {
        EventManager.Instance.NotifyEvent(Constant.Event.UserDataDiamondChangeNotify);
        // Claim has moved the chapter on by now, so the story entered is the next one. The dialog
        // closes after one second at most: a curtain time of .6 closes it after .6, one of 1.5
        // after 1.
        Tasks.EnterStory();
        // It goes behind the closed curtain, however fast that is.
        After(MathF.Min(CloseDelay, StartUpTimes.Now.CurtainCloses), () => Close(ignoreFade: true));
    }

    private void Note(State state) => PrefsUtils.SetInt(StateKey, (int)(m_State = state));
}
