namespace Engine;

/// <summary>A number that chance picks between two ends; written "2 5", or "3" for always the same.</summary>
public readonly record struct Between(float From, float To)
{
    public float Most => MathF.Max(From, To);

    public static implicit operator Between(float value) => new(value, value);

    public static Between Parse(string text) =>
        LayoutValues.Pair(text) is var ends ? new Between(ends.X, ends.Y) : default;

    public float Pick(RandomSource chance) => From == To ? From : chance.Range(From, To);
}
