/*
 * Holds the settings of a guide talk and the item that displays one line of it. A line names its
 * speaker by type, and the talk dialog looks up the style with that type and passes both to the
 * item. The item is filled first and then popped in, face before bubble, and the sequence it
 * returns lets the dialog wait for the end.
 */
namespace LumoGame;

public enum DodOvavGuideTalkType { FirstEnter, FloorComplete }

public enum DodOvavGuideSpeakerType { Manager, Boss }

public enum DodOvavGuideTalkSide { Left, Right }

public enum DodOvavGuideBubbleType { Normal, Think }

/// <summary>A line of a talk.</summary>
public sealed class DodOvavGuideTalkData : ISettingGroup
{
    /// <summary>
    /// The key by which the style is found; it must occur among the dialog's styles.
    /// </summary>
    public DodOvavGuideSpeakerType Speaker;
    public DodOvavGuideTalkSide Side;
    public DodOvavGuideBubbleType Bubble;
    public string TextKey = "";

    /// <summary>0 for none.</summary>
    public int Sound;
}

/// <summary>How a speaker looks in a talk.</summary>
public sealed class DodOvavGuideSpeakerStyle : ISettingGroup
{
    public DodOvavGuideSpeakerType Speaker;
    public string NameKey = "";

    /// <summary>Somebody of the mall, or else of the story.</summary>
    public string Person = "";

    public Sprite Plate = null!, Speech = null!;
    public Color Outline;

    /// <summary>
    /// Looks the person up anew at each read, in the mall first and in the story only if that gives
    /// null. Null from both leaves no face.
    /// </summary>
    public Sprite? Face =>
        MallArt.Portrait(Person) ?? new StoryCast(static fault => Log.Warning(fault)).Portrait(Person);
}

/// <summary>A line with its speaker's face, which comes first.</summary>
public sealed class DodOvavGuideTalkItem : Component
{
    private const float FaceTime = .18f, Pause = .04f, BubbleTime = .28f;

    /// <summary>The bubble holds the words, and grows with them.</summary>
    public Node Head = null!, Bubble = null!;

    public Image Face = null!, Plate = null!, Paper = null!, Thought = null!;
    public Label Speaker = null!, Words = null!;

    public void Show(DodOvavGuideTalkData line, DodOvavGuideSpeakerStyle style)
    {
        Face.Sprite = style.Face;
        Plate.Sprite = style.Plate;
        Paper.Sprite = style.Speech;
        // Paper and thought exclude each other: only a thinking line shows the thought image, any
        // other the paper with the speaker's speech sprite.
        Thought.Enabled = line.Bubble == DodOvavGuideBubbleType.Think;
        Paper.Enabled = !Thought.Enabled;
        Speaker.TextKey = style.NameKey;
        Words.TextKey = line.TextKey;
        Speaker.Get<Outline>()!.OutlineColor = style.Outline;
        Node.Active = true;
    }

    /// <summary>
    /// Call it after the line is filled in, since it only scales the parts. Both start at 0; the
    /// face takes .18 seconds, and after a pause of .04 the sound and the bubble start together at
    /// .22, ending at .5.
    /// </summary>
    public Sequence PopIn(int sound)
    {
        Head.Scale = Bubble.Scale = 0;
        return Motion.Sequence().OwnedBy(this).RealTime()
            .Append(Head.ScaleTo(1, FaceTime).Ease(Ease.OutBack))
            .Wait(Pause)
            .Call(() =>
            {
                // Checked when the bubble starts, so a silent line keeps the same timing.
                if (sound > 0) DodOvavSound.Play(sound);
            })
            .Append(Bubble.ScaleTo(1, BubbleTime).Ease(Ease.OutBack));
    }
}
