namespace MatchGame.Common;

/// <summary>The step of the scale on which pieces pop: higher for every piece of an explosion, and for every wave until the board rests.</summary>
public sealed class PopScale
{
    private const int SmallestGroup = 2, StepsAWave = 2;

    private readonly List<(string? Id, int Pieces)> waves = [];

    /// <summary>Counts more pieces of an explosion; one that has not been heard yet is the next wave.</summary>
    public int Pop(string? id, int pieces)
    {
        if (pieces == 0) return 0;
        var wave = 0;
        while (wave < waves.Count && waves[wave].Id != id) wave++;
        if (wave == waves.Count) waves.Add((id, 0));
        waves[wave] = (id, waves[wave].Pieces + pieces);
        return Math.Max(0, waves[wave].Pieces - SmallestGroup) + StepsAWave * wave;
    }

    public void Reset() => waves.Clear();
}
