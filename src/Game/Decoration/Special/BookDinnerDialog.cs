/*
 * Runs one step of the dinner, from its choices to its close. OnOpen redraws the saved table,
 * picks the rows that fit the step and hands them to the bar with two callbacks. A choice goes
 * through ClickCollectionCell to the skeleton manager, which saves and shows it; confirming plays
 * a closing animation and starts the timed close.
 */
using static LumoGame.DressUpManager.DinnerProcessType;

namespace LumoGame;

/// <summary>One step of the dinner: the place, or something for its table. What is tried is saved at once.</summary>
public sealed class BookDinnerDialog : SceneTaskDialog
{
    private const string TextPlace = "1002402", TextRose = "1002403", TextWine = "1002404", TextCandle = "1002405";
    private const string TextBoth = "499200";

    public BookDinnerSkeletonManager SkeletonManager = null!;
    public DinnerDialogCollectionCell CollectionCell = null!;

    private BookDinnerDialogData data = new();

    protected override SceneTaskData TaskData => data;

    private static int Restaurant => ProxyManager.userProxy.Model.CurrentCharacter.RestaurantType;

    private DinnerProcessType Step => data.dinnerProcessType;

    private string TitleKey => Step switch
    {
        DinnerProcessTypeDinner => TextPlace,
        DinnerProcessTypeRose => TextRose,
        DinnerProcessTypeWine => TextWine,
        DinnerProcessTypeCandle => TextCandle,
        _ => TextBoth,
    };

    private string ClosingAnimation =>
        Step == DinnerProcessTypeDinner ? "bling" : (DinnerRestaurantType)Restaurant switch
        {
            DinnerRestaurantType.DinnerRestaurantTypeCityView => "first",
            DinnerRestaurantType.DinnerRestaurantTypeSunSet => "mid",
            _ => "third",
        };

    protected override void OnOpen(object? userData)
    {
        base.OnOpen(userData);
        data = userData as BookDinnerDialogData ?? new BookDinnerDialogData();
        // The saved skins are loaded before the redraw, since UpdateSkin shows whatever the
        // manager holds at that moment.
        SkeletonManager.Rewind();
        SkeletonManager.ResetLastSkin();
        SkeletonManager.UpdateSkin();
        // The step of the place lists the rows of all restaurants, because it is the one that sets
        // the restaurant; the other steps list only rows of the saved one.
        DRDinnerSkin[] options =
        [
            .. GameEntry.DataTable.Rows<DRDinnerSkin>().Where(row => row.DinnerProcessType == (int)Step)
                .Where(row => Step == DinnerProcessTypeDinner || row.RestaurantType == Restaurant),
        ];
        // Offer chooses the first row before it returns, so that row is saved without a tap.
        // Without rows there is nothing to confirm, and the form closes by its timer.
        if (!BottomeBar!.Offer(CollectionCell, options, TitleKey.ToLocalizedString(), ClickCollectionCell,
            ClickConfirm))
            AutoClose();
    }

    private void ClickCollectionCell(DRDinnerSkin model)
    {
        if (Step == DinnerProcessTypeDinner) ProxyManager.userProxy.SetRestaurantType(model.RestaurantType);
        DinnerProcessType[] parts =
            Step == DinnerProcessTypeRoseMixCandle ? [DinnerProcessTypeCandle, DinnerProcessTypeRose] : [Step];
        // Zip stops at the shorter side: in the mixed step "a,b" gives a to the candle and b to
        // the rose, while a lone "a" changes only the candle.
        foreach (var (part, skin) in parts.Zip(model.SkinPath.Split(','))) SkeletonManager.UpdateSkin(part, skin);
    }

    private void ClickConfirm()
    {
        Complete();
        PlayUISound(DoneSound);
        SkeletonManager.StartAnimation(ClosingAnimation, SkinTables.None);
        AutoClose();
    }
}
