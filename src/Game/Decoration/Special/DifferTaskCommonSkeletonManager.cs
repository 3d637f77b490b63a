/*
 * Shows the saved skins of a special scene together with one candidate. ChangeSkin only tries a
 * skin, while AddSkinPath saves it and redraws without a candidate; both leave out what the
 * selected row wants hidden. Marks in the skeleton's animation switch a liquid's particles on and
 * off, picked by the type and path tried last.
 */
using static LumoGame.DressUpManager.SpecialTaskSkinType;

namespace LumoGame;

/// <summary>The scene of a task with one choice, such as the face mask.</summary>
public sealed class DifferTaskCommonSkeletonManager : SpecialSkeletonManager
{
    private const string PourStart = "Takk6-01PourOutMaskLiquid-Start", PourEnd = "Takk6-01PourOutMaskLiquid-End";

    public Node BananaParticle = null!, AloeVeraParticle = null!, RaspberryParticle = null!;

    private SpecialTaskSkinType TempType;
    private string TempSkinPath = "";

    [RuntimeOnly]
    public DRSpecialTaskSkin? CurrentSelectSkinModel { get; set; }

    /// <summary>
    /// Only the liquid step with one of the three known paths has particles; otherwise this is null
    /// and the marks do nothing.
    /// </summary>
    private Node? Liquid => TempType != SpecialTaskSkinTypeMaskLiquid ? null : TempSkinPath switch
    {
        "Mask/AloeMask" => AloeVeraParticle,
        "Mask/BananaMask" => BananaParticle,
        "Mask/RaspberryMask" => RaspberryParticle,
        _ => null,
    };

    public override void Init(int SpecialSkeletonId)
    {
        base.Init(SpecialSkeletonId);
        CurrentSelectSkinModel = null;
        BananaParticle.Active = AloeVeraParticle.Active = RaspberryParticle.Active = false;
    }

    /// <summary>Shows a candidate, and saves nothing.</summary>
    public void ChangeSkin(SpecialTaskSkinType type, string SkinPath)
    {
        // Both are kept even for a type outside the range below, since Liquid reads them later,
        // when the animation reaches its marks.
        TempType = type;
        TempSkinPath = SkinPath;
        if (type is >= SpecialTaskSkinTypeDIYMask and <= SpecialTaskSkinTypeTakeOutMask) UpdateSkin(SkinPath);
    }

    public void AddSkinPath(string path)
    {
        Player.AddSpecialSkeletonSkin(path);
        UpdateSkin(null);
    }

    protected override void OnCreated() => skeletonGraphic.Marked += (_, name) => SkeletonEventHandle(name);

    private void SkeletonEventHandle(string name)
    {
        // The start mark turns the particles on, the end mark turns them off.
        if (name is PourStart or PourEnd && Liquid is { } drops) drops.Active = name == PourStart;
    }

    private void UpdateSkin(string? candidate)
    {
        // A new list, so that the removals below do not touch the saved one.
        List<string?> names = [.. Saved.cacheSpecialSkeletonSkinList, candidate];
        // With A and B saved, C as candidate and A to be hidden, the default skin, B and C are
        // shown. The selected row must therefore be set before ChangeSkin is called.
        if (CurrentSelectSkinModel is { } chosen)
            for (var i = 0; i < chosen.NeedHideSkinCount; i++) names.Remove(chosen.GetNeedHideSkinAt(i));
        Show([DefaultSkin, .. names]);
    }
}
