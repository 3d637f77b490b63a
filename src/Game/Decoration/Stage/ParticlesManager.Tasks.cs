/*
 * Chooses the bursts for a task from its SkinKind and leaves placing and restarting them to Play
 * and Restart. PlayTaskParticles first tells the character's own ParticleManager, then plays the
 * whole-body burst if the kind is in WholeBody, then goes through Parts. There isEnd picks the End
 * or the Start column, and a null burst or a missing anchor plays nothing.
 */
using static LumoGame.Burst;
using static LumoGame.DressUpManager.DressUpType;
using static LumoGame.DressUpManager.MakeUpType;

namespace LumoGame;

// Which burst a task plays, and where.
public sealed partial class ParticlesManager
{
    private const int ChapterWithoutEarringBursts = 29;

    /// <summary>
    /// These play at the place given by the edited character's row, not at an anchor on the body.
    /// </summary>
    private static readonly SkinKind[] WholeBody =
    [
        DressUpTypeShirt, DressUpTypeTrousers, DressUpTypeDress, DressUpTypeCoat, DressUpTypeRemoveCoat,
        DressUpTypeScarf, DressUpTypeChooseDressType, DressUpTypeDyeDress, DressUpTypeChooseFabric,
    ];

    /// <summary>
    /// A kind may match several rows, usually one for each side. Slot keeps one node per burst, so
    /// both sides at once need the variants ending in 2; the same burst would only move. Shoes
    /// being tried play once at FootParticleTransform if it is set, otherwise at the left and right
    /// foot; when kept, they play at both feet.
    /// </summary>
    private static readonly PartBurst[] Parts =
    [
        new([DressUpTypeShoes], DressStartPart, null, who => who.FootParticleTransform ?? who.FootParticleTransformL),
        new([DressUpTypeShoes], DressStartPart2, null,
            who => who.FootParticleTransform is null ? who.FootParticleTransformR : null),
        new([DressUpTypeShoes], null, BagEnd, who => who.FootParticleTransformL),
        new([DressUpTypeShoes], null, BagEnd2, who => who.FootParticleTransformR),
        new([DressUpTypeSocks], DressStartPart, DressEndPart, who => who.FootParticleTransformL),
        new([DressUpTypeSocks], DressStartPart2, DressEndPart2, who => who.FootParticleTransformR),
        new([DressUpTypeBag], DressStartPart, BagEnd, who => who.BagParticleTransform),
        new([DressUpTypePickGiftBox], DressStartPart, BagEnd, who => who.GiftBoxParticlrTransform),
        new([DressUpTypeBracelet], SmallStart, SmallEnd, who => who.HandParticleTransform),
        new([DressUpTypeBraceletR], SmallStart, SmallEnd, who => who.HandParticleRTransform),
        new([DressUpTypeTie], TieStart, TieEnd, who => who.TieParticleTransform),
        new(
        [
            DressUpTypeHat, DressUpTypeGoggles, MakeUpTypeHair, MakeUpTypeDyeHair, MakeUpTypeHairBand,
            MakeUpTypeStraigeHair, MakeUpTypeSelectDyeHair,
        ], HairStart, HairEnd, who => who.HairPartilceTransform),
        new([MakeUpTypeBask, MakeUpTypeApplyMakeUp, MakeUpTypePupil, DressUpTypeGlass], FaceStart, FaceEnd,
            who => who.FaceParticleTransform),
        new([MakeUpTypeLipsticks], LipStart, LipEnd, who => who.LipstickParticleTransform),
        new([MakeUpTypeEyeBrows, MakeUpTypeEyeShadow, MakeUpTypeEyelash], EyeStart, EyeEnd,
            who => who.EyeParticleTransformL),
        new([MakeUpTypeNecklace], NecklaceStart, NecklaceEnd, who => who.NeckPartilceTransform),
        new([MakeUpTypeEarrings], SmallStart, SmallEnd, who => who.EarringParticleTransformL),
        new([MakeUpTypeEarrings], SmallStart2, SmallEnd2, who => who.EarringParticleTransformR),
    ];

    private sealed record PartBurst(SkinKind[] Kinds, Burst? Start, Burst? End,
        Func<MixAndMatchSkinBaseManager, Node?> Anchor);

    /// <summary>
    /// The burst of the body part or room part that a task changes: when a look is tried, or when it is kept.
    /// </summary>
    public void PlayTaskParticles(MixAndMatchSkinBaseManager character, DRTasks task, bool isEnd)
    {
        var kind = SkinKind.Of(task);
        if (character.ParticleManager.Alive()) character.ParticleManager.PlayParticle(kind.Section, kind.Type, isEnd);
        // Stands after the character's own manager, so in that chapter only the bursts from Parts
        // are left out.
        if (kind == MakeUpTypeEarrings && ProxyManager.userProxy.Model.ChapterID == ChapterWithoutEarringBursts) return;
        if (WholeBody.Contains(kind))
        {
            // The 1 is replaced by GetParticleScale(0): .8 when 1007 is edited alone, .5 when two
            // characters are in the scene.
            if (isEnd) PlayDressUpEndParticle(1);
            else PlayDressUpStartParticle();
        }
        foreach (var part in Parts.Where(part => part.Kinds.Contains(kind)))
            if ((isEnd ? part.End : part.Start) is { } burst) Play(burst, part.Anchor(character));
    }
}
