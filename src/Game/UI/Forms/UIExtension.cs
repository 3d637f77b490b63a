namespace LumoGame;

/// <summary>Opens, finds and closes forms by their ids.</summary>
public static partial class UIExtension
{
    private const int Priority = 50;
    private const string TextShopClosed = "30338";
    private const string BuiltinForms = AssetTable.RESOURCE_ASSETS_PATH,
        PackedForms = AssetTable.ART_RESOURCE_ASSETS_PATH + "Dialog/";

    private static readonly IReadOnlyList<int> RewardForms =
        [(int)UIFormType.PurchaseSuccessDialogExp, (int)UIFormType.DecorationPackRewardDialog,
            (int)UIFormType.ChestRewardDialog];

    public static int? OpenUIForm(this UIComponent uiComponent, UIFormType formId, object? userData = null,
        bool isEnQueue = true, bool jumpTheQueue = false, Action? answered = null) =>
        uiComponent.OpenUIForm((int)formId, userData, isEnQueue, jumpTheQueue, answered);

    /// <summary>
    /// Returns the serial id of the opened form, -1 when it has to wait for another exclusive dialog, and nothing when
    /// it is refused.
    /// </summary>
    /// <param name="answered">
    /// Comes when the player closes the form. What is shown only once is marked here: a window that is closed over it,
    /// or while it waits, must not lose it.
    /// </param>
    public static int? OpenUIForm(this UIComponent uiComponent, int formId, object? userData = null,
        bool isEnQueue = true, bool jumpTheQueue = false, Action? answered = null)
    {
        if (IsShut(formId) || GameEntry.DataTable.Row<DRUIForm>(formId) is not { } row) return null;
        // A guide may come while a page is opened for it, so what it points at decides whether it disturbs.
        var request = new SingleUIInfo(formId, userData)
        {
            IsUnasked = formId == (int)UIFormType.NewUserGuideUI
                ? NewPlayerGuideUI.IsOfHub(userData)
                : uiComponent.OpensUnasked,
            Answered = answered,
        };
        // The player is looking at it just now.
        if ((request.IsUnasked || answered is not null) && uiComponent.ShowedUIInfo.Exists(IsSame)) return null;
        // What she opens herself need not come unasked as well.
        if (!request.IsUnasked) uiComponent.CacheUIInfo.RemoveAll(waiting => waiting.IsUnasked && IsSame(waiting));
        if (isEnQueue && (request.IsUnasked || row.Mutex && uiComponent.IsFloorTaken()))
        {
            if (!uiComponent.CacheUIInfo.Exists(IsSame))
                uiComponent.CacheUIInfo.Insert(jumpTheQueue ? 0 : uiComponent.CacheUIInfo.Count, request);
            return -1;
        }
        if (AssetTable.AssetInfoByAssetID(formId) is not { } asset) return null;
        var assetName = GetUIFormAssetName(row, asset);
        if (!row.AllowMultiInstance && uiComponent.HasUIForm(assetName)) return null;
        return uiComponent.OpenUIForm(
            assetName, GroupOf(row), Priority, row.PauseCoveredUIForm, userData, formId, answered);

        // Several guides may wait in the one overlay that shows them.
        bool IsSame(SingleUIInfo other) => !row.AllowMultiInstance && other.uiType == formId
            && (formId != (int)UIFormType.NewUserGuideUI || Equals(other.userData, userData));
    }

    /// <summary>
    /// For what comes late, and belongs to wherever the player is by then: it waits only for the dialog that is open.
    /// </summary>
    public static void OpenNext(this UIComponent uiComponent, UIFormType formId, object? userData) =>
        uiComponent.CacheUIInfo.Add(new SingleUIInfo((int)formId, userData));

    /// <summary>
    /// Opens a form that has no id, by its layout's name and above everything else, unless it is open already.
    /// </summary>
    public static void OpenOnce(this UIComponent uiComponent, string name, object? userData = null)
    {
        var assetName = AssetUtility.GetUIPrefab(name);
        if (!uiComponent.HasUIForm(assetName))
            uiComponent.OpenUIForm(assetName, UIGroups.Over, Priority, userData: userData);
    }

    // The shop is shut without purchases; the console can shut forms that stand in the way of a test.
    private static bool IsShut(int formId)
    {
        if (formId == (int)UIFormType.ShopDialog && !IAPManager.IAPEnable)
        {
            UIManager.ToastLocalized(TextShopClosed);
            return true;
        }
        if (formId == (int)UIFormType.DebugDialog) return !DebugDialog.CanOpen;
        return DebugDialog.UITesting && (UIFormType)formId is UIFormType.TaskFeedBack or UIFormType.ScoreGuideUI
            or UIFormType.StoryCharacterDirSystemUI;
    }

    /// <summary>An exclusive dialog or a reward is shown.</summary>
    public static bool IsFloorTaken(this UIComponent uiComponent) =>
        uiComponent.HasMutexUI() || uiComponent.IsRewardShown();

    public static bool IsRewardShown(this UIComponent uiComponent) => RewardForms.Any(uiComponent.IsExist);

    private static string GroupOf(DRUIForm row) => $"{row.UIGroupName}-{row.UIResolution}";

    /// <summary>Whether an exclusive dialog is shown. A form without a row is none.</summary>
    public static bool HasMutexUI(this UIComponent uiComponent) =>
        uiComponent.ShowedUIInfo.Exists(i => GameEntry.DataTable.Row<DRUIForm>(i.uiType) is { Mutex: true });

    public static string GetUIFormAssetName(DRUIForm uiForm, AssetInfo assetInfo) =>
        uiForm.IsAssetBundle && assetInfo.ProjectPath.StartsWith(BuiltinForms, StringComparison.Ordinal)
            ? PackedForms + assetInfo.Name
            : assetInfo.ProjectPath;

    public static bool HasUIForm(this UIComponent uiComponent, UIFormType formId, string? uiGroupName = null) =>
        uiComponent.HasUIForm((int)formId, uiGroupName);

    public static bool HasUIForm(this UIComponent uiComponent, int formId, string? uiGroupName = null) =>
        uiComponent.GetUIForm(formId, uiGroupName).Alive();

    public static GuiForm? GetUIForm(this UIComponent uiComponent, UIFormType formId, string? uiGroupName = null) =>
        uiComponent.GetUIForm((int)formId, uiGroupName);

    /// <summary>The open form of that id, in any group or in one; none while it waits or is closed.</summary>
    public static GuiForm? GetUIForm(this UIComponent uiComponent, int formId, string? uiGroupName = null)
    {
        if (GameEntry.DataTable.Row<DRUIForm>(formId) is not { } row
            || AssetTable.AssetInfoByAssetID(formId) is not { } asset)
            return null;
        var assetName = GetUIFormAssetName(row, asset);
        var form = string.IsNullOrEmpty(uiGroupName)
            ? uiComponent.GetUIForm(assetName)
            : uiComponent.GetUIGroup(uiGroupName)?.GetUIForm(assetName);
        return form?.Logic as GuiForm;
    }

    public static void CloseUIForm(this UIComponent uiComponent, UIFormType formId) =>
        uiComponent.CloseUIForm((int)formId);

    /// <summary>Tells that the form is to close, whether it is open or not, and closes it.</summary>
    public static void CloseUIForm(this UIComponent uiComponent, int formId)
    {
        var form = uiComponent.GetUIForm(formId);
        EventManager.Instance.NotifyEvent(Constant.Event.TryCloseDialog, (UIFormType)formId);
        if (form.Alive()) uiComponent.CloseUIForm(form);
    }

    public static void CloseUIForm(this UIComponent uiComponent, GuiForm uiForm)
    {
        if (uiForm.UIForm is { } form) uiComponent.CloseUIForm(form);
    }
}
