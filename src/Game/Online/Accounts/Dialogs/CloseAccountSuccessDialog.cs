namespace LumoGame;

/// <summary>Says, on the launch page of a game that has begun afresh, that the account and all progress are gone.</summary>
public sealed class CloseAccountSuccessDialog : BaseDialog
{
    public Button btnGotIt = null!;

    protected override void OnInit(object? userData)
    {
        base.OnInit(userData);
        btnGotIt.Clicked.Add(AnimaClose);
    }
}
