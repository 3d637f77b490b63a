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
    public Button StartButton = null!, objSpinBtn = null!, objShopBtn = null!;
    public Button objPassBtn = null!, objPiggyBtn = null!, objFortuneBoostBtn = null!;

    private NotEnoughCoinDlgData data = new();

    private static UIComponent UI => GameEntry.UI;

    protected override void OnInit(object? userData)
    {
        base.OnInit(userData);
        LeadsTo(StartButton, () => data.OnClickStartBtn?.Invoke());
        LeadsTo(objShopBtn, static () =>
            UI.OpenUIForm(UIFormType.ShopDialog, new ShopDialog.Data { source_type = NoSource }));
        LeadsFromTasksTo(objPiggyBtn, static () => UI.OpenUIForm(UIFormType.PiggyBankDialog));
        LeadsFromTasksTo(objPassBtn, static () =>
            UI.OpenUIForm(UIFormType.AmorelSeasonUI, new AmorelSeasonDialog.Data(playAni: false, NoSource)));
        LeadsFromTasksTo(objSpinBtn, static () => LuckySpinManager.Instance.OpenUI(SpinSource.MoreCoins));
        LeadsFromTasksTo(objFortuneBoostBtn, static () => UI.OpenUIForm(UIFormType.FortuneBoostMainDialog));
    }

    protected override void OnOpen(object? userData)
    {
        base.OnOpen(userData);
        data = userData as NotEnoughCoinDlgData ?? new();
        (Button Way, bool IsOpen)[] ways =
        [
            (objPiggyBtn, PiggyBankManager.Instance.CanShowPiggyBankEntry()),
            (objFortuneBoostBtn, FortuneBoostManager.Instance.CanShowFortuneBoostEntry()),
            (objSpinBtn, LuckySpinManager.Instance is { IsSpinEnable: true, ProIsFull: false }),
            (objPassBtn, AmorelSeasonManager.Instance.ShowEntrance),
        ];
        foreach (var (way, isOpen) in ways) way.Node.Active = isOpen;
        objBottom.Active = data.isShowBottom && ways.Any(static way => way.IsOpen);
    }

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
