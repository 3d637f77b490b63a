/*
 * Builds the page of chances for a floor's gift boxes, from the box config and the number of boxes
 * its board has opened.
 */
using Merge;

namespace LumoGame;

/// <summary>What the gift boxes hold that a pass pays.</summary>
public static class GiftBoxChances
{
    private const string TextBox = "516001";

    public static ChancesPage OfFloor(DRDodOvavFloor floor)
    {
        var config = GameEntry.Resource.LoadAssetSync<MergeGiftBoxConfig>(
            AssetUtility.GetAsset(MergeManager.GiftBoxConfigPath));
        // A floor without a saved board counts as having opened none.
        var opened = MergeManager.Instance.GetBoardSaveData(floor.Id)?.openedGiftBoxCount ?? 0;
        // The join drops items that have no row among the merge items; without a config there are
        // no lots.
        List<Lot<DRBrioMergeItems>> lots =
        [
            .. from item in config?.ItemsAfter(opened) ?? []
               join thing in GameEntry.DataTable.Rows<DRBrioMergeItems>() on item.ItemId equals thing.Id
               select new Lot<DRBrioMergeItems>(thing, item.Weight),
        ];
        return new([.. lots.Told().Select(thing => new ChanceLine(
            MallArt.Thing(floor.AssetPrefix, (MergeItemType)thing.Prize.ItemType, thing.Prize.Level)!, "",
            thing.Chance))], Title: TextBox);
    }
}
