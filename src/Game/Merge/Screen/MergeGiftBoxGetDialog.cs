/*
 * Offers the player a match level when the gift boxes have run out. The dialog pauses the board's
 * idle hints from opening to closing, while its panel shows the tapped picture and a play button.
 * A tap leaves through ThreeMatchUtils, whose callback closes this dialog and the board before it
 * turns to the hub's home.
 */
using Merge;

namespace LumoGame;

/// <summary>No gift box is left; the next level brings some.</summary>
public sealed class MergeGiftBoxGetDialog : PanelDialog<MergeGiftBoxGetPanel>
{
    private bool pausesHints;

    protected override void OnOpen(object? userData)
    {
        base.OnOpen(userData);
        PauseHints(true);
    }

    protected override void OnClose(bool isShutdown, object? userData)
    {
        PauseHints(false);
        base.OnClose(isShutdown, userData);
    }

    private void PauseHints(bool paused)
    {
        // Keeps begin and end paired: a close that follows no open does not end a pause that was
        // not begun here.
        if (pausesHints == paused) return;
        pausesHints = paused;
        if (paused) MergeManager.Instance.BeginIdleGuidePause();
        else MergeManager.Instance.EndIdleGuidePause();
    }
}

public sealed class MergeGiftBoxGetPanel : DialogPanel
{
    private const string Source = "dodovav";

    public Button Btn_Play = null!;
    public Image Img_Gift = null!;

    /// <param name="userData">The picture of the button that was tapped.</param>
    public override void OnOpen(object? userData)
    {
        Btn_Play.Interactable = true;
        if (userData is Sprite gift) Img_Gift.Sprite = gift;
    }

    protected override void OnCreated() => Btn_Play.Clicked.Add(() =>
    {
        // Stops a second tap while leaving is under way; OnOpen turns the button on again.
        Btn_Play.Interactable = false;
        ThreeMatchUtils.LeaveForLevel(Source, () =>
        {
            Dialog.Close(ignoreFade: true);
            // This way of closing clears leadsBack, so the building does not reopen behind the
            // level.
            MergeMainDialog.CloseForMainBottomSwitch();
            if (UIManager.TryGetMainPageUI(out var hub)) hub.ClickHomeBtn();
            DodOvavSound.PrepareForMatchEntry();
        });
    });
}
