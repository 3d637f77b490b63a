/*
 * Holds the data of one character in plain public fields, with the oldest skins in a base class
 * that the player's own record, UserModel, inherits too. LookSlots takes references to many of the
 * skin fields, so those must stay fields: C# gives no ref to an ordinary property.
 */
namespace LumoGame;

/// <summary>The skins that a character has had from the first version on.</summary>
public abstract class BasicLook
{
    public string hairSkinPath = "", blushSkinPath = "", lipstickSkinPath = "", eyebrowSkinPath = "",
        eyeShadowSkinPath = "", faceSkin = "";
    public string clothSkinPath = "", pantsSkinPath = "", shoesSkinPath = "", dressSkin = "";
    public string bagSkin = "", earringSkin = "", necklaceSkin = "", braceletSkin = "";
    public bool hasShaveLegHair;
}

/// <summary>One character of the player: clothes, make-up, room and dinner table.</summary>
public class CharacterModel : BasicLook
{
    public int characID;
    public string characName = "", ResourcePath = "";
    public List<string> needRemoveExtraSkinList = [], cacheEquipSkinList = [];
    public List<int> needRemoveUnderTakeDressType = [], needRemoveUnderTakeMakeUpType = [];
    public List<string> cacheSpecialSkeletonSkinList = [], cacheSpecialClickSkeletonSkinList = [];

    public string eyeSkin = "", eyelashSKin = "", nailSkin = "", hairBand = "";
    public string coatSkin = "", glassSkin = "", sockSkin = "", tieSkin = "", braceletRightSkin = "", scarfSkin = "",
        hatSkin = "", gogglesSkin = "";
    public string glovesSkin = "", beltSkin = "", jewelrySkin = "", featherSkin = "", giftBoxSkin = "",
        tattooingSkin = "", maskSkin = "", babyClothSkin = "";
    public bool isInMasking;
    /// <summary>
    /// UserProxy.RelaceModel sets these choices back to 0, and SetLook copies them only on request.
    /// </summary>
    public int dressChooseType, dressDyeType, dressFabricType;

    public int pumkinShapeType;
    public string pumkinShapeSkin = "", pumkinLightSkin = "";

    public string plantSkin = "", carpetSkin = "", chairSkin = "", floorSkin = "", lampSkin = "";
    public string paintingSkin = "", pendantSkin = "", tableSkin = "", wallSkin = "";
    /// <summary>
    /// Skin paths by room type; UserProxy.ReplaceRoomSkin overwrites a key that exists and adds
    /// none.
    /// </summary>
    public Dictionary<string, string> roomSkins = [];

    /// <summary>How old records name the restaurant.</summary>
    public string backgroundName = "";

    public int RestaurantType;
    public string DinnerScenesSkin = "", DinnerRoseSkin = "", DinnerWineSkin = "", DinnerCandleSkin = "";

    public CharacterModel() { }

    public CharacterModel(int id, BasicLook look)
    {
        characID = id;
        // Reflection copies the public fields of BasicLook, so a field added there is taken over
        // without a change here. Values are assigned as they are: a list in BasicLook would be
        // shared by both objects.
        foreach (var field in typeof(BasicLook).GetFields()) field.SetValue(this, field.GetValue(look));
    }

    public CharacterModel Clone() => CloneUtility.DeepClone(this);

    /// <summary>Forgets which skins are put on and which are to be taken off.</summary>
    internal void ClearLists()
    {
        // The lists are emptied in place, so whoever holds the same list objects sees them emptied
        // as well. The two cacheSpecial lists are left alone.
        cacheEquipSkinList.Clear();
        needRemoveExtraSkinList.Clear();
        needRemoveUnderTakeDressType.Clear();
        needRemoveUnderTakeMakeUpType.Clear();
    }
}
