namespace LumoGame;

/// <summary>Keeps a picture that the game has made as a PNG file, so that later runs need not make it again.</summary>
[StandsReady]
public sealed class ImagePersist(int width, int height, string path)
{
    /// <summary>The picture, once it was saved or read.</summary>
    public Sprite? Texture2D { get; private set; }

    public void Save(Sprite picture)
    {
        Texture2D = picture;
        try
        {
            WholeFile.Write(path, picture.Encode(width, height));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The picture \"{path}\" can't be saved: {e.Message}");
        }
    }

    /// <summary>Whether there is a picture, of this run or an earlier one.</summary>
    public bool Read()
    {
        if (Texture2D is not null || !File.Exists(path)) return Texture2D is not null;
        try
        {
            Texture2D = Sprite.Decode(File.ReadAllBytes(path)) ?? throw new InvalidDataException("It is damaged.");
            return true;
        }
        catch (Exception e) when (e is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            Log.Error($"The picture \"{path}\" can't be read: {e.Message}");
            return false;
        }
    }
}
