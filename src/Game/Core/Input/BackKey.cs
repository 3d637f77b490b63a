namespace LumoGame;

/// <summary>
/// Lets the back key (Escape) press the button beside it, whenever a tap could do so. A dialog with a single button needs
/// none: the key presses that.
/// </summary>
public sealed class BackKey : Component
{
    private static readonly PerGame<List<BackKey>> shown = new(() => []);

    /// <summary>Shares of the button's size. A bubble may cover the middle of what closes it.</summary>
    private static readonly Vector2[] Places = [new(.5f), new(.04f), new(.96f)];

    /// <summary>What the key does in place of the button's click.</summary>
    public Action? Instead { get; set; }

    /// <summary>It answers only where nothing else can, wherever it is drawn.</summary>
    public bool IsLastResort { get; set; }

    private bool CanBeTapped => Get<Button>() is { } button && Takes(button);

    /// <summary>Dialogs cover what lies behind them, so only the topmost can answer.</summary>
    public static void Press()
    {
        var keys = shown.Value;
        var key = keys.FindLast(static key => !key.IsLastResort && key.CanBeTapped);
        if (key is null && OnlyAnswer() is { } answer) answer.Click();
        else if ((key ?? keys.FindLast(static key => key.CanBeTapped)) is { } found)
            (found.Instead ?? found.Get<Button>()!.Click)();
    }

    // A price is never paid by a key that means "back".
    private static Button? OnlyAnswer() =>
        GameEntry.UI.GetForms<GuiForm>().Where(static form => form is BaseDialog or UICommonDialog)
            .MaxBy(static form => form.Depth) is { } dialog
        && dialog.Node.FindAll<Button>().FindAll(Takes) is [var only] && !only.Get<PriceButton>().Alive()
            ? only
            : null;

    private static bool Takes(Button button) =>
        button.Reacts && Array.Exists(Places, place => IsOnTopAt(button.Node, place));

    private static bool IsOnTopAt(Node node, Vector2 share) =>
        node.App.Pointer.TopAt(node.ToScreen(node.Rect.Lerp(share))) is { } top && top.IsUnder(node);

    protected override void OnEnabled() => shown.Value.Add(this);

    protected override void OnDisabled() => shown.Value.Remove(this);
}
