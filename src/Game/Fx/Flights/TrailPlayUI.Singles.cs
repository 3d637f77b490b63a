/*
 * Flies one picture, with or without a trail, from one node to another and lets the target answer
 * with a burst and a swell. Most of the public methods only describe the flight in a Flight record
 * and pass it to Fly, which builds a carrier, puts a copy of the picture on it and calls Land on
 * arrival. ShowGetBoosterItemAnim builds its own timeline between two points, but shares Land.
 * Places are read when a flight is built, so later moves of a node are not followed.
 */
namespace LumoGame;

public sealed partial class TrailPlayUI
{
    /// <summary>
    /// BumpSize is what a Flight uses unless told otherwise. BumpStep is the time to grow and again
    /// the time to shrink, so a whole bump lasts .2 seconds.
    /// </summary>
    private const float BumpSize = 1.3f, SoftBumpSize = 1.05f, BumpStep = .1f;
    private const int ItemPopsSound = 3017, ItemHomeSound = 3018;

    public Node trailBooster = null!, boomBooster = null!, StarTrail = null!, StarBurst = null!,
        RewardImagePosition = null!;
    public Node LifeImage = null!, MagicImage = null!, HorizalBoosterImage = null!, VerticalBoosterImage = null!;
    public Node ColorBombImage = null!, RoundBoosterImage = null!, MoneyBoxImage = null!, BoosterImage = null!;

    /// <summary>A copy of the picture flies on a trail, and shrinks to half its size.</summary>
    public void ShowBooster(Node from, Node to, Image image, float duration, Action? completionBlock = null,
        bool animateTarget = true)
    {
        var flight = new Flight(image.Node, trailBooster, boomBooster, to, EndScale: .5f);
        // Without a node to bump, Fly skips Land and its pause, so the completion comes right on
        // arrival.
        Fly(animateTarget ? flight : flight with { Burst = null, Bumped = null }, from, to, duration, completionBlock);
    }

    public void ShowSkinImage(Node from, Node to, Image image, float duration, Action? completionBlock = null) =>
        ShowBooster(from, to, image, duration, completionBlock);

    public void ShowBombTrail(Node from, Node to, float duration, Action? completionBlock = null) =>
        Fly(new Flight(null, trailBooster, boomBooster, to), from, to, duration, completionBlock);

    /// <summary>The picture alone, without trail or burst.</summary>
    public void ShowBooster4PurchaseSucceed(Node from, Node to, Image image, float duration,
        Action? completionBlock = null) =>
        Fly(new Flight(image.Node, null, null, to, SoftBumpSize), from, to, duration, completionBlock);

    /// <summary>
    /// The picture flies to one node and that node is raised, but endScaleTarget is the one that
    /// swells; they may differ, as when a counter's icon answers for its panel.
    /// </summary>
    public void ShowSingleObj(Node image, Node from, Node to, float duration, Node endScaleTarget,
        Action? completionBlock = null) =>
        Fly(new Flight(image, StarTrail, StarBurst, endScaleTarget), from, to, duration, completionBlock);

    public void ShowSingleObj(Node image, Node from, Node to, float duration, Action? completionBlock = null) =>
        ShowSingleObj(image, from, to, duration, to, completionBlock);

    public void ShowLife(Node from, Node to, float duration, Action? completionBlock = null) =>
        ShowSingleObj(LifeImage, from, to, duration, completionBlock);

    public void ShowMagic(Node from, Node to, float duration, Action? completionBlock = null) =>
        ShowSingleObj(MagicImage, from, to, duration, completionBlock);

    public void ShowHorizalBooster(Node from, Node to, float duration, Action? completionBlock = null) =>
        ShowSingleObj(HorizalBoosterImage, from, to, duration, completionBlock);

    public void ShowVerticalBooster(Node from, Node to, float duration, Action? completionBlock = null) =>
        ShowSingleObj(VerticalBoosterImage, from, to, duration, completionBlock);

    public void ShowColorBombBooster(Node from, Node to, float duration, Action? completionBlock = null) =>
        ShowSingleObj(ColorBombImage, from, to, duration, completionBlock);

    public void ShowRoundBombBooster(Node from, Node to, float duration, Action? completionBlock = null) =>
        ShowSingleObj(RoundBoosterImage, from, to, duration, completionBlock);

    public void ShowMoneyBox(Node to, float duration, Node endScaleTarget, Action? completionBlock = null) =>
        ShowSingleObj(MoneyBoxImage, RewardImagePosition, to, duration, endScaleTarget, completionBlock);

    /// <summary>A booster pops up at a point, hops, and dives into the way into a level.</summary>
    public void ShowGetBoosterItemAnim(Vector2 from, Vector2 to, Sprite? sprite, Action? completionBlock = null,
        float wait = 0)
    {
        // The icon is shown at once, so during the wait it already stands at its point, at the
        // scale of .6 set below.
        var (icon, entrance) = (Spawn(BoosterImage, from), EffectMoveManager.ObjThreeMatchEntrance);
        icon.Find<Image>()!.Sprite = sprite;
        icon.Scale = .6f;
        // Pops, rest and hop add up to .75 seconds between the sound and the start of the dive.
        // The height of the hop is worked out here, from where the icon stands now.
        var flight = Timeline().Wait(wait).Call(() => GameEntry.Sound.PlaySound(ItemPopsSound))
            .Append(icon.ScaleTo(1.2f, .15f)).Append(icon.ScaleTo(1, .1f)).Append(icon.ScaleTo(1.05f, .1f))
            .Append(icon.ScaleTo(1, .1f)).Wait(.1f)
            .Append(icon.MoveYTo(icon.LocalPosition.Y + 16, .2f, Space.Local))
            .Append(icon.FlyTo("booster", to))
            .Call(icon.Destroy);
        // The entrance is looked up before the flight starts. If it is there, the .3 seconds cover
        // the bump of .2, so the sound and the completion follow once it has settled; if not, they
        // come on arrival.
        if (entrance.Alive())
            flight.Call(() => Land(new Flight(null, null, boomBooster, entrance), entrance, to)).Wait(.3f);
        flight.Call(() => GameEntry.Sound.PlaySound(ItemHomeSound)).Call(() => completionBlock?.Invoke());
    }

    /// <summary>
    /// The completion waits for the landing to settle: with a living node to bump, a flight of .5
    /// seconds calls back after 1.5, otherwise after .5.
    /// </summary>
    private void Fly(Flight flight, Node from, Node to, float duration, Action? completion)
    {
        var (start, end) = (PlaceOf(from), PlaceOf(to));
        // There must be a carrier even without a trail, because the carrier is what moves and the
        // picture only rides on it.
        var carrier = flight.Trail.Alive()
            ? Spawn(flight.Trail, start)
            : new Node("Flight", Node) { WorldPosition = start };
        // An empty node stands in for a missing picture, so the scaling and hiding below need no
        // case of their own.
        var picture = flight.Picture.Alive() ? Carry(flight.Picture, carrier) : new Node("", carrier);
        Timeline().Append(carrier.FlyTo("reward", end, seconds: duration))
            .Join(picture.ScaleTo(picture.LocalScale * flight.EndScale, duration).Ease(Ease.InQuad))
            .Call(() =>
            {
                // The picture goes at once, but the carrier stays until the pause is over, after
                // its effect has been stopped.
                picture.Active = false;
                carrier.StopEffect();
                // Asked again on landing, since the node may have gone during the flight. The
                // pause after it was fixed when the timeline was built.
                if (flight.Bumped.Alive()) Land(flight, to, end);
            })
            .Wait(flight.Bumped.Alive() ? Hold : 0)
            .Call(carrier.Destroy)
            .Call(() => completion?.Invoke());
    }

    private void Land(Flight flight, Node target, Vector2 at)
    {
        // Twice BumpStep keeps the target on top for just as long as the bump takes to grow and
        // shrink.
        Raise(target, 2 * BumpStep);
        Burst(flight.Burst, at);
        Bump(flight.Bumped, flight.BumpTo, BumpStep, BumpStep);
    }

    /// <summary>A copy of a picture that is drawn with the overlay, wherever the original stands.</summary>
    private static Node Carry(Node original, Node carrier)
    {
        var picture = original.ClonePicture(carrier);
        // A canvas of its own could give the picture a drawing order apart from the overlay's, so
        // hidden ones are removed too.
        foreach (var canvas in picture.FindAll<Canvas>(withHidden: true)) canvas.Destroy();
        picture.SetLayerDeep(Layers.Default);
        picture.Pivot = new Vector2(.5f);
        picture.LocalPosition = Vector2.Zero;
        // The original may be a hidden template, so the copy has to be shown explicitly.
        picture.Active = true;
        return picture;
    }

    /// <summary>What flies and what meets it. With nothing to bump, the flight is over when it arrives.</summary>
    private sealed record Flight(Node? Picture, Node? Trail, Node? Burst, Node? Bumped, float BumpTo = BumpSize,
        float EndScale = 1);
}
