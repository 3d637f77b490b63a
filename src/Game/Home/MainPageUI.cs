/*
 * Answers the hub's calls with empty bodies and fixed values: no page request is ever pending, and
 * choosing a tab or highlighting the bar has no effect. The state it does keep is
 * BottomInteractionEnabled, written by SetBottomInteraction, and CurrentMixSkinManager, which
 * other code may assign. Callers must be ready for null from GetTopBarItem and GetBottomBtn.
 */
namespace LumoGame;

/// <summary>The home hub.</summary>
[NotBuilt]
public sealed class MainPageUI : GuiForm
{
    public enum BottomIconIndex { Story, Rank, Home, DodOvav, TileTheme }

    public MixAndMatchSkinBaseManager? CurrentMixSkinManager;

    public bool HasPendingBottomPageRequest => false;

    public bool BottomInteractionEnabled { get; private set; } = true;

    public void SetBottomInteraction(bool isInteractable) => BottomInteractionEnabled = isInteractable;

    public void SelectBottomIcon(BottomIconIndex index, int order) { }

    public void ShowTaskDialog() { }

    public void HighlightTopBarItem(int sortingOrder, int itemIndex) { }

    public void HighlightTopBar(int sortingOrder) { }

    public void RemoveHighlightTopBar() { }

    public Node? GetTopBarItem(int itemIndex) => null;

    public void SetBottomRedHint(BottomIconIndex index, bool hasHint) { }

    public Button? GetBottomBtn(BottomIconIndex index) => null;

    public void ClickHomeBtn() { }

    public bool FromCandyGameScene() => false;
}

/// <summary>The home scene's own form.</summary>
[NotBuilt]
public sealed class UIDressMain : GuiForm;
