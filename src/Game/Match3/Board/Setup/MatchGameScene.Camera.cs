namespace MatchGame.Scenes;

public sealed partial class MatchGameScene
{
    private const float SlideWay = 14.5f, SlideTime = .5f;

    /// <summary>World units that stay free between the frame and the sides of the screen.</summary>
    private const float SideRoom = .08f;

    public Camera uiCamera = null!, HighlightCamera = null!, HighlightUICamera = null!;

    /// <summary>Carries the board's camera. The board slides in by this, so that no piece ever leaves its place in the world.</summary>
    public Node cameraRig = null!;

    /// <summary>Half the height that the camera shows of a board with so many cells, on a screen of that height ÷ width.</summary>
    public static float CameraSize(int width, int height, float ratio)
    {
        var usual = ratio < 2 ? 11.5f + .5f * Math.Clamp(height - 8, 0, 3) : ratio < 2.25f ? (height > 8 ? 13.2f : 12) : (height > 8 ? 14.2f : 12.5f);
        var wholeWidth = (width * tileW / 2 + BoardGround.FrameWidth + SideRoom) * ratio;
        return Math.Max(usual, wholeWidth);
    }

    public void AdapterUI()
    {
        if (level is not null) mainCamera.HalfHeight = HighlightCamera.HalfHeight = CameraSize(level.width, level.height, 1 / Node.App.Screen.Ratio);
    }

    private void ParkBoard()
    {
        cameraRig.KillTweens();
        cameraRig.LocalPosition = new Vector2(-SlideWay, 0);
    }

    private Tween SlideBoardIn() => cameraRig.MoveXTo(0, SlideTime, Space.Local).OwnedBy(attempt);
}
