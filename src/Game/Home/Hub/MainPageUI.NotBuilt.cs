namespace LumoGame;

// The task list, dressing up and the queue of popups lead to screens that don't exist yet.
[NotBuilt]
public partial class MainPageUI
{
    public MixAndMatchSkinBaseManager? CurrentMixSkinManager;

    public int TabBarSelectIndex => 0;

    public void ShowTaskDialog() { }

    public void CloseSkinView() { }

    public void ResetViewPort() { }

    public void HandleDialogShow(bool fromTileGame, bool win) { }

    public bool FromCandyGameScene() => false;
}
