namespace LumoGame;

/// <summary>Moves the view of the home scene.</summary>
[NotBuilt]
public sealed class CameraManager : Component
{
    private static readonly PerGame<CameraManager?> instance = new();

    /// <summary>Shows the stage. Its world is not the interface's: go through the screen to get from one to the other.</summary>
    public Camera MainCamera = null!;

    public static CameraManager? Instance => instance.Value.OrNone();

    protected override void OnCreated() => instance.Value = this;

    public void ChangeViewPortType(CameraViewPortType type, Action? completion = null, Vector3 RealPosition = default,
        float duration = 0) => completion?.Invoke();

    public void ResetView() { }

    public CameraViewPortType GetCameraViewPortType() => default;

    /// <summary>The head camera draws into the rectangle of the frame, an object of the interface.</summary>
    public void ShowCharacterCamera(Vector3 vector3, Node? frame = null) { }

    public void HideCharacterCamera() { }
}
