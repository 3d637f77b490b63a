namespace LumoGame;

/// <summary>The mall's page. What others ask of the building goes through here.</summary>
public sealed class DodOvavDialog : PanelDialog<DodOvavPanel>, IHubPage
{
    private bool comesBack, covered;
    private int productToShow;

    public sealed record Data(bool OpenMergeDirectly = false);

    public MainPageUI.BottomIconIndex Tab => MainPageUI.BottomIconIndex.DodOvav;

    /// <summary>Where the crown of a new store flies.</summary>
    public Vector2 LevelRewardTargetPosition => Panel.PendingDialogs.LevelRewardTargetPosition;

    /// <summary>Has the page made and painted while the player is still at home.</summary>
    public static void LoadAhead(Component home)
    {
        AssetUtility.LoadGameObjectAsync($"DialogPanel/{nameof(DodOvavPanel)}", callBack: null);
        home.Run(MallFloorStack.PaintAhead());
    }

    /// <summary>Keeps the street as it is for the player's return.</summary>
    public static void PrepareForMergeReturn() => KeepStreet();

    public static void PrepareForMainBottomSwitch() => KeepStreet();

    /// <summary>On the way straight to the merge board the page answers nothing.</summary>
    public void SetDirectMergeEntryInputBlocked(bool blocked) => Usable = !blocked;

    public bool TryOpenMergeEntry() => Panel.MergeButton.TryOpenMergeEntry();

    /// <summary>Shows the store that makes this product as soon as the dialog above has gone.</summary>
    public bool TryPrepareOrderProductNavigation(int productId)
    {
        if (!Panel.Navigation.CanNavigateToOrderProduct(productId)) return false;
        productToShow = productId;
        return true;
    }

    public void SetLevelButtonSortingOrder(int sortingOrder) =>
        Panel.PendingDialogs.SetLevelButtonSortingOrder(sortingOrder);

    public void ResetLevelButtonSortingOrder() => Panel.PendingDialogs.ResetLevelButtonSortingOrder();

    public void PlayLevelRewardReceived() => Panel.PendingDialogs.PlayLevelRewardReceived();

    protected override void OnOpen(object? userData)
    {
        comesBack = false;
        covered = UIManager.HasDialog();
        productToShow = 0;
        base.OnOpen(userData);
    }

    protected override void OnReveal()
    {
        base.OnReveal();
        Panel.Reveal();
        if (productToShow > 0) Panel.Navigation.TryStartOrderProductNavigation(productToShow);
        productToShow = 0;
    }

    // Dialogs lie in a group of their own, which tells the pages below nothing. One may lead on to the merge board.
    protected override void OnUpdate(float elapseSeconds, float realElapseSeconds)
    {
        var was = covered;
        covered = UIManager.HasDialog();
        if (was && !covered && UIForm is { Covered: false }) OnReveal();
    }

    protected override void OnClose(bool isShutdown, object? userData)
    {
        DirectMergeEntry.Finish();
        Panel.PrepareEnvironmentForClose(comesBack && !isShutdown);
        base.OnClose(isShutdown, userData);
    }

    private static void KeepStreet()
    {
        if (!UIManager.TryGetUIForm(UIFormType.DodOvavDialog, out DodOvavDialog? page)) return;
        page.comesBack = true;
        page.Panel.PrepareEnvironmentForClose(preserveForTemporaryReturn: true);
    }
}
