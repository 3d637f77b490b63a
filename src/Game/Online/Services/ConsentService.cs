namespace LumoGame;

/// <summary>
/// Asks the player whether adverts may be personal, in the countries whose law wants the question, and keeps the
/// answer.
/// </summary>
public sealed class ConsentService : Singleton<ConsentService>
{
    public const string AnswerKey = "Setting.PersonalAdverts";

    // The European Economic Area, Switzerland and the United Kingdom.
    private static readonly IReadOnlySet<string> AskingRegions =
        "AT BE BG CH CY CZ DE DK EE ES FI FR GB GR HR HU IE IS IT LI LT LU LV MT NL NO PL PT RO SE SI SK".Split(' ')
            .ToHashSet();

    /// <summary>The player is asked, and can change the answer in the settings.</summary>
    public bool PrivacyOptionsRequired => AskingRegions.Contains(App.Current.Region);

    /// <summary>No question is open. After a "no" there are adverts too, but no personal ones.</summary>
    public bool CanRequestAds => !PrivacyOptionsRequired || App.Current.Store.Has(AnswerKey);

    /// <summary>Only a "yes" allows it.</summary>
    public bool PersonalAdverts => GameEntry.Setting.GetBool(AnswerKey);

    /// <summary>
    /// Calls back, with an error or none, when the question could be asked: it needs the game's words.
    /// </summary>
    public void Update(Action<string?> done)
    {
        if (CanRequestAds) done(null);
        else AppUtility.WhenInitialized(() => done(null));
    }

    public void LoadAndShowFormIfRequired(Action<string?> dismissed)
    {
        if (CanRequestAds) dismissed(null);
        else ShowPrivacyOptionsForm(dismissed);
    }

    public void ShowPrivacyOptionsForm(Action<string?> dismissed) => ConsentDialog.Ask(allowed =>
    {
        GameEntry.Setting.SetBool(AnswerKey, allowed);
        OutsideServices.Instance.TellConsent();
        dismissed(null);
    });
}
