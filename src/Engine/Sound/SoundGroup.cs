namespace Engine;

/// <summary>Sounds whose volume the player sets together.</summary>
public sealed class SoundGroup(string name)
{
    public string Name => name;

    public float Volume { get; set; } = 1;

    /// <summary>What plays goes on in silence.</summary>
    public bool Muted { get; set; }

    internal float Gain => Muted ? 0 : Volume;
}
