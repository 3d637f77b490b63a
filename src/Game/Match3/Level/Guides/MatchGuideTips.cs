namespace MatchGame.UI;

/// <summary>
/// One step of a lesson: the screen darkens around what it is about, the mascot speaks, a finger shows where to tap.
/// </summary>
public sealed class MatchGuideTips : Component, IPointerPress
{
    private const float ShowDelay = .5f, AutoCloseTime = 6, FadeTime = .25f, HoleMargin = 4, PanelRim = 11;
    private const float FromTheSide = 72;

    public MultiRect multiRect = null!;
    public Node contentObj = null!, front = null!, dialogTrans = null!, tail = null!, finger = null!, arrow = null!;
    public Button skipBtnObj = null!, continueBtnObj = null!;
    public Label guideText = null!;

    /// <summary>
    /// The room that the text box keeps from cells above or below it, and from the arrow to the top bar.
    /// </summary>
    public float gapOverCells, gapUnderCells, gapUnderBar;

    /// <summary>The room that the text box's tail keeps from its round corners.</summary>
    public float tailMargin;

    private OwnedTimer? autoClosing;

    public GuideStepData stepData { get; private set; } = null!;

    public bool IsShown => contentObj.Active;

    private static MatchGameScene Scene => MatchGameScene.Instance;

    /// <summary>A step that follows another darkness comes at once, so that the screen stays dark.</summary>
    public void SetData(GuideStepData step, bool atOnce)
    {
        stepData = step;
        // Open settings would hold the board, and could not be closed any more.
        Scene.topBarUI.CloseMenu();
        if (atOnce) Show();
        else After(ShowDelay, Show);
    }

    /// <summary>Only catches taps, until the next step replaces it.</summary>
    public void ShowWait()
    {
        contentObj.Active = false;
        Scene.HideHighlightTile();
    }

    /// <summary>Lets the darkness fade, and removes itself.</summary>
    public void Leave()
    {
        autoClosing?.Cancel();
        front.Active = multiRect.TakesTaps = Get<Image>()!.TakesTaps = false;
        if (IsShown) multiRect.FadeTo(0, FadeTime).Ease(Ease.InQuad).OnComplete(Node.Destroy);
        else Node.Destroy();
    }

    /// <summary>A tap in the wrong place makes what should be tapped call for attention.</summary>
    public void OnPointerDown(PointerEvent e)
    {
        var wanted = stepData.WantsTap ? finger : continueBtnObj.Node;
        if (wanted.Scale == 1) wanted.PunchScale(new Vector2(.3f), .4f, vibrato: 4);
    }

    protected override void OnCreated()
    {
        skipBtnObj.Clicked.Add(static () => Scene.guideManager.EndGuide(true));
        continueBtnObj.Clicked.Add(static () => Scene.guideManager.NextGuide());
    }

    // The board finds its new place first.
    protected override void OnRectChanged()
    {
        if (IsShown) After(0, Arrange);
    }

    private void Show()
    {
        contentObj.Active = true;
        skipBtnObj.Node.Active = stepData.showSkipBtn;
        continueBtnObj.Node.Active = stepData.showContinueBtn;
        guideText.Text = Text();
        Scene.GuideHighlightTile(stepData.highlightTiles);
        Arrange();
        multiRect.DimTo(1, FadeTime);
        dialogTrans.PopIn();
        finger.PopIn(FadeTime);
        continueBtnObj.Node.PopIn(ShowDelay);
        SoundManager.instance.PlaySound("help-open");
        if (stepData.autoClose) autoClosing = After(AutoCloseTime, static () => Scene.guideManager.EndGuide(true));
    }

    private string Text()
    {
        var text = stepData.guideTipsNum.Length > 0
            ? Node.App.Words.Get(stepData.guideTipsNum, stepData.facts)
            : stepData.guideTips;
        return Goals().LastOrDefault() is { } goal ? text.Replace("{0}", $"{goal.GetRemainAmount()}") : text;
    }

    private IEnumerable<GoalUiElement> Goals()
    {
        var panel = Scene.gameUi.goalUi;
        IEnumerable[] kinds =
        [
            stepData.obstacleTypes, stepData.movableBlockTypes, stepData.coverTypes, stepData.specialBlockTypes,
            stepData.candyColors, stepData.collectableTypes, stepData.elementTypes,
        ];
        return kinds.SelectMany(static list => list.Cast<Enum>()).Select(panel.GetGoalUiElement)
            .Prepend(stepData.collectCoinGoal ? panel.GetGoalUiElement<CollectCoinGoal>() : null)
            .OfType<GoalUiElement>();
    }

    private void Arrange()
    {
        var cells = stepData.highlightTiles.Where(static index => index < Scene.tilePositions.Count)
            .Select(CellBox).ToList();
        var inBar = Goals().Select(goal => goal.Node.Parent!.BoundsIn(Node).Grow(HoleMargin)).ToList();
        if (stepData.showMoves) inBar.Add(Scene.gameUi.movesPanel.BoundsIn(Node).Grow(-PanelRim));
        multiRect.Clear();
        foreach (var hole in cells.Concat(inBar)) multiRect.AddRect(hole);
        finger.Active = stepData.WantsTap;
        if (stepData.WantsTap) PointAt(stepData.swapTileIndexB);
        arrow.Active = cells.Count == 0 && inBar.Count > 0;
        if (arrow.Active) arrow.LocalPosition = new Vector2(inBar[0].Center.X, inBar[0].Y);
        SetGuideDialog(cells, ceiling: inBar.Count > 0 ? inBar.Min(static hole => hole.Y) : Node.Rect.Max.Y);
    }

    /// <summary>The hand comes from below, unless it would hide the obstacle that the lesson is about.</summary>
    private void PointAt(int index)
    {
        var below = index + Scene.level.width;
        var hides = stepData.highlightTiles.Contains(below) && Scene.tiles[below] is not Candy;
        (finger.LocalPosition, finger.LocalAngle) = (CellBox(index).Center, hides ? FromTheSide : 0);
    }

    /// <summary>
    /// Close over the cells; under them when it would hide something bright there. Without cells, under the top bar.
    /// </summary>
    private void SetGuideDialog(List<Box> cells, float ceiling)
    {
        var half = dialogTrans.Height / 2;
        var buttonRoom = stepData.showContinueBtn ? continueBtnObj.Node.Height : 0;
        var y = Scene.gameUi.boardArea.BoundsIn(Node).Max.Y - gapUnderBar - half;
        tail.Active = false;
        if (cells.Count > 0)
        {
            var focus = cells.Aggregate(static (all, cell) => all.Union(cell));
            var over = focus.Max.Y + gapOverCells + buttonRoom + half;
            var fitsOver = over + half <= ceiling;
            y = fitsOver ? over : Math.Max(focus.Y - gapUnderCells - half, Node.Rect.Y + buttonRoom + half);
            tail.Active = fitsOver && !stepData.showContinueBtn;
            HangTail(focus.Center.X);
        }
        dialogTrans.LocalPosition = new Vector2(0, y);
    }

    /// <summary>Over the cells, or at the box's last straight piece, bent towards them.</summary>
    private void HangTail(float target)
    {
        var farthest = dialogTrans.Width / 2 - tailMargin;
        var x = Math.Clamp(target, -farthest, farthest);
        tail.LocalPosition = tail.LocalPosition with { X = x };
        tail.LocalScale = new Vector2(target > x ? -1 : 1, 1);
    }

    private Box CellBox(int index)
    {
        var (middle, half) = (Scene.tilePositions[index], new Vector2(MatchGameScene.tileW, MatchGameScene.tileH) / 2);
        return Box.Around([Scene.BoardToInterface(middle - half, Node), Scene.BoardToInterface(middle + half, Node)]);
    }
}
