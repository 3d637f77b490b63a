/*
 * Dialogs of the sweet machine, on a base that wires the buttons and puts a kind's look on machine
 * and dialog. OnInit adds the click handlers; each OnOpen then fills in the texts from the manager
 * or from the data passed in. The closing dialog and the piece dialog accept a Data record with a
 * kind and a callback, and fall back on the running round without one. Their callback runs on
 * closing, but not on a shutdown.
 */
namespace LumoGame;

/// <summary>What the dialogs of the sweet machine share. Each has those of the buttons that its layout holds.</summary>
public abstract class CollectDialog : BaseDialog
{
    public CollectMachine Machine = null!;
    public Button? PlayButton, RulesButton, OkButton;

    protected static TileCollectManager Collect => TileCollectManager.Instance;

    protected override void OnInit(object? userData)
    {
        base.OnInit(userData);
        if (PlayButton.Alive()) PlayButton.Clicked.Add(PlayGame);
        if (OkButton.Alive()) OkButton.Clicked.Add(OnCloseButton);
        if (RulesButton.Alive())
            RulesButton.Clicked.Add(static () => GameEntry.UI.OpenUIForm(UIFormType.LuckyGatheringUITipsDialog));
    }

    /// <summary>
    /// Machine.Show dyes only what lies below the machine, so the rest of the dialog is dyed here.
    /// Dye cuts a sprite's name at the colon before it compares, so a second pass over the same
    /// pictures gives the same result.
    /// </summary>
    protected void UpdateTheme(CollectKind kind, bool empty = false)
    {
        Machine.Show(kind, empty);
        kind.Dye(Node);
    }

    /// <summary>
    /// The closing is handed over as a callback and not done here. The name passed is that of the
    /// invitation, whichever dialog holds the button.
    /// </summary>
    private void PlayGame() =>
        ThreeMatchUtils.LeaveForLevel(nameof(LuckyGatheringDialog), () => Close(ignoreFade: true));
}

/// <summary>Invites to a round.</summary>
public sealed class LuckyGatheringDialog : CollectDialog
{
    private const string TextInvitation = "30597";

    public Label tipsText = null!;
    public CountdownLabel Timer = null!;

    protected override void OnOpen(object? userData)
    {
        base.OnOpen(userData);
        UpdateTheme(Collect.Kind);
        tipsText.Text = TextInvitation.ToLocalizedString(Collect.Kind.Name);
        // The delegate reads the time left at each call. While the first round has no end time it
        // gives the full five days, 432000 seconds.
        Timer.Follow(() => Collect.HasLeftTime());
    }
}

/// <summary>Tells how far a round has come, and whether the machine is empty or the time was over.</summary>
public sealed class LuckyGatheringOverDialog : CollectDialog
{
    public sealed record Data(CollectKind Kind, int StepsDone, Action? closeAction = null);

    private const string TextSoldOut = "1018101", TextThanks = "30618", TextTimeUp = "1018103", TextNext = "1018104";

    public Label Headline = null!, overText = null!, maxLevel = null!;

    private Action? closeAction;

    protected override void OnOpen(object? userData)
    {
        base.OnOpen(userData);
        var data = userData as Data ?? new Data(Collect.Kind, Collect.StepsDone);
        var soldOut = data.StepsDone >= Collect.MaxStep;
        UpdateTheme(data.Kind, empty: soldOut);
        Headline.TextKey = soldOut ? TextSoldOut : TextTimeUp;
        overText.Text = (soldOut ? TextThanks : TextNext).ToLocalizedString(data.Kind.Name);
        maxLevel.Text = $"{data.StepsDone}";
        closeAction = data.closeAction;
    }

    protected override void OnClose(bool isShutdown, object? userData)
    {
        // Runs before the base class closes the dialog, so the callback must not count on that
        // being done.
        if (!isShutdown) closeAction?.Invoke();
        base.OnClose(isShutdown, userData);
    }
}

/// <summary>The rules: pieces go into the machine, and the machine fills the bar.</summary>
public sealed class LuckyGatheringUITipsDialog : CollectDialog
{
    private const string TextRules = "30926";

    public Label Rules = null!;
    public Image[] Finds = [];
    public CollectProgressBar Progress = null!;

    protected override void OnOpen(object? userData)
    {
        base.OnOpen(userData);
        UpdateTheme(Collect.Kind);
        Rules.Text = TextRules.ToLocalizedString(Collect.Kind.Name);
        foreach (var find in Finds) find.Sprite = Collect.Kind.Icon;
        // The bar in the rules is no sample: it stands at the player's own count.
        Progress.UpdateInfo();
    }
}

/// <summary>Shows a kind's piece, the round's own unless told, until a tap or for five seconds.</summary>
public sealed class LuckyGatheringTipsDialog : CollectDialog
{
    public sealed record Data(CollectKind Kind, Action? closeCallBack = null);

    private const float Stay = 5;

    public Label itemNameText = null!, itemDescText = null!;

    private Sequence? stay;
    private Action? closeCallBack;

    protected override void OnOpen(object? userData)
    {
        base.OnOpen(userData);
        var data = userData as Data ?? new Data(Collect.Kind);
        UpdateTheme(data.Kind);
        // The name is written to stand inside a sentence.
        var name = data.Kind.Name;
        // Needs a name of at least one character, as name[0] throws on an empty one.
        itemNameText.Text = char.ToUpperInvariant(name[0]) + name[1..];
        itemDescText.Text = data.Kind.LineKey is "" ? "" : data.Kind.LineKey.ToLocalizedString();
        stay = DelayAction(Stay, OnCloseButton);
        closeCallBack = data.closeCallBack;
    }

    protected override void OnClose(bool isShutdown, object? userData)
    {
        // If the dialog closes before the five seconds are over, the pending call must go, or it
        // would press the close button of a closed dialog.
        stay?.Kill();
        if (!isShutdown) closeCallBack?.Invoke();
        base.OnClose(isShutdown, userData);
    }
}
