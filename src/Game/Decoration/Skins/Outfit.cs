using static LumoGame.DressUpManager.DecorateFurnitureType;
using static LumoGame.DressUpManager.DressUpType;
using static LumoGame.DressUpManager.MakeUpType;

namespace LumoGame;

/// <summary>
/// A character's look while it is being changed: a copy of her record, which hears of nothing before <see
/// cref="Save"/>.
/// </summary>
internal sealed class Outfit(int characterID, CharacterModel record)
{
    /// <summary>A figure of this id has no record and no chapter.</summary>
    public const int Nobody = 0;

    private const string HatFront = "HB", HatBack = "back";

    private static readonly SkinKind Wall = new((int)ChangeSectionType.ChangeSectionTypeRoom, 0);
    private static readonly SkinKind Floor = Wall with { Type = 1 };

    private static readonly SkinKind[] Furnishing =
    [
        Wall, Floor, DecorateFurnitureTypePlant, DecorateFurnitureTypeCarpet, DecorateFurnitureTypeChair,
        DecorateFurnitureTypeLamp, DecorateFurnitureTypeWallArt, DecorateFurnitureTypeShelf, DecorateFurnitureTypeDesk,
    ];

    /// <summary>The slots in the order they are put on; a later one covers an earlier one.</summary>
    private static readonly SkinKind[] Slots =
    [
        DressUpTypeShirt, DressUpTypeTrousers, DressUpTypeShoes, MakeUpTypeEyeBrows, MakeUpTypeEyeShadow,
        MakeUpTypeHair, MakeUpTypeBask, MakeUpTypeLipsticks, MakeUpTypeEarrings, DressUpTypeBag, DressUpTypeDress,
        MakeUpTypeNecklace, DressUpTypeBracelet, DressUpTypeBraceletR, DressUpTypeCoat, DressUpTypeGlass,
        DressUpTypeSocks, DressUpTypeTie, MakeUpTypePupil, MakeUpTypeNailArt, MakeUpTypeEyelash, MakeUpTypeHairBand,
        DressUpTypeScarf, DressUpTypeGloves, DressUpTypeTattooing, DressUpTypeBabyCloth, DressUpTypeHat,
        DressUpTypeAddJewelry, DressUpTypeAddFeather, DressUpTypeAddBelt, DressUpTypePickGiftBox, DressUpTypeGoggles,
        .. Furnishing, DressUpTypeAddMask,
    ];

    public CharacterModel Look { get; } = record.Clone();

    /// <summary>A story shows people before the chapter's mishaps to face and hair.</summary>
    public bool InStory { get; init; }

    /// <summary>The finish scene shows even those carried-over clothes that were taken off since.</summary>
    public bool OnFinishStage { get; set; }

    public string this[SkinKind slot]
    {
        get => LookSlots.Read(Look, slot.Section, slot.Type);
        set => LookSlots.Write(Look, slot.Section, slot.Type, value);
    }

    public IEnumerable<string> Worn => Slots.Select(slot => this[slot]).Where(SkinTables.IsNamed);

    /// <summary>The part of a hat that lies behind the head, if it may have one.</summary>
    public string? BackOfHat => Look.hatSkin.Contains(HatFront) ? Look.hatSkin.Replace(HatFront, HatBack) : null;

    private static UserProxy Player => ProxyManager.userProxy;

    /// <summary>Characters of the wardrobe wear nothing but their slots.</summary>
    private bool FollowsChapter => characterID != Nobody && Player.GetCharacterById(characterID) is { Wardrobe: 0 };

    /// <summary>A dress and the two-piece take each other off.</summary>
    public void Wear(SkinKind slot, string path)
    {
        this[slot] = path;
        if (path.Length == 0) return;
        if (slot == DressUpTypeDress) Look.clothSkinPath = Look.pantsSkinPath = "";
        else if (IsTwoPiece(slot)) Look.dressSkin = "";
    }

    public bool Wears(SkinKind slot) => slot == MakeUpTypePintLashes
        ? Wears(MakeUpTypeEyelash)
        : !slot.IsRoom && !slot.IsFurniture && (this[slot].Length > 0 || IsTwoPiece(slot) && Look.dressSkin.Length > 0);

    /// <summary>Dirt, masks and equipment: what lies on her without having a slot, taken off or not.</summary>
    public IEnumerable<string> Extras()
    {
        if (characterID == Nobody) return Look.cacheEquipSkinList;
        if (!FollowsChapter || StoryDirSysHelper.CurReplayChapterId != -1) return [];
        var chapter = DressUpManager.Instance.CurrentConfigModel;
        int[] ids = Look.isInMasking ? [.. chapter.extraSkins, chapter.inFaceSkin] : chapter.extraSkins;
        return SkinTables.Rows(ids).Where(row => !InStory || SkinKind.Of(row).IsClothing)
            .Select(row => row.SkinPath).Concat(Look.cacheEquipSkinList);
    }

    public void AddEquipSkin(string path)
    {
        AddOnce(Look.cacheEquipSkinList, path);
        Look.needRemoveExtraSkinList.Remove(path);
    }

    /// <summary>Takes off those of the paths that are extras.</summary>
    public void RemoveDirtyOrExtraSkin(IEnumerable<string> paths)
    {
        foreach (var path in Extras().Intersect(paths).ToArray()) Banish(path);
    }

    /// <summary>From now on that default skin or extra is left out.</summary>
    public void Banish(string path) => AddOnce(Look.needRemoveExtraSkinList, path);

    public void DropCarriedOver(params SkinKind[] slots)
    {
        foreach (var slot in slots) AddOnce(Dropped(slot), slot.Type);
    }

    /// <summary>Back to how the chapter found her; nails and furniture stay.</summary>
    public void Strip()
    {
        foreach (var slot in Slots.Except([MakeUpTypeNailArt, .. Furnishing])) this[slot] = "";
        Look.faceSkin = "";
        Look.hasShaveLegHair = false;
        Look.needRemoveExtraSkinList.Clear();
        Look.cacheEquipSkinList.Clear();
        Look.roomSkins.Clear();
    }

    /// <summary>What the chapter dresses its people in where the player has chosen nothing.</summary>
    public IEnumerable<string> Defaults()
    {
        if (!FollowsChapter) return [];
        var chapter = SkinTables.ShownChapter;
        var ids = chapter.defaultSkin.Length > 0
            ? chapter.defaultSkin
            : chapter.defaultSkinList.GetValueOrDefault($"{characterID}", []);
        return SkinTables.Rows(ids)
            .Where(row => Look.dressSkin.Length == 0 || !IsTwoPiece(SkinKind.Of(row)))
            .Select(row => row.SkinPath);
    }

    /// <summary>What she keeps of her look in an earlier chapter.</summary>
    public IEnumerable<string> CarriedOver()
    {
        if (!FollowsChapter) return [];
        var (chapter, id) = (SkinTables.ShownChapter, $"{characterID}");
        if (!chapter.UnderTakeChapter.TryGetValue(id, out var source)) return [];
        if (Player.GetCharacterModelInChapter(source, characterID) is not { } earlier) return [];
        SkinKind[] slots =
        [
            .. chapter.DressUnderTakeType.GetValueOrDefault(id, []).Select(type => (SkinKind)(DressUpType)type),
            .. chapter.MakeUpUnderTakeType.GetValueOrDefault(id, []).Select(type => (SkinKind)(MakeUpType)type),
        ];
        return slots.Where(slot => OnFinishStage && slot.IsClothing || !Dropped(slot).Contains(slot.Type))
            .Select(slot => LookSlots.Read(earlier, slot.Section, slot.Type));
    }

    public void Save()
    {
        if (characterID != Nobody) Player.SetLook(characterID, Look, withDressChoices: FollowsChapter);
    }

    private static bool IsTwoPiece(SkinKind slot) => slot == DressUpTypeShirt || slot == DressUpTypeTrousers;

    private List<int> Dropped(SkinKind slot) =>
        slot.IsClothing ? Look.needRemoveUnderTakeDressType : Look.needRemoveUnderTakeMakeUpType;

    private static void AddOnce<T>(List<T> list, T item)
    {
        if (!list.Contains(item)) list.Add(item);
    }
}
