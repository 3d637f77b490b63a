namespace LumoGame;

// The tabs, the task list, dressing up and the queue of popups lead to screens that don't exist yet.
[NotBuilt]
public partial class MainPageUI
{
    public enum BottomIconIndex { Story, Rank, Home, DodOvav, TileTheme }

    public MixAndMatchSkinBaseManager? CurrentMixSkinManager;

    public int TabBarSelectIndex => 0;

    public bool HasPendingBottomPageRequest => false;

    public bool BottomInteractionEnabled { get; private set; } = true;

    public void SetBottomInteraction(bool isInteractable) => BottomInteractionEnabled = isInteractable;

    public void SelectBottomIcon(BottomIconIndex index, int order) { }

    public void SetBottomRedHint(BottomIconIndex index, bool hasHint) { }

    public Button? GetBottomBtn(BottomIconIndex index) => null;

    public void ClickHomeBtn() { }

    public void ShowTaskDialog() { }

    public void CloseSkinView() { }

    public void ResetViewPort() { }

    public void HandleDialogShow(bool fromTileGame, bool win) { }

    public bool FromCandyGameScene() => false;
}
