/*
 * Offers the rows that the task lists and the saved skins allow, and shows each choice in the
 * scene without saving it. Confirming saves the chosen skin, completes the task and plays the
 * row's animation, whose end closes the form through the callback from SetScene.
 */
namespace LumoGame;

/// <summary>One of some choices is tried and confirmed, and then the scene plays with it.</summary>
public sealed class SpecialTaskCommonDialog : SceneTaskDialog
{
    public DifferTaskCommonSkeletonManager SkeletonManager = null!;
    public SpecialTaskCollectionCell CollectionCell = null!;

    private SpecialTaskCommonDlgData data = null!;

    protected override SceneTaskData TaskData => data;

    protected override void OnOpen(object? userData)
    {
        base.OnOpen(userData);
        data = (SpecialTaskCommonDlgData)userData!;
        // Must come before Offer: Init clears the selected row, and Offer sets it again with the
        // first choice.
        SetScene(SkeletonManager, data.task.SpecialSkeletonId, data);
        DRSpecialTaskSkin[] choices = [.. GameEntry.DataTable.Rows<DRSpecialTaskSkin>().Where(IsOffered)];
        var title = choices is [var first, ..] ? TitleOf(first.DialogTitle, first.DialogTitleLocalId) : "";
        if (!BottomeBar!.Offer(CollectionCell, choices, title, ClickCollectionCell, ClickConfirm)) AutoClose();
    }

    /// <summary>
    /// Every named skin a row relies on must be saved already. Cells such as "-1.0" do not count,
    /// so a row that names none is offered freely.
    /// </summary>
    private bool IsOffered(DRSpecialTaskSkin row) =>
        data.task.TaskType == (int)TaskType.TaskTypeSpecialTask && data.task.SkinsArr.Contains(row.Id)
        && Enumerable.Range(0, row.RelySkinCount).Select(row.GetRelySkinAt).Where(SkinTables.IsNamed)
            .All(ProxyManager.userProxy.Model.CurrentCharacter.cacheSpecialSkeletonSkinList.Contains);

    private void ClickCollectionCell(DRSpecialTaskSkin model)
    {
        // Set first, because ChangeSkin reads from it which skins to hide.
        SkeletonManager.CurrentSelectSkinModel = model;
        SkeletonManager.ChangeSkin((SpecialTaskSkinType)data.task.Type, model.SkinPath);
    }

    private void ClickConfirm()
    {
        // Not null here, as the bar has chosen a row before it can be confirmed.
        var chosen = SkeletonManager.CurrentSelectSkinModel!;
        PlayUISound(DoneSound);
        PlayTaskSound(data.task);
        // Saved before Complete, after which the scene shows only what is saved.
        SkeletonManager.AddSkinPath(chosen.SkinPath);
        Complete();
        SkeletonManager.StartAnimation(chosen.SkinAnimationName, chosen.AnimationSkinPath);
    }
}
