/*
 * Plays the scene in which the reception is furnished: the floor is lit, its things pop up above
 * it and fly in one after another, and the ribbon is cut. Play runs the steps in order, with Light
 * for the spotlight and Furnish for one sequence built from a Fly per thing. While they fly,
 * OnUpdate keeps the particle trails on them. The running sequence, the trails and the lifted pile
 * are kept in fields, so that PutAway can clear them at the end of the flights or when Stop breaks
 * in.
 */
namespace LumoGame;

/// <summary>The reception's things pop up above it, one on the other, and fly to their places.</summary>
public sealed class ReceptionRestoring : MallPart
{
    private const string GuideKey = "DodOvav.Reception";
    private const float FocusDelay = .25f, SpotlightTimeout = 1, RibbonTime = 2.8f;
    private const float ShowTime = .35f, RestTime = .16f, Interval = .27f, LargestSide = 90, SourceRise = .45f;
    /// <summary>
    /// A landed thing reports its step plus RevealsAfter as progress: step 1 gives 3, and step 6
    /// gives 8, which is LastProgress.
    /// </summary>
    private const int FirstProgress = 1, LastProgress = 8, RevealsAfter = 2;

    /// <summary>Two pieces fill the room, and fly to its middle.</summary>
    private const int Wide1 = 3, Wide2 = 5;

    /// <summary>Holds them, and is lifted above the spotlight's dim.</summary>
    public Node Pile = null!;

    public Image[] Things = [];

    /// <summary>Where each of them pops up, from a point above the floor.</summary>
    public Vector2[] Places = [];

    /// <summary>
    /// Holds the things in flight. An entry is made when a thing takes off and removed when it
    /// lands, so PutAway finds just the trails still under way.
    /// </summary>
    private readonly Dictionary<Node, DodOvavDecorationFlyHandle> trails = [];
    private Sequence? flights;
    private LinkedUIDepth? lift;

    public IEnumerator<Wait> Play(DodOvavFloor reception)
    {
        reception.RefreshState(DodOvavFloorState.Collecting, FirstProgress);
        reception.HideCleanFloorImmediately();
        yield return Wait.RealSeconds(FocusDelay);
        yield return Run(Light(reception.Node));
        Panel.Opening.StopExpandFloorEffect();
        lift = NewPlayerGuideUI.ElevateCustomGuideTarget(Pile);
        // The sequence is stored before it is waited for, so that Stop can kill it halfway.
        yield return flights = Furnish(reception);
        PutAway();
        yield return Wait.Frame;
        reception.RefreshState(DodOvavFloorState.Completed, LastProgress);
        // Without a finish animation there is neither sound nor wait, and the floor is already
        // marked as completed.
        if (!reception.ShowFloorFinishAnimation()) yield break;
        DodOvavSound.Play(DodOvavSound.FloorRibbonCutting);
        yield return Wait.RealSeconds(RibbonTime);
        reception.HideFloorFinishAnimation();
    }

    public override void Stop()
    {
        // A stopped Play does not reach its own PutAway, so the clearing is done here. The floor
        // is not set to completed.
        StopRoutines();
        PutAway();
    }

    protected override void OnUpdate()
    {
        foreach (var (thing, trail) in trails) trail.MoveTo(thing.WorldPosition);
    }

    /// <summary>All else grows dark. If another guide does not make room for it soon, it is done without.</summary>
    private static IEnumerator<Wait> Light(Node floor)
    {
        var spotlight = new NewPlayerGuideRequest
        {
            GuideKey = GuideKey,
            HighlightTarget = floor,
            HighlightScale = 2,
            UseTargetRectOnly = true,
            ElevateTarget = false,
            PassThroughHighlight = false,
            ShowArrow = false,
        };
        var left = SpotlightTimeout;
        // The request is repeated each frame until the guide shows or a second of real time has
        // passed. Play goes on in either case.
        while (left > 0 && !NewPlayerGuideUI.IsCustomGuideShowing(GuideKey))
        {
            NewPlayerGuideUI.ShowCustomGuide(spotlight);
            yield return Wait.Frame;
            left -= App.Current.Clock.RealDelta;
        }
        yield return Wait.FrameEnd;
    }

    private Sequence Furnish(DodOvavFloor reception)
    {
        var (all, room) = (Motion.Sequence().OwnedBy(this).RealTime(), reception.Node.Rect);
        // The source lies above the room by .45 of its height: a room from -100 to 100 gives 100 +
        // .45 * 200 = 190. It is turned into the pile's own coordinates, as the things are placed
        // there.
        var source =
            Pile.ToLocal(reception.Node.ToWorld(new Vector2(room.Center.X, room.Max.Y + SourceRise * room.Height)));
        foreach (var (index, thing) in Things.Index())
        {
            var step = index + 1;
            // A thing without a picture is passed over and its progress is not reported; the
            // others keep their times.
            if (Mall.GetFloorDecorationIcon(reception.Config, step) is not { } picture) continue;
            thing.Sprite = picture;
            // Large pictures shrink to 90 on their longer side and small ones are not enlarged:
            // 180 by 120 becomes 90 by 60.
            thing.Node.Size = picture.Size * Math.Min(1, LargestSide / Math.Max(picture.Size.X, picture.Size.Y));
            thing.Node.LocalPosition = source + Places[index];
            thing.Node.Scale = 0;
            thing.Node.Active = true;
            if (!reception.TryGetFloorItemPresentation(step, out var place, out _) || step is Wide1 or Wide2)
                place = reception.Node.ToWorld(room.Center);
            // Starts are .27 apart, while a thing takes .35 + .16 = .51 before it flies, so the
            // next one pops up before this one has left.
            all.Insert(index * Interval, Fly(thing.Node, place, () => reception.RefreshProgress(step + RevealsAfter)));
        }
        return all;
    }

    private Sequence Fly(Node thing, Vector2 place, Action landed) => Motion.Sequence()
        .Call(static () => DodOvavSound.Play(DodOvavSound.GuideDecorationAppear))
        .Append(thing.ScaleTo(1, ShowTime).Ease(Ease.OutBack))
        .Wait(RestTime)
        .Call(() =>
        {
            // Without a particles manager no trail is entered, and the landing below copes with
            // that.
            if (ParticlesManager.Instance is { } particles)
                trails[thing] = particles.BeginDodOvavDecorationFly(thing.WorldPosition);
        })
        .Append(thing.FlyTo("reception", place))
        .Call(() =>
        {
            DodOvavSound.Play(DodOvavSound.GuideDecorationPlaced);
            if (trails.Remove(thing, out var trail)) trail.Land(place);
            thing.Active = false;
            landed();
        });

    /// <summary>
    /// May run again with nothing left to clear, as when Stop follows a finished Play, or before
    /// the pile was ever lifted.
    /// </summary>
    private void PutAway()
    {
        flights?.Kill();
        flights = null;
        foreach (var trail in trails.Values) trail.Cancel();
        trails.Clear();
        foreach (var thing in Things) thing.Node.Active = false;
        if (lift.Alive())
        {
            lift.Enable(false);
            lift.Destroy();
        }
        NewPlayerGuideUI.CloseCustomGuide(GuideKey);
    }
}
