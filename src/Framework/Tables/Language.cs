using System.Globalization;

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

    /// <summary>The language of a culture, as far as the game knows it.</summary>
    public static Language Of(CultureInfo culture) => culture.EnglishName.Split(' ')[0] switch
    {
        "Chinese" => culture.Name.Contains("Hant") || culture.Name is "zh-TW" or "zh-HK" or "zh-MO"
            ? Language.ChineseTraditional
            : Language.ChineseSimplified,
        "Portuguese" => culture.Name == "pt-PT" ? Language.PortuguesePortugal : Language.PortugueseBrazil,
        var name => Enum.TryParse<Language>(name, out var language) ? language : Language.Unspecified,
    };
}
