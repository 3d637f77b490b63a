/*
 * Sends a spark from the place a task has changed to the task button, and may offer coins back
 * once it lands. PlayFlyTaskParticles settles the offer first, Fly chooses between the room's own
 * flight and the shared particle manager, and StartOf maps the task to an anchor and a burst. The
 * landing goes through Step, so it acts once at most and is dropped after the hub has been left.
 */
using static LumoGame.DressUpManager.DressUpType;
using static LumoGame.DressUpManager.MakeUpType;

namespace LumoGame;

public sealed partial class TaskRoad
{
    private const int ChaptersWithoutCashBack = 4, LeastCostForCashBack = 400, MostCoinsForCashBack = 1000;

    /// <summary>
    /// For these types StartOf names no anchor, and Fly starts from the character's centre with the
    /// WholeBody burst. They are looked up only after normal tasks, necklaces and earrings have
    /// been sorted out.
    /// </summary>
    private static readonly MakeUpType[] WholeBodyCare =
    [
        MakeUpTypeArmpitHair, MakeUpTypeLegHair, MakeUpTypeRemoveMakeUp, MakeUpTypeBookDinner,
        MakeUpTypeTypeRemoveGlass, MakeUpTypeRemoveEyeMask, MakeUpTypeApplySunBlock, MakeUpTypeNailArt,
        MakeUpTypeWholeBodySunBlock, MakeUpTypeApplyShaveLeg, MakeUpTypeApplyBodyHair, MakeUpTypeGiveNeckMassage,
        MakeUpLaserHairRemoval, MakeUpApplyDeodorant,
    ];

    /// <summary>
    /// Both bounds count as inside: a cost of 400 with 1000 coins passes, while a cost of 399, or
    /// 1001 coins, does not. The story index has to be 4 or more, and CanShowAd has to agree.
    /// </summary>
    public static bool ShouldShowCoinCashBack(int cost) =>
        StoryLineManager.IndexOfStoryConfig(Player.Model.ChapterID) >= ChaptersWithoutCashBack
        && cost >= LeastCostForCashBack && Player.Model.CoinCount <= MostCoinsForCashBack
        && AdRoasManger.Instance.CanShowAd(TaskCoinCashBackDialog.Placement, Player.Model.ChapterID);

    /// <summary>A spark flies from what has changed to the task button, which then moves on.</summary>
    private void PlayFlyTaskParticles(DressUpSectionModel entry)
    {
        // Settled once, before the flight, so that holding and releasing the input follow the same
        // answer even if the coins or lastTaskCost change meanwhile.
        var (cost, cashBack) = (lastTaskCost, !Tasks.IsChapterDone && ShouldShowCoinCashBack(lastTaskCost));
        if (cashBack) Hub.HoldInput(this);
        var landed = Step(() =>
        {
            Hub.UpdateTaskBtnProgress();
            if (!cashBack) return;
            Hub.ReleaseInput(this);
            GameEntry.UI.OpenInTurn(() => GameEntry.UI.OpenUIForm(UIFormType.TaskCoinCashBackDialog, cost));
        });
        // Without a flight nothing else would call landed: the button would stay behind and held
        // input would not be released.
        if (!Fly(entry, landed)) landed();
    }

    private bool Fly(DressUpSectionModel entry, Action landed)
    {
        if (ParticlesManager.Instance is not { } particles
            || DressUpHelper.FindCharacter(CharacterOf(entry)) is not { } character)
            return false;
        particles.SetTaskBtnPos(Hub.TaskBtn.Star);
        if (entry.Section == ChangeSectionType.ChangeSectionTypeRoom && character.ParticleManager.Alive())
        {
            character.ParticleManager.PlayFlyToTask(entry.task.Type, landed);
            return true;
        }
        var (anchor, burst) = StartOf(entry, character);
        if (!anchor.Alive())
        {
            // Covers both a type without an anchor and an anchor that is gone; the burst has to
            // change along with the place.
            anchor = character.CenterParticleTransform;
            burst = TaskFlightStart.WholeBody;
        }
        if (!anchor.Alive()) return false;
        var fromTheFloor = entry.Garment == DressUpTypeShoes;
        particles.PlayFlyTaskParticle(burst, anchor.WorldPosition, landed, character.characterID, fromTheFloor);
        return true;
    }

    /// <summary>No anchor stands for the whole body.</summary>
    private static (Node?, TaskFlightStart) StartOf(DressUpSectionModel entry, MixAndMatchSkinBaseManager who)
    {
        // Order matters in the make-up arms: a normal necklace task starts at the face, because
        // its guard comes before the necklace arm. A type number outside the enum counts as whole
        // body.
        const TaskFlightStart Part = TaskFlightStart.Part, Face = TaskFlightStart.Face;
        return entry.Section switch
        {
            ChangeSectionType.ChangeSectionTypeDressUp => (DressUpType)entry.task.Type switch
            {
                DressUpTypeShoes or DressUpTypeSocks => (who.FootParticleTransformR, Part),
                DressUpTypeBag => (who.BagParticleTransform, Part),
                DressUpTypeBracelet => (who.HandParticleTransform, Part),
                DressUpTypeBraceletR => (who.HandParticleRTransform, Part),
                DressUpTypeTie => (who.TieParticleTransform, Part),
                DressUpTypePickGiftBox => (who.GiftBoxParticlrTransform, Part),
                DressUpTypeHat or DressUpTypeGoggles => (who.HairPartilceTransform, Face),
                _ => default,
            },
            ChangeSectionType.ChangeSectionTypeMakeUp => (MakeUpType)entry.task.Type switch
            {
                _ when entry.Kind == TaskType.TaskTypeNormal => (who.FaceParticleTransform, Face),
                MakeUpTypeNecklace => (who.NeckPartilceTransform, Part),
                MakeUpTypeEarrings => (who.EarringParticleTransformR, Part),
                var type when WholeBodyCare.Contains(type) || !Enum.IsDefined(type) => default,
                _ => (who.FaceParticleTransform, Face),
            },
            _ => default,
        };
    }
}
