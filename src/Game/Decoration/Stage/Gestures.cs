namespace LumoGame;

/// <summary>What the person at home does in turn: when she is tapped, and by herself after a pause.</summary>
public sealed class Gestures : Component
{
    private const float Pause = 12;

    private static readonly string[] Names = ["wave", "care", "joy"];

    private int turn;
    private float stillFor;

    private MixAndMatchSkinBaseManager Person => field ??= Node.FindUp<MixAndMatchSkinBaseManager>()!;

    /// <summary>She keeps still while she is being dressed.</summary>
    private bool IsFree => !Person.IsBusy && CameraManager.Instance is { IsAtRest: true }
        && Person.skeletonAnimation!.Current(MixAndMatchSkinBaseManager.GestureTrack) is null;

    protected override void OnCreated()
    {
        // Only what lies on a canvas is tapped.
        Node.Attach(new Canvas { InWorld = true });
        Get<Figure>()!.TakesTaps = true;
        var button = Node.Add<Button>();
        button.PressLook = PressLook.None;
        button.Clicked.Add(Next);
    }

    protected override void OnUpdate()
    {
        stillFor = IsFree ? stillFor + Node.App.Clock.Delta : 0;
        if (stillFor > Pause) Next();
    }

    private void Next()
    {
        if (!IsFree) return;
        stillFor = 0;
        if (!Person.Gesture(Names[turn++ % Names.Length])) Person.Gesture(Names[0]);
    }
}
