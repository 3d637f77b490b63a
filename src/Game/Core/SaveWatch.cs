namespace LumoGame;

/// <summary>Tells the player when her progress can't be written, and when it is safe again.</summary>
public sealed class SaveWatch : MonoSingleton<SaveWatch>
{
    private const string TextFailing = "714000", TextSaved = "714001", TextGoOn = "1099903";

    private bool told;

    protected override void OnUpdate()
    {
        if (told == Node.App.Store.Failing) return;
        told = !told;
        if (!told) UIManager.ToastLocalized(TextSaved);
        else UICommonDialog.Ask(CommonDialogData.Create(TextFailing.ToLocalizedString(),
            TextGoOn.ToLocalizedString(), null));
    }
}
