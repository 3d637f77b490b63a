namespace LumoGame;

/// <summary>
/// Dresses a person or a room; see docs/dressing.md. The templates "Figures/NAME" and "Rooms/NAME" carry one, and
/// count in world units. This file has the look and how it is drawn.
/// </summary>
public partial class MixAndMatchSkinBaseManager : ActivatablePoolPrefabBase
{
    private const string PlainBody = "body";

    public int characterID = 1;

    /// <summary>Who it is in the cast.</summary>
    public string person = "";

    /// <summary>None for a room.</summary>
    public Figure? skeletonAnimation;

    [RuntimeOnly] public bool isStoryMode, isHomeBgMode;

    private CharacterModel? character;
    private Outfit? outfit;
    private Replace? replace;

    /// <summary>Gives the skin to wear in place of another; "" for none.</summary>
    public delegate string? Replace(string skin);

    public delegate IEnumerable<string>? Additional();

    /// <summary>The record that is shown: the saved one, unless another was given.</summary>
    [RuntimeOnly]
    public CharacterModel Character
    {
        get => character ??= characterID == Outfit.Nobody ? new() : ProxyManager.userProxy.GetCharacter(characterID);
        set => character = value;
    }

    /// <summary>All that a person is drawn in.</summary>
    internal HashSet<string> Drawn => Wardrobe?.Worn ?? [];

    internal Outfit Outfit => outfit ??= new Outfit(characterID, Character) { InStory = isStoryMode };

    private Wardrobe? Wardrobe => field ??= skeletonAnimation.Alive() ? new Wardrobe(skeletonAnimation, person) : null;

    private DRCharacters? Row =>
        characterID == Outfit.Nobody ? null : ProxyManager.userProxy.GetCharacterById(characterID);

    public override void OnSpawn(PrefabPoolManager ppm)
    {
        base.OnSpawn(ppm);
        isStoryMode = false;
        isHomeBgMode = false;
        Node.Layer = Layers.Default;
        DropChange();
        if (Room.Alive())
        {
            OldRoomSaves.Repair();
            Room.Chapter = -1;
            Room.Recede(false, 0);
            Room.MakeWay(false, 0);
            Room.ShineOn(Color.White);
        }
        SetOnStage(true, atOnce: true);
        ResetLastSkins();
    }

    /// <summary>Back to the saved look: whatever was only tried is gone.</summary>
    public void ResetLastSkins()
    {
        character = null;
        RedrawWithCharacterModel(Character);
    }

    public void RedrawWithCharacterModel(CharacterModel? model)
    {
        character = model;
        UpdateSkinByModel(Character, null);
        UpdataSkins();
    }

    /// <summary>Takes over a record's look, without drawing it.</summary>
    public void UpdateSkinByModel(CharacterModel model, Replace? replace)
    {
        outfit = new Outfit(characterID, model) { InStory = isStoryMode };
        this.replace = replace;
        isTried = false;
    }

    public void UpdateRoleInfo(bool fromReplay)
    {
        if (!isStoryMode) ResetLastSkins();
    }

    /// <summary>
    /// Skins go by "maren/top/tee:aqua" or "top/tee:aqua"; the additional ones of a room by "studio/form-half".
    /// </summary>
    public void UpdateStorySkins(Replace? replace, Additional? additional, CharacterModel? characterModel,
        string? baseSkin, int bgUndertakeChapter)
    {
        character = characterModel;
        UpdateSkinByModel(Character, replace);
        if (Room.Alive()) Room.Chapter = StoryConfig.TestModel ? -1 : bgUndertakeChapter;
        UpdataSkins(additional: additional, baseSkin: baseSkin);
    }

    /// <summary>Shows the default outfit. Nothing is saved.</summary>
    public void showDefaultSkin(bool fromFinishStage)
    {
        Outfit.Strip();
        UpdataSkins(fromFinishStage: fromFinishStage);
    }

    public string CurrentDefaultSkin(bool putUpHand) =>
        (putUpHand ? Row?.BasePutUpHandSkin : Row?.BaseEmptySkin) ?? PlainBody;

    /// <summary>Draws the look as it is now, with the tools of an animation on top.</summary>
    public void UpdataSkins(IEnumerable<string>? AnimationToolSkinPath = null, bool putUpHand = false,
        Additional? additional = null, string? baseSkin = null, bool fromFinishStage = false)
    {
        Outfit.OnFinishStage = fromFinishStage;
        var added = additional?.Invoke() ?? [];
        if (Room.Alive()) Room.ShowLook(added);
        if (Wardrobe is not { } wardrobe) return;
        Draw(Outfit, string.IsNullOrEmpty(baseSkin) ? CurrentDefaultSkin(putUpHand) : baseSkin,
        [
            .. Known(wardrobe, AnimationToolSkinPath ?? []),
            .. Known(wardrobe, added, "UpdataSkins_AdditionalSkin_null_{0}"),
        ]);
    }

    /// <summary>Paints the looks of a task ahead, so that trying one shows in the next frame.</summary>
    public void PrepareSkins(IEnumerable<DRSkins> skins)
    {
        if (!Node.App.Sprites.PaintsAhead || IsBusy) return;
        var halfHeight = CameraManager.Instance is { } camera ? camera.AimedHalfHeight : Camera.UsualHalfHeight;
        foreach (var look in skins.Select(SkinTables.Pieces))
        {
            if (Room.Alive()) Room.Prepare(look, halfHeight);
            if (Wardrobe is null) continue;
            Draw(Outfit, look.Select(row => row.SkinPath));
            _ = Node.App.Sprites.Prepare(skeletonAnimation!.Node, halfHeight);
        }
        if (Wardrobe is not null) UpdataSkins();
    }

    public bool HasSkinPath(int sceneType, int skinType) => Outfit.Wears(new SkinKind(sceneType, skinType));

    public bool HasSkinPath(string? path) =>
        path == change?.Path || Outfit.Worn.Append(Outfit.Look.faceSkin).Contains(path);

    public bool HasDressUpTypeShirtSkin() => Outfit.Look.clothSkinPath.Length > 0;

    public bool HasDressUpTypeTrousersSkin() => Outfit.Look.pantsSkinPath.Length > 0;

    /// <summary>The dresses that a task of cut, dye or fabric offers; none for any other task.</summary>
    public List<DRSkins>? GetMixResultDressSkin(DRTasks task) => DressVariants.For(task, Character);

    protected override void OnStarted()
    {
        // Nobody has dressed one that was made outside the pool.
        if (outfit is null) UpdataSkins();
        ListenToFigure();
    }

    internal void Draw(Outfit shown, IEnumerable<string> onTop) => Draw(shown, CurrentDefaultSkin(false), onTop);

    private void Draw(Outfit shown, string body, IEnumerable<string> onTop)
    {
        if (Wardrobe is not { } wardrobe) return;
        var look = shown.Look;
        look.dressSkin = OrAnother(wardrobe, look.dressSkin, "dress");
        look.clothSkinPath = OrAnother(wardrobe, look.clothSkinPath, "cloth");
        string[] defaults = [.. shown.Defaults().Where(wardrobe.Has)];
        var given =
            (defaults.Length > 0 ? defaults : wardrobe.Usual).Concat(shown.Extras())
                .ExceptBy(look.needRemoveExtraSkinList.Select(wardrobe.NameOf), wardrobe.NameOf);
        wardrobe.Dress(
        [
            body,
            .. Replaced(given.Concat(shown.CarriedOver())),
            .. Known(wardrobe, Replaced(shown.Worn)),
            .. Replaced([shown.BackOfHat ?? ""]),
            .. onTop,
        ]);
    }

    private IEnumerable<string> Replaced(IEnumerable<string> paths) =>
        paths.Where(SkinTables.IsNamed).Select(path => replace is null ? path : replace(path) ?? "");

    /// <summary>Nobody stands undressed because a saved garment no longer exists.</summary>
    private static string OrAnother(Wardrobe wardrobe, string path, string garment)
    {
        if (path.Length == 0 || wardrobe.Has(path)) return path;
        Log.Error($"skin{path} not found, auto change other {garment}");
        return wardrobe.AnyOf(garment);
    }

    private static IEnumerable<string> Known(Wardrobe wardrobe, IEnumerable<string> paths,
        string complaint = "skin{0} not found")
    {
        foreach (var path in paths.Where(SkinTables.IsNamed))
            if (wardrobe.Has(path)) yield return path;
            else Log.Error(string.Format(complaint, path));
    }
}

public sealed class RoleSkinManager : MixAndMatchSkinBaseManager;

public sealed class ZoviSkinManager : MixAndMatchSkinBaseManager
{
    protected override void OnCreated() => characterID = 2;
}
