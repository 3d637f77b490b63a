/*
 * Asks for confirmation before a level is given up. OnOpen shows what leaving costs and prepares
 * retainContinue. The confirm and close buttons both go through TurnPage first, and only when that
 * declines the press does confirm run ConfirmBlock, or close put the dialog away. The continue
 * button skips the pages and closes at once.
 */
namespace LumoGame;

public sealed record ExitGameDialogData(int levelNum, Action ConfirmBlock);

/// <summary>Asks whether to give up the level, and shows page by page what that would cost.</summary>
public sealed class ExitGameDialog : BaseDialog, IClosesWithMoves
{
    private const string TextOneLife = "1000303", TextNoLife = "1000310";

    public LevelSkin skin = null!;
    public Node loseLifeContent = null!, brokenHeart = null!, endlessHeart = null!;
    public Label costText = null!;
    public RetainContinuePanel retainContinue = null!;
    public Button continueButton = null!, confirmButton = null!, closeButton = null!;

    private ExitGameDialogData data = null!;

    protected override void OnInit(object? userData)
    {
        base.OnInit(userData);
        continueButton.Clicked.Add(AnimaClose);
        confirmButton.Clicked.Add(OnConfirmBtnClick);
        closeButton.Clicked.Add(OnCloseBtnClick);
    }

    protected override void OnOpen(object? userData)
    {
        base.OnOpen(userData);
        data = (ExitGameDialogData)userData!;
        ShowCost(ProxyManager.userProxy.Model.ReadyToMinusLive);
        retainContinue.OnOpen();
        skin.Apply(LevelPosition.Of(data.levelNum));
    }

    /// <summary>
    /// One flag drives both hearts and the text, so they can't disagree. The content is switched on
    /// again here because an earlier TurnPage may have left it hidden.
    /// </summary>
    private void ShowCost(bool costsLife)
    {
        loseLifeContent.Active = true;
        brokenHeart.Active = costsLife;
        endlessHeart.Active = !costsLife;
        costText.TextKey = costsLife ? TextOneLife : TextNoLife;
    }

    /// <summary>
    /// True means that retainContinue has used the press for a page of its own, so the cost content
    /// makes room and the caller must stop. False leaves the press to do its real work.
    /// </summary>
    private bool TurnPage(Button pressed, bool stays)
    {
        if (!retainContinue.TryRetainContinue(pressed, stays)) return false;
        loseLifeContent.Active = false;
        return true;
    }

    private void OnConfirmBtnClick()
    {
        if (TurnPage(confirmButton, stays: false)) return;
        Dissolve.Begin();
        Close(true);
        data.ConfirmBlock();
        if (!TileEntryManager.InTileGame) ThreeMatchUtils.CheckShowReturnAd();
    }

    private void OnCloseBtnClick()
    {
        if (TurnPage(closeButton, stays: true)) return;
        AnimaClose();
        ThreeMatchUtils.CheckLoadReturnAd();
    }
}
