using static LumoGame.CameraViewPortType;

namespace LumoGame;

/// <summary>
/// Moves the view of the home scene. Places are those of the tables: x and y in the world, z the negative distance.
/// </summary>
public sealed class CameraManager : ScreenFitter
{
    private const float CloseScale = 1.5f, ResetTime = .3f;

    /// <summary>
    /// On the shortest screen the buttons reach higher: the view sinks so far, and her feet stay free.
    /// </summary>
    private const float ShortScreenDrop = .36f, ShortestRatio = 9 / 16f;

    private static readonly Vector3 WholeView = new(0, 0, -8.52f), FaceView = new(-.2f, 2.22f, -4);
    private static readonly PerGame<CameraManager?> instance = new();

    /// <summary>
    /// Shows the stage. Its world is not the interface's: go through the screen to get from one to the other.
    /// </summary>
    public Camera MainCamera = null!;

    public Camera characterHeadCamera = null!;
    public Node HomeBgCanvasScaler = null!;

    private CameraViewPortType curType;
    private Vector3 aim = WholeView;
    private Tween? queue;

    public static CameraManager? Instance => instance.Value.OrNone();

    /// <summary>Half the height that the camera will show when it has arrived.</summary>
    public float AimedHalfHeight => MainCamera.HalfHeight / MainCamera.Distance * -aim.Z;

    /// <summary>It shows the whole stage, or is on its way there.</summary>
    public bool IsAtRest => aim == WholeView || aim == DressUpHelper.Edited?.DressUpCamreraPos;

    private Vector2 Place => aim.AsVector2() - new Vector2(0, IsAtRest ? ShortScreenDrop * Shortness : 0);

    private float Shortness
    {
        get
        {
            const float usual = (float)Screen.ReferenceWidth / Screen.ReferenceHeight;
            return Math.Clamp((Node.App.Screen.Ratio - usual) / (ShortestRatio - usual), 0, 1);
        }
    }

    public CameraViewPortType GetCameraViewPortType() => curType;

    /// <summary>A given position holds over the view's own. A later move drops the completion of this one.</summary>
    public void ChangeViewPortType(CameraViewPortType type, Action? completion = null, Vector3 RealPosition = default,
        float duration = 0)
    {
        if (DressUpHelper.Edited is not { } row) return;
        curType = type;
        var face = row.MakeUpCameraPos + DressUpHelper.GetCameraPosOffset();
        var (position, scale) = type switch
        {
            CameraViewPortTypeDressUp =>
                (IsGiven(row.DressUpCamreraPos) ? row.DressUpCamreraPos : WholeView, row.DressUpBgScale),
            CameraViewPortTypeMakeUp => (IsGiven(row.MakeUpCameraPos) ? face : FaceView, row.MakeUpBgScale),
            CameraViewPortLipMask => (face, CloseScale),
            CameraViewPorNoseHair or CameraViewPorFaceCloseUp or CameraViewPorSunblock => (default, CloseScale),
            CameraViewPortRoom => (WholeView, 1),
            _ => (default(Vector3), 1f),
        };
        if (type == CameraViewPortTypeMakeUp && IsGiven(row.MakeUpCameraPos)) DressUpHelper.HideMainCharacter();
        if (type is CameraViewPortTypeDressUp or CameraViewPortTypeMakeUp)
            EventManager.Instance.NotifyEvent(Constant.Event.RefreshTileCollectBubble,
                type == CameraViewPortTypeDressUp);
        if (IsGiven(RealPosition)) position = RealPosition;
        if (type == CameraViewPortBracelet || !IsGiven(position)) completion?.Invoke();
        else ChangeViewPort(position, scale, duration, completion);
    }

    public void ChangeViewPort(Vector3 position, float scale, float duration, Action? compeletion = null)
    {
        queue?.Kill();
        aim = position;
        var isRoomEdited = DressUpHelper.Edited is { IsHuman: not 1 };
        DressUpHelper.ClearTheFloor(isRoomEdited && !IsAtRest);
        foreach (var room in DressUpHelper.Rooms) room.Recede(!isRoomEdited && !IsAtRest, duration);
        queue = Motion.Sequence().OwnedBy(this)
            .Append(MainCamera.GlideTo(Place, -position.Z, duration))
            .Join(HomeBgCanvasScaler.ScaleTo(scale, duration))
            .OnComplete(() => compeletion?.Invoke());
        if (duration <= 0) queue.Complete();
    }

    public void ResetView()
    {
        var home = ProxyManager.userProxy.GetCurrentDRCharacter()?.DressUpCamreraPos ?? default;
        ChangeViewPort(IsGiven(home) ? home : WholeView, 1, ResetTime);
    }

    /// <summary>The head camera draws into the rectangle of the frame, an object of the interface.</summary>
    public void ShowCharacterCamera(Vector3 vector3, Node? frame = null)
    {
        characterHeadCamera.Node.Active = true;
        characterHeadCamera.Node.WorldPosition = vector3.AsVector2();
        characterHeadCamera.Distance = -vector3.Z;
        if (frame.Alive()) frame.GetOrAdd<CameraImage>().Camera = characterHeadCamera;
        DressUpHelper.ClearTheFloor(false);
    }

    public void HideCharacterCamera() => characterHeadCamera.Node.Active = false;

    // A view on its way is there at once.
    public override void Fit()
    {
        queue?.Complete();
        MainCamera.Node.WorldPosition = Place;
    }

    protected override void OnCreated() => instance.Value = this;

    private static bool IsGiven(Vector3 position) => position.LengthSquared() >= 1e-10f;
}
