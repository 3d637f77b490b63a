namespace LumoGame;

/// <summary>Music and voices of a story, which go by the names of their files.</summary>
public sealed class StorySounds
{
    private const float MusicVolume = .5f, EffectVolume = .7f, MusicFade = 1;

    private (string? Name, int Serial) music;

    /// <summary>A preview is heard whatever the player has switched off.</summary>
    public bool IgnoresMuting { get; set; }

    /// <summary>The same tune plays on; none is silence.</summary>
    public void PlayMusic(string? name)
    {
        if (name == music.Name) return;
        if (music.Name is not null) GameEntry.Sound.StopSound(music.Serial, MusicFade);
        var how = new PlaySoundParams { Loop = true, VolumeInSoundGroup = MusicVolume, FadeInSeconds = MusicFade };
        music = (name, name is null ? 0 : Play(name, SoundGroups.Tunes, how));
    }

    public void PlayEffect(string name) =>
        Play(name, SoundGroups.Effects, new PlaySoundParams { VolumeInSoundGroup = EffectVolume });

    private int Play(string name, string group, PlaySoundParams how)
    {
        if (IgnoresMuting) group = "Preview";
        return GameEntry.Sound.PlaySound(name, group, how: how);
    }
}
