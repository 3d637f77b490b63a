/*
 * Carries one dressed figure between the wings, where it waits hidden, and the picture of a view;
 * the node's parent alone decides whether it is on stage. Of builds it, Dress sets its clothes,
 * Play or Enter puts it into a picture, and Exit or Leave takes it back. Enter lets Play set the
 * final state, then returns to the starting one and animates between them. Play, Exit and Leave
 * stop the shared motion first, so an old movement can't disturb a new state. Play doesn't dress,
 * so Dress has to come before it.
 */
namespace LumoGame;

/// <summary>One dressed person of a story, who enters, acts and leaves. Its node stands where the feet are.</summary>
public sealed class StoryActor : Component
{
    /// <summary>
    /// Each kind of movement has a track of its own, so Speaks can clear the lips without stopping
    /// the breath, a gesture or the stance.
    /// </summary>
    private const int EyesTrack = 0, BreathTrack = 1, GestureTrack = 2, LipsTrack = 3, StanceTrack = 4;
    private const string Idle = "idle", Blinking = "wink", Lips = "talk", Alone = "alone", Beside = "beside";

    private static readonly Color InShade = Color.Parse("#E4DCE2");

    private MixAndMatchSkinBaseManager dresser = null!;
    private Node wings = null!;
    private Sequence? motion;
    /// <summary>
    /// None until the first Dress. Three nulls inside still count as dressed, since IsDressed asks
    /// only whether the tuple is there.
    /// </summary>
    private (StoryCharacter.Status? Status, CharacterModel? Look, string? BaseSkin)? worn;

    public StoryCharacter Character { get; private set; } = null!;

    public Figure Figure { get; private set; } = null!;

    public bool OnStage => Node.Parent != wings;

    public bool IsDressed => worn is not null;

    public static StoryActor Of(StoryCharacter character, MixAndMatchSkinBaseManager dresser, Node wings)
    {
        var actor = new Node(character.characterName, wings).Add<StoryActor>();
        actor.Character = character;
        actor.dresser = dresser;
        actor.wings = wings;
        actor.Figure = dresser.skeletonAnimation.Alive() ? dresser.skeletonAnimation : dresser.Node.Add<Figure>();
        // On the story's canvas it counts in the canvas's units, and lies where its view does.
        dresser.Node.SetParent(actor.Node, keepWorld: false);
        dresser.Node.LocalPosition = Vector2.Zero;
        dresser.Node.Scale = 1;
        actor.Figure.Node.Scale = 1;
        actor.Figure.Order = null;
        actor.Figure.ShadowWidth = 0;
        actor.Figure.TakesTaps = false;
        actor.Leave();
        return actor;
    }

    public void Dress(StoryCharacter.Status? status, CharacterModel? look, string? baseSkin)
    {
        // Skips the work when look, base skin and clothes are unchanged. A status that differs
        // only in mood or pose ends here too; Play reads those from the role.
        if (worn is var (before, oldLook, oldBase) && oldLook == look && oldBase == baseSkin
            && SameClothes(before, status)) return;
        worn = (status, look, baseSkin);
        dresser.UpdateStorySkins(
            skin => status?.undertakeReplaceSkins.Find(pair => pair.originSkin == skin)?.replaceSkin ?? skin,
            () => status?.undertakeAdditionalSkins, look, baseSkin, -1);
    }

    public void PaintAhead(StoryRole role, float zoom)
    {
        Figure.Zoom = MathF.Abs(Character.undertakeScale) * zoom;
        Figure.Face = role.Status?.mood ?? "";
        Node.App.Sprites.Prepare(Figure.Node);
    }

    /// <summary>Stands in a view's picture at once, with the face and the gesture of the role.</summary>
    public void Play(StoryRole role, Node picture, float zoom = 1)
    {
        motion?.Kill();
        // Has to be asked before SetParent, which puts the actor on stage.
        var fresh = !OnStage;
        Node.SetParent(picture, keepWorld: false);
        if (role.IsBehind) Node.SetFirst();
        Node.Active = true;
        Node.LocalPosition = role.Place * zoom;
        // A flip and a negative scale cancel each other: no flip with scale .5 gives 1, a flip
        // with .5 gives -1, and a flip with -.5 gives 1 again. The size itself goes into
        // Figure.Zoom, without its sign.
        Node.LocalScale = new Vector2(role.Flip == Character.undertakeScale < 0 ? 1 : -1, 1);
        Figure.Zoom = MathF.Abs(Character.undertakeScale) * zoom;
        Figure.Color = role.Listens ? InShade : Color.White;
        // Wake clears all tracks, so it must run before the stance and the gesture are started.
        if (fresh) Wake();
        Stand(role.Partner is null ? Alone : Beside, atOnce: fresh);
        var mood = role.Status?.mood ?? "";
        // Compares with the old face, so it must come before Figure.Face is set.
        if (!fresh && mood != Figure.Face) React();
        Figure.Face = mood;
        if (role.Status?.pose is { } pose and not (Idle or "")) Figure.Play(pose, loop: false, GestureTrack);
    }

    /// <summary>The same, but coming from where it stands now, or else fading in from the side.</summary>
    public void Enter(StoryRole role, Node picture, float fromSide)
    {
        // Play changes parent, place, scale and color, so the present ones are noted first.
        var known = OnStage;
        var place = Node.WorldPosition;
        var scale = Node.WorldScale.Y;
        var color = Figure.Color;
        Play(role, picture);
        var (toPlace, toScale, toColor) = (Node.LocalPosition, Node.LocalScale, Figure.Color);
        if (known)
        {
            Node.WorldPosition = place;
            // Play has left a local Y scale of 1, so WorldScale.Y is now that of the new parent.
            // Coming from a world scale of .6 into a parent of 1.2 gives .5, which looks the same
            // size as before and then grows to 1. The sign of X is already the new one, so a turn
            // isn't animated.
            Node.LocalScale = toScale * scale / Node.WorldScale.Y;
            Figure.Color = color;
        }
        else
        {
            Node.LocalPosition = toPlace + new Vector2(fromSide, 0);
            Figure.Color = toColor.Fade(0);
        }
        const float Seconds = StoryCharacter.CHARACTER_SHOW_TIME;
        motion = Motion.Sequence().OwnedBy(this)
            .Append(Node.MoveTo(toPlace, Seconds, Space.Local).Ease(Ease.OutCubic))
            .Join(Node.ScaleTo(toScale, Seconds).Ease(Ease.OutCubic))
            .Join(Figure.ColorTo(toColor, Seconds * .6f));
    }

    /// <summary>Fades while it moves sideways, and goes back into the wings.</summary>
    public void Exit(float toSide)
    {
        const float Seconds = StoryCharacter.CHARACTER_HIDE_TIME;
        motion?.Kill();
        // Until Leave runs at the end, the actor still counts as on stage. A Play during the fade
        // kills this sequence, and with it the return to the wings.
        motion = Motion.Sequence().OwnedBy(this)
            .Append(Node.MoveXTo(Node.LocalPosition.X + toSide, Seconds, Space.Local).Ease(Ease.InOutCubic))
            .Join(Figure.FadeTo(0, Seconds).Ease(Ease.InOutCubic))
            .Call(Leave);
    }

    public void Leave()
    {
        motion?.Kill();
        Node.Active = false;
        Node.SetParent(wings, keepWorld: false);
    }

    public void Speaks(bool speaks)
    {
        if (speaks) Figure.Play(Lips, loop: true, LipsTrack);
        else Figure.ClearTrack(LipsTrack);
    }

    private static bool SameClothes(StoryCharacter.Status? one, StoryCharacter.Status? other) =>
        (one?.undertakeAdditionalSkins ?? []).SequenceEqual(other?.undertakeAdditionalSkins ?? [])
        && (one?.undertakeReplaceSkins ?? []).SequenceEqual(other?.undertakeReplaceSkins ?? []);

    // Two people neither breathe nor blink in step.
    private void Wake()
    {
        Figure.ClearTracks();
        foreach (var (loop, track) in new[] { (Blinking, EyesTrack), (Idle, BreathTrack) })
            if (Figure.Play(loop, loop: true, track)) Figure.Seek(Node.App.Looks.Range(0f, 3f), track);
    }

    /// <summary>Whoever holds a hand up lets it hang while somebody is there.</summary>
    private void Stand(string stance, bool atOnce)
    {
        // Goes on only for a newcomer whose stance has just been started: it is moved to its end,
        // so that nobody is seen taking it up. Others play the change.
        if (Figure.Current(StanceTrack) == stance || !Figure.Play(stance, loop: false, StanceTrack) || !atOnce) return;
        Figure.Seek(float.MaxValue, StanceTrack);
    }

    // A new face comes with a small start of the whole body.
    private void React()
    {
        // Finishes a jump still under way, so the next one starts from rest and not from midair.
        dresser.Node.KillTweens(complete: true);
        dresser.Node.JumpTo(Vector2.Zero, 7, 1, .24f, Space.Local);
    }
}
