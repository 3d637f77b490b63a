/*
 * Decides by the kind of a task which steps change a figure and how that change ends. For goes
 * through the three tables in order and takes the first rule that lists the kind, or Plain if
 * there is none. The rules are put together from the delegates of ChangeSteps; steps joined with +
 * run from left to right on the same SkinChange. Whatever belongs to one change is kept in that
 * SkinChange, so a rule can serve any number of figures.
 */
using static LumoGame.CameraViewPortType;
using static LumoGame.ChangeSteps;
using static LumoGame.DressUpManager.DressUpType;
using static LumoGame.DressUpManager.MakeUpType;
using static LumoGame.Flourish;

namespace LumoGame;

/// <summary>Every kind of task that is more than putting a skin into the slot of its own type.</summary>
internal static class ChangeRules
{
    /// <summary>
    /// It lists no kinds, so the search never finds it and it serves only as the fallback. It has
    /// to stand above the tables: static fields are initialised in the order of the text, and
    /// Clothing and Face read Plain.First while they are being built.
    /// </summary>
    private static readonly ChangeRule Plain =
        new([], Course.Tried, change => change.Outfit.Wear(change.Kind, change.Path));

    /// <summary>
    /// Tried rules do their work in First and then wait for confirmation, whereas Care rules leave
    /// the result to Last. For a feather, First is ChooseFeather, which replaces the path, and Last
    /// then writes the replaced path into the slot. For a bath, ChangeAfterBath is both called by
    /// the script and set as Last, so it has to bear being repeated.
    /// </summary>
    private static readonly ChangeRule[] Clothing =
    [
        new([DressUpTypeDress], Course.Tried, WearDress),
        new([DressUpTypeBracelet, DressUpTypeBraceletR], Course.Tried, Plain.First) { View = CameraViewPortBracelet },
        new([DressUpTypeRepairDressUpper], Course.Tried, Into(DressUpTypeShirt)),
        new([DressUpTypeRepairDressTail], Course.Tried, Into(DressUpTypeTrousers)),
        new([DressUpTypeRemoveCoat], Course.AtOnce, TakeOffCoat),
        new([DressUpTypeRemoveDezuvidThings], Course.AtOnce, TakeOffTrinkets) { Flourish = Body },
        new([DressUpTypeMeditate], Course.Own, Meditate),
        Care([DressUpTypeWearPerFume, DressUpTypeGun], null, Body) with { NeedsOpenEyes = true },
        Care([DressUpTypeRepairHoles], WearMended, Body) with { NeedsOpenEyes = true },
        Care([DressUpTypeIronDress], TakeOff, Body) with { NeedsOpenEyes = true },
        Care([DressUpTypeAddFeather], Into(DressUpTypeAddFeather), Body) with { First = ChooseFeather },
        Care([DressUpTypeBodyLotion], TakeOff, Bling),
        Care([DressUpTypeTakeBath], ChangeAfterBath, Bling) with { NeedsOpenEyes = true, Script = Bathe },
        Care([DressUpTypeTakeBathNoMask], ChangeAfterBath, None) with { NeedsOpenEyes = true },
    ];

    /// <summary>
    /// The place of a step sets the moment at which it shows. ApplyLipAuto colours the lips in
    /// First and has nothing left for the end, while ApplyLipMask colours them in Last. Likewise a
    /// mask counts as worn at the end of applying it, but as gone from the start of removing it.
    /// Where ClearFace is joined with another step it comes first, so that the saved face is
    /// cleared before the new result is entered. AfterWashFace is run by its script and again as
    /// Last.
    /// </summary>
    private static readonly ChangeRule[] Face =
    [
        new([MakeUpTypeEyeShadow], Course.Tried, Plain.First + ShowLids),
        new([MakeUpTypePintLashes], Course.Tried, Into(MakeUpTypeEyelash)),
        new([MakeUpTypeTypeRemoveGlass], Course.AtOnce, TakeOffGlasses) { Flourish = Bling },
        new([MakeUpTypeBookDinner], Course.Own, BookDinner),
        new([MakeUpTypeWashFace], Course.Scripted) { Script = WashFace, Last = AfterWashFace },
        Care(
        [
            MakeUpTypeFoundation, MakeUpTypeRemoveEyeMask, MakeUpTypeShaveFace, MakeUpTypeTrimEyebrow,
            MakeUpTypeClearBlackHead, MakeUpTypeNoseHair, MakeUpTypeWashFaceV2, MakeUpTypeWashFaceV3,
            MakeUpTypeSprayFacialToner, MakeUpTypeWearSteamEyeMask, MakeUpTypeFacialMassage, MakeUpTypeAnceTreatment,
            MakeUpTypeEssentialOil, MakeUpTypeLipHair, MakeUpTypeBlackHead, MakeUpTypeApplyEyewashSolutions,
            MakeUpTypeAcnePatch, MakeUpLaserHairRemoval, MakeUpApplyHairSerum, MakeUpApplyDeodorant,
        ], TakeOff, Bling),
        Care([MakeUpTypeAcne], TakeOff, Bling) with { First = ClearAcne },
        Care([MakeUpTypeSteamFace], TakeOff, Bling) with { During = CareEffect.SteamFace },
        Care([MakeUpTypeDarkFacialMask], TakeOff, Bling) with { First = BringOwnMask, NeedsOpenEyes = true },
        Care([MakeUpTypeDarkCircles], TakeOff, Eyes),
        Care([MakeUpTypeGiveNeckMassage], TakeOff, Neck),
        Care([MakeUpTypeApplyMask, MakeUpTypeApplyEyeMask], Masking(true), None),
        Care([MakeUpTypeApplyRemoveMask], TakeOff, Bling) with { First = Masking(false) },
        Care([MakeUpTypeWashFaceTools], ClearFace + Equip, Bling | Ding) with { First = Equip },
        Care([MakeUpApplyWashFaceAndRemoveMakeUp], ClearFace + RemoveMakeUp, Bling),
        Care(
        [
            MakeUpTypeTrimPowderContour, MakeUpTypeApplyFoundation, MakeUpTypeApplyLiquidBlush, MakeUpTypeMakeupFixer,
            MakeUpApplyFreckles,
        ], Equip, Bling | Ding),
        Care([MakeUpApplyToner, MakeUpTypeApplyEssence], Equip, Bling | Ding) with { NeedsOpenEyes = true },
        Care([MakeUpTypeApplyFoundation2], SwapExtras, None),
        Care([MakeUpTypeApplySunBlock], null, Bling | Ding) with { NeedsOpenEyes = true },
        Care([MakeUpTypeApplyLipLiner], Equip, Hair),
        Care([MakeUpTypeApplyLipMask], Into(MakeUpTypeLipsticks), Hair),
        Care([MakeUpTypeApplyLipAuto], null, Lips) with { First = Into(MakeUpTypeLipsticks) },
        Care([MakeUpTypeApplyEyeliner, MakeUpTypeApplyFalseEyelashes, MakeUpTypeApplyMascara],
            Into(MakeUpTypeEyelash), Hair),
        Care([MakeUpTypeBrushLash], Into(MakeUpTypeEyelash), None),
        Care([MakeUpTypeApplyEyeMakeup], Into(MakeUpTypeEyeShadow), Hair),
        Care([MakeUpTypeWaxEyebrows], Into(MakeUpTypeEyeBrows), Hair),
        Care([MakeUpWearContactLenses], Into(MakeUpTypePupil), Hair) with { NeedsOpenEyes = true },
        Care([MakeUpTypeEaringClean], null, Hair),
    ];

    /// <summary>
    /// Drying uses two hair skins: First puts the change's path into the hair slot and Last
    /// replaces it with the second path. Rinsing out a hair mask also ends with the second path,
    /// and then takes off the extras. DropHair has a single step, at once. A rule whose Last is
    /// null, such as the one for armpit hair, enters no result in the outfit at its end.
    /// </summary>
    private static readonly ChangeRule[] HairAndBody =
    [
        new([MakeUpTypeDropHair], Course.AtOnce, Into(MakeUpTypeHair)) { Flourish = Hair },
        new([MakeUpTypeWashHair], Course.Scripted) { Script = WashHair, Last = Into(MakeUpTypeHair), Flourish = Bling },
        new([MakeUpTypeDryHair], Course.Scripted, Into(MakeUpTypeHair))
        {
            View = CameraViewPortDryHair, Script = DryHair, Last = WearSecondHair, Flourish = Bling,
        },
        Care(
        [
            MakeUpTypeDyeHair, MakeUpTypeStraigeHair, MakeUpTypePermHair, MakeUpTypeCombHair, MakeUpTypeBraidHair,
            MakeUpTypeCurlHair, MakeUpApplyHairspray, MakeUpTypeHairMaskNoEquip,
        ], Into(MakeUpTypeHair), Hair),
        Care([MakeUpTypeHairMask], Equip, Hair),
        Care([MakeUpTypeRinseHairMask], WearSecondHair + TakeOff, Hair) with { During = CareEffect.Shower },
        Care([MakeUpTypeApplyEssentialOilComb], TakeOff, Hair),
        Care([MakeUpTypeArmpitHair], null, None) with
        {
            View = CameraViewPortArmHair, RaisesArm = true, Script = ShaveArm,
        },
        Care([MakeUpTypeLegHair], Shave, None) with { View = CameraViewPortLegHair, Script = ShaveLegs },
        Care([MakeUpTypeApplyBodyHair], Shave, None) with { View = CameraViewPortLegHair, RaisesArm = true },
        Care([MakeUpTypeApplyShaveLeg], null, None) with
        {
            First = change => change.Outfit.RemoveDirtyOrExtraSkin([change.Path]),
        },
        Care([MakeUpTypeWholeBodySunBlock], null, Body) with { NeedsOpenEyes = true },
    ];

    /// <summary>
    /// The order counts: if a kind stood in two rules, the earlier one would win and the later one
    /// would have no effect. The sequence is put together anew at each read.
    /// </summary>
    public static IEnumerable<ChangeRule> All => [.. Clothing, .. Face, .. HairAndBody];

    /// <summary>A kind without rule and without slot changes nothing.</summary>
    public static ChangeRule For(SkinKind kind) => All.FirstOrDefault(rule => rule.Kinds.Contains(kind)) ?? Plain;

    /// <summary>
    /// The short form for care that lasts as long as the task's animation. It sets no First; a rule
    /// that needs one, or a script, a view or open eyes, adds it using "with", which copies the
    /// record and leaves the other values as they were.
    /// </summary>
    private static ChangeRule Care(SkinKind[] kinds, Action<SkinChange>? last, Flourish flourish) =>
        new(kinds, Course.Animated) { Last = last, Flourish = flourish };
}
