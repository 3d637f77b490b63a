/*
 * Keeps a list of themes for each channel name and hands a new theme number to those registered
 * there. The number is not stored, so whoever registers later hears only of the next change.
 */
namespace LumoGame;

[StandsReady]
public interface ITheme
{
    /// <summary>Themes count from 1.</summary>
    void OnThemeChange(int themeId);

    void CheckAndApply();
}

/// <summary>Tells the elements of a channel which theme to wear.</summary>
[StandsReady]
public sealed class ThemeManager : Singleton<ThemeManager>
{
    private readonly Dictionary<string, List<ITheme>> mThemeMap = [];

    public void Register(string paramName, ITheme theme)
    {
        if (!mThemeMap.TryGetValue(paramName, out var themes)) mThemeMap[paramName] = themes = [];
        // Registering twice leaves one entry, so one UnRegister is enough.
        if (!themes.Contains(theme)) themes.Add(theme);
    }

    public void UnRegister(string paramName, ITheme theme) => mThemeMap.GetValueOrDefault(paramName)?.Remove(theme);

    public void OnThemeChange(string paramName, int type)
    {
        // The copy lets a theme register or unregister while it is being told; an unknown channel
        // tells nobody.
        foreach (var theme in mThemeMap.GetValueOrDefault(paramName, []).ToArray()) theme.OnThemeChange(type);
    }
}
