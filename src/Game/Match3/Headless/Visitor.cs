namespace MatchGame.Headless;

/// <summary>Somebody at the screen, who gets everywhere by taps.</summary>
public class Visitor
{
    private const float Patience = 15, Calm = .5f;

    private readonly Store store = new();

    public Visitor(Action<HeadlessHost>? launched = null, string situation = "") =>
        Board = new BoardHost(store, launched, situation);

    public BoardHost Board { get; private set; }

    public HeadlessHost Host => Board.Host;

    public MatchGameScene Scene => Board.Scene;

    /// <summary>Changes the running game by words of a situation, such as <c>later 2d</c>.</summary>
    public void Apply(string situation) => Board.Game.Apply(situation);

    public static bool Sees(UIFormType form) => GameEntry.UI.HasUIForm(form);

    public void Await(Func<bool> condition, string what) =>
        Expect(Host.RunUntil(condition, Patience), $"Never came: {what}\n{UIManager.GetAllDialogsState()}");

    public void Await(UIFormType form) => Await(() => Sees(form), form.ToString());

    public Node Find(UIFormType form, string name) => GameEntry.UI.GetUIForm(form)!.Node.Descendant(name)!;

    /// <summary>
    /// Waits until the button stands still and answers, and taps it. Every tap is a double tap, as nothing may happen
    /// twice.
    /// </summary>
    public void Press(UIFormType form, string button, int taps = 2)
    {
        Await(() => Sees(form) && Find(form, button).Get<Button>()!.Reacts, button);
        Host.Run(Calm);
        Host.Tap(Find(form, button), taps);
    }

    public void PressLevelButton() => Press(UIFormType.MainPageUI, "3MatchBtn");

    /// <summary>From the start dialog to a board that waits for a tap.</summary>
    public void PressPlay()
    {
        Press(UIFormType.LevelGoalDialog, "PlayButton");
        Await(() => TileEntryManager.InTileGame && Scene.CheckProcedure(GameProcedure.Playing), "the level");
        Host.Run(1);
    }

    public void StartLevel()
    {
        PressLevelButton();
        PressPlay();
    }

    public void FollowLesson() => Await(() =>
    {
        if (Sees(UIFormType.BoosterUseGuideDialog)) Press(UIFormType.BoosterUseGuideDialog, "Face");
        if (Scene.guideManager.currentStepData is not { } step) return !Scene.GetFlag(Flag.OnCandyGuide);
        var cell = Scene.GetXYByIndex(step.swapTileIndexA);
        Host.Run(Calm);
        if (step.WantsTap) Board.Play(cell.x, cell.y);
        else Host.Tap(Scene.guideManager.candyGuideTips!.continueBtnObj.Node);
        return false;
    }, "the end of the lesson");

    public Outcome PlayLevel()
    {
        FollowLesson();
        var outcome = new Bot(Board, seed: 1).PlayToEnd();
        Expect(outcome.Faults.Count == 0, $"{string.Join('\n', outcome.Faults)}\n{Board.Text}\n{Scene.RaisedFlags}");
        return outcome;
    }

    /// <summary>Plays with a single move left.</summary>
    public void RunOutOfMoves()
    {
        FollowLesson();
        Scene.currentLimit = 1;
        Expect(!PlayLevel().Won, "One move has won the level.");
        Await(UIFormType.MatchGameAddStepDialog);
    }

    public void GiveUp()
    {
        RunOutOfMoves();
        // The offer can't be closed while it adds the bonus of a level that was lost often.
        Host.Run(2);
        Leave(UIFormType.MatchGameAddStepDialog, "CloseButton");
    }

    public void QuitLevel()
    {
        Scene.OpenQuitGameDialog();
        Leave(UIFormType.QuitGameDialog, "ConfirmButton");
        AwaitHome();
    }

    /// <summary>Each page of what leaving would cost takes a press of its own.</summary>
    private void Leave(UIFormType form, string button) => Await(() =>
    {
        if (Sees(form) && Find(form, button).Get<Button>()!.Reacts) Press(form, button);
        return !Sees(form);
    }, $"the end of {form}");

    /// <summary>Waits for the end of the rewards at home, tapping away what a milestone shows.</summary>
    public void AwaitHome() => Await(() =>
    {
        if (Sees(UIFormType.PurchaseSuccessDialogExp)) Host.Tap(Find(UIFormType.PurchaseSuccessDialogExp, "GetButton"));
        else if (GameEntry.UI.IsRewardShown()) Board.Game.Play("open-packs");
        foreach (var novelty in (UIFormType[])[UIFormType.IntroduceDialog, UIFormType.NewTileTipsDialog])
        {
            if (!Sees(novelty)) continue;
            Press(novelty, "TapToContinueBtn");
            Await(() => !Sees(novelty), "the end of the flights");
        }
        return !TileEntryManager.InTileGame && TileEntryManager.Instance!.IsDialogCheckDone;
    }, "home");

    /// <summary>
    /// Does the first open task with that look, counted from 1, and tells how many lines were said about it.
    /// </summary>
    public int DoTask(int look = 1)
    {
        const UIFormType Hub = UIFormType.MainPageUI;
        if (!Sees(UIFormType.TaskDialog)) Press(Hub, "TaskBtn");
        Press(UIFormType.TaskDialog, "Button");
        Await(() => !Sees(UIFormType.TaskDialog), "the start of the task");
        var (road, lines) = (((MainPageUI)GameEntry.UI.GetUIForm(Hub)!).Tasks, 0);
        if (road.SkinView.IsOpen)
        {
            Board.Game.Play($"look {look}");
            var locked = IAPLockTaskHelper.IsLockItem(road.SkinView.Chosen!.Id);
            Press(Hub, locked ? "IapAdDiamondConfirmBtn" : "IapNormalConfirmBtn");
            if (locked) Press(UIFormType.IAPTaskUnlockDialogExp3, "DiamondBtn");
        }
        for (; ; lines++)
        {
            Await(() => !road.IsBusy || Sees(UIFormType.TaskFeedBack), "the end of the task");
            if (!road.IsBusy) return lines;
            Press(UIFormType.TaskFeedBack, "TapArea");
        }
    }

    /// <summary>Starts a new game on what the last one has saved.</summary>
    protected void Launch(string situation = "") => Board = new BoardHost(store, situation: situation);

    private static void Expect(bool right, string complaint)
    {
        if (!right) throw new InvalidOperationException(complaint);
    }
}
