/*
 * Takes sound calls without playing anything: it hands out one lasting group for each name and a
 * fresh id for each play, while stopping does nothing.
 */
namespace Framework;

/// <summary>Stands in until the mixer is here.</summary>
public sealed class SoundGroup
{
    public bool Muted { get; set; }

    public float Volume { get; set; } = 1;
}

internal sealed class SilentSounds
{
    private readonly Dictionary<string, SoundGroup> groups = [];
    private int last;

    public SoundGroup Group(string name) => groups.TryGetValue(name, out var group) ? group : groups[name] = new SoundGroup();

    /// <summary>
    /// Counts up before returning, so the first id is 1.
    /// </summary>
    public int Play(string name, string group, float volume, bool loop, float pitch, float fadeIn) => ++last;

    public void Stop(int id, float fade) { }

    public void StopAll(float fade) { }
}
