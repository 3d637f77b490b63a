/*
 * Joins the album to the home screen: one event leads to its tab, and a popup step refreshes the
 * red dot, offers a newly begun volume, then opens packs that still wait.
 */
namespace LumoGame;

public sealed class AlbumAtHome()
    : HubTab(MainPageUI.BottomIconIndex.TileTheme, UIFormType.TileThemeDialog), IHomeFeature
{
    private static DecorationManager Album => DecorationManager.Instance;

    public void Join(HomeHooks home)
    {
        home.Listen(Constant.Event.JumpToDecoration, () =>
        {
            home.Hub.ClickTileThemeBtn();
            home.Hub.Tabs.ClickAnyBottonPage();
        });
        home.Popups.Add(HomeStep.AlbumHint, () =>
        {
            Album.RefreshRedDot();
            Album.OfferNewVolume();
            if (Album.HasPackToOffer) Album.ShowUnopenedPacks();
        });
    }
}
