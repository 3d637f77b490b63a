/*
 * Flies sparks from the stage to the task button and steers those that carry decorations. Flights
 * to the button turn their start into an interface point and end in FlyToTask, which borrows a
 * spark from FlightEffects, moves it and lands it. A decoration flight is begun, updated, then
 * completed or cancelled through its handle. The methods without a handle parameter share
 * singleDecoration and so steer one flight at a time.
 */
namespace LumoGame;

/// <summary>The burst with which a flight to the task button begins.</summary>
public enum TaskFlightStart { Part, Face, WholeBody }

public sealed partial class ParticlesManager
{
    private const float FlightSpeed = 6, FlightDelay = .2f, StartBurstTime = .5f, ArcTime = .2f, LeastDrop = 1;

    private DodOvavDecorationFlyHandle? singleDecoration;

    /// <summary>From a point of the stage: a burst there, then a spark to the task button.</summary>
    public void PlayFlyTaskParticle(TaskFlightStart type, Vector2 startPos, Action? showDone, int characterID,
        bool needAddTaskBtnPos)
    {
        // The camera is still on its way home, so the start is looked up when it is needed.
        After(FlightDelay, () => FlightEffects.Instance.Burst(type, OnInterface(startPos),
            type == TaskFlightStart.WholeBody ? GetParticleScale(characterID) : 1));
        // The spark leaves .2 + .5 = .7 seconds after the call, when the burst has had its time.
        After(FlightDelay + StartBurstTime,
            () => FlyToTask(OnInterface(startPos), needAddTaskBtnPos, ArcTime, showDone));
    }

    public void DirectPlayFlyToTask(Vector2 start, Action? callBack) =>
        FlyToTask(OnInterface(start), false, 0, callBack);

    public void StartDodOvavDecorationFlyTrail(Vector2 position)
    {
        // Without this the former spark would stay active with no handle kept here to steer or
        // release it.
        StopDodOvavDecorationFlyTrail();
        singleDecoration = BeginDodOvavDecorationFly(position);
    }

    public void UpdateDodOvavDecorationFlyTrail(Vector2 position) =>
        UpdateDodOvavDecorationFly(singleDecoration, position);

    /// <summary>
    /// The handle is kept after landing but has lost its spark, so further updates or stops do
    /// nothing.
    /// </summary>
    public void CompleteDodOvavDecorationFly(Vector2 targetPosition) =>
        CompleteDodOvavDecorationFly(singleDecoration, targetPosition);

    public void StopDodOvavDecorationFlyTrail() => CancelDodOvavDecorationFly(singleDecoration);

    public void CancelDodOvavDecorationFlyTrail() => StopDodOvavDecorationFlyTrail();

    public DodOvavDecorationFlyHandle BeginDodOvavDecorationFly(Vector2 position) =>
        FlightEffects.Instance.Begin(position);

    public void UpdateDodOvavDecorationFly(DodOvavDecorationFlyHandle? handle, Vector2 position) =>
        handle?.MoveTo(position);

    public void CompleteDodOvavDecorationFly(DodOvavDecorationFlyHandle? handle, Vector2 targetPosition) =>
        handle?.Land(targetPosition);

    public void CancelDodOvavDecorationFly(DodOvavDecorationFlyHandle? handle) => handle?.Cancel();

    private void FlyToTask(Vector2 from, bool inAnArc, float arcTime, Action? landed)
    {
        // Read once, so the flight and its landing burst use the same point.
        var to = taskBtnPos;
        // A start less than 1 above the button always gets the arc: from 3 to 2.5 the drop is only
        // .5.
        inAnArc |= from.Y - to.Y < LeastDrop;
        var flight = FlightEffects.Instance.Begin(from);
        // A distance of 3 takes 3 / 6 = .5 seconds, or .7 with an arcTime of .2. A direct flight
        // passes 0, so a forced arc adds no time. If the flight is killed early, Cancel frees the
        // spark; after a landing it has no effect.
        flight.Spark!.FlyTo(inAnArc ? "task-star-arc" : "task-star", to,
            seconds: Vector2.Distance(from, to) / FlightSpeed + (inAnArc ? arcTime : 0))
            .OwnedBy(this).OnKill(flight.Cancel).OnComplete(() =>
            {
                flight.Land(to);
                SoundManager.instance.PlaySound(FlightEffects.LandingSound);
                landed?.Invoke();
            });
    }

    private static Vector2 OnInterface(Vector2 onStage)
    {
        var overlay = FlightEffects.Instance.Node;
        // Without a camera manager the point is used as it is.
        return CameraManager.Instance is { } stage
            ? overlay.ToWorld(overlay.FromScreen(stage.MainCamera.WorldToScreen(onStage)))
            : onStage;
    }
}

public sealed partial class HouseParticleManager
{
    public void PlayFlyToTask(int type, Action? callBack)
    {
        // Without a particle manager there is no flight, but the callback still runs so that the
        // caller can go on.
        if (ParticlesManager.Instance is { } particles) particles.DirectPlayFlyToTask(GetPos(type), callBack);
        else callBack?.Invoke();
    }
}
