namespace LumoGame;

/// <summary>The barest settings: the two documents, and a way out of the game.</summary>
[StandsReady]
public sealed class SettingsUI : GuiForm
{
    public void Open() => Node.Active = true;

    public void OnClickClose() => Close(ignoreFade: true);

    public void OpenPrivacyPolicy() => DocumentDialog.ShowPrivacyPolicy();

    public void OpenUserAgreement() => DocumentDialog.ShowLicence();

    public void OnClickQuit() => Node.App.Exit();
}
