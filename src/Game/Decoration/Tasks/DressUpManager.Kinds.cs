/*
 * Gives names to the numbers by which table rows say what a task changes and how it is played. A
 * row is read in two steps: its SceneType picks a ChangeSectionType, and that decides which enum
 * its Type belongs to. The same number therefore means different things: 5 is a bracelet in
 * DressUpType, a necklace in MakeUpType and a window in RoomType. Members without a number count
 * on from the one before, so a new one belongs at the end of its enum or needs a number of its
 * own.
 */
namespace LumoGame;

// The numbers stand in the tables of tasks and skins, and in saved looks.
public sealed partial class DressUpManager
{
    /// <summary>What a task or skin changes: the SceneType of its row.</summary>
    public enum ChangeSectionType
    {
        /// <summary>
        /// Runs from 0 to 3. DressUpSectionModel.Garment reads a task's Type as a DressUpType only
        /// for 0 and gives null for the rest.
        /// </summary>
        ChangeSectionTypeDressUp, ChangeSectionTypeMakeUp, ChangeSectionTypeRoom, ChangeSectionTypeFurniture,
    }

    /// <summary>How a task is played.</summary>
    public enum TaskType
    {
        /// <summary>
        /// GetUnlockedTaskList offers only finished tasks of kind 0, TaskTypeNormal, to be chosen
        /// again.
        /// </summary>
        TaskTypeNormal, TaskTypeFinishChapter, TaskTypeOneTime, TaskTypeDinner, TaskTypeNewStory, TaskTypeNailArt,
        TaskTypeRoomFinish, TaskTypePumpkin, TaskTypeSpecialTask, TaskTypeSpecialClickTask, TaskTypeHangFinish = 10,
    }

    /// <summary>
    /// Holds actions as well as garments. DressUpManager.wardrobeDressUpTypes picks the wardrobe's
    /// kinds by bare number, such as 7 for the coat and 36 for AddMask, so a shifted member would
    /// change the wardrobe without a compile error.
    /// </summary>
    public enum DressUpType
    {
        DressUpTypeShirt, DressUpTypeTrousers, DressUpTypeShoes, DressUpTypeDress, DressUpTypeBag,
        DressUpTypeBracelet, DressUpTypeRemoveSuite, DressUpTypeCoat, DressUpTypeGlass, DressUpTypeSocks,
        /// <summary>
        /// 10 is left out: socks are 9, and without the written 11 this member and those up to
        /// DressUpTypeGloves would each move down by one.
        /// </summary>
        DressUpTypeRemoveCoat = 11, DressUpTypeTie, DressUpTypeWearPerFume, DressUpTypeWearPerfumeSelect,
        DressUpTypeScarf, DressUpTypeHat, DressUpTypeGoggles, DressUpTypeRemoveDezuvidThings, DressUpTypeGloves,
        DressUpTypeMeditate = 20, DressUpTypeGun, DressUpTypeRepairHoles, DressUpTypeRepairDressTail,
        DressUpTypeRepairDressUpper, DressUpTypeIronDress, DressUpTypeAddFeather, DressUpTypeAddJewelry,
        DressUpTypeAddBelt, DressUpTypeChooseDressType, DressUpTypeDyeDress = 30, DressUpTypeChooseFabric,
        DressUpTypePickGiftBox, DressUpTypeTattooing, DressUpTypeBodyLotion, DressUpTypeBraceletR,
        DressUpTypeAddMask, DressUpTypeTakeBath, DressUpTypeTakeBathNoMask, DressUpTypeBabyHead,
        DressUpTypeBabyCloth = 40, DressUpTypeBabyHair,
    }

    /// <summary>
    /// DressUpManager.wardrobeMakeUpTypes takes 0, 5, 6, 30 and 35 from here by number: hair,
    /// necklace, earrings, pupil and hair band.
    /// </summary>
    public enum MakeUpType
    {
        MakeUpTypeHair, MakeUpTypeBask, MakeUpTypeLipsticks, MakeUpTypeEyeBrows, MakeUpTypeEyeShadow,
        MakeUpTypeNecklace, MakeUpTypeEarrings, MakeUpTypeWashFace, MakeUpTypeAcne, MakeUpTypeDarkCircles,
        /// <summary>
        /// The number written here equals the count so far, as at 20, 30, 40, 50, 60, 70 and 80.
        /// These are marks to count from and change no value, but an insertion before one would
        /// give two members the same number.
        /// </summary>
        MakeUpTypeDarkFacialMask = 10, MakeUpTypeFoundation, MakeUpTypeArmpitHair, MakeUpTypeLegHair,
        MakeUpTypeWashHair, MakeUpTypeDryHair, MakeUpTypeRemoveMakeUp, MakeUpTypeBookDinner, MakeUpTypeApplyMask,
        MakeUpTypeApplyRemoveMask, MakeUpTypeDropHair = 20, MakeUpTypeDyeHair, MakeUpTypeApplyMakeUp,
        MakeUpTypeTypeRemoveGlass, MakeUpTypeApplyEyeMask, MakeUpTypeRemoveEyeMask, MakeUpTypeShaveFace,
        MakeUpTypeApplySunBlock, MakeUpTypePermHair, MakeUpTypeTrimEyebrow, MakeUpTypePupil = 30, MakeUpTypeNailArt,
        MakeUpTypeTrimPowderContour, MakeUpTypeEyelash, MakeUpTypeCombHair, MakeUpTypeHairBand,
        MakeUpTypeClearBlackHead, MakeUpTypeApplyLipMask, MakeUpTypeNoseHair, MakeUpTypeWaxEyebrows,
        MakeUpTypeHairMask = 40, MakeUpTypeRinseHairMask, MakeUpTypeBraidHair, MakeUpTypeApplyLipLiner,
        MakeUpTypeApplyLipAuto, MakeUpTypeSteamFace, MakeUpTypeApplyEyeliner, MakeUpTypeApplyEyeMakeup,
        MakeUpTypeCurlHair, MakeUpApplyHairspray, MakeUpApplyToner = 50, MakeUpWearContactLenses,
        MakeUpTypeWashFaceTools, MakeUpTypeWholeBodySunBlock, MakeUpTypeApplyEssence, MakeUpTypeApplyFoundation,
        MakeUpTypeApplyFalseEyelashes, MakeUpTypeApplyLiquidBlush, MakeUpTypeApplyShaveLeg,
        MakeUpTypeApplyBodyHair, MakeUpTypeWashFaceV2 = 60, MakeUpTypeSprayFacialToner, MakeUpTypeWearSteamEyeMask,
        MakeUpTypeFacialMassage, MakeUpTypeMakeupFixer, MakeUpTypeApplyMascara, MakeUpTypeHairMaskNoEquip,
        MakeUpTypeStraigeHair, MakeUpTypeEaringClean, MakeUpTypeAnceTreatment, MakeUpTypeEssentialOil = 70,
        /// <summary>
        /// 71 has no name. The written 72 keeps the members after it in place, up to
        /// MakeUpTypeNoEquip's later neighbours and MakeUpTypeWashFaceV3 at 87.
        /// </summary>
        MakeUpTypeLipHair = 72, MakeUpTypeBlackHead, MakeUpTypeApplyEssentialOilComb,
        MakeUpTypeApplyEyewashSolutions, MakeUpTypeSelectDyeHair, MakeUpTypeGiveNeckMassage,
        MakeUpTypeApplyFoundation2, MakeUpTypeBrushLash, MakeUpTypePintLashes = 80, MakeUpApplyFreckles,
        MakeUpTypeAcnePatch, MakeUpLaserHairRemoval, MakeUpApplyHairSerum, MakeUpApplyWashFaceAndRemoveMakeUp,
        MakeUpApplyDeodorant, MakeUpTypeWashFaceV3,
    }

    public enum DecorateFurnitureType
    {
        DecorateFurnitureTypeDesk, DecorateFurnitureTypeChair, DecorateFurnitureTypeLamp,
        DecorateFurnitureTypeShelf, DecorateFurnitureTypeWallArt, DecorateFurnitureTypeCarpet,
        DecorateFurnitureTypePlant,
    }

    /// <summary>A part of a room; its name is its key in the saved look.</summary>
    public enum RoomType
    {
        /// <summary>
        /// BeginChapter casts a skin's Type to this enum and saves the member's name as text: Type
        /// 2 is stored under "Wall". Renaming a member, even to mend its spelling, would lose the
        /// looks saved under the old name, and a number without a member would be stored as its
        /// digits.
        /// </summary>
        RoomDirty, Floor, Wall, Door, Lounge, Window, Fireplace, Light, Role, PottedPlants, Treadmills = 10, Scales,
        Sandbag, WallDraw, YogaBall, YogaMat, DesktopStand, Computer, DeskLamp, Mug, Calendar = 20, Vase, Tent,
        Props, Swing, BarCart, Balloons, SetUpLighting, Bed, Bookcase, Carpet = 30, Desk, ToyBox, Pet, Swan,
        LakeDirty, Celling, BackDrop, StepFlooring, CashierDesk, Mannequin = 40, Rack, Curtain, Chair,
        DressingTable, Background, Awning, Balustrade, BalconyDoor, StoreLogo, GreeneryShelf = 50, Window2,
        Mannequin2,
    }

    public enum DinnerRestaurantType
    {
        /// <summary>
        /// Counts from 1, so the default value 0 matches no member; the enums below do the same.
        /// </summary>
        DinnerRestaurantTypeCityView = 1, DinnerRestaurantTypeSunSet, DinnerRestaurantTypeFoggy,
    }

    public enum DinnerProcessType
    {
        DinnerProcessTypeDinner = 1, DinnerProcessTypeRose, DinnerProcessTypeWine, DinnerProcessTypeCandle,
        DinnerProcessTypeRoseMixCandle,
    }

    public enum PumkinProcessType
    {
        PumkinProcessTypeClean = 1, PumkinProcessTypeScoop, PumkinProcessTypeCarve, PumkinProcessTypeLight,
    }

    public enum SpecialTaskSkinType
    {
        SpecialTaskSkinTypeDIYMask = 1, SpecialTaskSkinTypeMaskLiquid, SpecialTaskSkinTypeTakeOutMask,
        SpecialTaskSKinTypeStoneSpa,
    }

    public enum SpecialClickTaskSkinType { SpecialClickTaskBag = 1 }

    public enum SpecialClickTaskSubType { Glof = 1, Phone, FirstAid, SunscreenSpray, Handkerchief }
}
