namespace Engine;

/// <summary>All touch areas that are switched on, the oldest first.</summary>
public sealed class TouchAreas
{
    private readonly List<TouchArea> areas = [];

    /// <summary>Every area at a point of the world.</summary>
    public IEnumerable<TouchArea> At(Vector2 world)
    {
        foreach (var area in areas)
            if (area.Contains(world)) yield return area;
    }

    internal void Add(TouchArea area) => areas.Add(area);

    internal void Remove(TouchArea area) => areas.Remove(area);
}
