/*
 * Plays the tasks that need no choice of look. PlayOnce takes the stage and branches by section:
 * make-up runs AutoPlayCharacterAnim, mostly after a camera move, a room runs its own one-time
 * task, and anything else goes to ChangeClothes. A task ends either in Complete, which records it
 * and shows feedback, or in EndWithoutWords, which confirms the look and returns to the hub.
 * Delayed steps go through Step, so leaving the hub drops them.
 */
using static LumoGame.CameraViewPortType;
using static LumoGame.DressUpManager.MakeUpType;

namespace LumoGame;

// Tasks without a choice: they play by themselves.
public sealed partial class TaskRoad
{
    private const int AdDelay = 2;

    private void PlayOnce(DressUpSectionModel entry)
    {
        if (TakeStage(entry) is not { } character) return;
        switch (entry.Section)
        {
            // A type without a close-up falls to the next case and starts at once:
            // MakeUpTypeDryHair gives null here, so no camera move is waited for.
            case ChangeSectionType.ChangeSectionTypeMakeUp when CloseUpFor((MakeUpType)entry.task.Type) is { } view:
                AfterCamera(view, entry.task.TaskCameraPos, () => AutoPlayCharacterAnim(entry, character));
                break;
            case ChangeSectionType.ChangeSectionTypeMakeUp:
                AutoPlayCharacterAnim(entry, character);
                break;
            case ChangeSectionType.ChangeSectionTypeRoom:
                character.DORoomOneTimeTask(entry.task, Step(() =>
                {
                    character.ConfirmSkin(character.characterID);
                    Complete(entry);
                    PlayParticles(entry.task, isEnd: true);
                }), fromShowChange: false);
                break;
            default:
                AfterCamera(CameraViewPortTypeDressUp, default, () => ChangeClothes(entry, character));
                break;
        }
    }

    /// <summary>None where the animation moves the camera itself.</summary>
    private static CameraViewPortType? CloseUpFor(MakeUpType type) => type switch
    {
        MakeUpTypeArmpitHair or MakeUpTypeLegHair or MakeUpTypeDryHair => null,
        MakeUpTypeApplyShaveLeg or MakeUpTypeApplyBodyHair => null,
        MakeUpTypeClearBlackHead or MakeUpTypeWaxEyebrows or MakeUpTypeApplyLiquidBlush => CameraViewPorFaceCloseUp,
        MakeUpTypeApplyLipMask => CameraViewPortLipMask,
        MakeUpTypeNoseHair => CameraViewPorNoseHair,
        MakeUpTypeWholeBodySunBlock => CameraViewPorSunblock,
        _ => CameraViewPortTypeMakeUp,
    };

    // A camera move that is replaced never calls back, so the task waits by the clock.
    private void AfterCamera(CameraViewPortType view, Vector3 place, Action then)
    {
        MoveCamera(view, place);
        // Waits as long as MoveCamera gives the move, 0.3 seconds; Step drops the change if the
        // hub was left meanwhile.
        After(CameraTime, Step(then));
    }

    private void ChangeClothes(DressUpSectionModel entry, MixAndMatchSkinBaseManager character)
    {
        var (task, type) = (entry.task, (DressUpType)entry.task.Type);
        // The comparison rests on the numeric order of DressUpType: types up to shoes change here
        // at once, as does taking off a coat. Other types, and a task without skins, go the
        // animated way. Only the first skin is used.
        if (type is not (<= DressUpType.DressUpTypeShoes or DressUpType.DressUpTypeRemoveCoat)
            || entry.skins is not [var skin, ..])
        {
            AutoPlayCharacterAnim(entry, character);
            return;
        }
        Tasks.RemoveTask(entry);
        var takesOff = type == DressUpType.DressUpTypeRemoveCoat;
        if (takesOff) character.ChangeSkin(task.SceneType, task.Type, [skin.SkinPath], null, task);
        else character.SingleChangeSkin(skin);
        EndWithoutWords(character);
        // The flight moves the button on when it lands, so only the other branch does it directly.
        if (takesOff) PlayFlyTaskParticles(entry);
        else
        {
            PlayParticles(task, isEnd: true);
            Hub.UpdateTaskBtnProgress();
        }
    }

    private void AutoPlayCharacterAnim(DressUpSectionModel entry, MixAndMatchSkinBaseManager character)
    {
        var task = entry.task;
        // One bundle stands for the whole list: the last multi-skin wins and the remaining skins
        // are not passed on.
        if (entry.skins.LastOrDefault(static skin => skin.IsMultiSkin) is { } bundle)
        {
            PutOnBundle(entry, bundle, character);
            return;
        }
        if (task.TaskSound > 0) GameEntry.Sound.PlaySound(task.TaskSound);
        List<string> paths = [.. entry.skins.Select(static skin => skin.SkinPath)];
        character.ChangeSkin(task.SceneType, task.Type, paths, Step(() =>
        {
            Complete(entry);
            // Type 0 and meditation leave here, already completed, without stopping the task sound
            // or playing the done sound.
            if (task.Type is 0 or (int)DressUpType.DressUpTypeMeditate) return;
            if (task.TaskSound > 0) GameEntry.Sound.StopSound();
            GameEntry.Sound.PlaySound(DoneSound);
        }), task);
    }

    private void PutOnBundle(DressUpSectionModel entry, DRSkins bundle, MixAndMatchSkinBaseManager character)
    {
        Tasks.RemoveTask(entry);
        character.MultiChangeSkin(bundle, entry.task);
        if (ParticlesManager.Instance is { } particles)
        {
            if (entry.Section == ChangeSectionType.ChangeSectionTypeDressUp) particles.PlayDressUpEndParticle(1);
            else particles.PlayDressEndPartParticle(character.HeadParticleTransform);
        }
        EndWithoutWords(character);
        Hub.UpdateTaskBtnProgress();
    }

    /// <summary>
    /// No skin is chosen in these tasks, so the record holds skin id 0, place 0 and no diamonds.
    /// </summary>
    private void Complete(DressUpSectionModel entry)
    {
        Tasks.RemoveTask(entry);
        RecordConfirmChange(entry);
        ShowFeedBack(entry);
    }

    private void EndWithoutWords(MixAndMatchSkinBaseManager character)
    {
        character.ConfirmSkin(character.characterID);
        GameEntry.Sound.PlaySound(DoneSound);
        BackToHub();
        InterAdUtils.ShowTaskFinishAd(PuzzleMatchManager.CurrentLevel, AdDelay);
    }
}
