/*
 * Sends the player on to a level, to the shop, or to any ICoinSource that is open. The sources are
 * made once with the dialog, and OnInit binds their buttons once. Each OnOpen then takes the
 * caller's data and only shows or hides those buttons. Every one of these ways closes the dialog
 * first and acts afterwards.
 */
namespace LumoGame;

public sealed class NotEnoughCoinDlgData
{
    public Action? OnClickStartBtn;
    public bool isShowBottom = true;
}

/// <summary>Points a player with an empty purse to a level, and to whatever else has coins just now.</summary>
public sealed class NotEnoughCoinDialog : BaseDialog
{
    private const int NoSource = -1;

    public Node objBottom = null!;
    public Button StartButton = null!, objShopBtn = null!;

    private readonly IReadOnlyList<ICoinSource> sources = PlugIns.Make<ICoinSource>();
    private NotEnoughCoinDlgData data = new();

    private static UIComponent UI => GameEntry.UI;

    protected override void OnInit(object? userData)
    {
        base.OnInit(userData);
        // Reads data at the tap and not here, because OnOpen replaces it at each opening.
        LeadsTo(StartButton, () => data.OnClickStartBtn?.Invoke());
        LeadsTo(objShopBtn, static () =>
            UI.OpenUIForm(UIFormType.ShopDialog, new ShopDialog.Data { source_type = NoSource }));
        foreach (var source in sources) LeadsFromTasksTo(ButtonOf(source), source.Open);
    }

    protected override void OnOpen(object? userData)
    {
        base.OnOpen(userData);
        data = userData as NotEnoughCoinDlgData ?? new();
        foreach (var source in sources) ButtonOf(source).Node.Active = source.IsOpen;
        // The bottom part needs both the caller's consent and at least one open source.
        objBottom.Active = data.isShowBottom && sources.Any(static source => source.IsOpen);
    }

    /// <summary>
    /// Each source's button must exist below objBottom, or binding it in OnInit throws.
    /// </summary>
    private Button ButtonOf(ICoinSource source) => objBottom.Descendant(source.Button)!.Get<Button>()!;

    private void LeadsTo(Button button, Action go) => button.Clicked.Add(() =>
    {
        Close(ignoreFade: true);
        go();
    });

    // These dialogs would wait for as long as the task list is open.
    private void LeadsFromTasksTo(Button button, Action go) => LeadsTo(button, () =>
    {
        UI.CloseUIForm(UIFormType.TaskDialog);
        go();
    });
}
