namespace Tools;

/// <summary>Finds out whether the player can get away from what is on the screen now.</summary>
internal sealed class WayOut(HeadlessHost host)
{
    /// <summary>Written in place of the acts, for a screen that is not meant to be left.</summary>
    public const string Stays = "stays";

    private const int MostTries = 40, MostStrokes = 20;
    private const float Answer = 1, Patience = 10, LongFrame = 1 / 20f;

    private readonly UIForm? form = PopupAnswers.Open.LastOrDefault()?.UIForm;
    private readonly object? scene = GameEntry.Procedure.CurrentProcedure;
    private readonly bool inLevel = TileEntryManager.InTileGame;
    private int serial;

    /// <summary>What is to be left; empty for a scene or a level.</summary>
    public string FormName => form?.Logic.Name.Replace("(Clone)", "") ?? "";

    /// <summary>The form to be left, or the scene where none is open.</summary>
    public string ScreenName => form is null ? $"{scene?.GetType().Name}" : FormName;

    private bool HasLeft =>
        form is not null ? GameEntry.UI.GetUIFormBySerial(serial) is null
        : inLevel ? !TileEntryManager.InTileGame
        : scene is ProcedureDressUpScene || GameEntry.Procedure.CurrentProcedure != scene;

    /// <summary>
    /// Follows the acts, or without any tries the back key and then every button. Tells what went wrong.
    /// </summary>
    public string? Try(string acts)
    {
        if (acts == Stays) return null;
        serial = form?.SerialId ?? 0;
        if (acts.Length > 0) Script.Play(host, acts);
        else if (form is null && inLevel) Script.Play(host, "quit");
        else TryEverything();
        return host.RunUntil(() => HasLeft, Patience) ? null : $"{form?.Logic.Name ?? "The scene"} can't be left.";
    }

    /// <summary>Whether the back key alone leads out; it may be needed several times.</summary>
    public bool TryBackKey()
    {
        serial = form?.SerialId ?? 0;
        for (var strokes = 0; strokes < MostStrokes && !HasLeft; strokes++)
        {
            host.PushKey(Key.Escape);
            host.RunUntil(() => HasLeft, Answer, LongFrame);
        }
        return HasLeft;
    }

    private void TryEverything()
    {
        var tried = new HashSet<Control>();
        for (var tries = 0; tries < MostTries && !HasLeft; tries++)
        {
            if (tries % 2 == 0) host.PushKey(Key.Escape);
            else host.PushTap(NextButton(tried) ?? new Vector2(host.App.Screen.Width, host.App.Screen.Height) / 2);
            host.RunUntil(() => HasLeft, Answer);
        }
    }

    private Vector2? NextButton(HashSet<Control> tried)
    {
        var buttons = host.App.Roots.SelectMany(root => root.FindAll<Button>()).Reverse();
        if (buttons.FirstOrDefault(button => Script.Answers(button.Node) && tried.Add(button)) is { } next)
            return HeadlessHost.MiddleOf(next.Node);
        tried.Clear();
        return null;
    }
}
