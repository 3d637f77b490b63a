/*
 * Flies a few copies of a template from one node to another over the overlay, to show an amount
 * spent, gained or given as a bonus. The public methods pick a template, a burst and an animation
 * type, and hand the rest to ShowMultiObj. That method reads the number of copies and their
 * spacing from FlightLook and puts all flights into one group, whose completion calls the caller
 * back. Each landing runs through Arrive, which keeps one running count for the sound and the
 * callback.
 */
namespace LumoGame;

/// <summary>A cost leaves in a straight line, a gain arrives on a bow, an extra jumps out first.</summary>
public enum AnimationType { Consume, NotConsume, ExtraCoin }

public sealed partial class TrailPlayUI
{
    /// <summary>
    /// Seconds that a landing gets to settle: it delays the end of a group, keeps the target
    /// raised, and holds back the completion in Fly.
    /// </summary>
    private const float Hold = 1;
    private const int ArrivalSound = 2004;

    /// <summary>
    /// Templates only: Spawn copies them, and a flight moves and destroys its copy. Burst skips a
    /// boom that is missing, but Spawn does not check the trail templates, so these must be set
    /// before they are flown.
    /// </summary>
    public Node trailGotCoin = null!, trailGotDiamond = null!, trailGotSliverCoin = null!, trailGotCrystalCoin = null!;
    public Node trailGotMoney = null!, trailGotPhotoPieces = null!, TrailCoinObj = null!, TrailDiamondObj = null!;
    public Node boomCoin = null!, boomTaskCoin = null!, boomDiamond = null!;

    public void ShowCoin(Node from, Node to, bool consume, Action? completionBlock = null, bool sound = true,
        Action<int>? ReachTargetBlock = null) =>
        ShowMultiObj(trailGotCoin, boomCoin, from, to, TypeOf(consume), completionBlock, sound, ReachTargetBlock);

    public void ShowDiamond(Node from, Node to, bool consume, Action? completionBlock = null, bool sound = true,
        Action<int>? ReachTargetBlock = null) =>
        ShowMultiObj(trailGotDiamond, boomDiamond, from, to, TypeOf(consume), completionBlock, sound, ReachTargetBlock);

    public void ShowTaskCoin(Node from, Node to, bool consume, Action? completionBlock = null, bool sound = true,
        Action<int>? ReachTargetBlock = null) =>
        ShowMultiObj(trailGotCoin, boomTaskCoin, from, to, TypeOf(consume), completionBlock, sound, ReachTargetBlock);

    public void ShowPieces(Node from, Node to, bool consume, Action? completionBlock = null, bool sound = true) =>
        ShowMultiObj(trailGotPhotoPieces, boomDiamond, from, to, TypeOf(consume), completionBlock, sound);

    public void ShowMoney(Node from, Node to, bool consume, Action? completionBlock = null, bool sound = true) =>
        ShowMultiObj(trailGotMoney, boomDiamond, from, to, TypeOf(consume), completionBlock, sound);

    public void ShowSliverCoin(Node from, Node to, bool consume, Action? completionBlock = null, bool sound = true) =>
        ShowMultiObj(trailGotSliverCoin, boomCoin, from, to, TypeOf(consume), completionBlock, sound);

    public void ShowCrystal(Node from, Node to, bool consume, Action? completionBlock = null, bool sound = true) =>
        ShowMultiObj(trailGotCrystalCoin, boomCoin, from, to, TypeOf(consume), completionBlock, sound);

    /// <summary>
    /// Names ExtraCoin directly instead of asking TypeOf, so the target is raised but does not
    /// swell, and with no boom nothing bursts on landing.
    /// </summary>
    public void ShowExtraCoinAni(Node from, Node to, bool consume, Action? completionBlock = null, bool sound = true,
        Action<int>? ReachTargetBlock = null) =>
        ShowMultiObj(TrailCoinObj, null, from, to, AnimationType.ExtraCoin, completionBlock, sound,
            ReachTargetBlock);

    public void ShowExtraDiamondAni(Node from, Node to, bool consume, Action? completionBlock = null,
        bool sound = true, Action<int>? ReachTargetBlock = null) =>
        ShowMultiObj(TrailDiamondObj, null, from, to, AnimationType.ExtraCoin, completionBlock, sound,
            ReachTargetBlock);

    public void ShowFIshAni(Node TrailFishObj, Node from, Node to, float duration, Action? completionBlock = null,
        bool sound = true, Action<int>? ReachTargetBlock = null) =>
        ShowMultiObj(TrailFishObj, null, from, to, AnimationType.NotConsume, completionBlock, sound,
            ReachTargetBlock, duration);

    /// <summary>
    /// Flies several copies one after another. Every arrival is told by its number; the end comes a while after the
    /// last.
    /// </summary>
    /// <param name="time">In place of the usual one.</param>
    public static void ShowMultiObj(Node origin, Node? boom, Node from, Node to, AnimationType animationType,
        Action? completionBlock = null, bool sound = true, Action<int>? ReachTargetBlock = null, float? time = null)
    {
        var (overlay, arrived) = (Instance, 0);
        // Both places are read once, so a node that moves during the flight is not followed.
        var (start, end, group) = (overlay.PlaceOf(from), overlay.PlaceOf(to), overlay.Timeline());
        var jumpsOut = animationType == AnimationType.ExtraCoin;
        var row = jumpsOut ? "bonus" : animationType == AnimationType.Consume ? "spent" : "gained";
        var look = FlightLook.Named(row);
        foreach (var index in Enumerable.Range(0, look.copies))
        {
            // All copies exist from the start, hidden at the starting place, and each is shown
            // only when its own wait is over.
            var copy = overlay.Spawn(origin, start, shown: false);
            var flight = jumpsOut
                ? JumpOut(copy)
                : Motion.Sequence().Wait(index * look.interval).Call(() => copy.Active = true);
            // Inserting at 0 lets the flights overlap, so only their own waits space them. Every
            // copy but the last adds Hold after landing: with 5 copies .1 apart and equal flights
            // of T seconds, the last lands at T + .4, the fourth is done at T + 1.3, and there the
            // group ends. A single copy ends the group as it lands.
            group.Insert(0, flight.Append(copy.FlyTo(row, end, seconds: time)).Call(() => Arrive(copy, index))
                .Wait(index < look.copies - 1 ? Hold : 0));
        }
        if (completionBlock is not null) group.OnComplete(completionBlock);

        // The index tells the order of spawning and arrived the order of landing, from 0. In a
        // bonus the random waits can make the two differ.
        void Arrive(Node copy, int index)
        {
            copy.Destroy();
            // Each rings a step higher than the one before.
            if (sound) GameEntry.Sound.PlayVariant(ArrivalSound, arrived);
            if (index == 0) overlay.Raise(to, Hold);
            overlay.Burst(boom, end);
            if (animationType == AnimationType.NotConsume) overlay.CountIn(to);
            ReachTargetBlock?.Invoke(arrived);
            arrived++;
        }
    }

    private static AnimationType TypeOf(bool consume) => consume ? AnimationType.Consume : AnimationType.NotConsume;

    /// <summary>Each waits for a moment of its own, and falls beside the place that it comes from.</summary>
    private static Sequence JumpOut(Node copy)
    {
        var spot = copy.App.Looks.InDisc();
        // The drop is at least .3, so a copy falls below its start wherever the spot lies. A spot
        // of (.5, -.5) lands .5 to the right and .9 down, after a wait of .3 seconds.
        var landing = copy.WorldPosition + new Vector2(spot.X, -1.2f * MathF.Abs(spot.Y) - .3f);
        copy.Scale = .8f;
        return Motion.Sequence().Wait((spot.X + 1) * .2f).Call(() => copy.Active = true)
            .Append(copy.FlyTo("bonus-falls", landing));
    }

    private void CountIn(Node? target) => Bump(target, 1.2f, .05f, .1f);
}
