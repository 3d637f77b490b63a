/*
 * Takes the pumpkin through its steps and draws it from the current step, the carved shape, the
 * light and the list of skins to leave out. The public UpdateSkin saves a step's skin, remembers
 * its animation and redraws; StartAnimation then plays what was remembered, so it has to come
 * second. The end of the cleaning animation is what removes the dirt.
 */
using static LumoGame.DressUpManager.PumkinProcessType;

namespace LumoGame;

/// <summary>A pumpkin that is cleaned, scooped out, carved and lit.</summary>
public sealed class PumpkinSkeletonManager : TaskSkeletonManager
{
    private const string BaseSkin = "character-base", Whole = "pumpkin", Shell = "shell", Dirt = "task/task4-01dirty";

    private PumkinProcessType TempType;
    private (string Name, string Skin) animation = ("", "");
    private string shape = "", light = "";
    private List<string> needToRemoveFaceExtraSkin = [];

    public void ResetLastSkin()
    {
        shape = Saved.pumkinShapeSkin;
        light = Saved.pumkinLightSkin;
        needToRemoveFaceExtraSkin = [.. Saved.needRemoveExtraSkinList];
    }

    /// <summary>
    /// Cleaning and scooping play the animation of the task; the other steps play that of the
    /// chosen skin.
    /// </summary>
    public void UpdateSkin(PumkinProcessType type, DRSkins model, DRTasks taskModel) =>
        UpdateSkin(type, model.SkinPath, LeavesWhole(type)
            ? (taskModel.AnimationName, taskModel.AnimationSkinPath)
            : (model.SkinAnimationName, model.AnimationSkinPath));

    internal void UpdateSkin(PumkinProcessType type, string skin, (string Name, string Skin) played)
    {
        Player.SetPumpkinSkinPath((int)type, skin);
        TempType = type;
        animation = played;
        // Only carving and lighting change a skin that is drawn; the other steps keep the shape
        // and light there were.
        if (type == PumkinProcessTypeCarve) shape = skin;
        if (type == PumkinProcessTypeLight) light = skin;
        UpdateSkin();
    }

    public void StartAnimation()
    {
        if (Enum.IsDefined(TempType)) StartAnimation(animation.Name, animation.Skin);
    }

    protected override void SkeletonAnimationCompletion()
    {
        // The dirt goes only now, so it is still seen while the cleaning plays. It is saved as
        // removed, and Union keeps it in the list once however often she cleans.
        if (TempType == PumkinProcessTypeClean)
        {
            needToRemoveFaceExtraSkin = [.. needToRemoveFaceExtraSkin.Union([Dirt])];
            Player.SetNeedToRemoveSkin(Saved.characID, [.. needToRemoveFaceExtraSkin]);
            UpdateSkin();
        }
        base.SkeletonAnimationCompletion();
    }

    protected override void OnStarted()
    {
        if (!isStoryMode) ResetLastSkin();
        UpdateSkin();
    }

    private static bool LeavesWhole(PumkinProcessType step) => step is PumkinProcessTypeClean or PumkinProcessTypeScoop;

    private void UpdateSkin()
    {
        // The dirt is drawn unless the list names it, so a pumpkin with an empty list is dirty.
        var dirt = needToRemoveFaceExtraSkin.Contains(Dirt) ? null : Dirt;
        // The current step alone decides between the whole pumpkin and the shell, whatever shape
        // is saved.
        Show([BaseSkin, LeavesWhole(TempType) ? Whole : Shell, dirt, shape, light]);
    }
}
