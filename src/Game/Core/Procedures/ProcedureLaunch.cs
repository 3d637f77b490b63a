/*
 * OnEnter applies the saved settings and then takes one of two ways: it starts InitResources, or
 * it notes that the resources must be checked for updates. OnUpdate leads on to ProcedurePreload
 * once the first has finished, or to ProcedureCheckResources in the second case. The language is
 * settled first, since the resource variant is derived from it and must be set before the
 * resources are initialized.
 */
namespace LumoGame;

/// <summary>Settles language, quality, sound and input, and waits for the assets.</summary>
public sealed class ProcedureLaunch : ProcedureBase
{
    private const int UsualQuality = 5;
    private const string UsualVariant = "zh-cn";

    public static readonly IReadOnlyList<Language> SupportedLanguages =
    [
        Language.English, Language.Japanese, Language.German, Language.PortuguesePortugal, Language.Spanish,
        Language.Indonesian, Language.Russian, Language.Korean, Language.French, Language.Vietnamese, Language.Turkish,
        Language.Italian, Language.Thai, Language.ChineseTraditional, Language.ChineseSimplified, Language.Dutch,
        Language.Czech, Language.Swedish, Language.Polish, Language.Romanian, Language.Ukrainian, Language.Greek,
        Language.Norwegian, Language.Malay,
    ];

    private bool m_InitResourcesComplete, m_NeedCheckResourceUpdate;

    public override bool UseNativeDialog => true;

    public override void OnEnter(StateMachine owner)
    {
        base.OnEnter(owner);
        GameEntry.BuiltinData.InitBuildInfo();
        InitLanguage();
        GameEntry.Resource.CurrentVariant = VariantOf(GameEntry.Localization.Language);
        GameEntry.Base.QualityLevel = GameEntry.Setting.GetInt(Constant.Setting.QualityLevel, UsualQuality);
        InitSound(SoundGroups.Tunes, GameEntry.Setting.GetBool(Constant.Setting.MusicMuted));
        InitSound(SoundGroups.Effects, GameEntry.Setting.GetBool(Constant.Setting.SoundMuted));
        // This group starts muted whatever the settings say; the two above follow the saved
        // choice.
        InitSound(SoundGroups.Interface, true);
        InputManager.Instance.Init();
        m_NeedCheckResourceUpdate = GameEntry.Base.ResourceMode is ResourceMode.Updatable
            or ResourceMode.UpdatableWhilePlaying;
        // The callback only sets a flag, and the change of state is left to OnUpdate.
        if (!m_NeedCheckResourceUpdate) GameEntry.Resource.InitResources(() => m_InitResourcesComplete = true);
    }

    public override void OnUpdate(StateMachine owner, float elapse, float realElapse)
    {
        base.OnUpdate(owner, elapse, realElapse);
        if (m_InitResourcesComplete) ChangeState<ProcedurePreload>(owner);
        else if (m_NeedCheckResourceUpdate) ChangeState<ProcedureCheckResources>(owner);
    }

    /// <summary>The saved language, else the device's, else English; it is saved by its name.</summary>
    private static void InitLanguage()
    {
        var language = GameEntry.Localization.Language;
        // A missing or unknown name fails to parse and keeps the current language. TryParse also
        // accepts bare numbers such as 999, so the check against the supported list has to come
        // after it.
        if (Enum.TryParse<Language>(GameEntry.Setting.GetString(Constant.Setting.Language), out var saved))
            language = saved;
        if (!SupportedLanguages.Contains(language)) language = Language.English;
        GameEntry.Setting.SetString(Constant.Setting.Language, language.ToString());
        GameEntry.Setting.Save();
        GameEntry.Localization.Language = language;
    }

    /// <summary>
    /// Three languages have a variant of their own; German, for one, falls through to zh-cn.
    /// </summary>
    private static string VariantOf(Language language) => language switch
    {
        Language.ChineseTraditional => "zh-tw",
        Language.English => "en-us",
        Language.Korean => "ko-kr",
        _ => UsualVariant,
    };

    private static void InitSound(string group, bool muted)
    {
        GameEntry.Sound.Mute(group, muted);
        // The volume is full even for a muted group, so lifting the mute is enough to hear it.
        GameEntry.Sound.SetVolume(group, 1);
    }
}
