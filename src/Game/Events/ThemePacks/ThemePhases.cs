namespace LumoGame;

/// <summary>An offer of the calendar gives way to the next at midnight.</summary>
public sealed class ThemePhases() : EachDay("VibeThemeDay")
{
    protected override void BeginAnew() => VibeThemeManager.Instance.OnNewDay();
}
