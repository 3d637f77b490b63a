/*
 * Defines the data handed over when the season pass's page is opened.
 */
namespace LumoGame;

[NotBuilt]
public sealed class AmorelSeasonDialog : BaseDialog
{
    public sealed record Data(bool playAni, int source);
}
