/*
 * Keeps the saved counts behind the album's red dots and shows them on the home tab and in open
 * album dialogs. Each change goes through ChangeRedDots, which redraws at once.
 */
namespace LumoGame;

public sealed partial class DecorationManager
{
    private readonly Saved<DecorationRedDotData> redDots = new(Decoration_RedDot_Key);

    public bool ShowEntryRed() => redDots.Value.newCardCount > 0 || ShowShopRed();

    /// <summary>A full album has no use for the shop's packs.</summary>
    public bool ShowShopRed() => redDots.Value.ShowShopRedDot && !Data.allVolumesCollected;

    public void CheckReDotData() => CountAffordablePacks(Data.starsCount);

    /// <summary>
    /// Counts as if there were no stars, which hides the dot until CheckReDotData counts the real
    /// ones again.
    /// </summary>
    public void RemoveShopRedDot() => CountAffordablePacks(0);

    public void RemoveNewCardRedDot() => ChangeRedDots(dots => dots.newCardCount = 0);

    public void RefreshRedDot()
    {
        var albumShown = GameEntry.UI.HasUIForm(UIFormType.TileThemeDialog);
        // While the album is open, new cards no longer light the tab, but an affordable pack still
        // does.
        var red = (ShowEntryRed() && !albumShown) || ShowShopRed();
        UIManager.SetMainBottomRedHint(MainPageUI.BottomIconIndex.TileTheme, red);
        foreach (var dialog in GameEntry.UI.GetForms<TileThemeDialog>())
            dialog.decorationPanel.SetShopRedDot(ShowShopRed());
    }

    /// <summary>
    /// A mark rather than a count: one or several new cards give 1.
    /// </summary>
    private void SetNewCardRedDot() => ChangeRedDots(dots => dots.newCardCount = 1);

    /// <summary>
    /// With 260 stars the counts are 2, 1 and 0.
    /// </summary>
    private void CountAffordablePacks(int stars) => ChangeRedDots(dots =>
    {
        dots.CanOpen3StarCount = stars / ThreeStarPackPrice;
        dots.CanOpen4StarCount = stars / FourStarPackPrice;
        dots.CanOpen5StarCount = stars / FiveStarPackPrice;
    });

    private void ChangeRedDots(Action<DecorationRedDotData> change)
    {
        redDots.Change(change);
        RefreshRedDot();
    }
}
