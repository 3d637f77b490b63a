namespace MatchGame.Scenes;

public sealed partial class MatchGameScene
{
    /// <summary>
    /// The colours that each generator still has to give in this move; an empty queue means that it was spared.
    /// </summary>
    private readonly Dictionary<int, Queue<GeneratorType>> inhibitionDict = [];

    private int inhibitionMoves;

    /// <summary>
    /// An experiment of the test mode: on every few moves a generator deals out its colours once each, so that fewer
    /// groups form.
    /// </summary>
    public bool GetGeneratorTypeByInhibitionCombo(int currentMoves, int generatorIndex,
        IReadOnlyList<GeneratorType> generatorTypes, out GeneratorType type)
    {
        type = GeneratorType.Blue;
        if (!TriesInhibition || IsBonusLevel()) return false;
        if (TestConfig.InhibitionComboMoves is var every && (every == 0 || currentMoves % every != 0)) return false;
        var colors = generatorTypes.Where(static kind => ColorTilt.GeneratorType2CandyColor(kind) is not null).ToList();
        if (colors.Count < 2) return false;

        if (inhibitionMoves != currentMoves) inhibitionDict.Clear();
        inhibitionMoves = currentMoves;
        if (!inhibitionDict.TryGetValue(generatorIndex, out var queue))
            inhibitionDict[generatorIndex] = queue = CreateGeneratorTypeQueue(colors);
        if (queue.Count == 0) return false;
        type = queue.Dequeue();
        if (queue.Count == 0) inhibitionDict.Remove(generatorIndex);
        return true;
    }

    private static Queue<GeneratorType> CreateGeneratorTypeQueue(List<GeneratorType> colors)
    {
        if (App.Current.Rules.Range(0, 100) >= TestConfig.InhibitionComboPercent) return [];
        var distinct = colors.Distinct().ToList();
        App.Current.Rules.Shuffle(distinct);
        return new Queue<GeneratorType>(distinct);
    }
}
