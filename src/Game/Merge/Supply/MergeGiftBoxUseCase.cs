/*
 * Turns one gift box from the wallet into an item on the board. TryGenerate checks wallet, free
 * cell, table and catalogue in turn, and the first failure ends the attempt. Then the box is
 * reserved, the item placed, and the reservation committed or rolled back, so a box is spent only
 * if its item lands. The table is loaded and validated when first needed, and kept once it has
 * passed.
 */
namespace Merge;

/// <summary>Opens gift boxes onto the board.</summary>
public sealed class MergeGiftBoxUseCase(MergeBoardModel board, MergeGiftBoxWallet wallet, IMergeItemCatalog itemCatalog,
    IMergeGameplayOutput output, string configPath) : IMergeGiftBoxUseCase
{
    private readonly string path = !string.IsNullOrWhiteSpace(configPath)
        ? configPath
        : throw new ArgumentException(SupplyMessages.NoConfigPath, nameof(configPath));
    private MergeGiftBoxConfig? soundConfig;

    public MergeGiftBoxGenerateResultType TryGenerate(out int generatedItemId, out MergeCellCoordinate targetCoordinate)
    {
        generatedItemId = 0;
        targetCoordinate = default;
        if (!wallet.IsInitialized) return MergeGiftBoxGenerateResultType.NotInitialized;
        if (!wallet.HasGiftBox) return MergeGiftBoxGenerateResultType.InsufficientGiftBox;
        if (!board.TryGetGiftBoxTargetCell(out var target)) return MergeGiftBoxGenerateResultType.VisibleAreaFull;
        var problem = TryLoadConfig(out var config);
        if (problem != MergeGiftBoxGenerateResultType.Success) return problem;
        // The count leaves out the box being opened, so the very first draw uses 0.
        if (!config!.TrySelectItemId(board.OpenedGiftBoxCount, out var itemId))
            return MergeGiftBoxGenerateResultType.ConfigInvalid;
        if (!itemCatalog.TryCreateRuntimeItem(itemId, out var item))
            return MergeGiftBoxGenerateResultType.ItemUnavailable;

        output.DiscoverCollectionItem(board.ShopId, itemId);
        // Lowers the count before the placement, because the board's change saves the record and
        // must save the lower count with it.
        if (!wallet.TryReserveOne()) return MergeGiftBoxGenerateResultType.InsufficientGiftBox;
        if (!board.TryPlaceGiftBoxItem(target.RowIndex, target.ColumnIndex, item))
        {
            wallet.RollbackReservation();
            return MergeGiftBoxGenerateResultType.TargetOccupied;
        }
        wallet.CommitReservation();
        // The out values are filled only now; after a failure they stay 0 and default.
        generatedItemId = itemId;
        targetCoordinate = target;
        TLog.dodovav_box_open(1);
        DodOvavManager.Instance.TryReportDailyActive(board.ShopId);
        return MergeGiftBoxGenerateResultType.Success;
    }

    private MergeGiftBoxGenerateResultType TryLoadConfig(out MergeGiftBoxConfig? config)
    {
        config = soundConfig ?? GameEntry.Resource.LoadAssetSync<MergeGiftBoxConfig>(AssetUtility.GetAsset(path));
        if (config is null) return MergeGiftBoxGenerateResultType.ConfigUnavailable;
        if (soundConfig is null
            && MergeGiftBoxConfigValidatorTool.Validate(config, itemCatalog.ResolveItemType).Count > 0)
            return MergeGiftBoxGenerateResultType.ConfigInvalid;
        // Reached only by a table without issues; one that fails is not kept, and is loaded and
        // checked again at the next attempt.
        soundConfig = config;
        return MergeGiftBoxGenerateResultType.Success;
    }
}
