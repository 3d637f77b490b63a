/*
 * Answers where the player is and which version they started with, so that other code can branch
 * on either. A test country replaces the device's region only while it is switched on and not
 * empty. The version questions all go through Compare, which logs the question with both versions
 * before it answers.
 */
namespace LumoGame;

/// <summary>The player's country, and the version that they began with.</summary>
public static class UserStateHelper
{
    public const string FirstVersionKey = "first_install_version";

    private static readonly PerGame<bool> testing = new();
    private static readonly PerGame<string> testCountry = new(() => "");

    public static bool usingTestCountry { get => testing.Value; set => testing.Value = value; }

    public static string TestCountry { get => testCountry.Value; set => testCountry.Value = value; }

    public static bool IsUSA => GetCountry() == "US";

    /// <summary>Two capitals, such as "US".</summary>
    public static string GetCountry() => usingTestCountry && TestCountry.Length > 0 ? TestCountry : App.Current.Region;

    /// <summary>
    /// The codes must match exactly, capitals included.
    /// </summary>
    public static bool IsInCountrys(IEnumerable<string> countrys) => countrys.Contains(GetCountry());

    /// <summary>The running version stands in for one that can't be read.</summary>
    public static Version GetAppStartVersion() =>
        Version.TryParse(App.Current.Store.GetString(FirstVersionKey), out var first)
            ? first
            : Version.Parse(App.Current.Version);

    public static bool AppStartVersionIsGE(Version version) => Compare(nameof(AppStartVersionIsGE), version) >= 0;

    public static bool AppStartVersionIs(Version version) => Compare(nameof(AppStartVersionIs), version) == 0;

    public static bool AppStartVersionIsLE(Version version) => Compare(nameof(AppStartVersionIsLE), version) <= 0;

    /// <summary>
    /// Negative when the first version is the older one. Parts compare as numbers, so 1.10 is later
    /// than 1.9; a missing part counts as lower than 0, so 1.2 comes before 1.2.0.
    /// </summary>
    private static int Compare(string question, Version version)
    {
        var first = GetAppStartVersion();
        DebugLogUtils.Log($"{question}:{first}  {version}");
        return first.CompareTo(version);
    }
}

public static class AppDataHelper
{
    /// <summary>
    /// Gives the version the player began with, not the running one, unless the stored one can't be
    /// read.
    /// </summary>
    public static Version GetActiveVersion() => UserStateHelper.GetAppStartVersion();
}
