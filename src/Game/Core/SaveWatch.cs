namespace LumoGame;

/// <summary>Tells the player when her progress can't be written, and when it is safe again.</summary>
public sealed class SaveWatch : MonoSingleton<SaveWatch>
{
    private const string TextSaved = "714001", TextGoOn = "1099903";

    private SaveTrouble told;

    protected override void OnUpdate()
    {
        if (told == Node.App.Store.Trouble) return;
        told = Node.App.Store.Trouble;
        if (told == SaveTrouble.None) UIManager.ToastLocalized(TextSaved);
        else UICommonDialog.Ask(CommonDialogData.Create(LaunchTexts.About(told), TextGoOn.ToLocalizedString(), null));
    }
}
