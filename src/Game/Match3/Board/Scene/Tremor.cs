namespace MatchGame.Common;

/// <summary>
/// How the board shakes: for how many seconds, how far in world units, how often, and by how many degrees it strays.
/// </summary>
public readonly record struct Tremor(float Duration, Vector2 Strength, int Vibrato = 20, float Randomness = 30)
{
    /// <summary>Something takes off or lands.</summary>
    public static Tremor Jolt => new(.2f, new Vector2(.1f));

    public static Tremor Blast => new(.2f, new Vector2(.25f));

    public static Tremor Row => new(.2f, new Vector2(.25f, 0));

    public static Tremor Column => new(.2f, new Vector2(0, .25f));

    /// <summary>A combo that has charged goes off.</summary>
    public static Tremor Combo => new(.2f, new Vector2(.2f), Randomness: 20);

    /// <summary>Slow and soft, for as long as so many pieces take to go off one after the other.</summary>
    public static Tremor Rumble(int pieces, float randomness = 30) =>
        new(.1f * pieces, new Vector2(.1f), Vibrato: 10, randomness);
}
