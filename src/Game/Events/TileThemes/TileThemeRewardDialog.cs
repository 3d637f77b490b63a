/*
 * Declares the dialog and its opening data, with no behaviour added.
 */
namespace LumoGame;

[NotBuilt]
public sealed class TileThemeRewardDialog : BaseDialog
{
    public sealed record Data(TileThemeEnum tileThemeType, int id, Action? closeAction);
}
