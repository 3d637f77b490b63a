using static LumoGame.DressUpManager.DressUpType;

namespace LumoGame;

// Trying a look, keeping it, and the care that some tasks give.
public partial class MixAndMatchSkinBaseManager
{
    private const string PackedBag = "Bag/Bag7-01";

    private SkinChange? change;
    private bool isTried;

    public DRTasks? TempTask => change?.Task;

    /// <summary>A care task or a reveal is under way.</summary>
    public bool IsBusy => change is { IsRunning: true } || Reveals.IsPlaying;

    private RevealQueue Reveals => field ??= new RevealQueue(this);

    /// <summary>Tries one look. It shows at once, and is saved by <see cref="ConfirmSkin"/>.</summary>
    public void SingleChangeSkin(DRSkins skinData, Action? animationComletion = null, DRTasks? task = null,
        string? animationSkinPath = null, bool fromReSelect = false)
    {
        BeginTrying();
        ChangeSkin(skinData, animationComletion, task, animationSkinPath, fromReSelect);
    }

    /// <summary>Tries a bundle. A piece of it that lies on her as an extra comes off instead.</summary>
    public void MultiChangeSkin(DRSkins skinlist, DRTasks? task = null)
    {
        if (!skinlist.IsMultiSkin) return;
        if (task is not null) UndressFor(SkinKind.Of(task));
        BeginTrying();
        foreach (var row in SkinTables.Pieces(skinlist))
            if (Outfit.Extras().Contains(row.SkinPath))
            {
                Outfit.Banish(row.SkinPath);
                // Earlier versions put some of them on after the story's end.
                if (Outfit[SkinKind.Of(row)] == row.SkinPath) Outfit[SkinKind.Of(row)] = "";
            }
            else ChangeSkin(row, null, task);
        UpdataSkins();
    }

    public void ChangeSkin(DRSkins skinData, Action? animationComletion = null, DRTasks? task = null,
        string? animationSkinPath = null, bool fromReSelect = false)
    {
        Reveals.Add(skinData);
        ChangeSkin(skinData.SceneType, skinData.Type, [skinData.SkinPath], animationComletion, task, animationSkinPath,
            skinData: skinData, fromReSelect: fromReSelect);
    }

    /// <summary>
    /// Makes a change by its rule. The completion comes exactly once, when the result has been saved.
    /// </summary>
    public void ChangeSkin(int sceneType, int skinType, IReadOnlyList<string> skinPaths,
        Action? animationComletion = null,
        DRTasks? task = null, string? animationSkinPath = null, bool isFromDebug = false, DRSkins? skinData = null,
        bool fromReSelect = false)
    {
        SkeletonAnimationCompleteAction();
        var isRoomFinish = task?.TaskType == (int)TaskType.TaskTypeRoomFinish;
        change = new SkinChange(this, new SkinKind(sceneType, skinType), skinPaths,
            isRoomFinish ? null : animationComletion)
        {
            Task = task,
            Row = skinData,
            Tool = animationSkinPath,
            SkipsAnimation = isFromDebug,
            IsReselection = fromReSelect,
        };
        change.Start();
        if (!isRoomFinish) return;
        ConfirmSkin(characterID);
        ShowRoomFinishAnim(false, animationComletion);
    }

    /// <summary>
    /// Saves the look as it is shown. It always goes into this figure's own record, whomever the caller names.
    /// </summary>
    public void ConfirmSkin(int characterID)
    {
        Outfit.Save();
        if (isTried && !ShouldPlayMakeUpAnimation()) Rejoice();
        isTried = false;
        if (Room.Alive()) Room.Unmark();
    }

    public bool ShouldPlayMakeUpAnimation() => Reveals.HasRows;

    /// <summary>Saves what was tried last, then shows how it is put on.</summary>
    public void PlayMakeUpAnimation(Action? CompletionHandle) => Reveals.Play(CompletionHandle);

    /// <summary>Ends a running care task now, with its result.</summary>
    public void SkeletonAnimationCompleteAction()
    {
        if (change is { IsRunning: true }) change.Finish();
    }

    public void MeditateAniamtionCompletion()
    {
        PlayWinkAnimation();
        UpdataSkins();
        Celebrate(Flourish.Body);
        GameEntry.Sound.StopSound();
        GameEntry.Sound.PlaySound(KeepSound);
    }

    /// <summary>After the task of packing a bag she carries it.</summary>
    public void UnderTakeSpecialClickTask(DRTasks task)
    {
        if (task.Type != (int)SpecialClickTaskSkinType.SpecialClickTaskBag) return;
        Outfit.Wear(DressUpTypeBag, PackedBag);
        Keep();
    }

    /// <summary>After the task of mending holes she wears the mended clothes.</summary>
    public void AfterSpecialSkeletonAction(DRTasks task, IReadOnlyList<DRSkins> skins)
    {
        if (SkinKind.Of(task) != DressUpTypeRepairHoles || skins is not [_, var top, var bottom, ..]) return;
        Outfit[DressUpTypeShirt] = top.SkinPath;
        Outfit[DressUpTypeTrousers] = bottom.SkinPath;
        Keep();
    }

    /// <summary>The end of all care: tools away, blinking again, the look saved.</summary>
    internal void Keep()
    {
        PlayWinkAnimation();
        UpdataSkins();
        Outfit.Save();
    }

    /// <summary>Clears a part of the saved look, and shows what is left.</summary>
    internal void ClearSaved(Func<UserProxy, Action<int>> clear)
    {
        if (characterID == Outfit.Nobody) return;
        clear(ProxyManager.userProxy)(characterID);
        ResetLastSkins();
    }

    private void BeginTrying()
    {
        SkeletonAnimationCompleteAction();
        Reveals.Begin();
        isTried = true;
        Bounce();
    }

    private void UndressFor(SkinKind task)
    {
        if (task == DressUpTypeRemoveSuite) ClearSaved(player => player.ClearEquipmentSkinData);
        else if (!task.IsRoom && task.Type == (int)MakeUpType.MakeUpTypeRemoveMakeUp)
        {
            ClearSaved(player => player.ClearFaceSkinData);
            if (ParticlesManager.Instance is { } particles) particles.PlayDressEndPartParticle(HeadParticleTransform);
        }
        else return;
        EventManager.Instance.NotifyEvent(Constant.Event.UpdateHomeTaskProgress);
    }

    /// <summary>What was under way when the figure left its scene is forgotten.</summary>
    private void DropChange()
    {
        change?.Abandon();
        change = null;
        Reveals.Abandon();
        StopEffects();
        PlayWinkAnimation();
    }
}
