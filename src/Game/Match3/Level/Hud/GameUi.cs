namespace MatchGame.UI;

/// <summary>
/// What a level shows around its board: moves, goals, mascot and tools. It holds no rules; the scene tells it what to
/// show.
/// </summary>
public sealed partial class GameUi : Component, IEndsWithTry
{
    private const string TextLevel = "30317", TextMoves = "1090001", TextTime = "1090002";

    /// <summary>Less than the banner's height: the bar has a blank strip under its tools.</summary>
    private const float BannerLift = 42;

    private const float UselessTools = .4f;

    public SlidingBar topBar = null!, bottomBar = null!;
    public Label levelHeadlineText = null!, movesTitleText = null!, movesAmountText = null!, goalTitleText = null!;
    public GoalUi goalUi = null!;
    public Mascot mascot = null!;
    public GiftArea giftArea = null!;
    public BoosterBtn[] BottomBtns = [];
    public CanvasGroup bottomBtnRoot = null!;
    public Node movesPanel = null!, LeftMoveEffect = null!, vipIcons = null!;
    public Image UntouchTransform = null!;
    public Button TestButton = null!;

    /// <summary>The room between the bars.</summary>
    public Node boardArea = null!;

    // What differs between normal, hard and super hard levels, beside the skin.
    public LevelSkin skin = null!;
    public Image mascotWindow = null!;
    public Color[] windowColors = [], movesTopColors = [], movesBottomColors = [];

    /// <summary>While it is on, nothing of the display takes taps.</summary>
    public bool Untouch { get => UntouchTransform.Node.Active; set => UntouchTransform.Node.Active = value; }

    private static MatchGameScene Scene => MatchGameScene.Instance;

    public void HideBeforeEnterAnima()
    {
        topBar.Park();
        bottomBar.Park();
    }

    public void ShowEnterAnima()
    {
        UpdateBottomBarPos();
        topBar.SlideIn();
        bottomBar.SlideIn();
        TestButton.Node.Active = TestConfig.ShowTestButton;
        Untouch = false;
    }

    private void UpdateBottomBarPos() => bottomBar.Lift = AdManager.Instance.CanShowBanner() ? BannerLift : 0;

    public void ShowSuccessAnima()
    {
        topBar.SlideOut();
        bottomBar.SlideOut();
        Untouch = false;
    }

    /// <summary>Shows the level's number, and dresses the bars for its difficulty.</summary>
    public void UpdateTopbar(int level)
    {
        var theme = Scene.IsBonusLevel() ? LevelPosition.Normal : LevelPosition.Look(Scene.level.position);
        levelHeadlineText.Text = TextLevel.ToLocalizedString(level);
        var timed = Scene.level.limitType == LimitType.Time;
        movesTitleText.TextKey = timed ? TextTime : TextMoves;
        bottomBtnRoot.Alpha = timed ? UselessTools : 1;
        skin.Apply(theme);
        mascotWindow.Color = windowColors[theme];
        var digits = movesAmountText.Get<Gradient>()!;
        digits.TopColor = movesTopColors[theme];
        digits.BottomColor = movesBottomColors[theme];
    }

    public void RefreshBoosterButtons() => Array.ForEach(BottomBtns, static button => button.RefreshBtn());

    public void RefreshBoosterButtonsEffect(bool state) =>
        Array.ForEach(BottomBtns, button => button.RefreshEffect(state));

    public BoosterBtn GetBottomBooster(BoosterType type) => BottomBtns.First(button => button.boosterType == type);

    public void ControlBottomBtnEnable(bool enable) => bottomBtnRoot.Interactable = enable;

    public void ShowLeftMoveEffect(bool show) => LeftMoveEffect.Active = show;

    /// <summary>Marks the moves as those of a very good customer, until the level is left.</summary>
    public void ShowVipIcons() => vipIcons.Active = true;

    public void ShowBallon() => giftArea.PlayAnimation();

    public void PlayDog(DogState state, bool silent = false) => mascot.Play(state, silent);

    public void SetGoals(IReadOnlyList<CandyGoal> goals, int levelNum) => goalUi.SetGoals(goals, levelNum);

    public void UpdateGoals(MatchGameState state) => goalUi.UpdateGoals(state);

    public void UpdateGoal<T>(MatchGameState state) where T : CandyGoal
    {
        foreach (var element in goalUi.Elements.Where(static element => element.currentCandyGoal is T))
            element.UpdateGoal(state);
    }

    public void OnTryEnded()
    {
        OutOfMovesTrans.Active = EffectMask.Node.Active = vipIcons.Active = Untouch = false;
        ControlBottomBtnEnable(true);
    }

    protected override void OnCreated() => TestButton.Clicked.Add(DebugDialog.Show);
}
