/*
 * Shows a task's looks as a row of cells and turns taps into calls on TaskRoad. RefreshSkinView
 * opens the bar, a tap sets Chosen and calls Road.Try, and Confirm or Cancel hides the bar before
 * Keep or Withdraw runs. The task field is the guard: Hide clears it while the bar still slides
 * out, so taps in that time do nothing.
 */
namespace LumoGame;

/// <summary>The bar of a task's looks: a tap tries one on, the tick keeps it.</summary>
public sealed class TaskSkinView : Component
{
    private const string SlideIn = "In", SlideOut = "Out";
    private const int FirstTask = 1;

    public Label Title = null!;
    public Button SkinViewCancelBtn = null!, IapNormalConfirmBtn = null!, IapAdDiamondConfirmBtn = null!;
    public HomeTaskSkinCell TaskSkinCell = null!;
    public Node CellContain = null!;

    private readonly SlotList<HomeTaskSkinCell> cells = new();

    /// <summary>None while the bar is away, or on its way out.</summary>
    private DressUpSectionModel? task;

    public bool IsOpen => task is not null && Node.ActiveInTree;

    public IEnumerable<HomeTaskSkinCell> Cells => cells;

    /// <summary>
    /// Null until something is worn or tapped; it keeps its value after the bar has closed.
    /// </summary>
    public DRSkins? Chosen { get; private set; }

    private TaskRoad Road => Node.FindUp<TaskRoad>()!;

    public void RefreshSkinView(DressUpSectionModel entry, List<DRSkins> looks, DRSkins? worn, bool canCancel)
    {
        task = entry;
        Chosen = worn;
        Node.Active = true;
        Title.Text = entry.Title;
        SkinViewCancelBtn.Node.Active = canCancel;
        cells.SetCount(looks.Count);
        foreach (var (cell, skin) in cells.Zip(looks))
        {
            cell.RefreshUI(skin, skin == worn, entry);
            cell.ShowFinger(!canCancel && entry.task.Id == FirstTask);
            cell.ClickAction = _ => ClickChangeSkinData(cell);
        }
        // What is worn already needs no trying, and a new task has to go through the change in order to save it.
        IapNormalConfirmBtn.Node.Active = IapAdDiamondConfirmBtn.Node.Active = false;
        // Only a single skin worn by a person can be confirmed untouched; a bundle, a room or
        // nothing worn leaves both buttons hidden until a tap.
        if (worn is { IsMultiSkin: false } && Road.IsHuman)
        {
            Road.Character!.SingleChangeSkin(worn);
            RefreshSkinConfrimBtn();
        }
        Get<Animator>()!.Play(SlideIn);
        EventManager.Instance.NotifyEvent(Constant.Event.RefreshTileCollectBubble, false);
    }

    public void Confirm(string unlock_tape = "")
    {
        // A locked skin stops here with the bar still open, so after the unlock dialog the skin
        // must already count as unlocked when the close action calls this.
        if (!IsOpen || Chosen is not { } skin || IAPLockTaskHelper.IsLockItem(skin.Id)) return;
        // Hide runs before Keep, as its argument, so a second click finds IsOpen false and cannot
        // save twice.
        Road.Keep(Hide(), skin, unlock_tape);
    }

    public void Cancel()
    {
        if (!IsOpen) return;
        Hide();
        Road.Withdraw();
    }

    protected override void OnCreated()
    {
        cells.Init(TaskSkinCell, CellContain);
        SkinViewCancelBtn.Clicked.Add(Cancel);
        IapNormalConfirmBtn.Clicked.Add(() => Confirm());
        IapAdDiamondConfirmBtn.Clicked.Add(AdDiamondConfirmChangeSkinView);
        // The end of SlideOut switches the node off; the end of SlideIn leaves it on.
        Get<Animator>()!.Completed += clip => Node.Active = clip != SlideOut;
    }

    private void ClickChangeSkinData(HomeTaskSkinCell tapped)
    {
        if (task is null) return;
        Chosen = tapped.cellData;
        foreach (var cell in cells)
        {
            cell.SetSelect(cell == tapped);
            cell.ShowFinger(false);
        }
        if (ParticlesManager.Instance is { } particles)
            particles.PlayDressUpClickParticle(tapped.ContenImage.Node.WorldPosition);
        Road.Try(task, tapped.cellData);
        RefreshSkinConfrimBtn();
    }

    /// <summary>
    /// Needs a Chosen skin. Exactly one button shows: the plain one for an unlocked skin, the other
    /// for a locked one.
    /// </summary>
    private void RefreshSkinConfrimBtn()
    {
        var locked = IAPLockTaskHelper.IsLockItem(Chosen!.Id);
        IapNormalConfirmBtn.Node.Active = !locked;
        IapAdDiamondConfirmBtn.Node.Active = locked;
    }

    private void AdDiamondConfirmChangeSkinView()
    {
        if (task is null || cells.FirstOrDefault(cell => cell.cellData == Chosen) is not { } chosen) return;
        GameEntry.UI.OpenUIForm(UIFormType.IAPTaskUnlockDialogExp3, new IAPTaskUnlockDlgData
        {
            Sprite = chosen.ContenImage.Sprite,
            SkinId = chosen.cellData.Id,
            CloseAction = withDiamonds => Confirm(withDiamonds ? "diamond" : "ad"),
        });
    }

    /// <summary>
    /// Needs a task to be set, which both callers check through IsOpen. The event carries false
    /// only if the camera stands at the make-up view.
    /// </summary>
    private DressUpSectionModel Hide()
    {
        var shown = task!;
        task = null;
        Get<Animator>()!.Play(SlideOut);
        var closeUp = CameraManager.Instance is { } camera
            && camera.GetCameraViewPortType() == CameraViewPortType.CameraViewPortTypeMakeUp;
        EventManager.Instance.NotifyEvent(Constant.Event.RefreshTileCollectBubble, !closeUp);
        return shown;
    }
}
