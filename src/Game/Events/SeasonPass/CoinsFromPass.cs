/*
 * Offers the season pass as a coin source while its entrance shows, and opens it with -1.
 */
namespace LumoGame;

/// <summary>Some of its crowns pay coins.</summary>
public sealed class CoinsFromPass : ICoinSource
{
    private const int NoSource = -1;

    public string Button => "objPassBtn";

    public bool IsOpen => AmorelSeasonManager.Instance.ShowEntrance;

    public void Open() => AmorelSeasonManager.Instance.OpenUI(NoSource);
}
