namespace Engine;

/// <summary>A seeded source of chance.</summary>
public sealed class RandomSource(int seed)
{
    private Random random = new(seed);

    public void Seed(int seed) => random = new Random(seed);

    /// <summary>From the lower bound up to, but without, the upper; the lower one when both are equal.</summary>
    public int Range(int from, int below) =>
        from == below ? from : from < below ? random.Next(from, below) : random.Next(below + 1, from + 1);

    /// <summary>Both ends included.</summary>
    public float Range(float from, float to) => from + (to - from) * random.NextSingle();

    /// <summary>From 0 to 1.</summary>
    public float Value => random.NextSingle();

    /// <summary>A point in a disc of radius 1.</summary>
    public Vector2 InDisc()
    {
        var (sin, cos) = MathF.SinCos(random.NextSingle() * MathF.Tau);
        return new Vector2(cos, sin) * MathF.Sqrt(random.NextSingle());
    }

    public void Shuffle<T>(IList<T> list)
    {
        for (var i = list.Count - 1; i > 0; i--)
        {
            var other = random.Next(i + 1);
            (list[i], list[other]) = (list[other], list[i]);
        }
    }
}
