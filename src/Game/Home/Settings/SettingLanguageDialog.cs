/*
 * Lists the languages and carries out a change from one to another. A tap goes through
 * UpdateBtnState to SetLocalLanguage, which waits briefly and then has ChangeLanguage load the
 * dictionary. The load ends in OnLoaded, which saves the choice, closes the forms and moves to the
 * home scene, or in OnFailed, which offers another try and marks the saved language again. While a
 * load runs, loading is set and taps are ignored. The position in Choices is shared by buttons,
 * marks and lookups.
 */
namespace LumoGame;

/// <summary>The list of languages. A choice loads its words, and then the home scene anew.</summary>
public sealed class SettingLanguageDialog : Component
{
    private const float ChoiceDelay = .2f;

    /// <summary>
    /// The buttons follow this order. English has to stay first, because place 0 is the fallback
    /// for an unknown language.
    /// </summary>
    private static readonly IReadOnlyList<(Language Language, string NameKey)> Choices =
    [
        (Language.English, "10257"), (Language.German, "10258"), (Language.French, "10264"),
        (Language.Russian, "10266"), (Language.Japanese, "10259"), (Language.Korean, "10260"),
        (Language.Spanish, "10265"), (Language.PortuguesePortugal, "10267"), (Language.Indonesian, "10263"),
        (Language.Vietnamese, "10261"), (Language.Turkish, "30439"), (Language.Italian, "30438"),
        (Language.ChineseSimplified, "10565"), (Language.ChineseTraditional, "10566"), (Language.Thai, "10262"),
        (Language.Dutch, "10792"), (Language.Czech, "10793"), (Language.Swedish, "10794"),
        (Language.Polish, "10795"), (Language.Romanian, "10796"), (Language.Ukrainian, "10797"),
        (Language.Greek, "10798"), (Language.Norwegian, "10799"), (Language.Malay, "10800"),
    ];

    public Node parent = null!, ButtonItem = null!;

    private readonly List<Node> Buttons = [];
    private OwnedTimer? choosing;

    /// <summary>The language whose words are on their way.</summary>
    private Language? loading;

    public static string CurrentNameKey => Choices[GetLocalLanguage()].NameKey;

    /// <summary>The place of the saved language in the list; English for one that is not in it.</summary>
    public static int GetLocalLanguage() => Math.Max(0, Choices.ToList()
        .FindIndex(choice => $"{choice.Language}" == GameEntry.Setting.GetString(Constant.Setting.Language)));

    /// <summary>
    /// The state tells a tap from a mere display: with false, the mark moves but no language is
    /// loaded.
    /// </summary>
    public void UpdateBtnState(int index, bool state)
    {
        if (loading is not null) return;
        for (var i = 0; i < Buttons.Count; i++) Buttons[i].Child("Selected")!.Active = i == index;
        if (state) SetLocalLanguage(index);
    }

    public void SetLocalLanguage(int index)
    {
        // A new tap cancels the one still waiting, so of several quick taps only the last loads
        // anything.
        choosing?.Cancel();
        choosing = After(ChoiceDelay, () => ChangeLanguage(Choices[index].Language), realTime: true);
    }

    /// <summary>
    /// Nothing changes until the words have come, so that a failed load leaves the old language whole.
    /// </summary>
    public void ChangeLanguage(Language lan)
    {
        // Set before the load begins, so that no tap can start a second one beside it.
        loading = lan;
        // Passing this component as user data lets the handlers tell its own loads from those of
        // others.
        GameEntry.Localization.LoadDictionary($"uiText_{lan}", false, this);
    }

    protected override void OnCreated()
    {
        foreach (var (index, (language, nameKey)) in Choices.Index())
        {
            var button = ButtonItem.Copy(parent);
            var label = button.Child("Text")!.Get<Label>()!;
            button.Name = $"{index}";
            label.TextKey = nameKey;
            // Each name is written in its own language's font, so that it can be read whatever
            // language is now in use. Where there is none, the label keeps its font.
            label.Font = UITTFLocalization.FontOf(language) ?? label.Font;
            button.Get<Button>()!.Clicked.Add(() => UpdateBtnState(index, true));
            Buttons.Add(button);
        }
        ButtonItem.Active = false;
        GameEntry.Event.Subscribe(LoadSucceeded<LocalizationComponent>.EventId, OnLoaded);
        GameEntry.Event.Subscribe(LoadFailed<LocalizationComponent>.EventId, OnFailed);
    }

    /// <summary>
    /// Marks the saved language again, dropping the mark of a choice that was never carried out.
    /// </summary>
    protected override void OnEnabled() => UpdateBtnState(GetLocalLanguage(), false);

    protected override void OnDestroyed()
    {
        // When the game shuts down, the event component may go first, and there is then nothing to
        // unsubscribe from.
        if (!GameEntry.Event.Alive()) return;
        GameEntry.Event.Unsubscribe(LoadSucceeded<LocalizationComponent>.EventId, OnLoaded);
        GameEntry.Event.Unsubscribe(LoadFailed<LocalizationComponent>.EventId, OnFailed);
    }

    private void OnLoaded(object? sender, FrameworkEventArgs e)
    {
        if (((LoadSucceeded<LocalizationComponent>)e).UserData != this || loading is not { } language) return;
        loading = null;
        TLog.language_record("setting");
        TLog.language_setting("click", $"{GameEntry.Localization.Language}");
        // Both the saved and the live language change before the event goes out, so listeners
        // already see the new one.
        GameEntry.Setting.SetString(Constant.Setting.Language, $"{language}");
        GameEntry.Localization.Language = language;
        EventManager.Instance.NotifyEvent(Constant.Event.LanguageChangeSuccess);
        GameEntry.UI.CloseAllLoadedUIForms();
        SceneTransition.Instance.PerformTransition(Constant.Config.DressUpScene, 0, home =>
            (GameEntry.Procedure.CurrentProcedure as ProcedureBase)?.SwitchScene(home!, true, false, false, home!, -1));
    }

    private void OnFailed(object? sender, FrameworkEventArgs e)
    {
        var failed = (LoadFailed<LocalizationComponent>)e;
        if (failed.UserData != this) return;
        Log.Error($"The dictionary {failed.Name} can't be loaded: {failed.ErrorMessage}");
        // The language is copied into a local for the retry, as loading is cleared on the next
        // line.
        if (loading is { } language) LoadFailures.Tell(() => ChangeLanguage(language), optional: true);
        // Must come before the call below, which returns at once while a load is marked as
        // running.
        loading = null;
        UpdateBtnState(GetLocalLanguage(), false);
    }
}
