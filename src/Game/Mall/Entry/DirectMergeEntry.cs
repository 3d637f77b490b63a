namespace LumoGame;

/// <summary>From home straight onto the merge board. The hub takes no taps meanwhile; a failure leads back.</summary>
public static class DirectMergeEntry
{
    private sealed class Block(MainPageUI hub)
    {
        public MainPageUI Hub => hub;

        public int? SerialId { get; set; }
    }

    private static readonly PerGame<Block?> block = new();

    public static void ClickDodOvavMergeTips()
    {
        if (UIManager.TryGetMainPageUI(out var hub))
            hub.Tabs.Click(MainPageUI.BottomIconIndex.DodOvav, _ => Enter(hub));
    }

    /// <summary>The mall names each form that it opens on the way.</summary>
    public static void Track(int serialId)
    {
        if (block.Value is { } held) held.SerialId = serialId;
    }

    public static void Fail()
    {
        if (block.Value is not { } held) return;
        Finish();
        held.Hub.ClickHomeBtn();
    }

    /// <summary>The mall or the board stands.</summary>
    public static void Finish()
    {
        if (block.Value is not { } held) return;
        block.Value = null;
        GameEntry.Event.Unsubscribe(FormOpenFailed.EventId, OnFailure);
        held.Hub.ReleaseInput(held);
        UIManager.ReleaseMainBottom(held);
        BlockMall(false);
    }

    private static void Enter(MainPageUI hub)
    {
        if (block.Value is not null) return;
        var held = block.Value = new Block(hub);
        GameEntry.Event.Subscribe(FormOpenFailed.EventId, OnFailure);
        hub.HoldInput(held);
        UIManager.HoldMainBottom(held);
        try
        {
            if (!DodOvavManager.Instance.OpenDodOvavMergeEntry()) Finish();
            // The mall may have had something else to show, and have ended this already.
            else if (block.Value is not null) BlockMall(true);
        }
        catch
        {
            Fail();
            throw;
        }
    }

    private static void BlockMall(bool blocked)
    {
        if (UIManager.TryGetUIForm(UIFormType.DodOvavDialog, out DodOvavDialog? mall))
            mall.SetDirectMergeEntryInputBlocked(blocked);
    }

    private static void OnFailure(object? sender, FrameworkEventArgs e)
    {
        if (((FormOpenFailed)e).SerialId == block.Value?.SerialId) Fail();
    }
}
