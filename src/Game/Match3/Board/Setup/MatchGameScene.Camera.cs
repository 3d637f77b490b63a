namespace MatchGame.Scenes;

public sealed partial class MatchGameScene
{
    private const float SlideWay = 14.5f, SlideTime = .5f;

    /// <summary>World units that stay free between the frame and the sides of the screen.</summary>
    private const float SideRoom = .12f;

    /// <summary>The most of the screen's height that a board takes, so that it stays clear of both bars.</summary>
    private const float HeightShare = .56f;

    /// <summary>A board fills the screen's width, but a narrower one gets no larger cells than this one.</summary>
    private const int LeastColumns = 7;

    public Camera uiCamera = null!, HighlightCamera = null!, HighlightUICamera = null!;

    /// <summary>
    /// Carries the board's camera. The board slides in by this, so that no piece ever leaves its place in the world.
    /// </summary>
    public Node cameraRig = null!;

    /// <summary>Half the height that the camera shows of a level's board.</summary>
    public static float CameraSize(CandyLevel level, Screen screen)
    {
        var columns = Math.Max(ShownColumns(level), LeastColumns);
        var wholeWidth = (columns * tileW / 2 + BoardGround.FrameWidth + SideRoom) / screen.Ratio;
        var wholeHeight = (level.height * tileH / 2 + BoardGround.FrameWidth) / HeightShare;
        return Math.Max(wholeWidth, wholeHeight);
    }

    public void AdapterUI()
    {
        if (level is not null)
            mainCamera.HalfHeight = HighlightCamera.HalfHeight = CameraSize(level, Node.App.Screen);
    }

    /// <summary>Columns without a cell need no room, as long as both sides have them.</summary>
    private static int ShownColumns(CandyLevel level)
    {
        bool Unused(int x) =>
            Enumerable.Range(0, level.height).All(y => IsEmptyBlock(level.tiles[y * level.width + x]));
        return level.width - 2 * Enumerable.Range(0, level.width / 2)
            .TakeWhile(x => Unused(x) && Unused(level.width - 1 - x)).Count();
    }

    private void ParkBoard()
    {
        cameraRig.KillTweens();
        cameraRig.LocalPosition = new Vector2(-SlideWay, 0);
    }

    private Tween SlideBoardIn() => cameraRig.MoveXTo(0, SlideTime, Space.Local).OwnedBy(attempt);
}
