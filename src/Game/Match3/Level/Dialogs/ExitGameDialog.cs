namespace LumoGame;

public sealed record ExitGameDialogData(int levelNum, Action ConfirmBlock);

/// <summary>Asks whether to give up the level, and shows page by page what that would cost.</summary>
public sealed class ExitGameDialog : BaseDialog
{
    public LevelSkin skin = null!;
    public Node loseLifeContent = null!;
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
        loseLifeContent.Active = true;
        retainContinue.OnOpen();
        skin.Apply(LevelPosition.Of(data.levelNum));
    }

    private bool TurnPage()
    {
        if (!retainContinue.TryRetainContinue()) return false;
        loseLifeContent.Active = false;
        return true;
    }

    private void OnConfirmBtnClick()
    {
        if (TurnPage()) return;
        Close(true);
        data.ConfirmBlock();
        ThreeMatchUtils.CheckShowReturnAd();
    }

    private void OnCloseBtnClick()
    {
        if (TurnPage()) return;
        AnimaClose();
        ThreeMatchUtils.CheckShowReturnAd(loadNext: true);
    }
}
