namespace LumoGame;

/// <summary>Leads a task from the list through its change on the stage and the feedback back to the hub.</summary>
public sealed partial class TaskRoad : Component
{
    public const float CameraTime = .3f;

    private const int DoneSound = 2004;

    public TaskSkinView SkinView = null!;
    public DressUpMode DressUp = null!;

    /// <summary>Grows whenever the hub opens or closes; what was begun before is then forgotten.</summary>
    private int visit;

    private int lastTaskCost;

    /// <summary>The person or room whose look is being changed.</summary>
    public MixAndMatchSkinBaseManager? Character { get => field.OrNone(); set; }

    /// <summary>A task is under way, from its start to the end of its feedback.</summary>
    public bool IsBusy { get; private set; }

    public MainPageUI Hub => Node.FindUp<MainPageUI>()!;

    public bool IsHuman =>
        Character is not { } character || Player.GetCharacterById(character.characterID) is { IsHuman: 1 };

    private static DressUpManager Tasks => DressUpManager.Instance;

    private static UserProxy Player => ProxyManager.userProxy;

    public void Reset()
    {
        visit++;
        IsBusy = false;
        listFollows = false;
        SkinView.Node.Active = false;
        DressUp.Reset();
    }

    /// <summary>Makes somebody the one who is dressed. False when the scene does not hold them.</summary>
    public bool UpdateCurrentMixSkinManager(int characterId)
    {
        if (DressUpHelper.FindCharacter(characterId) is not { } found) return false;
        Character = found;
        DressUpHelper.CurrentCharacterID = characterId;
        return true;
    }

    public void ResetViewPort() => MoveCamera(Player.GetCurrentDRCharacter() is { SceneType: not 0 }
        ? CameraViewPortType.CameraViewPortRoom
        : CameraViewPortType.CameraViewPortTypeDressUp);

    public static void MoveCamera(CameraViewPortType view, Vector3 place = default)
    {
        if (CameraManager.Instance is { } camera) camera.ChangeViewPortType(view, null, place, CameraTime);
    }

    public void Begin(DressUpSectionModel entry)
    {
        lastTaskCost = Tasks.GetRealUnlockCost(entry.task);
        switch (entry.Kind)
        {
            case TaskType.TaskTypeNormal:
                OfferLooks(entry, again: false);
                break;
            case TaskType.TaskTypeOneTime:
                PlayOnce(entry);
                break;
            case TaskType.TaskTypeRoomFinish or TaskType.TaskTypeHangFinish:
                if (TakeStage(entry) is { } character) AutoPlayCharacterAnim(entry, character);
                break;
            case TaskType.TaskTypeDinner or TaskType.TaskTypeSpecialTask or TaskType.TaskTypeSpecialClickTask:
                OpenSpecialTask(entry);
                break;
            default:
                Hub.UpdateTaskBtnProgress();
                break;
        }
    }

    public void PlayParticles(DRTasks task, bool isEnd)
    {
        if (Character is { } character && ParticlesManager.Instance is { } particles)
            particles.PlayTaskParticles(character, task, isEnd);
    }

    protected override void OnDisabled() => visit++;

    /// <summary>
    /// Clears the screen for a task. Without its character nothing could be shown, and the hub stays as it is.
    /// </summary>
    private MixAndMatchSkinBaseManager? TakeStage(DressUpSectionModel entry)
    {
        if (!UpdateCurrentMixSkinManager(CharacterOf(entry)))
        {
            Log.Error($"Task {entry.task.Id} finds nobody to dress.");
            Hub.ShowCurrentUI(true);
            return null;
        }
        IsBusy = true;
        listFollows = false;
        Hub.ShowCurrentUI(false);
        return Character;
    }

    /// <summary>A task without skins names nobody: it is for the chapter's room, or its main character.</summary>
    private static int CharacterOf(DressUpSectionModel entry) => entry.CharacterID > 0 ? entry.CharacterID
        : SkinKind.Of(entry.task).IsRoom && DressUpHelper.Rooms.FirstOrDefault() is { } room ? room.Owner.characterID
        : Tasks.CurrentConfigModel.characterID;

    /// <summary>A next step that is taken once at most, and not at all after the hub has been left.</summary>
    private Action Step(Action step)
    {
        var (begun, taken) = (visit, false);
        return () =>
        {
            if (taken || begun != visit) return;
            taken = true;
            step();
        };
    }

    private void OpenSpecialTask(DressUpSectionModel entry)
    {
        var (task, isDinner) = (entry.task, entry.Kind == TaskType.TaskTypeDinner);
        (UIFormType Form, SceneTaskData Data) dialog = entry.Kind switch
        {
            TaskType.TaskTypeDinner => (UIFormType.BookDinnerDialog,
                new BookDinnerDialogData { dinnerProcessType = (DinnerProcessType)task.Type }),
            TaskType.TaskTypeSpecialTask => (UIFormType.SpecialTaskCommonDialog,
                new SpecialTaskCommonDlgData { task = task }),
            _ => (UIFormType.SpecialClickTaskDialog,
                new DifferClickTaskCommonDialogData { task = task, SkeletonId = task.SpecialSkeletonId }),
        };
        dialog.Data.Complete = () =>
        {
            Tasks.RemoveTask(entry);
            if (!isDinner) WearResult(entry);
        };
        // Any sooner, a group's closing line would cover the scene, or a story begin behind it.
        dialog.Data.ConfirmBlock = Step(() =>
        {
            if (isDinner)
            {
                Hub.ShowCurrentUI(true);
                InterAdUtils.ShowTaskFinishAd(PuzzleMatchManager.CurrentLevel, 1);
            }
            Hub.UpdateTaskBtnProgress();
        });
        if (GameEntry.UI.OpenUIForm(dialog.Form, dialog.Data) is not null) return;
        dialog.Data.Complete();
        Hub.UpdateTaskBtnProgress();
    }

    /// <summary>The skins of these tasks stand in tables of their own, and name nobody.</summary>
    private void WearResult(DressUpSectionModel entry)
    {
        if (!UpdateCurrentMixSkinManager(Tasks.CurrentConfigModel.characterID)) return;
        if (entry.Kind == TaskType.TaskTypeSpecialTask) Character!.AfterSpecialSkeletonAction(entry.task, entry.skins);
        else Character!.UnderTakeSpecialClickTask(entry.task);
    }

    private void RecordConfirmChange(DressUpSectionModel entry, DRSkins? chosen = null, string unlockedBy = "")
    {
        var task = entry.task;
        var (lockKind, diamonds, place) = ("", 0, 0);
        if (chosen is not null)
        {
            lockKind = entry.LockKind;
            diamonds = IAPLockTaskHelper.GetUnlockDiamondCount(chosen.Id);
            var index = Array.IndexOf(entry.skins, chosen);
            place = index < 0 ? -1 : index + 1;
        }
        TLog.task_finished(task.Id, lastTaskCost, lockKind, unlockedBy, diamonds, chosen?.Id ?? 0, task.Name,
            Tasks.CurrentConfigModel.sectionId, Tasks.GetTaskOrderById(task.Id), place);
    }
}
