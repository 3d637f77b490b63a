/*
 * Opens the chapter's task list and holds what its other halves share: the source for the logs,
 * the running animation and the hub's models. OnOpen first lets the chapter switch, then fills the
 * rows, the guide, the offer and the progress bar. Taps and row animations set starting and
 * IsPlayingAnimation, which OnCloseButton obeys and OnOpen resets. A chapter found complete opens
 * its gift and closes the list again.
 */
using static LumoGame.NewPlayerGuideStep;

namespace LumoGame;

public sealed class TaskDlgData
{
    /// <summary>
    /// Where the list was opened from, for the logs of showing and tapping.
    /// </summary>
    public string source = "";
    public bool AutoUnLockNewStory;
}

/// <summary>
/// The chapter's list of things to do. A tap here only starts a task; it is paid for when it is done.
/// </summary>
public sealed partial class TaskDialog : BaseDialog
{
    public const int MaxCellCount = 2;

    private const float GuideDelay = .3f;

    public Label TitleLab = null!;
    public TaskProgress TaskProgressView = null!;
    public Node BoxImage = null!, GiftOpen = null!;
    public TaskShopItem taskShopItem = null!;

    private TaskDlgData data = new();

    /// <summary>Something runs that the close button must not cut short.</summary>
    private bool IsPlayingAnimation;

    private static DressUpManager Tasks => DressUpManager.Instance;

    private static UserProxy Player => ProxyManager.userProxy;

    public override void OnBoughtLate() => ShowOffer();

    public override void OnTurned() => ShowOffer();

    protected override void OnOpen(object? userData)
    {
        base.OnOpen(userData);
        data = userData as TaskDlgData ?? new TaskDlgData();
        IsPlayingAnimation = false;
        starting = null;
        // Must come before the chapter is read below, since it may switch to another one or find
        // that the chapter has ended.
        Tasks.CheckNeedSwitchTaskList(autoShowChangeFinishScene: false, autoEnterStory: true);
        if (Tasks.HasChapterEnded)
        {
            Close(ignoreFade: true);
            return;
        }
        var chapter = Tasks.CurrentConfigModel;
        TitleLab.Text = chapter.taskTitleText is "" ? "" : chapter.taskTitleLocalId.ToLocalizedString();
        ShowCells();
        GuideSoon(TaskItemClick, NewPlayerGuideUI.ShowTaskItemGuide1);
        TLog.todo_list_show(data.source);
        ShowOffer();
        // Last, because the bar is drawn without animation and reports back within this call: in a
        // finished chapter the gift opens and the list closes before OnOpen returns.
        ShowProgress(chapter);
    }

    protected override void OnClose(bool isShutdown, object? userData)
    {
        slide?.Kill();
        // The coins have only flown for show; they are paid with the look.
        if (!isShutdown && starting is not null && UIManager.TryGetMainPageUI(out var hub))
            hub.CoinCurrentCell.Refresh();
        // Cleared only now, as the test above still needs it.
        starting = null;
        base.OnClose(isShutdown, userData);
    }

    protected override void OnCloseButton()
    {
        // Closing while coins fly would clear starting, and the tapped task would never start.
        if (!IsPlayingAnimation && starting is null) AnimaClose();
    }

    protected override void OnAppPaused(bool paused)
    {
        base.OnAppPaused(paused);
        if (!paused) ATTManager.Instance.ReadAnswer();
    }

    private void ShowProgress(DressUpChapterConfigModel chapter)
    {
        // Only a chapter with exactly one row and no finishing scene has no gift; its bar is
        // simply shown full, with the opened box.
        var hasGift = chapter.hasChapterFinishScene || chapter.Rows.Count() != 1;
        BoxImage.Active = hasGift;
        GiftOpen.Active = !hasGift;
        if (!hasGift) TaskProgressView.Show(1);
        else
            TaskProgressView.RefreshUI(Animation: false, finished =>
            {
                if (!finished) return;
                // The gift leaves from where it stands once the dialog has its full size.
                Node.KillTweens(complete: true);
                ChapterCompleteRewardDialog.Open(BoxImage.WorldPosition);
                AnimaClose();
            });
    }

    /// <summary>
    /// Called again after a late purchase and after a turn. The item is hidden when buying is off,
    /// for an ad user, or when no offer fits.
    /// </summary>
    private void ShowOffer()
    {
        var offer = IAPManager.IAPEnable && !AdRoasManger.Instance.IsAdUser ? FirstOffer() : null;
        taskShopItem.Node.Active = offer is not null;
        if (offer is not null) taskShopItem.RefreshUI(offer);
    }

    private static DRShop? FirstOffer() => ShopManager.Instance.FeatureOffers
        .Where(static offer => offer.IsForTasks).Select(static offer => offer.Row)
        .FirstOrDefault(static row => row is not null);

    /// <summary>
    /// Both conditions are tested after the delay, for by then the form may no longer be usable or
    /// the step may be done.
    /// </summary>
    private void GuideSoon(int step, Action show) => After(GuideDelay, () =>
    {
        if (Usable && Player.CheckNewUserGuideStatus(step, Dimen1, Dimen2)) show();
    });
}
