/*
 * Reads and changes the characters in the player's record, which are kept by id as text. Most
 * changes go through Dress, which fetches the character with GetCharacter, making it if needed,
 * and applies an action to it inside Change. LookSlots decides which field a section and type
 * belong to. CurrentCharacter is meant to be the same object as the entry in CharactersDic, so a
 * change made by id shows in both.
 */
namespace LumoGame;

public sealed partial class UserProxy
{
    /// <summary>The character of that id; one that the player has not met yet is made.</summary>
    public CharacterModel GetCharacter(int id)
    {
        // The new character is stored through SetCharacter at once, so a mere lookup can write to
        // the record.
        if (!Model.CharactersDic.TryGetValue($"{id}", out var character))
            SetCharacter(id, character = new CharacterModel { characID = id });
        return character;
    }

    public void SetCharacter(int id, CharacterModel character)
    {
        Model.CharactersDic[$"{id}"] = character;
        // Without this, CurrentCharacter would go on pointing to the replaced object and miss
        // later changes made by id.
        if (Model.CurrentCharacter.characID == id) Model.CurrentCharacter = character;
        Save();
    }

    public void SwitchCharacter(int id)
    {
        Change(model => model.CurrentCharacter = GetCharacter(id));
        // This comes after the switch, so that it runs with the new character as the current one.
        UpdateDinnerSkin();
    }

    public DRCharacters? GetCurrentDRCharacter() => GetCharacterById(Model.CurrentCharacter.characID);

    public DRCharacters? GetCharacterById(int id) => GameEntry.DataTable.Row<DRCharacters>(id);

    /// <summary>
    /// The given object itself is stored under a key such as "3-1", replacing an earlier one. If it
    /// is also the live character, later changes show up here too; pass a Clone to keep a state.
    /// </summary>
    public void AddCharacterInChapter(int chapter, int characterId, CharacterModel character) =>
        Change(model => model.CharacterModelList[$"{chapter}-{characterId}"] = character);

    /// <summary>
    /// Unlike GetCharacter, this makes nothing: an unknown pair gives null.
    /// </summary>
    public CharacterModel? GetCharacterModelInChapter(int chapter, int characterId) =>
        Model.CharacterModelList.GetValueOrDefault($"{chapter}-{characterId}");

    /// <summary>
    /// Write may drop the path, for an unknown type or for the face of a character with an id above
    /// 1.
    /// </summary>
    public void SetSkinPath(int characterId, int sectionType, int skinType, string path) =>
        Dress(characterId, character => LookSlots.Write(character, sectionType, skinType, path));

    /// <summary>Takes over all that dressing up can change; the record shares nothing with the given look.</summary>
    public void SetLook(int characterId, CharacterModel look, bool withDressChoices) => Dress(characterId, c =>
    {
        // Copy covers the skin fields of the table; flags, room skins and lists follow one by one.
        // The collections are built anew, so that clearing them later, as RelaceModel does, leaves
        // the given look untouched.
        LookSlots.Copy(look, c);
        c.hasShaveLegHair = look.hasShaveLegHair;
        c.isInMasking = look.isInMasking;
        c.roomSkins = new(look.roomSkins);
        c.needRemoveExtraSkinList = [.. look.needRemoveExtraSkinList];
        c.cacheEquipSkinList = [.. look.cacheEquipSkinList];
        c.needRemoveUnderTakeDressType = [.. look.needRemoveUnderTakeDressType];
        c.needRemoveUnderTakeMakeUpType = [.. look.needRemoveUnderTakeMakeUpType];
        if (withDressChoices)
        {
            c.dressChooseType = look.dressChooseType;
            c.dressDyeType = look.dressDyeType;
            c.dressFabricType = look.dressFabricType;
        }
    });

    /// <summary>
    /// A given look is read in place of the stored character, which is then neither fetched nor
    /// made.
    /// </summary>
    public string GetSkinPath(int characterId, int sectionType, int skinType, CharacterModel? given = null) =>
        LookSlots.Read(given ?? GetCharacter(characterId), sectionType, skinType);

    public void SetRoomSkins(int characterId, Dictionary<string, string>? skins)
    {
        // Null leaves the room as it is. Otherwise the dictionary itself is kept, not a copy, so a
        // later RelaceModel empties the caller's object too.
        if (skins is not null) Dress(characterId, character => character.roomSkins = skins);
    }

    /// <summary>Changes only what the room has already.</summary>
    public void ReplaceRoomSkin(int characterId, string roomType, string path)
    {
        if (GetCharacter(characterId).roomSkins.ContainsKey(roomType))
            Dress(characterId, character => character.roomSkins[roomType] = path);
    }

    /// <summary>
    /// The caller's list is kept as it is, and ClearLists will empty that same list.
    /// </summary>
    public void SetNeedToRemoveSkin(int characterId, List<string> skins) =>
        Dress(characterId, character => character.needRemoveExtraSkinList = skins);

    public void SetEquipSkin(int characterId, List<string> skins) =>
        Dress(characterId, character => character.cacheEquipSkinList = skins);

    public void SetIsInMasking(int characterId, bool isInMasking) =>
        Dress(characterId, character => character.isInMasking = isInMasking);

    public void ClearSkinData(int characterId)
    {
        // Three steps are needed: ClearAll empties the fields of the table, the pumkin skins have
        // no slot there, and RelaceModel resets choices, room skins and lists. The leg hair flag
        // and the dinner skins stay.
        Dress(characterId, LookSlots.ClearAll);
        Dress(characterId, static c => c.pumkinShapeSkin = c.pumkinLightSkin = "");
        RelaceModel(characterId);
    }

    /// <summary>
    /// Clears a fixed set of fields, faceSkin among them; hats, gloves and the other make-up stay,
    /// and so do the lists.
    /// </summary>
    public void ClearEquipmentSkinData(int characterId) => Dress(characterId, static c =>
    {
        c.clothSkinPath = c.pantsSkinPath = c.shoesSkinPath = c.dressSkin = c.coatSkin = c.sockSkin = "";
        c.bagSkin = c.earringSkin = c.necklaceSkin = c.braceletSkin = c.glassSkin = c.faceSkin = "";
    });

    public void ClearFaceSkinData(int characterId) => Dress(characterId, static c =>
    {
        c.hairSkinPath = c.blushSkinPath = c.lipstickSkinPath = c.eyebrowSkinPath = c.eyeShadowSkinPath =
            c.faceSkin = "";
        // The lists go too, so that no skin is still noted as put on or to be taken off.
        c.ClearLists();
    });

    public void ClearDezuvidExtraSkin(int characterId) => Dress(characterId, static c =>
    {
        c.earringSkin = c.necklaceSkin = c.bagSkin = c.glassSkin = "";
        c.ClearLists();
    });

    /// <summary>Forgets the choices of a chapter; the skins that the character wears stay.</summary>
    public void RelaceModel(int id) => Dress(id, static c =>
    {
        // The pumkin shape's number goes back to 0 here, but its skins are cleared only by
        // ClearSkinData.
        c.pumkinShapeType = c.dressChooseType = c.dressDyeType = c.dressFabricType = 0;
        c.roomSkins.Clear();
        c.ClearLists();
    });

    /// <summary>A character's record is never begun anew: a chapter only forgets its choices.</summary>
    public void ResetModel(int id) { }

    /// <summary>
    /// The character is looked up by id inside the action, so this also works for one that is not
    /// the current character.
    /// </summary>
    private void Dress(int characterId, Action<CharacterModel> change) =>
        Change(_ => change(GetCharacter(characterId)));
}
