namespace LumoGame;

/// <summary>The looks take turns every ten days, but never during a run.</summary>
public sealed class RushLooks : ITimed
{
    private static CoinRushManager Rush => CoinRushManager.Instance;

    public long? Ends => Rush is { Enable: true, HasStart: false } ? Rush.ThemeEnd : null;

    public void Turn() => Rush.SetTheme(Rush.Record.themeStartDay == 0 ? 0 : Rush.Record.currentTheme + 1);
}
