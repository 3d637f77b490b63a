namespace MatchGame.Common;

/// <summary>Switches of a level's own, for a board that runs without the game's settings around it.</summary>
public sealed partial class SoundManager
{
    private const string SoundKey = "sound_enabled", MusicKey = "music_enabled";

    private Store Store => Node.App.Store;

    public void SetSoundEnabled(bool enabled) => Store.SetBool(SoundKey, enabled);

    public void ToggleSound() => SetSoundEnabled(!Store.GetBool(SoundKey));

    public void SetMusicEnabled(bool enabled)
    {
        Store.SetBool(MusicKey, enabled);
        GameEntry.Sound.MuteWithoutSave(SoundGroups.Tunes, !enabled);
    }

    public void ToggleMusic() => SetMusicEnabled(!Store.GetBool(MusicKey));

    /// <summary>The music that plays goes on.</summary>
    public void ToggleMusicOnlyState() => Store.SetBool(MusicKey, !Store.GetBool(MusicKey));
}
