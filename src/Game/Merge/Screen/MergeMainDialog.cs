using Merge;

namespace LumoGame;

/// <summary>
/// The merge board's page. It opens over the building, which goes once the board stands, and comes back when the player
/// leaves.
/// </summary>
public sealed class MergeMainDialog : PanelDialog<MergeMainPanel>, IHubPage
{
    /// <summary>The building has made room, and is owed to the player.</summary>
    private bool leadsBack;

    /// <param name="SourceFloorView">The floor in the building from which the player comes.</param>
    /// <param name="SourceRect">The button that was tapped.</param>
    /// <param name="SourceContentRoot">The building.</param>
    public sealed record Data(DRDodOvavFloor FloorConfig, DodOvavFloor? SourceFloorView, Node? SourceRect,
        Node? SourceContentRoot);

    public MainPageUI.BottomIconIndex Tab => MainPageUI.BottomIconIndex.DodOvav;

    /// <summary>Has the page made and painted while the player still looks at the building.</summary>
    public static void LoadAhead()
    {
        GameEntry.Resource.LoadAsset(AssetUtility.GetAsset($"DialogPanel/{nameof(MergeMainPanel)}.prefab"), null);
        GameEntry.Resource.WhenIdle(static () => MergeManager.LoadBoardConfig(DodOvavManager.Instance.CurrentFloorId));
    }

    /// <summary>Closes the board for another page; the building stays away.</summary>
    public static void CloseForMainBottomSwitch()
    {
        if (!UIManager.TryGetUIForm(UIFormType.MergeMainDialog, out MergeMainDialog? board)) return;
        board.leadsBack = false;
        board.Close(ignoreFade: true);
    }

    /// <summary>The board stands where the building was seen.</summary>
    public void OnMergePanelEnterFinished()
    {
        DirectMergeEntry.Finish();
        if (leadsBack || !UIManager.CheckHasUIForm(UIFormType.DodOvavDialog)) return;
        leadsBack = true;
        DodOvavDialog.PrepareForMergeReturn();
        GameEntry.UI.CloseUIForm(UIFormType.DodOvavDialog);
    }

    protected override void OnOpen(object? userData)
    {
        leadsBack = false;
        base.OnOpen(userData);
    }

    protected override void OnClose(bool isShutdown, object? userData)
    {
        DirectMergeEntry.Finish();
        Panel.Leave();
        // The building comes first, or else the hub would believe itself at home for a moment.
        if (leadsBack && !isShutdown && !UIManager.CheckHasUIForm(UIFormType.DodOvavDialog))
            GameEntry.UI.OpenUIForm(UIFormType.DodOvavDialog, isEnQueue: false);
        leadsBack = false;
        base.OnClose(isShutdown, userData);
    }
}
