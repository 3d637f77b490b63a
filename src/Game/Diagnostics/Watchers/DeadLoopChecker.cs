namespace LumoGame;

/// <summary>Cuts off a loop that runs too often within one frame.</summary>
public sealed class DeadLoopChecker : MonoSingleton<DeadLoopChecker>
{
    public enum DeadLoopIndex
    {
        ToUpdateSceneTile, MachineTiles_UpdateTileState, SpawnPlushToy_A, SpawnPlushToy_B, Max,
    }

    private readonly int[] frameLoopCount = new int[(int)DeadLoopIndex.Max];
    private readonly HashSet<DeadLoopIndex> tripped = [];
    private int countedFrame;

    public void Init() => tripped.Clear();

    /// <summary>Counts one pass; true when the loop must end. <paramref name="isFirst"/> holds once a run.</summary>
    public bool Check(DeadLoopIndex index, out bool isFirst, int maxLoopCount)
    {
        if (countedFrame != Node.App.Clock.Frame) Array.Clear(frameLoopCount);
        countedFrame = Node.App.Clock.Frame;
        var tooOften = ++frameLoopCount[(int)index] >= maxLoopCount;
        isFirst = tooOften && tripped.Add(index);
        return tooOften;
    }
}
