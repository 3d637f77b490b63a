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
        var stage = Stages?.Find(stage => stage?.OpenCountMin <= openedGiftBoxCountBeforeOpen
            && openedGiftBoxCountBeforeOpen <= stage.OpenCountMax);
        if (openedGiftBoxCountBeforeOpen < 0 || stage?.Items is not { Count: > 0 } items
            || items.Exists(static item => item is not { ItemId: > 0, Weight: > 0 })) return false;
        var left = (long)(draw * items.Sum(static item => (long)item!.Weight));
        itemId = items.Find(item => (left -= item!.Weight) < 0)?.ItemId
            ?? throw new InvalidOperationException(SupplyMessages.NothingDrawn);
        return true;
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
