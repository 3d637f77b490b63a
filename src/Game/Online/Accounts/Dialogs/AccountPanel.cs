/*
 * Connects the two account buttons: logging out goes straight to UserLoginEngine, while deleting
 * first opens a dialog.
 */
namespace LumoGame;

/// <summary>The account's buttons in the settings.</summary>
public sealed class AccountPanel : Component
{
    public Button logOutButton = null!, deleteButton = null!;

    protected override void OnStarted()
    {
        logOutButton.Clicked.Add(() => UserLoginEngine.Instance.Logout(UserLoginEngine.FromLaunchPage));
        deleteButton.Clicked.Add(() => GameEntry.UI.OpenUIForm(UIFormType.CloseAccountTipDialog));
    }
}
