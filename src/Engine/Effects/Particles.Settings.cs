namespace Engine;

public sealed partial class Particles : IMoving
{
    /// <summary>Each particle shows one of them; without any it is a soft spot.</summary>
    public Sprite[] Sprites { get; set; } = [];

    /// <summary>Adds light instead of covering.</summary>
    public bool Glows { get; set; }

    /// <summary>Begins anew whenever its node is shown.</summary>
    public bool PlaysWhenShown { get; set; } = true;

    public bool RealTime { get; set; }

    /// <summary>Each round is the same as every other with this seed; without one all differ.</summary>
    public int? Seed { get; set; }

    /// <summary>Seconds before the first particle.</summary>
    public float Delay { get; set; }

    /// <summary>Seconds for which it emits, or of one round when it loops.</summary>
    public float Duration { get; set; } = 1;

    public bool Loop { get; set; }

    /// <summary>A loop begins as if it had been running for long.</summary>
    public bool Warm { get; set; }

    /// <summary>Particles at the beginning of each round.</summary>
    public int Burst { get; set; }

    /// <summary>Particles a second.</summary>
    public float Rate { get; set; }

    /// <summary>No more than these live at once.</summary>
    public int Most { get; set; } = 300;

    /// <summary>Particles begin in a disc of this radius around the pivot.</summary>
    public float Radius { get; set; }

    /// <summary>They begin on the disc's edge only.</summary>
    public bool FromRim { get; set; }

    /// <summary>Width and height of a field over which their beginnings are strewn.</summary>
    public Vector2 Area { get; set; }

    /// <summary>Particles stay where they were born when the node moves on.</summary>
    public bool StayBehind { get; set; }

    public Between Life { get; set; } = 1;

    /// <summary>The longer side of a particle's picture.</summary>
    public Between Diameter { get; set; } = 16;

    public Between Speed { get; set; }

    /// <summary>Degrees against the clock; 90 is up.</summary>
    public float Direction { get; set; } = 90;

    /// <summary>The whole width of the fan around the direction, in degrees.</summary>
    public float Spread { get; set; } = 360;

    public Vector2 Gravity { get; set; }

    /// <summary>How fast the air takes their speed: after 1 / drag seconds about a third is left.</summary>
    public float Drag { get; set; }

    /// <summary>A particle's first angle.</summary>
    public Between Tilt { get; set; }

    /// <summary>Degrees a second.</summary>
    public Between Spin { get; set; }

    /// <summary>Turns a second around its own lying axis, as paper does.</summary>
    public Between Flutter { get; set; }

    /// <summary>The picture's right side points where it flies.</summary>
    public bool Aligned { get; set; }

    /// <summary>Each particle takes one of them.</summary>
    public Color[] Colors { get; set; } = [];

    /// <summary>Colours that each passes through, spread evenly over its life.</summary>
    public Color[] ColorOverLife { get; set; } = [];

    /// <summary>Share of the diameter over the life, from 0 to 1.</summary>
    public Curve? SizeOverLife { get; set; }

    public Curve? AlphaOverLife { get; set; }
}
