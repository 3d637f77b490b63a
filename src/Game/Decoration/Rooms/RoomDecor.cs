namespace LumoGame;

/// <summary>
/// Fills the parts of a room from the chapter's defaults and the player's choices, and changes them one at a time.
/// </summary>
public sealed class RoomDecor : Component
{
    private const float DustTime = .5f, Softness = 2, OwnLight = .75f;

    public MixAndMatchSkinBaseManager Owner = null!;

    /// <summary>What stands before the people.</summary>
    public CanvasGroup? Front;

    /// <summary>Softens what stands behind them.</summary>
    public Blur? Back;

    private Tween? focusing;
    private Color shining = Color.White;
    private (RoomType Type, string Path)? reselected;

    /// <summary>Whose defaults are shown; -1 for the current chapter.</summary>
    [RuntimeOnly]
    public int Chapter { get; set; } = -1;

    public IReadOnlyList<RoomPart> roomParts => field ??= Node.FindAll<RoomPart>(withHidden: true);

    internal RoomShows Shows => field ??= new RoomShows(this);

    /// <summary>The row of the part that was tried last; it may name an animation and a skin that follow.</summary>
    internal DRSkins? Tried { get; set; }

    private Dictionary<string, string> Chosen => Owner.roomSkins;

    private bool IsBackground => Owner.isStoryMode || Owner.isHomeBgMode;

    public RoomPart? Part(RoomType type) => roomParts.FirstOrDefault(part => part.roomType == type);

    /// <summary>
    /// The stand-ins, such as "studio/form-half", take the places of the parts that their names begin with.
    /// </summary>
    public void ShowLook(IEnumerable<string> standIns)
    {
        var look = Defaults();
        foreach (var (type, path) in Chosen) look[type] = path;
        if (reselected is var (triedType, triedPath)) look[$"{triedType}"] = triedPath;
        foreach (var path in standIns)
            if (PartNamedBy(Path.GetFileName(path)) is { } part)
                look[$"{part.roomType}"] = path.Contains("SpriteBig") ? path : "SpriteBig/" + path;
        UpdateRoomSkins(look);
    }

    /// <summary>While a person is being dressed, the room goes soft and nothing stands before her.</summary>
    public void Recede(bool recede, float time)
    {
        if (!Front.Alive() || !Back.Alive()) return;
        focusing?.Kill();
        focusing = Motion.Float(1 - Front.Alpha, recede ? 1 : 0, time, share =>
        {
            Front.Alpha = 1 - share;
            Back.Radius = share * Softness;
            Back.Enabled = share > 0;
        }).OwnedBy(this);
        if (time <= 0) focusing.Complete();
    }

    /// <summary>Moves what would be hidden behind a person aside, or back.</summary>
    public void MakeWay(bool makeWay, float time)
    {
        foreach (var part in roomParts) part.MakeWay(makeWay, time);
    }

    /// <summary>Colours the light in which everything lies; lamps and fires keep most of their own.</summary>
    public void ShineOn(Color light)
    {
        if (light == shining || !Front.Alive() || !Back.Alive()) return;
        shining = light;
        Node[] layers = [Back.Node, Front.Node];
        foreach (var graphic in layers.SelectMany(static layer => layer.FindAll<Graphic>(withHidden: true)))
        {
            var ownLight = graphic.Node.FindUp<RoomPart>() is { GivesLight: true } ? OwnLight : 0;
            graphic.Color = Color.Mix(light, Color.White, ownLight).Fade(graphic.Color.A);
        }
    }

    public void ShowDefaults() => UpdateRoomSkins(Defaults());

    /// <summary>Shows a part at once. It counts as chosen, unless a finished task is being chosen again.</summary>
    public void UpdateRoomSingleSkin(RoomType type, string path, string? animationSkin, DRSkins? row, bool fromReSelect,
        Action? done)
    {
        if (Owner.Node.Layer == Layers.Stage) DressUpHelper.ClearTheFloor(true);
        if (type == RoomType.RoomDirty) path = SkinTables.None;
        var isFirst = !SkinTables.IsNamed(Chosen.GetValueOrDefault($"{type}"));
        if (Part(type) is not null)
        {
            if (fromReSelect) reselected = (type, path);
            else
            {
                Chosen[$"{type}"] = path;
                Tried = row;
            }
        }
        Change(type, path, animationSkin, isFirst, done);
        if (done is null && Part(type) is { } part) part.Mark(true);
    }

    public void ConfirmReselection()
    {
        if (reselected is var (type, path) && Chosen.ContainsKey($"{type}")) Chosen[$"{type}"] = path;
        reselected = null;
    }

    public void RollBack()
    {
        reselected = null;
        Tried = null;
        ShowLook([]);
        Unmark();
    }

    public void Unmark()
    {
        foreach (var part in roomParts) part.Mark(false);
    }

    public void PutInFollowUp(Action? done)
    {
        var row = SkinTables.Row(Tried?.AssistId1 ?? -1);
        Tried = null;
        if (row is null) return;
        Put(row, record: true);
        Sparkle((RoomType)row.Type);
        done?.Invoke();
    }

    public void Prepare(IEnumerable<DRSkins> rows, float halfHeight)
    {
        foreach (var row in rows)
            if (Part((RoomType)row.Type) is { } part) part.Prepare(row.SkinPath, halfHeight);
    }

    /// <summary>Shows the part of a row. What is recorded is saved at once, since no confirmation follows.</summary>
    internal void Put(DRSkins row, bool record, Action? done = null)
    {
        if (record) Record((RoomType)row.Type, row.SkinPath);
        Change((RoomType)row.Type, row.SkinPath, row.AnimationSkinPath, popIn: true, done);
    }

    internal void Record(RoomType type, string path)
    {
        Chosen[$"{type}"] = path;
        Owner.Outfit.Save();
    }

    /// <summary>Calls back in every case.</summary>
    internal void Change(RoomType type, string path, string? animationSkin, bool popIn, Action? done)
    {
        if (Part(type) is not { } part) done?.Invoke();
        else if (!SkinTables.IsNamed(path))
        {
            if (part.Animated.Alive()) part.Show(path);
            else part.FadeOut(DustTime);
            done?.Invoke();
        }
        else
        {
            var isAnimated = RoomPart.IsAnimated(path);
            if (isAnimated) popIn = !part.Animated.Alive() && type != RoomType.Role;
            part.Show(path);
            if (SkinTables.IsNamed(animationSkin) && part.Content.Find<Figure>() is { } figure)
                figure.Wears = [animationSkin];
            var isFixed = type is RoomType.Floor or RoomType.Wall;
            if (popIn && !isFixed) part.PopIn(done);
            else
            {
                if (!isFixed && !isAnimated) part.Nudge();
                done?.Invoke();
            }
        }
    }

    internal void Sparkle(RoomType type)
    {
        if (Owner.ParticleManager.Alive()) Owner.ParticleManager.PlayParticle(type, isEnd: true);
    }

    private RoomPart? PartNamedBy(string drawing) =>
        roomParts.FirstOrDefault(part => $"{drawing}-".StartsWith(part.Name + "-", StringComparison.Ordinal));

    private Dictionary<string, string> Defaults()
    {
        Dictionary<string, string> defaults = [];
        if (Owner.characterID == Outfit.Nobody) return defaults;
        var chapter = (Chapter > 0 ? DressUpHelper.LoadChapter(Chapter) : null) ?? SkinTables.ShownChapter;
        // A chapter lists the looks of all its people and rooms together.
        foreach (var row in SkinTables.Rows(chapter.defaultSkin))
            if (row.ChapterID == Owner.characterID && row.SkinPath.Length > 0)
                defaults.TryAdd($"{(RoomType)row.Type}", row.SkinPath);
        return defaults;
    }

    private void UpdateRoomSkins(Dictionary<string, string> look)
    {
        foreach (var part in roomParts)
        {
            if (IsBackground && part.roomType == RoomType.Role) continue;
            if (look.TryGetValue($"{part.roomType}", out var path)) part.Show(path);
            else part.Show(Owner.isStoryMode || Owner.characterID == Outfit.Nobody ? part.Worn : SkinTables.None);
        }
    }
}
