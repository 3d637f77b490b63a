namespace LumoGame;

/// <summary>Dresses a person or a room. The templates "Figures/NAME" and "Rooms/NAME" carry one, and count in world units.</summary>
[NotBuilt]
public class MixAndMatchSkinBaseManager : ActivatablePoolPrefabBase
{
    public int characterID = 1;

    /// <summary>None for a room. Track 0 blinks and plays care, track 1 breathes, track 2 is free for gestures.</summary>
    public Figure? skeletonAnimation;

    public HouseParticleManager? ParticleManager;
    public bool isStoryMode, isHomeBgMode;

    public delegate string Replace(string skin);

    public delegate List<string>? Additional();

    public Dictionary<string, string> roomSkins { get; } = [];

    public Node? HeadParticleTransform => null;
    public Node? FootParticleTransformR => null;
    public Node? HandParticleTransform => null;
    public Node? HandParticleRTransform => null;
    public Node? BagParticleTransform => null;
    public Node? HairPartilceTransform => null;
    public Node? NeckPartilceTransform => null;
    public Node? EarringParticleTransformR => null;
    public Node? FaceParticleTransform => null;
    public Node? TieParticleTransform => null;
    public Node? GiftBoxParticlrTransform => null;
    public Node? CenterParticleTransform => null;

    /// <summary>Skins go by "maren/top/tee:aqua" or "top/tee:aqua"; the additional ones of a room by "studio/form-half".</summary>
    public void UpdateStorySkins(Replace? replace, Additional? additional, CharacterModel? characterModel, string? baseSkin,
        int bgUndertakeChapter) { }

    /// <summary>Paints the looks of a task ahead, so that trying one shows in the next frame.</summary>
    public void PrepareSkins(IEnumerable<DRSkins> skins) { }

    public void SingleChangeSkin(DRSkins skinData, Action? animationComletion = null, DRTasks? task = null,
        string? animationSkinPath = null, bool fromReSelect = false) { }

    public void MultiChangeSkin(DRSkins skinlist, DRTasks? task = null) { }

    public void ChangeSkin(int sceneType, int skinType, IReadOnlyList<string> skinPaths, Action? animationComletion = null,
        DRTasks? task = null) => animationComletion?.Invoke();

    public void ConfirmSkin(int characterID) { }

    public void ResetLastSkins() { }

    public bool HasSkinPath(string? path) => false;

    public List<DRSkins>? GetMixResultDressSkin(DRTasks task) => null;

    public bool ShouldPlayMakeUpAnimation() => false;

    public void PlayMakeUpAnimation(Action? CompletionHandle) => CompletionHandle?.Invoke();

    public void MeditateAniamtionCompletion() { }

    public void UnderTakeSpecialClickTask(DRTasks task) { }

    public void AfterSpecialSkeletonAction(DRTasks task, IReadOnlyList<DRSkins> skins) { }

    public void ConfirmReselectSkin() { }

    public void RollbackReselectSkin() { }

    public void PlayAnimAfterRoomDressUp(Action? action) => action?.Invoke();

    public void CheckUpdateExtraSkin(Action? done) { }

    public void DORoomOneTimeTask(DRTasks task, Action? SkeletonComplete, bool fromShowChange) => SkeletonComplete?.Invoke();

    public void CheckChangeRamdomAnim() { }
}
