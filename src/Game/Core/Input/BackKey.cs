namespace LumoGame;

/// <summary>Lets the back key (Escape) press the button beside it, whenever a tap could do so.</summary>
public sealed class BackKey : Component
{
    private static readonly PerGame<List<BackKey>> shown = new(() => []);

    /// <summary>Shares of the button's size. A bubble may cover the middle of what closes it.</summary>
    private static readonly Vector2[] Places = [new(.5f), new(.04f), new(.96f)];

    /// <summary>What the key does in place of the button's click.</summary>
    public Action? Instead { get; set; }

    /// <summary>It answers only where nothing else can, wherever it is drawn.</summary>
    [LayoutSetting]
    public bool IsLastResort { get; set; }

    private bool CanBeTapped => Get<Button>() is { Reacts: true } && Array.Exists(Places, IsOnTopAt);

    /// <summary>Dialogs cover what lies behind them, so only the topmost can answer.</summary>
    public static void Press()
    {
        var keys = shown.Value;
        var found = keys.FindLast(static key => !key.IsLastResort && key.CanBeTapped)
            ?? keys.FindLast(static key => key.IsLastResort && key.CanBeTapped);
        if (found is not null) (found.Instead ?? found.Get<Button>()!.Click)();
    }

    private bool IsOnTopAt(Vector2 share) =>
        Node.App.Pointer.TopAt(Node.ToScreen(Node.Rect.Lerp(share))) is { } top && top.IsUnder(Node);

    protected override void OnEnabled() => shown.Value.Add(this);

    protected override void OnDisabled() => shown.Value.Remove(this);
}
