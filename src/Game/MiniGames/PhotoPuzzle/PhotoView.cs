namespace LumoGame;

/// <summary>A photo that lies still and dim until it is finished, and then moves.</summary>
public sealed class PhotoView : Component
{
    private const float HandOverTime = .4f;

    private static readonly Color Dim = new(.74f, .7f, .78f, 1);

    /// <summary>The still; it also stands in while the film is being painted.</summary>
    public Image Img_Bg = null!;

    public VideoImagePlayer Video = null!;

    private int photoID;

    public void ShowDim(int photo)
    {
        Release();
        photoID = photo;
        Img_Bg.Sprite = PhotoPuzzleManager.Instance.GetPhotoSprite(photo);
        Img_Bg.Node.Active = true;
        Img_Bg.Color = Dim;
    }

    public void ShowMoving(int photo)
    {
        ShowDim(photo);
        Play();
    }

    public Tween Brighten(float seconds) => Img_Bg.ColorTo(Color.White, seconds);

    public void Play()
    {
        Img_Bg.Color = Color.White;
        Video.SetAndLoadAsset(PhotoPuzzleManager.Instance.GetVideoAsset(photoID));
        Video.PlayVideo();
        Video.PrepareVideoAndDO(() => After(HandOverTime, () => Img_Bg.Node.Active = false, realTime: true));
    }

    public void Release()
    {
        StopTimers();
        Video.UnloadAsset();
    }
}
