namespace LumoGame;

[NotBuilt]
public sealed class TileThemeDialog : BaseDialog
{
    public sealed record Data(int tab, int pos = 0);
}
