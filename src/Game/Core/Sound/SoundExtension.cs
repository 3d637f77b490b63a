/*
 * Extends SoundComponent so that callers can play by table id. Find turns an id into a sound row
 * and its asset, the row's values become PlaySoundParams, and the component's own PlaySound does
 * the work. A SoundState per game remembers the running music, the last effect and what
 * EnsureMusic needs to begin again. Group switches and volumes are set on the group itself and
 * kept in the settings under a key made from the group's name.
 */
namespace LumoGame;

/// <summary>Music and effects by their rows of the sound table, and the player's choices for whole groups.</summary>
public static class SoundExtension
{
    /// <summary>
    /// Used for music coming in and for music or an effect being stopped, so a change of music
    /// overlaps for about a second.
    /// </summary>
    private const float FadeVolumeDuration = 1;
    /// <summary>
    /// Music takes this fixed priority, while effects take the one in their row.
    /// </summary>
    private const int MusicPriority = 64;

    // The same effect again within this many seconds is one effect.
    private const double Repeat = .029;

    private static readonly PerGame<SoundState> Now = new(() => new SoundState());

    private sealed class SoundState
    {
        /// <summary>
        /// Ids of what was started last, which stopping needs. An effect's id stays here after it
        /// has run out.
        /// </summary>
        public int? Music, Sound;
        /// <summary>
        /// 0 stands for no music, and EnsureMusic then does nothing.
        /// </summary>
        public int LastMusic;
        public object? LastUserData;
        public readonly Dictionary<int, double> LastStarts = [];
    }

    public static int? PlayMusic(this SoundComponent soundComponent, int musicId, object? userData = null)
    {
        // The old music is stopped before the new id is looked up: an unknown id therefore brings
        // silence and null, while LastMusic still names the earlier piece.
        soundComponent.StopMusic();
        if (Find(musicId) is not var (row, asset)) return null;
        var state = Now.Value;
        state.LastUserData = userData;
        state.LastMusic = musicId;
        var how = new PlaySoundParams
        {
            Priority = MusicPriority,
            Loop = row.Loop,
            VolumeInSoundGroup = row.Volume,
            FadeInSeconds = FadeVolumeDuration,
            SpatialBlend = row.SpatialBlend,
        };
        return state.Music =
            soundComponent.PlaySound(asset.ProjectPath, row.SoundGroup, Constant.AssetPriority.MusicAsset, how);
    }

    public static void StopMusic(this SoundComponent soundComponent)
    {
        // LastMusic and LastUserData are left alone, so EnsureMusic can bring the piece back after
        // a stop.
        var state = Now.Value;
        if (state.Music is { } playing) soundComponent.StopSound(playing, FadeVolumeDuration);
        state.Music = null;
    }

    /// <summary>Starts the last music again.</summary>
    public static void EnsureMusic(this SoundComponent soundComponent)
    {
        // This goes through PlayMusic, so music that is still playing is faded out and begins from
        // the start.
        if (Now.Value is { LastMusic: not 0 } state) soundComponent.PlayMusic(state.LastMusic, state.LastUserData);
    }

    public static int? PlaySound(this SoundComponent soundComponent, int soundId) =>
        soundComponent.PlayVariant(soundId, 0);

    /// <summary>For sounds that climb a scale: the variant is the step.</summary>
    public static int? PlayVariant(this SoundComponent soundComponent, int soundId, int variant)
    {
        var state = Now.Value;
        var now = App.Current.Clock.RealNow;
        // The time is kept per sound id, not per variant, so two steps of a scale this close count
        // as one. A refused request doesn't renew it: after a start at 10.000, one at 10.020 is
        // dropped, but one at 10.030 is heard, being .030 after the start.
        if (state.LastStarts.TryGetValue(soundId, out var last) && now - last <= Repeat) return null;
        state.LastStarts[soundId] = now;
        if (Find(soundId) is not var (row, asset)) return null;
        var how = new PlaySoundParams
        {
            Priority = row.Priority,
            Loop = row.Loop,
            VolumeInSoundGroup = row.Volume,
            SpatialBlend = row.SpatialBlend,
            Time = row.Time,
            MaxDistance = row.MaxDistance,
            DopplerLevel = row.DopplerLevel,
            Variant = variant,
            Pitch = row.Pitch,
        };
        // Each new effect replaces the remembered id, so StopSound reaches just the latest; an
        // earlier looping one has to be stopped by the id returned here.
        return state.Sound =
            soundComponent.PlaySound(asset.ProjectPath, row.SoundGroup, Constant.AssetPriority.SoundAsset, how);
    }

    /// <summary>Plays a file of the asset table directly, without a row.</summary>
    public static int? PlaySound(this SoundComponent soundComponent, int assetId, float soundVolume, bool loop) =>
        AssetTable.AssetInfoByAssetID(assetId) is { } asset
            ? soundComponent.PlaySound(asset.ProjectPath, SoundGroups.Effects, Constant.AssetPriority.SoundAsset,
                new PlaySoundParams { Loop = loop, VolumeInSoundGroup = soundVolume })
            : null;

    /// <summary>
    /// The id belongs to the asset table, not the sound table. Played this way, a file passes no
    /// repeat check and isn't remembered, so the parameterless StopSound can't stop it.
    /// </summary>
    public static int? PlaySound(this SoundComponent soundComponent, int assetId, bool loop) =>
        soundComponent.PlaySound(assetId, 1, loop);

    /// <summary>Stops the last effect; the last music won't be started again either.</summary>
    public static void StopSound(this SoundComponent soundComponent)
    {
        var state = Now.Value;
        // Without a remembered effect nothing changes, and the last music can still be started
        // again.
        if (state.Sound is not { } playing) return;
        soundComponent.StopSound(playing, FadeVolumeDuration);
        state.Sound = null;
        state.LastUserData = null;
        state.LastMusic = 0;
    }

    /// <summary>A group that doesn't exist counts as muted.</summary>
    public static bool IsMuted(this SoundComponent soundComponent, string soundGroupName) =>
        soundComponent.GetSoundGroup(soundGroupName)?.Muted ?? true;

    /// <summary>Mutes a group and, unless for a while only, remembers it.</summary>
    public static void Mute(this SoundComponent soundComponent, string soundGroupName, bool mute, bool isTemp = false)
    {
        // For an unknown group nothing is saved either.
        if (soundComponent.GetSoundGroup(soundGroupName) is not { } group) return;
        group.Muted = mute;
        if (!isTemp) GameEntry.Setting.SetBool(string.Format(Constant.Setting.SoundGroupMuted, soundGroupName), mute);
    }

    public static void MuteWithoutSave(this SoundComponent soundComponent, string soundGroupName, bool mute) =>
        soundComponent.Mute(soundGroupName, mute, isTemp: true);

    public static float GetVolume(this SoundComponent soundComponent, string soundGroupName) =>
        soundComponent.GetSoundGroup(soundGroupName)?.Volume ?? 0;

    /// <summary>
    /// Unlike Mute this has no temporary form: each change to an existing group is written to the
    /// settings.
    /// </summary>
    public static void SetVolume(this SoundComponent soundComponent, string soundGroupName, float volume)
    {
        if (soundComponent.GetSoundGroup(soundGroupName) is not { } group) return;
        group.Volume = volume;
        GameEntry.Setting.SetFloat(string.Format(Constant.Setting.SoundGroupVolume, soundGroupName), volume);
    }

    /// <summary>
    /// Yields a result only if both the sound row and the asset it points to exist, so callers need
    /// a single check.
    /// </summary>
    private static (DRSound Row, AssetInfo Asset)? Find(int soundId) =>
        GameEntry.DataTable.Row<DRSound>(soundId) is { } row && AssetTable.AssetInfoByAssetID(row.AssetId) is { } asset
            ? (row, asset)
            : null;
}
