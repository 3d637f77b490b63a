/*
 * Picks a font by language at creation and after each LanguageChangeSuccess. FontOf names a font
 * for a few languages only; for the others the label gets back the font that it had when FindLabel
 * met it.
 */
namespace LumoGame;

/// <summary>Gives the label beside it another font in languages whose letters its own font lacks.</summary>
public sealed class UITTFLocalization : Component
{
    public bool UseOverrideLanguage;
    public Language OverrideLanguage;
    private Label? text;
    private string? originFont;

    protected override void OnCreated()
    {
        FindLabel();
        EventManager.Instance.AddEventListener(Constant.Event.LanguageChangeSuccess, RefreshLocalText);
        RefreshLocalText();
    }

    protected override void OnDestroyed() =>
        EventManager.Instance.RemoveEventListener(Constant.Event.LanguageChangeSuccess, RefreshLocalText);

    public void RefreshLocalText()
    {
        // A label that has gone is looked up again, and its font remembered with it.
        if (!text.Alive()) FindLabel();
        if (!text.Alive() || !GameEntry.Localization.Alive()) return;
        text.Font = FontOf(UseOverrideLanguage ? OverrideLanguage : GameEntry.Localization.Language) ?? originFont;
    }

    private void FindLabel()
    {
        text = Get<Label>();
        // Has to be read before RefreshLocalText sets a font, or the replacement would pass for
        // the label's own.
        originFont = text.Alive() ? text.Font : null;
    }

    public static string? FontOf(Language language) => language switch
    {
        Language.Japanese => "japanese",
        Language.Korean => "korean",
        Language.Thai => "thai",
        _ => null,
    };

    private void RefreshLocalText(object?[]? args) => RefreshLocalText();
}
