namespace LumoGame;

public sealed class AlbumAtHome()
    : HubTab(MainPageUI.BottomIconIndex.TileTheme, UIFormType.TileThemeDialog), IHomeFeature
{
    private const float LookAgain = .5f;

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
            if (Album.HasPackToOffer) home.Hub.Run(OpenLeftPacks(home.Hub));
        });
    }

    // Nobody waits for packs that a kill has left behind, so they let every other popup go first.
    private static IEnumerator<Wait> OpenLeftPacks(MainPageUI hub)
    {
        while (Album.HasUnopenedPack)
        {
            yield return Wait.Seconds(LookAgain);
            if (hub.Tabs.IsHomeActive && !Album.isExitFromLevel && UIManager.OnlyHasMainDialog()) break;
        }
        Album.ShowUnopenedPacks();
    }
}
