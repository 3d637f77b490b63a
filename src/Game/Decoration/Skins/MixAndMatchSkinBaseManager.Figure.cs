namespace LumoGame;

// How the figure moves: its tracks, its blinking, its coming and going.
public partial class MixAndMatchSkinBaseManager
{
    /// <summary>Track 0 blinks or plays care, track 1 breathes.</summary>
    public const int CareTrack = 0, GestureTrack = 2;

    public const float EntranceTime = .25f;

    /// <summary>In a view of less than this half height a hop would take her head out of the picture.</summary>
    private const float RoomToHop = 3.5f;

    private const int BabyTrack = 3, KeepSound = 2004;
    private const string Wink = "wink", BabyWink = "Baby_wink", Joy = "joy";
    private const float BabyWinkDelay = 5, BabyWinkPause = 8, EntranceWay = 1.1f, JoyTime = 1.2f;

    /// <summary>The counted frames of a round of blinking between which the eyes are shut.</summary>
    private static readonly (int After, int Before)[] Blinks = [(14, 20), (47, 53), (60, 66), (70, 77), (90, 97)];

    private double winkBegan;
    private Tween? entrance, bounce;

    public bool IsOnStage { get; private set; } = true;

    public void PlayWinkAnimation()
    {
        winkBegan = Node.App.Clock.RealNow;
        if (skeletonAnimation.Alive() && !skeletonAnimation.Play(Wink, loop: true))
            skeletonAnimation.ClearTrack(CareTrack);
    }

    public bool IsEyeClose()
    {
        var frame = (Node.App.Clock.RealNow - winkBegan) / Clock.CountedFrame;
        return Array.Exists(Blinks, blink => frame > blink.After && frame < blink.Before);
    }

    /// <summary>Plays a gesture over her breathing; false when she has none of that name.</summary>
    public bool Gesture(string name)
    {
        if (skeletonAnimation is not { IsDestroyed: false } figure || !figure.HasAnimation(name)) return false;
        return figure.Play(name, false, GestureTrack, () => figure.ClearTrack(GestureTrack));
    }

    /// <summary>A hop and a laugh.</summary>
    public void Rejoice()
    {
        const string Laughing = "laughing";
        if (skeletonAnimation is not { IsDestroyed: false, Face: not Laughing and var mood } figure) return;
        if (CameraManager.Instance is not { AimedHalfHeight: < RoomToHop }) Gesture(Joy);
        figure.Face = Laughing;
        After(JoyTime, () => figure.Face = mood);
    }

    /// <summary>Steps into the picture or out of it. The object stays active, so that it is still found.</summary>
    public void SetOnStage(bool onStage, bool atOnce = false)
    {
        if (skeletonAnimation is not { IsDestroyed: false } figure || onStage == IsOnStage && !atOnce) return;
        IsOnStage = onStage;
        entrance?.Kill();
        figure.Node.Active = true;
        entrance = Motion.Sequence().OwnedBy(this)
            .Append(figure.FadeTo(onStage ? 1 : 0, EntranceTime))
            .Join(figure.Node.MoveXTo(onStage ? 0 : -EntranceWay, EntranceTime, Space.Local))
            .OnComplete(() => figure.Node.Active = onStage);
        if (atOnce) entrance.Complete();
    }

    /// <summary>Plays an animation once in place of the blinking. One that the figure lacks ends at once.</summary>
    internal void PlayOnce(string animation, Action? ended = null)
    {
        if (!skeletonAnimation.Alive())
        {
            ended?.Invoke();
            return;
        }
        skeletonAnimation.ClearTrack(GestureTrack);
        skeletonAnimation.Play(animation, false, CareTrack, ended);
    }

    /// <summary>A little spring in the knees as something new is put on.</summary>
    private void Bounce()
    {
        if (skeletonAnimation is not { IsDestroyed: false } figure) return;
        bounce?.Kill();
        bounce = Motion.Float(0, 1, .35f, time =>
        {
            var squash = .018f * MathF.Sin(time * MathF.Tau) * (1 - time);
            figure.Node.Look = Matrix3x2.CreateScale(1 + squash, 1 - squash);
        }).Ease(Ease.Linear).OwnedBy(this);
    }

    private void ListenToFigure()
    {
        if (skeletonAnimation is not { IsDestroyed: false } figure) return;
        figure.Marked += (_, name) => SkeletonEventHandle(name);
        figure.Completed += (_, name) => winkBegan = name == Wink ? Node.App.Clock.RealNow : winkBegan;
        if (isStoryMode || !figure.HasAnimation(BabyWink)) return;
        After(BabyWinkDelay, () => Every(BabyWinkPause, () => figure.Play(BabyWink, false, BabyTrack)), realTime: true);
    }
}
