/*
 * Plays the film of an asset on its own node and fits the node's size to it. The asset may be set
 * before there is a player: it is then only remembered, and LoadAsset or the first PlayVideo loads
 * it. Loading drops the earlier film and its waiting calls, sets the size and fills the player.
 * Stopping, pausing and seeking do nothing before there is a player.
 */
namespace LumoGame;

/// <summary>Shows one film on its node.</summary>
public sealed class VideoImagePlayer : VideoComponent
{
    public VideoImagePlayerAsset? _asset;
    public bool _initOnAwake, _playOnEnable = true;

    private Vector2 _overrideSizeDelta;

    public FilmPlayer VideoPlayer => Player;

    public VideoImagePlayerAsset? Asset => _asset;

    private bool IsPrepared => HasInit && Player.IsPrepared;

    public void LoadAsset()
    {
        Init();
        if (_asset is null) return;
        ReleaseVideoResource();
        // The old film is released by now, so an asset without a valid clip leaves the player with
        // none.
        if (!VideoImagePlayerUtility.HasValidClip(_asset))
        {
            OnError?.Invoke(Player, "VideoImagePlayerAsset has no valid VideoClip.");
            return;
        }
        ApplyDisplaySize(GetDisplaySize());
        _asset.LoadInto(Player);
    }

    public void SetAndLoadAsset(VideoImagePlayerAsset? asset, Vector2 sizeDelta = default)
    {
        _asset = asset;
        _overrideSizeDelta = sizeDelta;
        ApplyDisplaySize(GetDisplaySize());
        // Without a player, loading is left to the first play, so setting an asset stays cheap.
        if (HasInit) LoadAsset();
    }

    public void UnloadAsset()
    {
        if (!HasInit) return;
        ReleaseVideoResource();
        _asset = null;
        // Otherwise the size given for this film would also win over that of the next asset.
        _overrideSizeDelta = default;
    }

    public void PlayVideo()
    {
        if (!HasClip) LoadAsset();
        // Asked again, since loading may have found no asset or no valid clip.
        if (HasClip) Player.Play();
    }

    public void StopVideo()
    {
        if (HasInit && Player.IsPlaying) Player.Stop();
    }

    public void PauseVideo()
    {
        if (HasInit && Player.IsPlaying) Player.Pause();
    }

    public void SetVideoTime(float normalizedTime)
    {
        // Takes a share of the length: .25 of a film of length 8 seeks to 2. Before the film is
        // prepared the call is ignored.
        if (IsPrepared) Player.Seek(Player.Length * normalizedTime);
    }

    public void RestartVideo()
    {
        if (!HasInit) return;
        SetVideoTime(0);
        PlayVideo();
    }

    public void PrepareVideo()
    {
        if (HasClip) Player.Prepare();
    }

    public void PrepareVideoAndDO(Action onComplete) => WhenPrepared(onComplete);

    public void ShowStaticFrame()
    {
        // The still is given as a frame number; divided by the frame rate it becomes a time.
        if (HasClip && _asset is not null) Player.ShowStill(_asset.StaticFrame / VideoImagePlayerAsset.FramesPerSecond);
    }

    /// <summary>The caller's size, else the asset's, else the node's.</summary>
    public Vector2 GetDisplaySize() =>
        new[] { _overrideSizeDelta, _asset?.SizeDelta ?? default, Node.Size }.FirstOrDefault(IsSize);

    public void ApplyDisplaySize(Vector2 size)
    {
        // When GetDisplaySize finds no usable size it returns zero, and the node keeps what it
        // has.
        if (IsSize(size)) Node.Size = size;
    }

    protected override void OnCreated()
    {
        if (_initOnAwake) LoadAsset();
    }

    protected override void OnEnabled()
    {
        // Without a player or an asset there is nothing to play, and PlayVideo would create a
        // player for nothing.
        if (_playOnEnable && (HasInit || _asset is not null)) PlayVideo();
    }

    /// <summary>
    /// Both sides must be above zero, so a size with only a width falls through to the next choice.
    /// </summary>
    private static bool IsSize(Vector2 size) => size is { X: > 0, Y: > 0 };
}
