namespace LumoGame;

/// <summary>A loaded film that <see cref="VideoImageManager"/> lends to screens.</summary>
public sealed class VideoImageItem : VideoComponent
{
    public bool HasOwner { get; internal set; }

    public FilmPlayer TargetPlayer => Player;

    /// <summary>What shows the film: whoever has the item hangs this on his screen.</summary>
    public Node TargetTexture => Node;

    public bool Load(VideoImagePlayerAsset? asset)
    {
        Unload();
        if (!VideoImagePlayerUtility.HasValidClip(asset)) return false;
        Node.Size = asset.SizeDelta;
        asset.LoadInto(Player);
        return true;
    }

    public void Unload() => ReleaseVideoResource();

    public void Prepare()
    {
        if (HasClip) Player.Prepare();
    }

    public void Play(Action? onStartPlay = null) => WhenPrepared(() =>
    {
        Player.Play();
        onStartPlay?.Invoke();
    });

    public void Pause() => Player.Pause();

    public void Stop() => Player.Stop();

    public void StartFormFrame(long frame, Action? onStartPlay = null)
    {
        Player.Seek(frame / VideoImagePlayerAsset.FramesPerSecond);
        Play(onStartPlay);
    }

    public void RePlay(Action? onStartPlay = null) => StartFormFrame(0, onStartPlay);

    public void ReStart(Action? onStartPlay = null)
    {
        Stop();
        Play(onStartPlay);
    }

    /// <summary>Rewinds and pauses it, ready for the next play.</summary>
    public void RePrepare() => WhenPrepared(Stop);

    public void AddPrepareOnceAction(Action<FilmPlayer> action) => WhenPrepared(() => action(Player));

    public void AddErrorOnceAction(Action<FilmPlayer, string> action) => ErrorOnce += action;
}
