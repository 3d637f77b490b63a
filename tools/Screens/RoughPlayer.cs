namespace Tools;

/// <summary>Does whatever comes to mind, faster than anybody expects. The same seed does the same things.</summary>
internal sealed class RoughPlayer(Func<GameHost> game, Action<string> restart, int seed)
{
    /// <summary>Time between acts passes in long frames, which is cheap and also how a slow device lives.</summary>
    public const float Frame = 1 / 30f;

    private static readonly float[] ShortWaits = [0, 0, .05f, .1f, .2f, .35f, .5f, .5f, .8f], Gaps = [0, .1f, .25f];
    private static readonly string[] Absences = ["10m", "2h", "13h", "1d", "3d", "8d", "40d"];
    private static readonly string[] Tongues = ["English", "German", "Japanese", "Thai", "Russian"];
    private static readonly (int Width, int Height)[] Sizes = [(375, 812), (450, 800), (360, 800), (900, 700)];

    private readonly Random chance = new(seed);

    /// <summary>What was done, each act with the forms that were open before it.</summary>
    public List<string> Diary { get; } = [];

    private HeadlessHost Host => game().Host;

    private App App => Host.App;

    private static bool IsAtBoard => TileEntryManager.InTileGame
        && MatchGameScene.Instance is { IsAtRest: true, guideManager.currentStepData: null } scene
        && scene.CheckProcedure(GameProcedure.Playing) && !GameEntry.UI.GetForms<BaseDialog>().Any();

    /// <summary>The first of these that is shown and answers.</summary>
    public Node? Answering(params string[] names) => names.SelectMany(App.AllShown).FirstOrDefault(Script.Answers);

    public void Act()
    {
        Diary.Add($"[{ScreenOrder.OpenForms()}]");
        Action act = chance.Next(100) switch
        {
            < 25 when IsAtBoard => EndLevel,
            < 20 when Answering("PlayButton", "3MatchBtn") is { } onward => () => Tap(onward),
            < 42 => () => TapControl(1),
            < 56 => () => TapControl(chance.Next(2, 4)),
            < 62 => TapTwoControls,
            < 72 => () => Tap(AnyPoint(), "nothing"),
            < 81 => Escape,
            < 85 => Drag,
            < 93 => () => Wait(OneOf([1, 2, 3, 6])),
            < 95 => Resize,
            < 98 => StayAway,
            _ => Kill,
        };
        act();
        Wait(OneOf(ShortWaits));
    }

    /// <summary>Taps one of the controls that answer, or anywhere if none does.</summary>
    public void TapControl(int times)
    {
        var (pixel, name) = AnyControl();
        var gap = OneOf(Gaps);
        for (var tap = 0; tap < times; tap++)
        {
            if (tap > 0) Wait(gap);
            Tap(pixel, name);
        }
    }

    public void Tap(Node node) => Tap(HeadlessHost.MiddleOf(node), node.Name);

    public void Tap(Vector2 pixel, string name)
    {
        Note($"tap {name} at {pixel.X:0} {pixel.Y:0}");
        Host.Tap(pixel);
    }

    public void Escape()
    {
        Note("Escape");
        Host.PushKey(Key.Escape);
        Host.Step();
    }

    public void Wait(float seconds)
    {
        if (seconds > 0) Note($"wait {seconds}");
        Host.Run(seconds, Frame);
    }

    public Vector2 AnyPoint() => App.Screen.Pixels * new Vector2(chance.NextSingle(), chance.NextSingle());

    /// <summary>Plays acts of a script for a while; they need not come to their end.</summary>
    public void Follow(string acts, float seconds)
    {
        Note(acts);
        var end = App.Clock.RealNow + seconds;
        Script.Play(Host, acts, Frame, () => App.Clock.RealNow > end);
    }

    // Blind taps would seldom get to the end of a level, where most features have their say.
    private void EndLevel() => Follow(chance.Next(4) == 0 ? "moves 1, play 1" : "win-at-once", OneOf([1, 3, 10]));

    // Both are chosen before either has had its effect.
    private void TapTwoControls()
    {
        foreach (var (pixel, name) in new[] { AnyControl(), AnyControl() }) Tap(pixel, name);
    }

    private (Vector2 Pixel, string Name) AnyControl()
    {
        Node[] nodes =
        [
            .. App.Roots.SelectMany(root => root.FindAll<Control>()).Select(control => control.Node)
                .Where(Script.IsWithinReach),
        ];
        if (nodes.Length == 0) return (AnyPoint(), "nothing");
        var node = OneOf(nodes);
        return (HeadlessHost.MiddleOf(node), node.Name);
    }

    private void Drag()
    {
        Note("drag");
        Host.Drag(AnyPoint(), AnyPoint());
    }

    private void Resize()
    {
        var (width, height) = OneOf(Sizes);
        Note($"size {width}x{height}");
        App.Screen.Fit(width, height);
    }

    private void StayAway()
    {
        var absence = $"later {OneOf(Absences)}";
        Note(absence);
        App.Pause(true);
        new Situation(absence).ApplyNow();
        App.Pause(false);
    }

    private void Kill()
    {
        var situation = OneOf(["", $"later {OneOf(Absences)}", $"language {OneOf(Tongues)}"]);
        Note($"restart {situation}");
        restart(situation);
    }

    private T OneOf<T>(T[] choices) => choices[chance.Next(choices.Length)];

    private void Note(string deed) => Diary[^1] += $" {deed},";
}
