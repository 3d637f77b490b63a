namespace LumoGame;

/// <summary>Lets the back key (Escape) press the button beside it, whenever a tap could do so.</summary>
public sealed class BackKey : Component
{
    private static readonly PerGame<List<BackKey>> shown = new(() => []);

    /// <summary>What the key does in place of the button's click.</summary>
    public Action? Instead { get; set; }

    private bool CanBeTapped =>
        Get<Button>() is { Reacts: true } && Node.App.Pointer.TopAt(Node.ToScreen(Node.Rect.Center)) is { } top
            && top.IsUnder(Node);

    /// <summary>Dialogs cover what lies behind them, so only the topmost can answer.</summary>
    public static void Press()
    {
        if (shown.Value.FindLast(static key => key.CanBeTapped) is { } found)
            (found.Instead ?? found.Get<Button>()!.Click)();
    }

    protected override void OnEnabled() => shown.Value.Add(this);

    protected override void OnDisabled() => shown.Value.Remove(this);
}
