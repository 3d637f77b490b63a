namespace LumoGame;

/// <summary>
/// The bursts of the stage; each is a row of the templates "stage/bursts". Those ending in 2 serve the right side.
/// </summary>
public enum Burst
{
    DressUpStart, DressUpEnd, DressStartPart, DressStartPart2, DressEndPart, DressEndPart2, HairStart,
    HairEnd, FaceStart,
    FaceEnd, EyeStart, EyeEnd, LipStart, LipEnd, NecklaceStart, NecklaceEnd, TieStart, TieEnd, SmallStart, SmallStart2,
    SmallEnd, SmallEnd2, BagEnd, BagEnd2, Wash, WashHair, ArmHair, LegHair, BlowHair, DressUpClick,
}

/// <summary>Plays the bursts around whoever is being dressed. It outlives the scenes.</summary>
public sealed partial class ParticlesManager : Component
{
    private const float WashTime = 2, BobTime = .5f, BobLow = 2.5f;

    private static readonly Vector2 WashPlace = new(-.29f, 2.84f), BlowPlace = new(1, 3.1f);
    private static readonly int[] SmallCharacters = [1007, 1011];
    private static readonly PerGame<ParticlesManager?> instance = new();

    private readonly Dictionary<Burst, Node> slots = [];
    private Tween? HairBlowQueue;

    public static ParticlesManager? Instance => instance.Value.OrNone();

    /// <summary>Where the task button is, in the world of the interface.</summary>
    public Vector2 taskBtnPos { get; private set; }

    public void SetTaskBtnPos(Node trans) => taskBtnPos = trans.WorldPosition;

    public static float GetParticleScale(int characterId) =>
        !SmallCharacters.Contains(characterId) && !SmallCharacters.Contains(DressUpHelper.CurrentCharacterID) ? 1
        : DressUpHelper.curCharacters.Count < 2 ? .8f
        : .5f;

    /// <summary>Plays a burst from its beginning; nothing without an anchor.</summary>
    public void Play(Burst burst, Node? anchor, float scale = 1)
    {
        if (anchor.Alive()) Restart(burst, anchor.WorldPosition, scale);
    }

    public void PlayDressUpStartParticle() =>
        PlayOnBody(Burst.DressUpStart, DressUpHelper.Edited?.StarParticlePos, GetParticleScale(0));

    /// <summary>A scale of 1 stands for the character's own.</summary>
    public void PlayDressUpEndParticle(float scale) =>
        PlayOnBody(Burst.DressUpEnd, DressUpHelper.Edited?.EndParticlePos, scale == 1 ? GetParticleScale(0) : scale);

    public void PlayDressUpEndParticle(Node? anchor, float scale) => Play(Burst.DressUpEnd, anchor, scale);

    public void PlayDressEndPartParticle(Node? anchor) => Play(Burst.DressEndPart, anchor);

    /// <summary>
    /// The burst of a tap in the list of looks, at a point of the interface's world. Earlier sparks fly on.
    /// </summary>
    public void PlayDressUpClickParticle(Vector2 place)
    {
        var slot = Slot(Burst.DressUpClick);
        slot.WorldPosition = place;
        foreach (var particles in slot.FindAll<Particles>()) particles.Play();
    }

    public void PlayWashAnimation(Node? anchor, Action? callBack)
    {
        Restart(Burst.Wash, anchor.Alive() ? anchor.WorldPosition : WashPlace, 1);
        if (callBack is not null) After(WashTime, callBack, realTime: true);
    }

    public void PlayBlowHairAniamtion(bool play)
    {
        HairBlowQueue?.Kill();
        var blower = Slot(Burst.BlowHair);
        if (!play)
        {
            blower.StopEffect();
            return;
        }
        Restart(Burst.BlowHair, BlowPlace, 1);
        HairBlowQueue = Motion.Sequence()
            .Append(blower.MoveYTo(BobLow, BobTime))
            .Append(blower.MoveYTo(BlowPlace.Y, BobTime))
            .Loop().OwnedBy(this);
    }

    protected override void OnCreated()
    {
        if (Instance.Alive())
        {
            Node.Destroy();
            return;
        }
        instance.Value = this;
        if (Node.App.Shown("TaskBtn") is { } button) SetTaskBtnPos(button);
    }

    private void PlayOnBody(Burst burst, Vector3? place, float scale) =>
        Restart(burst, ((place ?? default) + DressUpHelper.GetCameraPosOffset()).AsVector2(), scale);

    private void Restart(Burst burst, Vector2 place, float scale)
    {
        var slot = Slot(burst);
        (slot.WorldPosition, slot.Scale) = (place, scale);
        slot.PlayEffect();
    }

    private Node Slot(Burst burst)
    {
        if (slots.TryGetValue(burst, out var slot)) return slot;
        var layer = burst == Burst.DressUpClick ? Layers.UI : Layers.Stage;
        slots[burst] = slot = new Node($"{burst}", Node) { Layer = layer };
        Node.App.Templates.Make($"stage/bursts/{burst}".TrimEnd('2'), slot);
        return slot;
    }
}
