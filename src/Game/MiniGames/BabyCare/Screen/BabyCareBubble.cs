/*
 * Shows the baby's wish for a stage. RefreshUI picks the line of text, groups the props by type
 * and gives each group a tile, with columns and height chosen by the number of groups.
 * GetBubbleItem then finds the tile for a prop on the board, and the two tweens shrink the bubble
 * away and bring it back.
 */
namespace LumoGame;

/// <summary>What the baby wants: a line of its own, and a tile for each kind of prop.</summary>
public sealed class BabyCareBubble : Component
{
    private const int GrowSound = 3043;

    private static readonly IReadOnlyList<string> stageToLanguageIdList = ["31245", "31246", "31247", "31248", "31249"];

    public Label Txt_BubbleTitle = null!, Txt_Finfished = null!;
    public GridGroup Grid_BubbleProps = null!;
    public BabyCareBubbleItem Tile = null!;

    private readonly SlotList<BabyCareBubbleItem> bubbleItemList = new();

    public void RefreshUI(BabyCareStageData data)
    {
        // Stages count from 1 and the list from 0, so stage 5 uses entry 4 and stage 6 counts as
        // finished.
        var isFinished = data.stage > stageToLanguageIdList.Count;
        Txt_Finfished.Node.Active = isFinished;
        Txt_BubbleTitle.Node.Active = !isFinished;
        if (!isFinished) Txt_BubbleTitle.TextKey = stageToLanguageIdList[data.stage - 1];
        var kinds = data.props.GroupBy(prop => prop.typeId).ToList();
        (Grid_BubbleProps.Columns, Grid_BubbleProps.Spacing, Node.Height) = kinds.Count switch
        {
            <= 3 => (3, new Vector2(7, 0), 100),
            4 => (4, new Vector2(-3, 0), 100),
            _ => (3, new Vector2(10, 3), 150),
        };
        bubbleItemList.Init(Tile, Grid_BubbleProps.Node);
        bubbleItemList.SetCount(kinds.Count);
        foreach (var (tile, kind) in bubbleItemList.Zip(kinds)) tile.SetBubbleItem([.. kind]);
        Grid_BubbleProps.Node.RebuildLayout();
    }

    /// <summary>
    /// Needs RefreshUI to have run for the stage that holds this prop, as First throws when no tile
    /// has its type.
    /// </summary>
    public BabyCareBubbleItem GetBubbleItem(BabyCareBoardProp target) =>
        bubbleItemList.First(tile => tile.typeId == target.type);

    public Tween DoBubbleSmall(float duration) => Node.ScaleTo(0, duration).Ease(Ease.InBack);

    public Sequence DoBubbleBig(float duration) => Motion.Sequence()
        .Call(static () => GameEntry.Sound.PlaySound(GrowSound))
        .Append(Node.ScaleTo(1, duration).Ease(Ease.OutBack));
}
