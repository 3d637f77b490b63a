namespace MatchGame.Common;

/// <summary>
/// The step of the scale on which pieces pop: higher for every piece of a group, and for every wave until the board
/// rests.
/// </summary>
public sealed class PopScale
{
    private const int SmallestGroup = 2, StepsAWave = 2;

    private readonly List<string?> waves = [];

    /// <summary>The step of an explosion that begins a wave; none for one that only goes on, or hits nothing.</summary>
    public int? Next(string? id, int pieces)
    {
        if (pieces == 0 || waves.Contains(id)) return null;
        waves.Add(id);
        return Math.Max(0, pieces - SmallestGroup) + StepsAWave * (waves.Count - 1);
    }

    public void Reset() => waves.Clear();
}
