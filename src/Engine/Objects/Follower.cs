namespace Engine;

/// <summary>Keeps its node at the mean place of others, wherever they stand in the tree.</summary>
[StandsReady]
public sealed class Follower : Component
{
    private readonly List<(Node Node, float Weight)> sources = [];

    /// <summary>Added to the mean place, in the world.</summary>
    public Vector2 Offset { get; set; }

    public int SourceCount => sources.Count;

    public void AddSource(Node node, float weight = 1) => sources.Add((node, weight));

    public void RemoveSource(int index) => sources.RemoveAt(index);

    public void ClearSources() => sources.Clear();

    protected internal override void OnLateUpdate()
    {
        var (sum, weight) = (Vector2.Zero, 0f);
        foreach (var source in sources)
        {
            if (!source.Node.Alive()) continue;
            sum += source.Node.WorldPosition * source.Weight;
            weight += source.Weight;
        }
        if (weight > 0) Node.WorldPosition = sum / weight + Offset;
    }
}
