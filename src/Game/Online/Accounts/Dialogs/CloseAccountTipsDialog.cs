namespace LumoGame;

/// <summary>Asks before the account is deleted; the button answers only while the box is ticked.</summary>
public sealed class CloseAccountTipsDialog : BaseDialog
{
    private const string TextFailed = "20129";

    public Toggle Check = null!;
    public Button Delete = null!, Keep = null!;

    protected override void OnInit(object? userData)
    {
        base.OnInit(userData);
        Check.Changed.Add(ticked => Delete.Interactable = ticked);
        Delete.Clicked.Add(OnCloseAccountClick);
        Keep.Clicked.Add(AnimaClose);
    }

    protected override void OnOpen(object? userData)
    {
        base.OnOpen(userData);
        Check.SetSilently(false);
        Delete.Interactable = false;
    }

    private void OnCloseAccountClick() => UserLoginEngine.Instance.Unsubscribe(
        success: ForgetPlayer,
        fail: () => UIManager.ToastLocalized(TextFailed));

    /// <summary>She is told when it is done, in the language that she has read so far.</summary>
    private static void ForgetPlayer()
    {
        var language = GameEntry.Setting.GetString(Constant.Setting.Language);
        GameStart.StartAfresh(
            prepare: () => App.Current.Store.SetString(Constant.Setting.Language, language),
            welcome: static () => GameEntry.UI.OpenUIForm(UIFormType.CloseAccountSuccessDialog));
    }
}
