/*
 * Picks title and reason by the way of signing in that failed, which the opener passes as Data.
 */
namespace LumoGame;

/// <summary>Says that signing in did not work.</summary>
public sealed class LoginFailDialog : BaseDialog
{
    private const string TextTitle = "30062", TextReason = "30064", TextPlatformTitle = "30088",
        TextPlatformReason = "30089";

    public sealed record Data(LoginEngineType type);

    public Label Title = null!, Description = null!;
    public Button Ok = null!;

    protected override void OnInit(object? userData)
    {
        base.OnInit(userData);
        Ok.Clicked.Add(AnimaClose);
    }

    protected override void OnOpen(object? userData)
    {
        base.OnOpen(userData);
        // The pattern is false for null and for other data too, so a dialog opened without Data
        // shows the general texts.
        var platform = userData is Data { type: LoginEngineType.LoginEngineAppleID };
        Title.TextKey = platform ? TextPlatformTitle : TextTitle;
        Description.TextKey = platform ? TextPlatformReason : TextReason;
    }
}
