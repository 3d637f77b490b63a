namespace LumoGame;

public static partial class UIManager
{
    private const int TabLift = 50;
    private const string AddButton = "AddBtn";

    private static readonly PerGame<HubLock> Lock = new(() => new HubLock());

    private sealed class HubLock
    {
        public readonly HashSet<object> Holders = new(ReferenceEqualityComparer.Instance);

        public bool Checking;
    }

    // Forms that fill the screen like pages; the first one that is open names the hub's tab.
    private static readonly UIFormType[] Pages =
    [
        UIFormType.StoryCharacterDirSystemUI, UIFormType.TileThemeDialog, UIFormType.WeeklyCompetitionDialog,
        UIFormType.DodOvavCollectionDialog, UIFormType.MergeMainDialog, UIFormType.DodOvavDialog,
        UIFormType.DodOvavComingSoonDialog, UIFormType.DodOvavFloorComingSoonDialog,
        UIFormType.DodOvavNewStorePreviewDialog, UIFormType.DodOvavCoinUnlockFloorDialog,
    ];

    private static readonly UIFormType[] MallModals =
    [
        UIFormType.DodOvavTalkGuideDialog, UIFormType.DodOvavPaperGuideDialog,
        UIFormType.DodOvavFirstFloorItemGuideDialog, UIFormType.DodOvavFloorTipsDialog,
        UIFormType.DodOvavProsperityLevelDialog, UIFormType.DodOvavProsperityTipsDialog,
        UIFormType.DodOvavProsperityUpgradeDialog, UIFormType.DodOvavFloorUnlockAddProsperityDialog,
        UIFormType.DodOvavUnlockFloorItemDialog, UIFormType.DodOvavProductionAccelerateDialog,
        UIFormType.DodOvavFloorComingSoonDialog, UIFormType.DodOvavNewStorePreviewDialog,
        UIFormType.DodOvavCoinUnlockFloorDialog,
    ];

    public static bool ShowMainUITop(int sortingOrder, int itemIndex) =>
        WithHub(hub => hub.HighlightTopBarItem(sortingOrder, itemIndex));

    /// <summary>Lowers every cell of the top bar, whatever the index.</summary>
    public static bool HideMainUITop(int itemIndex) => WithHub(hub => hub.RemoveHighlightTopBar());

    public static bool ShowMainUITopAddBtn(bool show, int itemIndex)
    {
        if (!TryGetMainUITop(itemIndex, out var item) || item.Descendant(AddButton) is not { } button) return false;
        button.Active = show;
        return true;
    }

    public static bool TryGetMainUITop(int itemIndex, [NotNullWhen(true)] out Node? rectTransform) =>
        (rectTransform = TryGetMainPageUI(out var hub) ? hub.GetTopBarItem(itemIndex) : null).Alive();

    public static void SetMainBottomRedHint(MainPageUI.BottomIconIndex index, bool red) =>
        WithHub(hub => hub.SetBottomRedHint(index, red));

    public static Button? GetMainBottomBtn(MainPageUI.BottomIconIndex index) =>
        TryGetMainPageUI(out var hub) ? hub.GetBottomBtn(index) : null;

    public static void RefreshTownletEntry()
    {
        if (TownletEntry.Instance is { } entry) entry.Refresh();
    }

    private static bool WithHub(Action<MainPageUI> act)
    {
        if (!TryGetMainPageUI(out var hub)) return false;
        act(hub);
        return true;
    }

    /// <summary>
    /// Selects the hub's tab that belongs to the open page. Runs after every change of a form's depth.
    /// </summary>
    public static void CheckMainMenu()
    {
        // Selecting a tab moves canvases, which may lead back here.
        if (Lock.Value.Checking || !UI.Alive() || !TryGetMainPageUI(out var hub)) return;
        Lock.Value.Checking = true;
        try
        {
            RefreshBottomInteraction(hub);
            if (Pages.Select(p => UI.GetUIForm(p)).FirstOrDefault(f => f.Alive()) is { } page) Select(hub, page);
            else if (!hub.HasPendingBottomPageRequest) hub.SelectBottomIcon(MainPageUI.BottomIconIndex.Home, 1);
        }
        finally
        {
            Lock.Value.Checking = false;
        }
    }

    public static void CheckMainMenu(GuiForm dialog) => WithHub(hub => Select(hub, dialog));

    private static void Select(MainPageUI hub, GuiForm dialog)
    {
        var order = dialog.Depth - hub.Depth + TabLift;
        if (dialog is IUnderHubBar page) hub.SelectBottomIcon(page.Tab, order);
        else hub.SelectBottomIcon(MainPageUI.BottomIconIndex.Home, 1);
    }

    /// <summary>Keeps the hub's bottom bar off until the same owner releases it, whoever else asks for it.</summary>
    public static void HoldMainBottom(object owner)
    {
        if (Lock.Value.Holders.Add(owner)) WithHub(RefreshBottomInteraction);
    }

    public static void ReleaseMainBottom(object owner)
    {
        if (Lock.Value.Holders.Remove(owner)) WithHub(RefreshBottomInteraction);
    }

    /// <summary>Switches the hub's bottom bar, which stays off as long as anybody else needs that.</summary>
    public static void SetMainBottomInteraction(bool isInteractable)
    {
        if (isInteractable) ReleaseMainBottom(Lock);
        else HoldMainBottom(Lock);
    }

    // It is also off under the dialogs of the mall.
    private static void RefreshBottomInteraction(MainPageUI hub) =>
        hub.SetBottomInteraction(Lock.Value.Holders.Count == 0 && !HasOpenDodOvavModalDialog());

    private static bool HasOpenDodOvavModalDialog() =>
        UI.Alive() && (MallModals.Any(CheckHasUIForm)
            || (CheckHasUIForm(UIFormType.PurchaseSuccessDialogExp) || CheckHasUIForm(UIFormType.ChestRewardDialog))
            && (CheckHasUIForm(UIFormType.DodOvavDialog) || CheckHasUIForm(UIFormType.MergeMainDialog)));
}

/// <summary>A form that leaves the hub's bottom bar in sight, and the tab that it belongs to.</summary>
public interface IUnderHubBar
{
    MainPageUI.BottomIconIndex Tab { get; }
}

/// <summary>A form that fills the screen as a page of the home hub.</summary>
public interface IHubPage : IUnderHubBar;
