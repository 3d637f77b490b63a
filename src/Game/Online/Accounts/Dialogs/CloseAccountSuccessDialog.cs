namespace LumoGame;

/// <summary>Says that account and progress are gone, when the game has already begun afresh.</summary>
public sealed class CloseAccountSuccessDialog : BaseDialog
{
    public Button btnGotIt = null!;

    protected override void OnInit(object? userData)
    {
        base.OnInit(userData);
        btnGotIt.Clicked.Add(AnimaClose);
    }
}
