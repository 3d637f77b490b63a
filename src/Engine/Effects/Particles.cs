namespace Engine;

/// <summary>
/// Emits small pictures that fly, turn and fade. Where one is follows from its age, so only drawing them costs time.
/// </summary>
public sealed partial class Particles : Graphic
{
    private struct Particle
    {
        public double Born;
        public float Life, Diameter, Tilt, Spin, Flutter;
        public Vector2 Start, Velocity;
        public int Picture, Tint;

        /// <summary>The node's place in the world at its birth, for those that stay behind.</summary>
        public Matrix3x2 Space;
    }

    private Particle[] particles = [];
    private int count, rounds, streamed;
    private double now, began, lastDeath;
    private Vector2 lastPlace;
    private RandomSource? ownChance;

    public Particles() => TakesTaps = false;

    /// <summary>The last particle has died and no more will come; not after <see cref="Stop"/> with clearing.</summary>
    public event Action? Stopped;

    public bool IsEmitting { get; private set; }

    /// <summary>It emits, or some of its particles still live.</summary>
    public bool IsPlaying { get; private set; }

    /// <summary>Seconds since it began to play.</summary>
    public float Time => (float)(now - began);

    /// <summary>Seconds from playing until the last particle of one round is surely gone.</summary>
    public float Length => Delay + (Rate > 0 ? Duration : 0) + Life.Most;

    public int Count
    {
        get
        {
            Bury();
            return count;
        }
    }

    /// <summary>Emits from the beginning; particles that live already go on.</summary>
    public void Play()
    {
        began = now;
        rounds = 0;
        streamed = 0;
        lastPlace = Node.WorldPosition;
        IsPlaying = IsEmitting = true;
        ownChance = Seed is { } seed ? new RandomSource(seed) : null;
        if (Warm && Loop) began -= Delay + Life.Most;
    }

    public void Stop(bool clear = false)
    {
        IsEmitting = false;
        if (!clear) return;
        IsPlaying = false;
        Clear();
    }

    public void Clear()
    {
        count = 0;
        lastDeath = now;
        Changed();
    }

    /// <summary>Some particles at once, beside those that it emits by itself.</summary>
    public void Emit(int number)
    {
        IsPlaying = true;
        for (var i = 0; i < number; i++) Add(now, 0);
    }

    protected internal override void OnEnabled()
    {
        if (PlaysWhenShown) Play();
    }

    protected internal override void OnDisabled() => Stop(clear: true);

    // Late, so that whoever shows an effect may still place it in the same frame.
    protected internal override void OnLateUpdate()
    {
        var delta = RealTime ? Node.App.Clock.RealDelta : Node.App.Clock.Delta;
        if (!IsPlaying || delta <= 0) return;
        var seen = lastDeath > now;
        var fresh = rounds == 0;
        now += delta;
        if (IsEmitting) EmitDue(fresh ? 0 : delta);
        if (StayBehind) lastPlace = Node.WorldPosition;
        if (seen || lastDeath > now) Changed();
        if (IsEmitting || lastDeath > now) return;
        IsPlaying = false;
        Stopped?.Invoke();
    }

    /// <summary>Each is born at its exact moment, so that a stream looks the same at any frame rate.</summary>
    private void EmitDue(float movedFor)
    {
        var first = began + Delay;
        if (now < first) return;
        for (; rounds == 0 || Loop && Duration > 0 && first + rounds * (double)Duration <= now; rounds++)
            for (var i = 0; i < Burst; i++) Add(first + rounds * (double)Duration, movedFor);
        var end = Loop ? double.MaxValue : first + Duration;
        for (double due; Rate > 0 && (due = first + streamed / (double)Rate) <= now && due < end; streamed++)
            Add(due, movedFor);
        if (!Loop && (Rate <= 0 || now >= end)) IsEmitting = false;
    }

    private void Add(double born, float movedFor)
    {
        if (!MakeRoom()) return;
        var chance = ownChance ?? Node.App.Looks;
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(Direction + (chance.Value - .5f) * Spread));
        var heading = new Vector2(cos, sin);
        ref var particle = ref particles[count++];
        particle = new Particle
        {
            Born = born,
            Life = Life.Pick(chance),
            Diameter = Diameter.Pick(chance),
            Tilt = Tilt.Pick(chance),
            Spin = Spin.Pick(chance),
            Flutter = Flutter.Pick(chance),
            Start = heading * (FromRim || Radius == 0 ? Radius : Radius * MathF.Sqrt(chance.Value)),
            Velocity = heading * Speed.Pick(chance),
            Picture = chance.Range(0, Sprites.Length),
            Tint = chance.Range(0, Colors.Length),
            Space = Node.ToWorldMatrix,
        };
        if (Area != Vector2.Zero) particle.Start += new Vector2(chance.Value - .5f, chance.Value - .5f) * Area;
        if (StayBehind && movedFor > 0)
            particle.Space.Translation += (lastPlace - Node.WorldPosition) * (float)(now - born) / movedFor;
        lastDeath = Math.Max(lastDeath, born + particle.Life);
    }

    private bool MakeRoom()
    {
        if (count >= Math.Min(Most, particles.Length)) Bury();
        if (count >= Most) return false;
        if (count == particles.Length)
            Array.Resize(ref particles, Math.Min(Most, Math.Max(count * 2, Burst + (int)(Rate * Life.Most) + 2)));
        return true;
    }

    private void Bury()
    {
        var living = 0;
        for (var i = 0; i < count; i++)
            if (particles[i].Born + particles[i].Life > now) particles[living++] = particles[i];
        count = living;
    }
}
