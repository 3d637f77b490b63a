/*
 * Builds the sequences in which a gain appears beside an entry, rests, and flies to the anchored
 * origin, where Target swells. HomeEntry plays what Icons or PlusOne returns and calls Clear when
 * the show ends or is cut short. Both clear first, so each flight starts with no old icons and
 * Target at its normal size.
 */
namespace LumoGame;

/// <summary>What a win has brought appears beside an entry and jumps into it.</summary>
public sealed class GainFlight : Component
{
    public const int TakeOffSound = 3015, LandingSound = 3016, DoubleSound = 3049, DoubledSound = 3050;

    private const int MostIcons = 10;
    private const float Spread = 20, Squashed = .8f, Swell = 1.2f, SwellTime = .18f;

    /// <summary>What swells when something lands.</summary>
    public Node Target = null!;

    /// <summary>Where gains appear, for an entry on the left; on the right it is mirrored.</summary>
    public Vector2 Start = new(76, 0);

    /// <summary>Seconds for which the icons rest, and between one and the next.</summary>
    public float Pause = .5f, Interval = .1f;

    public Image Icon = null!;
    public Label Amount = null!;
    public Node Double = null!, One = null!, Landing = null!;

    private readonly List<Node> icons = [];

    /// <summary>
    /// An entry right of the screen's middle gets its gains on the left: 76 becomes -76.
    /// </summary>
    private Vector2 Origin =>
        Node.ToScreen(Vector2.Zero).X > Node.Root.ToScreen(Node.Root.Rect.Center).X
            ? Start with { X = -Start.X }
            : Start;

    /// <param name="amount">Before doubling.</param>
    public Sequence Icons(Sprite? icon, int amount, bool doubled)
    {
        Clear();
        var (flight, total) = (Motion.Sequence(), doubled ? 2 * amount : amount);
        // Nothing gained gives an empty sequence, with no icons and no swelling.
        if (total < 1) return flight;
        flight.Insert(0, Count(amount, doubled));
        var count = Math.Min(total, MostIcons);
        // The jumps wait for the last icon's appearance plus the pause, or for the doubling if
        // that takes longer. Five undoubled icons appear from 0 to 0.4 seconds, so the first jumps
        // at 0.9 and the last at 1.3.
        var rested = Math.Max(flight.Length + Interval, Interval * (count - 1) + Pause);
        for (var i = 0; i < count; i++)
        {
            var copy = MakeIcon(icon, scattered: i > 0);
            flight.Insert(Interval * i, Squash(copy.Node, Interval / 2).Insert(0, copy.FadeTo(1, Interval)));
            flight.Insert(rested + Interval * i, Jump(copy.Node, last: i == count - 1));
        }
        // The number goes as the first icon takes off; the swelling is appended after the last
        // landing.
        return flight.CallAt(rested, () => Amount.Node.Active = false).Append(Swelling());
    }

    /// <summary>
    /// The "+1" grows past its size, settles, and flies alone. It must land as the last one, since
    /// the gradual swelling divides by the number of icons, which is zero here.
    /// </summary>
    public Sequence PlusOne()
    {
        Clear();
        One.Active = true;
        One.Scale = 0;
        One.AnchoredPosition = Origin;
        PlaySound(TakeOffSound);
        return Motion.Sequence()
            .Append(One.ScaleTo(Swell, .1f)).Append(One.ScaleTo(.85f, .05f)).Append(One.ScaleTo(1, .06f)).Wait(.25f)
            .Append(One.ScaleTo(1.1f, .1f)).Wait(.3f)
            .Append(One.FlyTo("plus-one", Vector2.Zero, Space.Anchored))
            .Call(() => Land(One, last: true))
            .Append(Swelling());
    }

    /// <summary>Takes away all that a flight has left, also one that was cut short.</summary>
    public void Clear()
    {
        foreach (var icon in icons.Where(icon => icon.Alive())) icon.Destroy();
        icons.Clear();
        Amount.Node.Active = Double.Active = One.Active = false;
        // A flight cut short may have left it swollen.
        Target.Scale = 1;
    }

    protected override void OnDisabled() => Landing.Active = false;

    /// <summary>
    /// Shows the plain amount below the icons. When doubled, the sign pops up further out, flies
    /// onto the number and changes it, for instance from 5 to 10; otherwise the returned sequence
    /// is empty and adds no time.
    /// </summary>
    private Sequence Count(int amount, bool doubled)
    {
        var place = Origin + new Vector2(0, -2 * Spread);
        Amount.Node.Active = true;
        Amount.Node.AnchoredPosition = place;
        Amount.Text = amount.Gained();
        if (!doubled) return Motion.Sequence();
        Double.Active = true;
        Double.Scale = 0;
        // With the default start, the number is at (76, -40) and the sign at (121.6, -40);
        // mirrored, both lie to the left.
        Double.AnchoredPosition = place + Origin with { Y = 0 } * .6f;
        return Motion.Sequence()
            .Append(Double.ScaleTo(1.15f, .08f)).Call(() => PlaySound(DoubleSound))
            .Append(Double.ScaleTo(1, .08f)).Wait(.15f)
            .Append(Double.FlyTo("gain-doubling", place, Space.Anchored))
            .Call(() =>
            {
                Double.Active = false;
                Amount.Text = (2 * amount).Gained();
                PlaySound(DoubledSound);
            })
            .Append(Amount.Node.PunchScale(new Vector2(.3f), .3f, vibrato: 4));
    }

    private Image MakeIcon(Sprite? sprite, bool scattered)
    {
        var copy = Icon.Node.Copy(Node).Get<Image>()!;
        var (sin, cos) = MathF.SinCos(MathF.Tau * Node.App.Looks.Value);
        copy.Sprite = sprite;
        copy.Alpha = 0;
        copy.Node.Active = true;
        // The first icon sits exactly at the origin, the others on a circle of radius 20 around
        // it.
        copy.Node.AnchoredPosition = Origin + (scattered ? Spread * new Vector2(cos, sin) : Vector2.Zero);
        copy.Node.SetFirst();
        icons.Add(copy.Node);
        return copy;
    }

    private Sequence Jump(Node icon, bool last) => Motion.Sequence()
        .Call(() => PlaySound(TakeOffSound))
        .Append(Squash(icon, .1f))
        .Append(icon.FlyTo("gain", Vector2.Zero, Space.Anchored))
        .Call(() => Land(icon, last));

    /// <summary>
    /// The flyer is hidden before the count, so that it counts as landed.
    /// </summary>
    private void Land(Node flyer, bool last)
    {
        flyer.Active = false;
        PlaySound(LandingSound);
        if (!last)
        {
            // Target grows with the share that has landed: with four icons it is 1.05 after the
            // first and 1.15 after the third. The last leaves the rest to Swelling.
            Target.Scale = 1 + (Swell - 1) * (1 - icons.Count(icon => icon.Active) / (float)icons.Count);
            return;
        }
        // Turned off first, so that it is activated anew even if an earlier landing left it on.
        Landing.Active = false;
        Landing.Active = true;
    }

    private Sequence Swelling() =>
        Motion.Sequence().Append(Target.ScaleTo(Swell, SwellTime)).Append(Target.ScaleTo(1, SwellTime));

    private static Sequence Squash(Node icon, float half) => Motion.Sequence()
        .Append(icon.ScaleYTo(Squashed, half).Ease(Ease.InOutCirc))
        .Append(icon.ScaleYTo(1, half).Ease(Ease.InOutCirc));

    // The gallery has no game around it.
    private static void PlaySound(int soundId)
    {
        if (GameEntry.Sound.Alive()) GameEntry.Sound.PlaySound(soundId);
    }
}
