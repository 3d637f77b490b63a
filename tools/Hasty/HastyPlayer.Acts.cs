namespace Tools;

// What her hands do. Each player has habits of her own, for every fault wants others to show.
internal sealed partial class HastyPlayer
{
    private const int Boards = 1009;
    private const float HintTime = 4, LongestFall = 3, Blink = .05f, LongestFrame = .1f;

    private readonly MoveChooser moves;
    private readonly float longestPause;
    private readonly int longestBurst;
    private readonly bool lovesSpecials, onlyTaps;
    private readonly List<string> acts = [];
    private Cell lastTap;

    /// <summary>Takes a seat before a level, or before a mixed board of that number.</summary>
    public HastyPlayer(BoardHost board, int number, int seed)
    {
        this.board = board;
        this.number = number;
        this.seed = seed;
        chance = new Random(seed * Boards + number);
        // Who always plays well hits the clouds, and never sees one grow.
        moves = new MoveChooser(chance) { ErrorRate = OneIn(5) ? .25 : 1 };
        longestPause = chance.Next(1, 4) / 3f;
        // Two quick taps find what a long burst hides.
        longestBurst = OneIn(4) ? 10 : 3;
        lovesSpecials = !OneIn(3);
        onlyTaps = OneIn(2);
    }

    /// <summary>What she has done since the board rested last, with the pauses between.</summary>
    public string LastActs => string.Join(", ", acts);

    private bool OneIn(int times) => chance.Next(times) == 0;

    private void Burst()
    {
        acts.Clear();
        for (var left = chance.Next(1, longestBurst + 1); left > 0 && !HasLeft && !Scene.IsGameFinish(); left--)
        {
            if (lovesSpecials && OneIn(2)) TapSpecial();
            else Act();
            if (OneIn(3)) AwaitLanding();
            else Wait(OneIn(4) ? 0 : longestPause * chance.NextSingle());
        }
    }

    private void Act()
    {
        Action act = chance.Next(onlyTaps ? 76 : 100) switch
        {
            < 45 => TapMove,
            < 57 => () => Tap(lastTap),
            < 70 => TapSpecial,
            < 76 => TapAnywhere,
            < 88 => UseTool,
            < 90 => () => Wait(HintTime),
            < 92 => Resize,
            < 95 => OpenMenu,
            < 97 => TakeGift,
            < 98 => LookAway,
            _ => Escape,
        };
        act();
    }

    private void TapMove()
    {
        if (moves.Choose(Scene) is { } cell) Tap(cell);
    }

    private void TapSpecial()
    {
        var specials = Scene.tiles.FindAll(MatchGameScene.IsSpecialCandy);
        if (specials.Count == 0) TapMove();
        else Tap(specials[chance.Next(specials.Count)]!.pos);
    }

    private void TapAnywhere() => Tap(Scene.GetXYByIndex(chance.Next(Scene.tiles.Count)));

    /// <summary>Taps a piece where it is seen now, or where it will land.</summary>
    private void Tap(Cell cell)
    {
        lastTap = cell;
        acts.Add($"tap {cell.x} {cell.y}");
        var at = OneIn(2) && Scene.GetTile(cell.x, cell.y) is { } piece
            ? piece.Node.WorldPosition
            : Scene.GetPosition(cell.x, cell.y);
        board.Host.Tap(Scene.mainCamera.WorldToScreen(at));
    }

    private void Wait(float seconds)
    {
        acts.Add($"{seconds:0.000} s");
        board.Host.Run(seconds);
    }

    /// <summary>Just before the last pieces land, a tap outlasts the turn that it falls into.</summary>
    private void AwaitLanding()
    {
        var start = board.App.Clock.Now;
        board.Host.Run(Blink);
        board.Host.RunUntil(() => Scene.tilePathDic.Values.All(static path => path.GetNowIndex() <= 1)
            && !Scene.GetFlags(Flag.BlockDropItemFlags), LongestFall);
        acts.Add($"{board.App.Clock.Now - start:0.000} s");
    }

    private void UseTool()
    {
        var tools = BoosterHelper.boosterTypeForGameBottom;
        var tool = tools[chance.Next(tools.Count)];
        if (BoosterHelper.GetStock(tool) == 0) BoosterHelper.AddAmount(tool, Tools, "test", notify: true);
        acts.Add($"{tool}");
        board.Host.Tap(Scene.gameUi.GetBottomBooster(tool).Node);
        if (OneIn(2)) Wait(longestPause * chance.NextSingle());
        TapAnywhere();
    }

    private void Resize()
    {
        acts.Add("resize");
        board.App.Screen.Fit(chance.Next(600, 900), chance.Next(1300, 1700));
    }

    /// <summary>The menu, or its question whether she wants to leave; both are closed after the burst.</summary>
    private void OpenMenu()
    {
        acts.Add("menu");
        // Behind its veil no tap and no key asks a second time.
        if (UIManager.CheckHasUIForm(UIFormType.QuitGameDialog)) return;
        if (OneIn(3)) Scene.OpenQuitGameDialog();
        else Scene.topBarUI.OnSettingBtnClick();
    }

    private void TakeGift()
    {
        acts.Add("gift");
        BoosterHelper.AddFreeBoardBooster(gifts[chance.Next(gifts.Length)]);
        Scene.PlaceNewBoardBoosters();
    }

    private void LookAway()
    {
        acts.Add("pause");
        board.App.Pause(true);
        board.Host.Step(LongestFrame);
        board.App.Pause(false);
    }

    private void Escape()
    {
        acts.Add("escape");
        board.Host.PushKey(Key.Escape);
        board.Host.Step();
    }
}
