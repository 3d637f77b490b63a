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

    private bool IsWhole => TempType is PumkinProcessTypeClean or PumkinProcessTypeScoop;

    public void ResetLastSkin() =>
        (shape, light, needToRemoveFaceExtraSkin) =
        (Saved.pumkinShapeSkin, Saved.pumkinLightSkin, [.. Saved.needRemoveExtraSkinList]);

    public void UpdateSkin(PumkinProcessType type, DRSkins model, DRTasks taskModel)
    {
        Player.SetPumpkinSkinPath((int)type, model.SkinPath);
        TempType = type;
        animation = IsWhole
            ? (taskModel.AnimationName, taskModel.AnimationSkinPath)
            : (model.SkinAnimationName, model.AnimationSkinPath);
        if (type == PumkinProcessTypeCarve) shape = model.SkinPath;
        if (type == PumkinProcessTypeLight) light = model.SkinPath;
        UpdateSkin();
    }

    public void StartAnimation()
    {
        if (Enum.IsDefined(TempType)) StartAnimation(animation.Name, animation.Skin);
    }

    protected override void SkeletonAnimationCompletion()
    {
        if (TempType == PumkinProcessTypeClean)
        {
            needToRemoveFaceExtraSkin = [.. needToRemoveFaceExtraSkin.Union([Dirt])];
            Player.SetNeedToRemoveSkin(Player.GetCurrentDRCharacter()!.Id, [.. needToRemoveFaceExtraSkin]);
            UpdateSkin();
        }
        base.SkeletonAnimationCompletion();
    }

    protected override void OnStarted()
    {
        if (!isStoryMode) ResetLastSkin();
        UpdateSkin();
    }

    private void UpdateSkin() =>
        Show([BaseSkin, IsWhole ? Whole : Shell, needToRemoveFaceExtraSkin.Contains(Dirt) ? null : Dirt, shape, light]);
}
