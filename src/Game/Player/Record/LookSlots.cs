/*
 * Maps a section and a type number to one skin field of a character, through a table of slots.
 * Read and Write search the table for the first slot that fits, while Copy and ClearAll walk
 * through all of it. A skin field that is missing from the table is therefore neither copied nor
 * cleared here. Saving is left to the caller, such as UserProxy.
 */
namespace LumoGame;

/// <summary>Which field of a character holds the skin of each type, in each section of the dressing room.</summary>
internal static class LookSlots
{
    private const int DressUp = 0, MakeUp = 1, Room = 2, Furniture = 3;

    /// <summary>
    /// FaceTypes must stand above Slots: static fields are initialized in textual order, and the
    /// table would otherwise take in a null array.
    /// </summary>
    private static readonly int[] FaceTypes = [7, 8, 9, 10, 11, 52], ShaveTypes = [13, 59];

    /// <summary>
    /// Type numbers count only within their section: 0 is the cloth in DressUp, the hair in MakeUp
    /// and the wall in Room. Within one section a number may stand in one slot only, as the first
    /// match wins.
    /// </summary>
    private static readonly Slot[] Slots =
    [
        new(DressUp, [0], c => ref c.clothSkinPath),
        new(DressUp, [1], c => ref c.pantsSkinPath),
        new(DressUp, [2], c => ref c.shoesSkinPath),
        new(DressUp, [3], c => ref c.dressSkin),
        new(DressUp, [4], c => ref c.bagSkin),
        new(DressUp, [5], c => ref c.braceletSkin),
        new(DressUp, [7], c => ref c.coatSkin),
        new(DressUp, [8], c => ref c.glassSkin),
        new(DressUp, [9], c => ref c.sockSkin),
        new(DressUp, [12], c => ref c.tieSkin),
        new(DressUp, [15], c => ref c.scarfSkin),
        new(DressUp, [16], c => ref c.hatSkin),
        new(DressUp, [17], c => ref c.gogglesSkin),
        new(DressUp, [19], c => ref c.glovesSkin),
        new(DressUp, [26], c => ref c.featherSkin),
        new(DressUp, [27], c => ref c.jewelrySkin),
        new(DressUp, [28], c => ref c.beltSkin),
        new(DressUp, [32], c => ref c.giftBoxSkin),
        new(DressUp, [33], c => ref c.tattooingSkin),
        new(DressUp, [35], c => ref c.braceletRightSkin),
        new(DressUp, [36], c => ref c.maskSkin),
        new(DressUp, [40], c => ref c.babyClothSkin),
        new(MakeUp, [0, 76], c => ref c.hairSkinPath, WrittenBy: [14, 15, 20, 21, 28, 34, 42, 48, 49, 67]),
        new(MakeUp, [1], c => ref c.blushSkinPath),
        new(MakeUp, [2], c => ref c.lipstickSkinPath, WrittenBy: [37, 44]),
        new(MakeUp, [3], c => ref c.eyebrowSkinPath, WrittenBy: [39]),
        new(MakeUp, [4], c => ref c.eyeShadowSkinPath),
        new(MakeUp, [5], c => ref c.necklaceSkin),
        new(MakeUp, [6], c => ref c.earringSkin),
        new(MakeUp, FaceTypes, c => ref c.faceSkin),
        new(MakeUp, [30], c => ref c.eyeSkin, WrittenBy: [51]),
        new(MakeUp, [31], c => ref c.nailSkin),
        new(MakeUp, [33], c => ref c.eyelashSKin, WrittenBy: [65, 79]),
        new(MakeUp, [35], c => ref c.hairBand),
        new(Room, [0], c => ref c.wallSkin),
        new(Room, [1], c => ref c.floorSkin),
        new(Furniture, [0], c => ref c.tableSkin),
        new(Furniture, [1], c => ref c.chairSkin),
        new(Furniture, [2], c => ref c.lampSkin),
        new(Furniture, [3], c => ref c.pendantSkin),
        new(Furniture, [4], c => ref c.paintingSkin),
        new(Furniture, [5], c => ref c.carpetSkin),
        new(Furniture, [6], c => ref c.plantSkin),
    ];

    /// <summary>
    /// Returning a reference lets one lambda per slot serve both reading and assigning.
    /// </summary>
    private delegate ref string FieldOf(CharacterModel character);

    /// <summary>
    /// Types listed only under WrittenBy can't be read back. After a Write of MakeUp type 14 the
    /// path lies in hairSkinPath: Read gives it for type 0 or 76, but "" for 14, as for any unknown
    /// type.
    /// </summary>
    public static string Read(CharacterModel character, int section, int type) =>
        Array.Find(Slots, slot => slot.Section == section && slot.Types.Contains(type))?.Field(character) ?? "";

    public static void Write(CharacterModel character, int section, int type, string path)
    {
        // Types 13 and 59 have no slot, so only the flag is set and the path is dropped.
        if (section == MakeUp && ShaveTypes.Contains(type)) character.hasShaveLegHair = true;
        // Only the heroine's face keeps what was done to it.
        if (section == MakeUp && FaceTypes.Contains(type) && character.characID > 1) return;
        // A pair of section and type without a slot is ignored.
        if (Array.Find(Slots, slot => slot.Section == section && slot.Takes(type)) is { } found)
            found.Field(character) = path;
    }

    /// <summary>
    /// Covers the fields of the table only; flags, lists, room skins and dress choices are up to
    /// the caller, as in UserProxy.SetLook.
    /// </summary>
    public static void Copy(CharacterModel from, CharacterModel to)
    {
        foreach (var slot in Slots) slot.Field(to) = slot.Field(from);
    }

    public static void ClearAll(CharacterModel character)
    {
        foreach (var slot in Slots) slot.Field(character) = "";
    }

    /// <summary>A field, the types that read and write it, and those that only write it.</summary>
    private sealed record Slot(int Section, int[] Types, FieldOf Field, int[]? WrittenBy = null)
    {
        /// <summary>
        /// WrittenBy is null for most slots; the comparison with true turns that into false.
        /// </summary>
        public bool Takes(int type) => Types.Contains(type) || WrittenBy?.Contains(type) == true;
    }
}
