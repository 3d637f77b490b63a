namespace LumoGame;

public enum Bend { None, Hop, Bow, Corner, Sag, Through }

/// <summary>How something gained, counted or spent flies: a row of flights.templates, which explains it.</summary>
public sealed class FlightLook : Component
{
    private const int Segments = 18;

    public Bend bend;
    public Vector2 by;

    /// <summary>At one pace however the way bends, not slower on its height as what is thrown.</summary>
    public bool even;

    public float seconds;
    public Ease ease = Ease.Linear;

    /// <summary>The scale at the end, if that changes on the way.</summary>
    public float? endScale;

    public Ease scaleEase = Eases.Default;

    /// <summary>How many fly, one after another, and the seconds between two.</summary>
    public int copies = 1;

    public float interval;

    public static FlightLook Named(string row) => App.Current.Templates.Get("flights/" + row)!.Get<FlightLook>()!;

    /// <summary>The place at each share of a way.</summary>
    /// <param name="over">Pulls the way towards it, in place of the row's own bend.</param>
    public Func<float, Vector2> Way(Vector2 from, Vector2 to, Vector2? over = null)
    {
        var (way, middle) = (to - from, (from + to) / 2);
        if (bend == Bend.Through) return new WayPath([from, middle + by, to], smooth: true).At;
        var pull = over ?? bend switch
        {
            Bend.Hop => middle + new Vector2(0, 2 * by.Y),
            Bend.Bow => BezierUtils.CalcControlPos(from, to, by.Y),
            Bend.Corner => from + way * by,
            Bend.Sag => middle - new Vector2(0, Math.Clamp(way.Length() / 4, by.X, by.Y)),
            _ => middle,
        };
        return even
            ? new WayPath(BezierUtils.GetBeizerList(from, pull, to, Segments), smooth: false).At
            : share => BezierUtils.CalculateCubicBezierPoint(share, from, pull, to);
    }
}

public static class Flying
{
    /// <summary>Flies as a row of flights.templates says, from where it is when the flight begins.</summary>
    /// <param name="seconds">In place of the row's.</param>
    /// <param name="over">Pulls the way towards it.</param>
    public static Sequence FlyTo(this Node flyer, string row, Vector2 to, Space space = Space.World,
        float? seconds = null, Vector2? over = null)
    {
        var look = FlightLook.Named(row);
        var time = seconds ?? look.seconds;
        return Motion.Sequence().On(flyer).OwnedBy(flyer)
            .Append(flyer.Follow(from => look.Way(from, to, over), time, space).Ease(look.ease))
            .Join(look.endScale is { } scale ? flyer.ScaleTo(scale, time).Ease(look.scaleEase) : null);
    }
}
