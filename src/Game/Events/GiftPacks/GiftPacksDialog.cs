namespace LumoGame;

/// <summary>
/// The running packs as pages to swipe through. Opened with a pack's purchase id, it shows that one alone.
/// </summary>
public sealed class GiftPacksDialog : BaseDialog
{
    public PageView PageV_GiftPacks = null!;

    private string? openFromPurchaseId;

    private static GiftPackManager Packs => GiftPackManager.Instance;

    public override void OnBoughtLate() => Refresh();

    /// <summary>Other packs may still run.</summary>
    public override void OnTurned() => Refresh();

    protected override void OnOpen(object? userData)
    {
        base.OnOpen(userData);
        openFromPurchaseId = userData as string;
        AddEventListener(Constant.Event.RefreshGiftPackPage, _ => Refresh());
        Refresh();
        // The view tells no page that stands alone.
        foreach (var page in Node.FindAll<GiftPackBasePage>())
            if (page.purchaseId == openFromPurchaseId) page.OnJumpToShow();
    }

    protected override void AfterAnimationClose()
    {
        if (GiftPackEntry.Instance is { } entry && PageV_GiftPacks.GetCurrentTag() is { } shown)
            entry.SetCurrentPurchaseId(shown);
        Node.App.Post(Packs.CheckShowNextPop);
    }

    private void Refresh()
    {
        var ids = Packs.GetActiveGiftPackIds();
        var free = openFromPurchaseId is null;
        List<Node> pages = [.. ids.Select(Packs.GetPagePrefabByPurchaseId).OfType<Node>()];
        if (pages.Count > 0 && pages.Count == ids.Count && (free || ids.Contains(openFromPurchaseId!)))
        {
            PageV_GiftPacks.UpdatePages(ids, pages, switchAnim: free, openFromPurchaseId, canDrag: free);
            return;
        }
        Close(ignoreFade: true);
        Packs.UpdateEntry();
    }
}
