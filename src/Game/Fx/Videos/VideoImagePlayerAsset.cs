namespace LumoGame;

public enum VideoImagePlayerAssetType { Clip = 0, Url = 1, AssetBundle = 2, Resource = 3 }

/// <summary>A film, and how a screen shows it.</summary>
public sealed class VideoImagePlayerAsset : IAsset
{
    public const float FramesPerSecond = 30;

    private static readonly (string Asked, string Films)[] Folders =
        [("PhotoPuzzle/Video", "photo"), ("BabyCare/Videos", "baby")];

    /// <summary>The film's name.</summary>
    public string? VideoClip;

    public VideoImagePlayerAssetType AssetType = VideoImagePlayerAssetType.AssetBundle;
    public string AssetPath = "";

    /// <summary>It begins here, and this is its still.</summary>
    public long StaticFrame;

    public bool Loop;

    /// <summary>The size that it is shown in; counts only when both sides are given.</summary>
    public Vector2 SizeDelta;

    /// <summary>
    /// The film behind "PhotoPuzzle/Video/fair.asset", "BabyCare/Videos/1-loop.asset" or its own name; none when there
    /// is none.
    /// </summary>
    public static VideoImagePlayerAsset? Load(string path) =>
        Film.Find(FilmAt(path)) is { } film ? new() { AssetPath = path, Loop = film.Loops } : null;

    public static VideoImagePlayerAsset Parse(string path) =>
        Load(path) ?? throw new FormatException($"there is no film \"{path}\"");

    public void LoadAsset()
    {
        if (VideoClip is not null || AssetType is VideoImagePlayerAssetType.Clip or VideoImagePlayerAssetType.Url)
            return;
        if (Film.Find(FilmAt(AssetPath)).Alive()) VideoClip = FilmAt(AssetPath);
    }

    /// <summary>Hands a valid clip to a player and has it prepared.</summary>
    internal void LoadInto(FilmPlayer player)
    {
        player.Film = VideoClip!;
        player.Loop = Loop;
        player.Seek(StaticFrame / FramesPerSecond);
        player.Prepare();
    }

    private static string FilmAt(string path) =>
        Folders.Aggregate(Path.ChangeExtension(path, null),
            static (name, folder) => name.Replace(folder.Asked, folder.Films));
}

public static class VideoImagePlayerUtility
{
    public static bool HasValidClip([NotNullWhen(true)] VideoImagePlayerAsset? asset)
    {
        asset?.LoadAsset();
        return asset?.VideoClip is not null;
    }
}
