/*
 * Runs the tasks that let the player choose a look. OfferLooks takes the stage and fills the bar,
 * Try dresses the character for a tap, and then either Keep or Withdraw ends the choice. Keep
 * removes and records the task before any effect is shown, while Withdraw has the character drop
 * what was tried. OfferLooks sets isChoosingAgain, and Try and Keep read it.
 */
namespace LumoGame;

public sealed partial class TaskRoad
{
    private const int TrySound = 2005;

    /// <summary>
    /// The task is a finished one, whose look is chosen again: no price, no feedback, and a way back.
    /// </summary>
    private bool isChoosingAgain;

    public void OfferLooks(DressUpSectionModel entry, bool again)
    {
        if (TakeStage(entry) is not { } character) return;
        isChoosingAgain = again;
        lastTaskCost = Tasks.GetRealUnlockCost(entry.task);
        var view = !IsHuman ? CameraViewPortType.CameraViewPortRoom
            : entry.Garment is not null ? CameraViewPortType.CameraViewPortTypeDressUp
            : CameraViewPortType.CameraViewPortTypeMakeUp;
        MoveCamera(view, entry.task.TaskCameraPos);
        // A mixed result is offered unfiltered, and an empty one does not fall back to the task's
        // own skins: only null does. Those are kept if the skin they rely on is unnamed or the
        // character has it.
        var mixed = entry.Garment is not null ? character.GetMixResultDressSkin(entry.task) : null;
        var looks = mixed ?? [.. entry.skins.Where(Fits)];
        if (looks.Count == 0)
        {
            Log.Error($"Task {entry.task.Id} has no look to offer.");
            // TakeStage has already hidden the hub and set IsBusy, so a bare return would strand
            // the player.
            BackToHub();
            return;
        }
        character.PrepareSkins(looks);
        SkinView.RefreshSkinView(entry, looks, looks.Find(SavedLooks.IsWorn), canCancel: again);

        bool Fits(DRSkins skin) => !SkinTables.IsNamed(skin.RelySkinPath) || character.HasSkinPath(skin.RelySkinPath);
    }

    internal void Try(DressUpSectionModel entry, DRSkins skin)
    {
        if (Character is not { } character) return;
        if (skin.IsMultiSkin) character.MultiChangeSkin(skin);
        else character.SingleChangeSkin(skin, null, entry.task, null, isChoosingAgain);
        GameEntry.Sound.PlaySound(TrySound);
        PlayParticles(entry.task, isEnd: false);
    }

    /// <summary>Pays and saves in this frame; whatever plays after that only shows it.</summary>
    internal void Keep(DressUpSectionModel entry, DRSkins skin, string unlockedBy)
    {
        Tasks.RemoveTask(entry);
        RecordConfirmChange(entry, skin, unlockedBy);
        GameEntry.Sound.PlaySound(DoneSound);
        var isRoom = entry.Section == ChangeSectionType.ChangeSectionTypeRoom;
        var shown = Step(() =>
        {
            if (isRoom || isChoosingAgain || TaskFeedbackData.HasFeedback(entry.task))
                PlayParticles(entry.task, isEnd: true);
            ShowFeedBack(entry);
        });
        if (Character is not { } character)
        {
            // With nobody to animate, the feedback follows at once, so the task still comes to an
            // end.
            shown();
            return;
        }
        character.ConfirmReselectSkin();
        var plays = character.ShouldPlayMakeUpAnimation();
        // A look that waits for its animation is saved by that, as it starts.
        if (!plays || isRoom || !skin.ConfirmSkinAfterAnimation) character.ConfirmSkin(character.characterID);
        if (!plays) shown();
        else if (isRoom) character.PlayAnimAfterRoomDressUp(shown);
        else character.PlayMakeUpAnimation(shown);
        // This callback is not wrapped in Step, so an extra skin is confirmed even if the hub has
        // been left by then.
        character.CheckUpdateExtraSkin(() => character.ConfirmSkin(character.characterID));
    }

    internal void Withdraw()
    {
        if (Character is { } character)
        {
            character.ResetLastSkins();
            character.RollbackReselectSkin();
        }
        BackToHub();
    }
}
