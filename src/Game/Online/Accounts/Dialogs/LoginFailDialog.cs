namespace LumoGame;

/// <summary>
/// Says that the player is not signed in, and that nothing is lost: signing in did not work, or her account no longer
/// takes her progress, and she can do it again.
/// </summary>
public sealed class LoginFailDialog : BaseDialog
{
    private const string TextTitle = "30062", TextReason = "30064", TextPlatformTitle = "30088",
        TextPlatformReason = "30089", TextNotKept = "714002", TextOk = "1002201", TextSignIn = "1000112";

    public sealed record Data(LoginEngineType type, Action? Again = null);

    public Label Title = null!, Description = null!, Caption = null!;
    public Button Ok = null!;

    private Action? again;

    protected override void OnInit(object? userData)
    {
        base.OnInit(userData);
        Ok.Clicked.Add(() =>
        {
            AnimaClose();
            again?.Invoke();
        });
    }

    protected override void OnOpen(object? userData)
    {
        base.OnOpen(userData);
        again = (userData as Data)?.Again;
        var platform = userData is Data { type: LoginEngineType.LoginEngineAppleID };
        Title.TextKey = platform ? TextPlatformTitle : TextTitle;
        Description.TextKey = again is not null ? TextNotKept : platform ? TextPlatformReason : TextReason;
        Caption.TextKey = again is not null ? TextSignIn : TextOk;
    }
}
