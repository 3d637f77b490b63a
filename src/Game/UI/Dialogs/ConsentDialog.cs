/*
 * Hands the player's choice to the callback given to Ask, which travels as the form's user data
 * and is kept by OnOpen until a button calls Answer.
 */
namespace LumoGame;

/// <summary>Asks whether adverts may be personal. Both answers close it, and nothing else does.</summary>
public sealed class ConsentDialog : BaseDialog
{
    public Button Allow = null!, Refuse = null!, Privacy = null!, Licence = null!;

    private Action<bool>? answered;

    public static void Ask(Action<bool> answered) => GameEntry.UI.OpenOnce(nameof(ConsentDialog), answered);

    protected override void OnInit(object? userData)
    {
        base.OnInit(userData);
        Allow.Clicked.Add(() => Answer(true));
        Refuse.Clicked.Add(() => Answer(false));
        Privacy.Clicked.Add(DocumentDialog.ShowPrivacyPolicy);
        Licence.Clicked.Add(DocumentDialog.ShowLicence);
    }

    protected override void OnOpen(object? userData)
    {
        answered = (Action<bool>?)userData;
        base.OnOpen(userData);
    }

    /// <summary>
    /// AnimaClose comes first and makes the controls unusable; the callback then runs at once,
    /// while the exit animation is still playing.
    /// </summary>
    private void Answer(bool allowed)
    {
        AnimaClose();
        answered?.Invoke(allowed);
    }
}
