namespace Engine;

/// <summary>
/// Pictures on bones, standing on its node's pivot. Time runs every frame; a pose is worked out only for whoever draws
/// or asks.
/// </summary>
public sealed partial class Figure : Graphic
{
    private BonePose[] poses = [];
    private Matrix3x2[] bones = [];
    private bool posed;
    private double reachUntil;

    public Figure() => TakesTaps = false;

    /// <summary>Other data begins anew: usual clothes, first animations.</summary>
    public FigureData? Data
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            poses = new BonePose[value?.Bones.Length ?? 0];
            bones = new Matrix3x2[poses.Length];
            worn = new Worn[value?.Slots.Length ?? 0];
            Skin = null;
            if (Created) Restart();
        }
    }

    /// <summary>
    /// Units of the node for one of the data. Unlike a node's scale it also decides how finely the pictures are
    /// painted.
    /// </summary>
    public float Zoom
    {
        get;
        set
        {
            field = value;
            PoseChanged();
        }
    } = 1;

    /// <summary>A mood of the data; an unknown one is its plain face.</summary>
    public string Face
    {
        get;
        set
        {
            field = value;
            PoseChanged();
        }
    } = "";

    /// <summary>Of the soft shadow on the floor, in units of the data; 0 for none.</summary>
    public float ShadowWidth { get; set; }

    /// <summary>Around all its pictures as they lie now, in the node's space.</summary>
    public Box Bounds
    {
        get
        {
            var quads = new QuadList();
            PaintSlots(quads);
            Vector2[] corners =
                [.. quads.Quads.SelectMany(quad =>
                    (Vector2[])[quad.A.Position, quad.B.Position, quad.C.Position, quad.D.Position])];
            return corners.Length == 0 ? default : Box.Around(corners);
        }
    }

    protected internal override bool FadesAsOne => true;

    protected internal override bool RestsWhenClipped => true;

    /// <summary>Its bounds with room to move in, measured only now and then, since that needs a pose.</summary>
    protected override Box Reach
    {
        get
        {
            const float Seconds = .5f, Room = .25f;
            if (Node.App.Clock.Now < reachUntil) return field;
            reachUntil = Node.App.Clock.Now + Seconds;
            var bounds = Bounds;
            return field = bounds.Grow(MathF.Max(bounds.Width, bounds.Height) * Room);
        }
    }

    protected internal override void Imitate(Graphic original)
    {
        var other = (Figure)original;
        if (other.Skin is { } clothes) (Skin = new FigureSkin(clothes.Name)).Add(clothes);
        foreach (var (group, row) in other.colors) colors[group] = row;
        tracks.Clear();
        tracks.AddRange(other.tracks.Select(track => track.Copy()));
        ClothesChanged();
    }

    /// <summary>Where an anchor of the data is now, in the world; none when there is no such anchor.</summary>
    public Vector2? AnchorPlace(string name)
    {
        if (Data is null || !Data.Anchors.TryGetValue(name, out var anchor)) return null;
        Pose(Data);
        return Node.ToWorld(Vector2.Transform(anchor.At, bones[anchor.Bone]));
    }

    protected internal override bool Covers(Vector2 point) => Bounds.Contains(point);

    protected internal override void Paint(QuadList quads)
    {
        const float Flatness = .16f;
        var shadow = new Vector2(1, Flatness) * ShadowWidth * Zoom;
        if (ShadowWidth > 0)
            quads.Add(SoftPictures.Spot, new Box(-shadow / 2, shadow), new Color(.23f, .07f, .19f, .5f * Color.A));
        PaintSlots(quads, onScreen: true);
    }

    private void PaintSlots(QuadList quads, bool onScreen = false)
    {
        if (Data is not { } data) return;
        Dress(data);
        Pose(data);
        ChooseStates(data);
        if (onScreen) AwaitPictures();
        for (var i = 0; i < worn.Length; i++)
        {
            ref readonly var slot = ref worn[i];
            if (slot.Attachment is null || slot.Fade <= 0 || slot.Sprites[slot.State] is not { } sprite)
                continue;
            // Pictures have y up, bones y down: the box stands on its head.
            var pivot = slot.Attachment.States[slot.State].Pivot;
            var place = new Box(-pivot.X, sprite.Size.Y - pivot.Y, sprite.Size.X, -sprite.Size.Y);
            quads.Add(sprite, place, bones[data.Slots[i].Bone], Color.Fade(Color.A * slot.Fade));
        }
    }

    /// <summary>
    /// A slot keeps its state until the next one is painted, or a blink would leave a face without eyes.
    /// </summary>
    private void AwaitPictures()
    {
        foreach (ref var slot in worn.AsSpan())
        {
            if (slot is { Attachment: not null, Shown: { } shown } && shown != slot.State
                && Lacks(slot.Sprites[slot.State]))
            {
                slot.State = shown;
                Changed();
            }
            slot.Shown = slot.State;
        }
    }

    /// <summary>Also orders what is lacking.</summary>
    private bool Lacks(Sprite? sprite) => sprite is { File: not null } && Node.App.Pictures is { Live: true } pictures
        && Zoom * Canvas.PixelsPerUnit(Node.App.Screen) is > 0 and var scale
        && pictures.Find(sprite, Look.Plain, scale, still: false, out _) is null;

    private void PoseChanged()
    {
        posed = false;
        Changed();
    }

    private void Pose(FigureData data)
    {
        if (posed) return;
        posed = true;
        for (var i = 0; i < poses.Length; i++) poses[i] = data.Bones[i].Rest;
        if (data.Faces.TryGetValue(Face, out var face))
            foreach (var (bone, push) in face.Bones) poses[bone] = poses[bone].Plus(push);
        foreach (var track in tracks) track.AddTo(poses);
        var root = Matrix3x2.CreateScale(Zoom, -Zoom);
        for (var i = 0; i < poses.Length; i++)
        {
            var parent = data.Bones[i].Parent;
            bones[i] = poses[i].Matrix * (parent < 0 ? root : bones[parent]);
        }
    }

    /// <summary>
    /// The face, then each track, then what the clothes fix. A track that shows a slot's first state leaves it to
    /// those before.
    /// </summary>
    private void ChooseStates(FigureData data)
    {
        for (var i = 0; i < worn.Length; i++)
        {
            worn[i].State = 0;
            worn[i].Fade = 1;
        }
        if (data.Faces.TryGetValue(Face, out var face))
            foreach (var (slot, state) in face.States) Show(slot, state);
        foreach (var track in tracks)
        {
            foreach (var keys in track.Animation?.Slots ?? []) Show(keys.Slot, keys.At(track.Time));
            foreach (var keys in track.Animation?.Fades ?? []) worn[keys.Slot].Fade *= keys.At(track.Time);
        }
        for (var i = 0; i < worn.Length; i++)
            if (worn[i].FixedState is { } state) worn[i].State = Math.Max(0, worn[i].Attachment?.IndexOf(state) ?? 0);
    }

    private void Show(int slot, string? state)
    {
        if (worn[slot].Attachment?.IndexOf(state) is > 0 and var index) worn[slot].State = index;
    }
}

/// <summary>Keeps its node on an anchor of the figure above it.</summary>
public sealed class FigureAnchor : Component
{
    public string Anchor { get; set; } = "";

    protected internal override void OnLateUpdate()
    {
        if (Node.FindUp<Figure>() is { } figure && figure.AnchorPlace(Anchor) is { } place) Node.WorldPosition = place;
    }
}
