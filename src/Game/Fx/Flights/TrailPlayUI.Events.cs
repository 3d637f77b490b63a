/*
 * Plays the larger reward scenes: a level's gathered items, granted rewards that rise, and the
 * progress and finish of town tasks. Each method spawns copies of the template nodes held in the
 * fields, builds a timeline that moves them, and destroys those copies from calls on that timeline
 * or on a later fade. The templates' own positions serve as starting places, so moving them in the
 * scene moves the effects. Completions are optional and come as the last step.
 */
namespace LumoGame;

public sealed partial class TrailPlayUI
{
    private const string TownToast = "town/TownletTaskTopToast";
    private const int CollectBeginsSound = 3014, CollectEndsSound = 3016;
    private const float CollectPopTime = .5f, CollectShade = .8f;
    private const float GainInterval = .2f, ToastFadeTime = .4f, ToastStay = 3;

    public Node collectIcon = null!, PointBreaking = null!, MoveEffect = null!, CollectDoubleIcon = null!;
    public Node maskEffect = null!, rewardIcon = null!;
    public Node taskFloatingStar = null!, taskFadeImg = null!, taskTrail = null!, taskExplosion = null!;
    public float GainItemsGridSize = 50;

    /// <summary>
    /// What a level has gathered pops up over a dimmed screen, may be doubled, and flies to its counter.
    /// </summary>
    public void ShowCollect(Vector2 to, Sprite? collectSprite, int collectNum, Action? completion = null,
        float speed = 1,
        bool doubleEffect = false)
    {
        // Speed divides the durations, so 2 halves the pop from .5 s to .25 s.
        var (start, popTime) = (collectIcon.WorldPosition, CollectPopTime / speed);
        var shade = Shade(maskEffect);
        var breaking = Spawn(PointBreaking, start);
        var trail = Spawn(trailBooster, start);
        var item = Spawn(collectIcon, start);
        var count = item.Find<Label>()!;
        item.Get<Image>()!.Sprite = collectSprite;
        count.Text = collectNum.Times();
        item.Scale = .8f;
        // The pull point lies 1 left of and 1.5 below the start, which bends the way. The trail is
        // a separate node, so it has to copy the item's place on each update.
        var flight = item.FlyTo("collected", to, seconds: FlightLook.Named("collected").seconds / speed,
            over: start - new Vector2(1, 1.5f)).OnUpdate(() => trail.WorldPosition = item.WorldPosition);
        GameEntry.Sound.PlaySound(CollectBeginsSound);

        var show = Timeline().Append(item.ScaleTo(1.2f, popTime).Ease(Ease.OutElastic))
            .Join(shade.FadeTo(CollectShade, popTime));
        // Must come right after the pop: Double joins the badge to that step, and its further
        // steps then delay the flight until the doubled number shows.
        if (doubleEffect) Double(show, count, collectNum, popTime);
        // The shade clears over exactly the flight's length, so the screen is bright again on
        // arrival.
        show.Call(breaking.Destroy)
            .Append(flight)
            .Join(shade.FadeTo(0, flight.Length))
            .Call(() =>
            {
                After(1 / speed, Spawn(MoveEffect, to).Destroy);
                Burst(boomBooster, to);
            })
            .Append(item.ScaleTo(0, .2f / speed))
            .Join(item.Get<Image>()!.FadeTo(0, .2f / speed))
            .Call(() =>
            {
                GameEntry.Sound.PlaySound(CollectEndsSound);
                // The pieces are gone before the completion runs; the breaking effect was already
                // destroyed when the flight began.
                foreach (var part in (Node[])[item, trail, shade.Node]) part.Destroy();
                completion?.Invoke();
            });
    }

    /// <summary>A reward pops up where it was granted, and rises.</summary>
    public void ShowGainItem(Vector2 stratPos, RewardItem rewardItem, Action? completion = null, Sprite? icon = null,
        float scale = 1, float iconScale = 1) =>
        Timeline().Append(Gain(stratPos, rewardItem, icon, scale, iconScale)).Call(() => completion?.Invoke());

    /// <summary>
    /// The caller receives the spawned item and has to destroy it, as Gain does at the end of its
    /// sequence.
    /// </summary>
    public Sequence GainItemSequence(Vector2 stratPos, RewardItem rewardItem, out Node item, Sprite? icon = null,
        float scale = 1, float iconScale = 1)
    {
        item = Spawn(rewardIcon, stratPos);
        return item.Get<RewardIconEffect>()!.ShowEffect(rewardItem, scale, icon, iconScale);
    }

    /// <summary>Several rewards rise in two columns, the last one first.</summary>
    public void ShowGainItems(Vector2 stratPos, IReadOnlyList<RewardItem> rewardItems, Action? completion = null,
        float scale = 1)
    {
        if (rewardItems is [var only])
        {
            ShowGainItem(stratPos, only, completion);
            return;
        }
        var (all, cell, last) = (Timeline(), GainItemsGridSize * scale, rewardItems.Count - 1);
        foreach (var (index, reward) in rewardItems.Index())
        {
            // Even places go right, odd ones left, and a last one without a partner is centred.
            // Three rewards with a cell of 50 get offsets (25, 0), (-25, 0) and (0, 50), since
            // index / 2 drops the remainder.
            var column = index % 2 == 1 ? -.5f : index == last ? 0 : .5f;
            var place = stratPos + Node.VectorToWorld(new Vector2(column, index / 2) * cell);
            // Later rewards start earlier: of three, the last begins at 0 s, the second at .2 s
            // and the first at .4 s.
            all.Insert((last - index) * GainInterval, Gain(place, reward, null, scale, 1));
        }
        all.Call(() => completion?.Invoke());
    }

    /// <summary>Tells at the top of the screen that a wish of the town has moved on.</summary>
    public void ShowTaskItemProcess(TownletTaskData task, int process)
    {
        var shade = Shade(taskFadeImg);
        var toast = Node.App.Templates.Make(TownToast, Node).Get<TownletTaskItemEffect3>()!;
        toast.Node.WorldPosition = taskFloatingStar.WorldPosition;
        var stay = Timeline().Append(shade.FadeTo(1, ToastFadeTime)).Wait(ToastStay).OnComplete(FadeOut);
        toast.OnSkipCallback = () =>
        {
            // Once the stay is over the fade has already begun, so a late skip must not start a
            // second one.
            if (!stay.Alive) return;
            stay.Kill();
            FadeOut();
        };
        toast.Fire(task, process);

        void FadeOut() => shade.FadeTo(0, ToastFadeTime).OnComplete(shade.Node.Destroy);
    }

    public void ShowTaskItemFinish(Vector2 startPos, Vector2 endPos, float time)
    {
        // The trail outlives its arrival by one second, while the explosion plays at the end
        // point.
        var trail = Spawn(taskTrail, startPos);
        Timeline().Append(trail.FlyTo("spark", endPos, seconds: time))
            .Call(() => Burst(taskExplosion, endPos))
            .Wait(1).Call(trail.Destroy);
    }

    private void Double(Sequence show, Label count, int collectNum, float popTime)
    {
        // This burst plays while the timeline is still being built, so it comes with the start of
        // the pop and not as a step of it.
        Burst(PointBreaking, CollectDoubleIcon.WorldPosition);
        var badge = Spawn(CollectDoubleIcon, CollectDoubleIcon.WorldPosition);
        badge.Scale = 0;
        // The badge's target is read now, while the item still rests at its start; that holds
        // because the item flies only after these steps.
        show.Join(badge.ScaleTo(1, popTime).Ease(Ease.OutElastic))
            .Append(badge.FlyTo("collected-doubling", count.Node.WorldPosition))
            .Call(() =>
            {
                badge.Destroy();
                Burst(boomBooster, count.Node.WorldPosition);
                // The number changes only when the badge lands: 12 becomes 24, and the label then
                // swells to show it.
                count.Text = (2 * collectNum).Times();
            })
            .Append(count.Node.ScaleTo(1.2f, popTime).Ease(Ease.OutElastic));
    }

    /// <summary>
    /// The sound sits at time 0 of this sequence, so in ShowGainItems each reward sounds when its
    /// own turn begins.
    /// </summary>
    private Sequence Gain(Vector2 place, RewardItem reward, Sprite? icon, float scale, float iconScale) =>
        GainItemSequence(place, reward, out var item, icon, scale, iconScale)
            .CallAt(0, () => GameEntry.Sound.PlaySound(ItemPopsSound))
            .Call(item.Destroy);

    private Image Shade(Node template)
    {
        var shade = Spawn(template, template.WorldPosition).Get<Image>()!;
        // Starts clear so that callers can fade it in; they also have to destroy the node.
        shade.Alpha = 0;
        return shade;
    }
}
