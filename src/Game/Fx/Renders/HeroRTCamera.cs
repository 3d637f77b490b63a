namespace LumoGame;

/// <summary>Takes single pictures with the camera beside it.</summary>
[StandsReady]
public sealed class HeroRTCamera : Component
{
    private CameraImage? mRT;

    /// <summary>Makes a new image in the screen's shape, with so many pixels on its longer side.</summary>
    public void Init(int size)
    {
        Release();
        var (width, height) = RenderTextureUtil.GetRTSize(size);
        var node = new Node($"RTTargetCamera_RT_{width}x{height}", active: false);
        node.Size = new Vector2(width, height) / Canvas.PixelsPerUnit(Node.App.Screen);
        mRT = node.Add<CameraImage>();
        mRT.Camera = Get<Camera>()!;
        mRT.Camera.Enabled = false;
    }

    public void TakePicture() => Get<Camera>()!.TakePicture();

    /// <summary>The image with the picture; it is hidden until somebody hangs it up and shows it.</summary>
    public CameraImage? GetRT() => mRT;

    // At the root it outlasts the scene.
    protected override void OnCreated() => Node.SetParent(null);

    protected override void OnDestroyed() => Release();

    private void Release()
    {
        if (mRT.Alive()) mRT.Node.Destroy();
    }
}
