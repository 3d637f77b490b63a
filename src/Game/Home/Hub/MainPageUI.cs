namespace LumoGame;

/// <summary>The home hub. It stays open during a level, with its panels slid away.</summary>
public sealed partial class MainPageUI : GuiForm
{
    public enum MainFormStatus { Home, DressUp }

    public Button SettingBtn = null!, TestButton = null!;

    private readonly HashSet<object> inputHolders = new(ReferenceEqualityComparer.Instance);

    /// <summary>The scene that the hub was entered from.</summary>
    public int OpenfromSceneId { get; private set; } = -1;

    /// <summary>The player came back from a won level.</summary>
    public bool WinFormCandyGameScene { get; set; }

    public bool WinFromCandyScene { get; set; }

    protected override void OnInit(object? userData)
    {
        GameEntry.UI.CloseUIForm(UIFormType.BuyBoosterDialog);
        base.OnInit(userData);
        SettingBtn.Clicked.Add(ClickSettingDialog);
        TestButton.Clicked.Add(DebugDialog.Show);
        ThreeMatchBtn.Get<Button>()!.Clicked.Add(ClickThreeMatchBtn);
        JoinFeatures();
        RememberPanels();
    }

    protected override void OnOpen(object? userData)
    {
        base.OnOpen(userData);
        if (userData is ProcedureBase procedure) OpenfromSceneId = procedure.LastSceneId;
        if (OpenfromSceneId == GameEntry.Config.GetInt(Constant.Config.StoryScene)) UIManager.CheckMainMenu();
        OpenEvents();
        inputHolders.Clear();
        Canvas.TakesTaps = true;
        SetCoinEnableUpdateState(true);
        ShowMainUI(true, false);
        HandleDialogShow(false, false);
        TLog.main_page_enter();
        AdManager.Instance.HideBanner();
    }

    protected override void OnClose(bool isShutdown, object? userData)
    {
        if (!isShutdown) hooks.Closed.Tell();
        base.OnClose(isShutdown, userData);
    }

    /// <summary>Lets taps pass the hub by until the same owner releases it, whoever else holds it.</summary>
    public void HoldInput(object owner)
    {
        inputHolders.Add(owner);
        Canvas.TakesTaps = false;
    }

    public void ReleaseInput(object owner)
    {
        inputHolders.Remove(owner);
        Canvas.TakesTaps = inputHolders.Count == 0;
    }

    public void ClickSettingDialog() => GameEntry.UI.OpenUIForm(UIFormType.SettingUI);

    public void TryShowTestButton() => TestButton.Node.Active = GameUtil.ShowDebugDialog();
}
