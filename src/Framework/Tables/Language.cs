namespace Framework;

/// <summary>The languages that the game knows of; the numbers are saved.</summary>
public enum Language
{
    Unspecified = 0,
    ChineseSimplified = 8,
    ChineseTraditional = 9,
    Czech = 11,
    Dutch = 13,
    English = 14,
    French = 18,
    German = 20,
    Greek = 21,
    Indonesian = 25,
    Italian = 26,
    Japanese = 27,
    Korean = 28,
    Norwegian = 33,
    Polish = 35,
    PortugueseBrazil = 36,
    PortuguesePortugal = 37,
    Romanian = 38,
    Russian = 39,
    Spanish = 45,
    Swedish = 46,
    Thai = 47,
    Turkish = 48,
    Ukrainian = 49,
    Vietnamese = 50,
    Malay = 51,
}

public static class Languages
{
    /// <summary>How the languages are told apart that write shared characters each in its own way.</summary>
    public static string? ScriptOf(Language language) => language switch
    {
        Language.ChineseSimplified => "zh-CN",
        Language.ChineseTraditional => "zh-TW",
        Language.Japanese => "ja",
        Language.Korean => "ko",
        _ => null,
    };

    /// <summary>The language of a system, such as "de" or "pt-PT", as far as the game knows it.</summary>
    public static Language Of(string system) => system.Split('-', '_') switch
    {
        ["cs", ..] => Language.Czech,
        ["de", ..] => Language.German,
        ["el", ..] => Language.Greek,
        ["en", ..] => Language.English,
        ["es", ..] => Language.Spanish,
        ["fr", ..] => Language.French,
        ["id", ..] => Language.Indonesian,
        ["it", ..] => Language.Italian,
        ["ja", ..] => Language.Japanese,
        ["ko", ..] => Language.Korean,
        ["ms", ..] => Language.Malay,
        ["nb" or "nn" or "no", ..] => Language.Norwegian,
        ["nl", ..] => Language.Dutch,
        ["pl", ..] => Language.Polish,
        ["pt", "PT"] => Language.PortuguesePortugal,
        ["pt", ..] => Language.PortugueseBrazil,
        ["ro", ..] => Language.Romanian,
        ["ru", ..] => Language.Russian,
        ["sv", ..] => Language.Swedish,
        ["th", ..] => Language.Thai,
        ["tr", ..] => Language.Turkish,
        ["uk", ..] => Language.Ukrainian,
        ["vi", ..] => Language.Vietnamese,
        ["zh", "Hant" or "TW" or "HK" or "MO", ..] => Language.ChineseTraditional,
        ["zh", ..] => Language.ChineseSimplified,
        _ => Language.Unspecified,
    };
}
