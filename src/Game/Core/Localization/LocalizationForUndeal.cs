namespace LumoGame;

/// <summary>A piece of a text that is replaced before it is shown.</summary>
[StandsReady]
public sealed class StrReplace
{
    public string holder = "";
    public string placement = "";
}

/// <summary>Keeps the label beside it in the player's language.</summary>
[StandsReady]
public class LocalizationForUndeal : Component
{
    public string localizationKey = "";
    public StrReplace[] replaceList = [];
    private Label? text;
    private bool hasListenEvent;

    public string LocalizationKey
    {
        set
        {
            localizationKey = value;
            RefreshText();
        }
    }

    protected override void OnCreated() => text = Get<Label>();

    protected override void OnStarted()
    {
        EventManager.Instance.AddEventListener(Constant.Event.LanguageChangeSuccess, RefreshLocalText);
        hasListenEvent = true;
        RefreshText();
    }

    protected override void OnDestroyed()
    {
        if (hasListenEvent)
            EventManager.Instance.RemoveEventListener(Constant.Event.LanguageChangeSuccess, RefreshLocalText);
        hasListenEvent = false;
    }

    public virtual void RefreshText()
    {
        if (text.Alive() && GetLocalization(localizationKey) is { } words) text.Text = words;
    }

    /// <summary>The words with all replacements made in order; none while there is no dictionary.</summary>
    public virtual string? GetLocalization(string localizationKey)
    {
        if (!GameEntry.Localization.Alive()) return null;
        var words = localizationKey.ToLocalizedString();
        foreach (var replace in replaceList) words = words.Replace(replace.holder, replace.placement);
        return words;
    }

    private void RefreshLocalText(object?[]? args) => RefreshText();
}

/// <summary>The same for a label that shows everything on one line.</summary>
[StandsReady]
public sealed class LocalizationRichTextForUndeal : LocalizationForUndeal
{
    public bool removEnter;

    public override string? GetLocalization(string localizationKey)
    {
        var words = base.GetLocalization(localizationKey);
        return removEnter ? words?.Replace("\n", "") : words;
    }
}
