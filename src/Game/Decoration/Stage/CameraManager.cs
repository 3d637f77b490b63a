namespace LumoGame;

/// <summary>Moves the view of the home scene.</summary>
[NotBuilt]
public sealed class CameraManager : Component
{
    private static readonly PerGame<CameraManager?> instance = new();

    public static CameraManager? Instance => instance.Value.OrNone();

    protected override void OnCreated() => instance.Value = this;

    public void HideCharacterCamera() { }

    public void ChangeViewPortType(CameraViewPortType type, Action? completion = null) => completion?.Invoke();
}
