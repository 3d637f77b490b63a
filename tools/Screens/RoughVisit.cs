namespace Tools;

/// <summary>Lets a <see cref="RoughPlayer"/> loose on a screen, and then looks for the way back to the next level.</summary>
internal sealed class RoughVisit
{
    private const string LevelButton = "3MatchBtn";
    private const int MostTries = 250;
    private const float Fading = 1.5f, Look = .6f;

    /// <summary>The buttons that lead out of a level or a page, the most direct first.</summary>
    private static readonly string[] Exits = ["BtnHome", "ConfirmButton", "leaveBtn", "settingBtn", "HomeBtn"];

    private readonly Func<GameHost> game;
    private readonly RoughPlayer player;

    public RoughVisit(Func<GameHost> game, Action<string> restart, int seed) =>
        (this.game, player) = (game, new RoughPlayer(game, restart, seed));

    public List<string> Diary => player.Diary;

    private HeadlessHost Host => game().Host;

    private bool IsHome => !TileEntryManager.InTileGame && !ScreenOrder.IsVeiled && Answering(LevelButton).Alive();

    /// <summary>Tells what went wrong. It stops early once the log has had an error.</summary>
    public string? Make(int acts, Func<bool> hasFailed)
    {
        for (var act = 0; act < acts && !hasFailed(); act++)
        {
            player.Act();
            if (Disorder() is { } fault) return fault;
        }
        for (var tries = 0; tries < MostTries && !hasFailed(); tries++)
        {
            Diary.Add($"[{ScreenOrder.OpenForms()}] homeward:");
            if (Disorder() is { } fault) return fault;
            if (StaysHome() && LevelButtonWorks()) return null;
            StepHomeward(tries);
        }
        return hasFailed() ? null : $"No way leads to the next level from [{ScreenOrder.OpenForms()}].";
    }

    private string? Disorder() => ScreenOrder.Debt()
        ?? (Host.RunUntil(() => ScreenOrder.Fight() is null, Fading, RoughPlayer.Frame) ? null : ScreenOrder.Fight());

    private bool StaysHome() => IsHome && !Host.RunUntil(() => !IsHome, Fading, RoughPlayer.Frame * 3);

    private bool LevelButtonWorks()
    {
        Tap(Answering(LevelButton)!);
        return Host.RunUntil(() => !IsHome, Fading, RoughPlayer.Frame);
    }

    private void StepHomeward(int tries)
    {
        if (GameEntry.Procedure.IsCurrent<ProcedureStory>() && tries % 4 == 0) Follow("read", 60);
        else if (TileEntryManager.InTileGame && tries % 8 == 0) Follow("lesson", 5);
        else if (tries % 4 != 3 && Exits.Select(Answering).FirstOrDefault(node => node.Alive()) is { } exit) Tap(exit);
        else if (tries % 2 == 0) player.Escape();
        else if (tries % 6 == 5) player.Tap(player.AnyPoint(), "nothing");
        else player.TapControl(1);
        player.Wait(Look);
    }

    /// <summary>Plays an act for a while; it need not come to its end.</summary>
    private void Follow(string act, float seconds)
    {
        var end = Host.App.Clock.RealNow + seconds;
        Script.Play(Host, act, RoughPlayer.Frame, () => Host.App.Clock.RealNow > end);
    }

    private Node? Answering(string name) => Host.App.AllShown(name).FirstOrDefault(Script.Answers);

    private void Tap(Node node) => player.Tap(HeadlessHost.MiddleOf(node), node.Name);
}
