namespace LumoGame;

/// <summary>Somebody who walks about the mall. Their feet stand on the node.</summary>
public sealed class DodOvavNpcActor : Component
{
    /// <summary>So far a round of the walk carries them, in units of the figures, and so long it takes.</summary>
    private const float Stride = 130, StrideTime = .8f;

    /// <summary>Whoever has to wait goes on standing there at least so long.</summary>
    private const float Patience = .12f;

    private const float CheerTime = 1.3f;

    public Figure Person = null!;
    public DodOvavNpcEmojiView Bubble = null!;

    private float stood;

    public int NpcId { get; private set; }

    /// <summary>Who is drawn over whom in a layer; shoppers of one rank in the order in which they came.</summary>
    public int Rank { get; set; }

    public float Alpha
    {
        get => Person.Alpha;
        set => Person.Alpha = Bubble.OwnerAlpha = value;
    }

    public void Configure(DRDodOvavNPC config)
    {
        NpcId = config.Id;
        MallFigures.Show(Person, config.SkeletonPath);
        Person.Zoom = config.SkeletonScale > 0 ? config.SkeletonScale : MallFigures.Zoom;
        SetWalking(false, faceRight: true);
        Alpha = 1;
    }

    public void SetWalking(bool walking, bool faceRight) =>
        Play(walking ? MallFigures.Walk : MallFigures.Idle, faceRight);

    /// <summary>About to take the first step.</summary>
    public void ShowWalkingFirstFrame(bool faceRight)
    {
        SetWalking(true, faceRight);
        Person.Speed = 0;
    }

    /// <summary>As the crowd has them now.</summary>
    public void Show(Shopper shopper, float seconds)
    {
        Node.LocalPosition = shopper.Place;
        Alpha = shopper.Alpha;
        stood = shopper.Way > 0 ? 0 : stood + seconds;
        var cheers = shopper is { IsAtTill: true, Wait: < CheerTime, NextFeeling: DodOvavNpcEmojiType.Love };
        Play(cheers ? MallFigures.Happy : stood < Patience ? MallFigures.Walk : MallFigures.Idle, shopper.FacesRight);
        // The feet never slide.
        if (seconds > 0)
            Person.Speed = Person.Current() == MallFigures.Walk
                ? shopper.Way / seconds * StrideTime / (Stride * Person.Zoom)
                : 1;
        if (shopper.Feeling is { } feeling && !Bubble.IsPlaying) Feel(shopper, feeling);
    }

    public void ReturnToPool()
    {
        Bubble.Stop();
        NpcId = 0;
        Node.Active = false;
    }

    private void Feel(Shopper shopper, DodOvavNpcEmojiType feeling)
    {
        if (!Bubble.Play(feeling, _ => shopper.Feeling = null)) shopper.Feeling = null;
    }

    // They are drawn looking left.
    private void Play(string animation, bool faceRight)
    {
        Person.Node.LocalScale = new Vector2(faceRight ? -1 : 1, 1);
        if (Person.Current() != animation) Person.Play(animation);
    }
}
