/*
 * Keeps the marks in two masks: types A and B in the floor's saved board, C and D in the record
 * that all floors share. HasShown reads the mask and TryMarkShown sets the bit and saves; other
 * types are never marked.
 */
namespace Merge;

/// <summary>
/// Which chains' top levels have been explained: a bit for each, kept with the floor's board for its own chains.
/// </summary>
public sealed partial class MergeManager
{
    public bool HasShown(int shopId, MergeItemType itemType) => itemType switch
    {
        MergeItemType.A or MergeItemType.B =>
            HasBit(GetBoardSaveData(shopId)?.maxLevelClickGuideShownTypeMask ?? 0, itemType),
        MergeItemType.C or MergeItemType.D => HasBit(Data?.maxLevelClickGuideShownTypeMask ?? 0, itemType),
        _ => false,
    };

    public bool TryMarkShown(int shopId, MergeItemType itemType)
    {
        // Only the entered floor can be marked, and only once: true means that this call set the
        // bit.
        if (Data is null || CurrentBoard is null || shopId != CurrentShopId || HasShown(shopId, itemType)) return false;
        switch (itemType)
        {
            case MergeItemType.A or MergeItemType.B when GetBoardSaveData(shopId) is { } board:
                board.maxLevelClickGuideShownTypeMask |= Bit(itemType);
                break;
            case MergeItemType.C or MergeItemType.D:
                Data.maxLevelClickGuideShownTypeMask |= Bit(itemType);
                break;
            default:
                return false;
        }
        SaveData();
        return true;
    }

    private static bool HasBit(int mask, MergeItemType itemType) => (mask & Bit(itemType)) != 0;

    /// <summary>
    /// The subtraction binds before the shift: a type with value 3 gives 1 &lt;&lt; 2, which is 4.
    /// </summary>
    private static int Bit(MergeItemType itemType) => 1 << (int)itemType - 1;
}
