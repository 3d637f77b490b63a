namespace LumoGame;

/// <summary>The game's shortcuts to tweens: steps on a timeline, and calls that come later.</summary>
public static partial class MotionExtension
{
    /// <summary>A timeline with one call after some seconds.</summary>
    public static Sequence Action(Action? action, float delay) =>
        Motion.Sequence().Wait(delay).Call(() => action?.Invoke());

    public static void AppendAction(this Sequence sequence, Action? action, float delay) =>
        sequence.Append(Action(action, delay));

    public static Sequence JoinCallBlack(this Sequence sequence, Action? action, float delay) =>
        sequence.Join(Action(action, delay));

    /// <summary>Starts the tween so many seconds after the step that was added last.</summary>
    public static Sequence JoinDelay(this Sequence sequence, Tween tween, float delay) =>
        sequence.Join(Motion.Sequence().Wait(delay).Append(tween));

    /// <summary>One after the other.</summary>
    public static Sequence Link(this Tween tween, Tween tween2) => Motion.Sequence().Append(tween).Append(tween2);

    public static Tween DoDelay(Action? action, float delay) => Action(action, delay);

    public static void DelayDone(float delay, Action? action) => Action(action, delay);

    /// <summary>Shows or hides later, in real time.</summary>
    public static void DelayActive(this Node go, float delay, bool active) =>
        Motion.After(delay, () => go.Active = active, realTime: true).OwnedBy(go);

    /// <summary>Destroys later, in real time.</summary>
    public static void DelayDestory(this Node go, float delay) =>
        Motion.After(delay, go.Destroy, realTime: true).OwnedBy(go);
}
