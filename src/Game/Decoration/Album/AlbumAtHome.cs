namespace LumoGame;

public sealed class AlbumAtHome() : HubTab(MainPageUI.BottomIconIndex.TileTheme, UIFormType.TileThemeDialog), IHomeFeature
{
    public void Join(HomeHooks home)
    {
        home.Listen(Constant.Event.JumpToDecoration, () =>
        {
            home.Hub.ClickTileThemeBtn();
            home.Hub.Tabs.ClickAnyBottonPage();
        });
        home.Popups.Add(HomeStep.AlbumHint, () => DecorationManager.Instance.RefreshRedDot());
    }
}
