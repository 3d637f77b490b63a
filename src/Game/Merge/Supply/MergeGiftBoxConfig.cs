namespace Merge;

/// <summary>What gift boxes hold, by how many were opened on the board before.</summary>
public sealed class MergeGiftBoxConfig
{
    public List<MergeGiftBoxConfigStage?>? Stages { get; set; }

    public bool TrySelectItemId(int openedGiftBoxCountBeforeOpen, out int itemId) =>
        TrySelectItemId(openedGiftBoxCountBeforeOpen, App.Current.Rules.Value, out itemId);

    /// <param name="draw">From 0 up to but without 1.</param>
    public bool TrySelectItemId(int openedGiftBoxCountBeforeOpen, double draw, out int itemId)
    {
        itemId = 0;
        if (ItemsAfter(openedGiftBoxCountBeforeOpen) is not { Count: > 0 } items) return false;
        var left = (long)(draw * items.Sum(static item => (long)item.Weight));
        itemId = items.Find(item => (left -= item.Weight) < 0)?.ItemId
            ?? throw new InvalidOperationException(SupplyMessages.NothingDrawn);
        return true;
    }

    /// <summary>What the next box may hold; nothing where the table makes no sense.</summary>
    private List<MergeGiftBoxConfigItem> ItemsAfter(int openedGiftBoxes)
    {
        var stage = Stages?.Find(stage =>
            stage?.OpenCountMin <= openedGiftBoxes && openedGiftBoxes <= stage.OpenCountMax);
        var items = openedGiftBoxes < 0 ? [] : stage?.Items ?? [];
        var isSound = items.TrueForAll(static item => item is { ItemId: > 0, Weight: > 0 });
        return isSound ? items.ConvertAll(static item => item!) : [];
    }
}

public sealed class MergeGiftBoxConfigStage
{
    /// <summary>Boxes opened before, both ends included.</summary>
    public int OpenCountMin { get; set; }

    public int OpenCountMax { get; set; }

    public List<MergeGiftBoxConfigItem?>? Items { get; set; }
}

public sealed class MergeGiftBoxConfigItem
{
    public int ItemId { get; set; }

    public int Weight { get; set; }
}
