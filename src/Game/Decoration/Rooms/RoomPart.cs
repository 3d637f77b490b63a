namespace LumoGame;

/// <summary>
/// One exchangeable part of a room. It shows a picture where the drawing's view box says, an animated object, or
/// nothing.
/// </summary>
public sealed class RoomPart : Component
{
    private const string Folder = "DressUp/", PictureWord = "SpriteBig", AnimatedWord = "Skeleton";
    private const float PopScale = 1.2f, PopTime = .25f, SettleTime = .03f, SwapScale = 1.05f, SwapTime = .18f;
    private const float FlashLight = .65f, FlashTime = .8f;

    /// <summary>A room is painted little finer than the screen; in a close-up it is soft behind the face.</summary>
    private const float Fineness = 1.15f;

    private static readonly Vector2 RoomSize = new(Screen.ReferenceWidth, Screen.ReferenceHeight);

    public RoomType roomType;

    /// <summary>It grows from its upper edge, as lamps and pictures do.</summary>
    public bool Hangs;

    /// <summary>What a story shows while nothing is known of the part.</summary>
    public string Worn = "";

    /// <summary>Where it moves while somebody stands in its place.</summary>
    public Vector2 Aside;

    public Image Picture = null!;

    private Tween? motion;

    public string Path { get; private set; } = "";

    /// <summary>The animated object that it shows, if any.</summary>
    public Node? Animated { get; private set; }

    public Node Content => Animated.Alive() ? Animated : Picture.Node;

    /// <summary>In the world.</summary>
    public Vector2 Middle => Content.ToWorld(Content.Rect.Center);

    /// <summary>What the player finds there is out of order.</summary>
    public bool GivesLight => roomType is RoomType.Light or RoomType.Fireplace && Path != Worn;

    public static bool IsAnimated(string path) => path.Contains(AnimatedWord);

    public void Show(string path)
    {
        motion?.Complete();
        // Dirt that has faded may have left its animated object behind.
        if (path == Path && IsAnimated(path) == Animated.Alive()) return;
        Path = path;
        Mark(false);
        if (Animated.Alive()) Animated.Destroy();
        var template = IsAnimated(path) ? Node.App.Templates.Get(AssetUtility.GetAsset(Folder + path)) : null;
        Animated = template.Alive() ? template.Copy(Node) : null;
        Place(IsAnimated(path) ? null : LoadSprite(path));
    }

    public void PopIn(Action? done)
    {
        var (content, rest) = (Content, Content.LocalScale);
        content.Scale = 0;
        motion = Motion.Sequence().OwnedBy(this)
            .Append(content.ScaleTo(rest * PopScale, PopTime))
            .Append(content.ScaleTo(rest, SettleTime))
            .OnComplete(() => done?.Invoke());
    }

    /// <summary>One thing has taken another's place.</summary>
    public void Nudge() =>
        motion = Motion.Float(SwapScale, 1, SwapTime, scale => Picture.Node.Scale = scale).OwnedBy(this);

    public void FadeOut(float time)
    {
        motion?.Complete();
        motion = Picture.FadeTo(0, time).OwnedBy(this).OnComplete(() =>
        {
            Path = SkinTables.None;
            Picture.Alpha = 1;
            Place(null);
        });
    }

    /// <summary>Draws a shining line around the thing that is being tried.</summary>
    public void Mark(bool isTried)
    {
        foreach (var line in Picture.Node.FindAll<Contour>(withHidden: true)) line.Enabled = isTried;
    }

    /// <summary>Lights up for a moment.</summary>
    public void Flash()
    {
        if (Picture.Get<Highlight>() is not { } light) return;
        light.Enabled = true;
        Motion.Float(FlashLight, 0, FlashTime, share => light.LightColor = new Color(share, share * .9f, share * .6f))
            .OwnedBy(this).OnComplete(() => light.Enabled = false);
    }

    public void MakeWay(bool makeWay, float time)
    {
        if (Aside == default) return;
        Node.KillTweens();
        var move = Node.MoveTo(makeWay ? Aside : default, time, Space.Local);
        if (time <= 0) move.Complete();
    }

    /// <summary>Paints a picture ahead as it would be shown here.</summary>
    public void Prepare(string path, float halfHeight)
    {
        var shown = Picture.Sprite;
        Place(LoadSprite(path));
        _ = Node.App.Sprites.Prepare(Node, halfHeight);
        Place(shown);
    }

    /// <summary>Only paths with the word for big pictures show one.</summary>
    private Sprite? LoadSprite(string path)
    {
        if (!path.Contains(PictureWord)) return null;
        var sprite = Node.App.Sprites.Find(AssetUtility.GetAsset(Folder + path + ".png"));
        if (sprite is null) Log.Error(Folder + path + " Not found");
        return sprite;
    }

    private void Place(Sprite? sprite)
    {
        Picture.Sprite = sprite;
        Picture.Enabled = sprite is not null;
        if (sprite is null) return;
        var node = Picture.Node;
        var foot = sprite.Origin + sprite.Size * new Vector2(.5f, Hangs ? 0 : 1) - RoomSize / 2;
        (node.Pivot, node.Size) = (new Vector2(.5f, Hangs ? 1 : 0), sprite.Size);
        node.LocalPosition = foot with { Y = -foot.Y };
        Picture.LargestPainting =
            MathF.Max(sprite.Size.X, sprite.Size.Y) * Fineness * Node.App.Screen.Height / RoomSize.Y;
    }
}
