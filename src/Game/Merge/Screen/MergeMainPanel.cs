/*
 * Ties the merge board's session to the parts of the page around it. OnOpen picks the floor,
 * dresses the parts, opens the session and starts the entrance, with input blocked until
 * NotifyEnterFinished. From then on events drive the page: reserve changes go to the gift button,
 * busy changes to the blocks, and the level-up event to LevelUpShow. Leave undoes all this and can
 * be reached both when the dialog closes and when the panel is disabled, so isOpen lets it run
 * once for each opening.
 */
using Merge;

namespace LumoGame;

/// <summary>The merge board with its floor above it. It only brings its parts together.</summary>
public sealed class MergeMainPanel : DialogPanel
{
    private const float BubbleCheckTime = 1;
    private const int FirstStoreId = DodOvavManager.DefaultCollectingFloorId, BoardOpenedStep = 4;

    /// <summary>Where the board stands, seven cells wide and six high.</summary>
    public Node Viewport = null!;

    public Node Blocker = null!, Orders = null!;
    public Button BackButton = null!;
    public DodOvavMergePassEntry PassEntry = null!;
    public MergeEntrance Entrance = null!;
    public FloorPreview Preview = null!;
    public KeeperTalk Keeper = null!;
    public FloorSteps Steps = null!;
    public MergeGiftButton Gift = null!;
    public LevelUpShow LevelUp = null!;
    public FloorFinish Finish = null!;
    public PassInvitation Invitation = null!;
    public FirstMergesLesson Lesson = null!;

    private MergeItemOverlayView overlay = null!;
    private bool isOpen;

    public MergeInputBlocks Blocks { get; private set; } = null!;

    /// <summary>The floor that is being built; none while the page is closed.</summary>
    public DRDodOvavFloor? Floor { get; private set; }

    /// <summary>None without a board.</summary>
    public IMergeShopCommands? Commands { get; private set; }

    private static DodOvavManager Mall => DodOvavManager.Instance;

    private static MergeManager Manager => MergeManager.Instance;

    /// <summary>
    /// Leave stops exactly these, so a new part has to be listed here or its tweens and routines
    /// may outlive the page.
    /// </summary>
    private IReadOnlyList<MergePart> Parts =>
        [Lesson, Invitation, Entrance, LevelUp, Keeper, Finish, Gift, Steps, Preview];

    public override void OnOpen(object? userData)
    {
        isOpen = true;
        Mall.TryInit();
        var source = userData as MergeMainDialog.Data;
        // The floor handed over by the caller wins over the mall's current one. If there is
        // neither, the page opens without a board and the entrance still plays.
        Floor = source?.FloorConfig ?? (Mall.TryGetCurrentFloorConfig(out var current) ? current : null);
        PassEntry.Refresh(Floor?.Id ?? 0);
        Blocks.Set(MergeInputBlockReason.EnterTransition, true);
        if (Floor is not null)
        {
            // Dressing comes before the session, because Gift.Dress empties the reserve that
            // OpenMergeSession then fills.
            RefreshMergeUI(Floor);
            OpenMergeSession(Floor);
        }
        Entrance.PlayEnter(source, NotifyEnterFinished);
    }

    /// <summary>The board was left, in whatever way.</summary>
    public void Leave()
    {
        if (!isOpen) return;
        isOpen = false;
        StopTimers();
        // The parts stop while Floor and Commands are still set, since their routines and delayed
        // calls read them.
        foreach (var part in Parts) part.Stop();
        UnbindMergeCommands();
        Manager.HideShopSession();
        // Also clears reasons whose owner was cut off, such as LevelUpPresentation after
        // LevelUpShow.Stop.
        Blocks.Reset();
        Floor = null;
    }

    public void Close()
    {
        // Not lifted on its own here; the reset in Leave clears it.
        Blocks.Set(MergeInputBlockReason.Closing, true);
        Dissolve.Begin();
        Dialog.Close(ignoreFade: true);
    }

    /// <summary>A full floor has a store to open in place of gifts to unpack.</summary>
    public void RefreshStoreOpeningState()
    {
        var full = Mall.IsCurrentMaxProgress();
        // Depends on the lesson as well as the progress, so it has to be refreshed when either
        // changes.
        BackButton.Node.Active = !full && !Blocks.HasLesson;
        Gift.Node.Active = Orders.Active = !full;
        Finish.Show(full);
    }

    protected override void OnCreated()
    {
        // Made here because OnOpen and the parts use the blocks from the first opening on.
        Blocks = new MergeInputBlocks(Blocker, PassEntry);
        Blocks.Freed += Invitation.SchedulePassDialogCheck;
        overlay = MergeItemOverlayView.Make(Node);
        overlay.SetReserveTarget(Gift.Picture.Node);
        BackButton.Clicked.Add(Close);
    }

    protected override void OnEnabled() =>
        EventManager.Instance.AddEventListener(Constant.Event.OnDodOvavMergeLevelUp, OnDodOvavMergeLevelUp);

    protected override void OnDisabled()
    {
        EventManager.Instance.RemoveEventListener(Constant.Event.OnDodOvavMergeLevelUp, OnDodOvavMergeLevelUp);
        // Covers a panel that is switched off without its dialog closing; after an ordinary Leave
        // it does nothing.
        Leave();
    }

    private void RefreshMergeUI(DRDodOvavFloor floor)
    {
        Preview.BuildFloorPreview(floor);
        Steps.RefreshProgressItems(floor);
        Gift.Dress(floor);
        RefreshStoreOpeningState();
    }

    private void OpenMergeSession(DRDodOvavFloor floor)
    {
        // On failure Commands stays null, and the gift button then ignores taps.
        if (!Manager.OpenShopSession(floor, Viewport, overlay, out var commands)) return;
        Commands = commands;
        commands.ReserveItemsChanged += Gift.OnReserveItemsChanged;
        commands.PanelInteractionBlockStateChanged += OnPanelInteractionBlockStateChanged;
        // The events tell only of later changes, so the present reserve and busy state are read
        // once by hand.
        Gift.OnReserveItemsChanged(commands.GetReserveItemsViewData());
        OnPanelInteractionBlockStateChanged(commands.IsPanelInteractionBlocked);
        // Runs until StopTimers in Leave.
        Every(BubbleCheckTime, Manager.CheckBubbleExpiration, realTime: true);
        Mall.TryReportFloorStarted(floor);
        if (floor.Id == FirstStoreId && !Manager.IsMergeNewPlayerGuideCompleted)
            Mall.TryReportGuideStep(BoardOpenedStep);
    }

    private void UnbindMergeCommands()
    {
        // Null when no session was opened. The handlers must come off before the reference is
        // dropped, or the old board would go on calling this page.
        if (Commands is null) return;
        Commands.ReserveItemsChanged -= Gift.OnReserveItemsChanged;
        Commands.PanelInteractionBlockStateChanged -= OnPanelInteractionBlockStateChanged;
        Commands = null;
    }

    private void NotifyEnterFinished()
    {
        // The board takes input and the building is put away before the enter block is lifted, so
        // the player cannot act on a page that is half in place.
        Manager.SetInputEnabled(true);
        ((MergeMainDialog)Dialog).OnMergePanelEnterFinished();
        Blocks.Set(MergeInputBlockReason.EnterTransition, false);
        LevelUp.PayOwed();
        Lesson.TryStartOrResumeMergeGuide();
        // If a lesson has just begun, KeeperTalk holds the greeting back and tries again every
        // half second.
        Keeper.ShowMergeShopkeeperEntryDialogue();
        Invitation.RequestDailyPassDialog();
    }

    private void OnPanelInteractionBlockStateChanged(bool busy) =>
        Blocks.Set(MergeInputBlockReason.GameplayPresentation, busy);

    private void OnDodOvavMergeLevelUp(object?[]? args)
    {
        // Takes the progress from the mall, not from the event's arguments. Floor is null while
        // the page is closed, so a late event starts no show.
        if (Floor is not null) LevelUp.Play(Mall.CurrentProgress);
    }
}
