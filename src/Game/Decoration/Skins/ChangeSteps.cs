/*
 * Supplies the single actions from which ChangeRules builds its rules, each working on the
 * SkinChange it is given. Most write to the outfit, which is saved later by ConfirmSkin or Keep;
 * those that go through ClearSaved alter the player's saved record at once. Some steps, such as
 * ChooseFeather, instead prepare the path, animation or tools that later steps of the same change
 * read.
 */
using static LumoGame.DressUpManager.DressUpType;
using static LumoGame.DressUpManager.MakeUpType;

namespace LumoGame;

/// <summary>The steps that <see cref="ChangeRules"/> are made of.</summary>
internal static partial class ChangeSteps
{
    private const string Acne = "task/task3-02acne", WinkEyeShadow = "wink_eyeshadow";
    private const int LastWithCarriedClothes = 22, BlushingWash = 2020;

    /// <summary>Her dress hides these shoes for good.</summary>
    private static readonly (int Character, int Chapter, string Shoes) Barefoot = (9, 46, "shoes/shoes1-01");

    /// <summary>She wears the mask that the player has mixed.</summary>
    private static readonly (int Character, int Chapter) MaskMixer = (14, 77);

    /// <summary>
    /// Being a delegate and not a method, it can be joined to a method with +, as in ClearFace +
    /// Equip.
    /// </summary>
    public static readonly Action<SkinChange> ClearFace =
        change => change.Owner.ClearSaved(player => player.ClearFaceSkinData);

    public static readonly Action<SkinChange> WearSecondHair =
        change => change.Outfit[MakeUpTypeHair] = change.SecondPath;

    /// <summary>
    /// The path is read when the step runs, not when the rule is built, so a path replaced by an
    /// earlier step is the one that is worn.
    /// </summary>
    public static Action<SkinChange> Into(SkinKind slot) => change => change.Outfit[slot] = change.Path;

    public static Action<SkinChange> Masking(bool isOn) => change => change.Outfit.Look.isInMasking = isOn;

    public static void TakeOff(SkinChange change) => change.Outfit.RemoveDirtyOrExtraSkin(change.Paths);

    public static void Equip(SkinChange change) => change.Outfit.AddEquipSkin(change.Path);

    public static void Shave(SkinChange change) => change.Outfit.Look.hasShaveLegHair = true;

    public static void ClearAcne(SkinChange change) => change.Outfit.Banish(Acne);

    public static void TakeOffTrinkets(SkinChange change) =>
        change.Owner.ClearSaved(player => player.ClearDezuvidExtraSkin);

    public static void ShowLids(SkinChange change) =>
        change.Owner.PlayOnce(WinkEyeShadow, change.Owner.PlayWinkAnimation);

    public static void WearDress(SkinChange change)
    {
        var outfit = change.Outfit;
        outfit.Wear(DressUpTypeDress, change.Path);
        if (IsIn(change, Barefoot.Character, Barefoot.Chapter)) outfit.Banish(Barefoot.Shoes);
        // Remembers the chosen cut, dye or fabric, by which DressVariants.For narrows the rows of
        // the other two tasks.
        if (change is { Task: { } task, Row: { } row }) DressVariants.Choose(task, row, outfit.Look);
        // The limit is included: character 22 drops the carried clothes, character 23 keeps them.
        if (change.Owner.characterID <= LastWithCarriedClothes)
            outfit.DropCarriedOver(DressUpTypeShirt, DressUpTypeTrousers);
    }

    public static void TakeOffCoat(SkinChange change)
    {
        change.Outfit[DressUpTypeCoat] = "";
        change.Outfit.DropCarriedOver(DressUpTypeCoat);
        TakeOff(change);
    }

    public static void TakeOffGlasses(SkinChange change)
    {
        change.Outfit[DressUpTypeGlass] = "";
        TakeOff(change);
    }

    public static void RemoveMakeUp(SkinChange change)
    {
        change.Outfit.DropCarriedOver(MakeUpTypeLipsticks, MakeUpTypeEyeBrows, MakeUpTypeEyeShadow);
        TakeOff(change);
    }

    /// <summary>
    /// Expects the top first and the trousers second; with fewer than two paths the clothes stay as
    /// they are.
    /// </summary>
    public static void WearMended(SkinChange change)
    {
        if (change.Paths is [var top, var bottom, ..])
        {
            change.Outfit[DressUpTypeShirt] = top;
            change.Outfit[DressUpTypeTrousers] = bottom;
        }
    }

    public static void SwapExtras(SkinChange change)
    {
        // The order is fixed: the first path is put on, the second comes off, and further ones are
        // ignored.
        if (change.Paths is not [var added, var removed, ..]) return;
        change.Outfit.AddEquipSkin(added);
        change.Outfit.RemoveDirtyOrExtraSkin([removed]);
    }

    /// <summary>The last feather that goes with what she wears; it brings its own animation.</summary>
    public static void ChooseFeather(SkinChange change)
    {
        if (change.Task is not { } task) return;
        // A row that relies on no skin always fits, so it must stand before the special ones. With
        // a general row followed by one for a dress she wears, the latter is taken; without that
        // dress, the general one.
        var feather = SkinTables.Rows(task.SkinsArr)
            .LastOrDefault(row => !SkinTables.IsNamed(row.RelySkinPath) || change.Owner.HasSkinPath(row.RelySkinPath));
        // If no row fits, the feather she already has becomes the path, because the rule's last
        // step writes the path into the slot in any case.
        change.Path = feather?.SkinPath ?? change.Outfit.Look.featherSkin;
        change.Animation = feather?.SkinAnimationName;
        change.Tools.Clear();
        change.Tools.Add(feather?.AnimationSkinPath ?? "");
    }

    public static void BringOwnMask(SkinChange change)
    {
        if (!IsIn(change, MaskMixer.Character, MaskMixer.Chapter)) return;
        change.Tools.AddRange(GameEntry.DataTable.Rows<DRSpecialTaskSkin>()
            .Where(row => change.Owner.Character.cacheSpecialSkeletonSkinList.Contains(row.SkinPath))
            .Select(row => row.UndertakeSkin));
    }

    /// <summary>The first skin comes off and the others are put on.</summary>
    public static void ChangeAfterBath(SkinChange change)
    {
        if (change.Task is null) return;
        // Taking off comes before putting on. If the first and second skins share a slot, the
        // other order would empty the slot that had just been filled.
        if (change.Outfit.Extras().Contains(change.Path)) change.Outfit.Banish(change.Path);
        else Put(change.Path, "");
        foreach (var path in change.Paths.Skip(1)) Put(path, path);

        void Put(string path, string worn)
        {
            // A path without a row for this character is passed over, since its slot cannot be
            // told.
            if (SkinTables.Find(change.Owner.characterID, path) is { } row) change.Outfit[SkinKind.Of(row)] = worn;
        }
    }

    public static void AfterWashFace(SkinChange change)
    {
        // The comparison with true also covers a change without a task, which goes on to TakeOff.
        if (change.Task?.SkinsArr.Contains(BlushingWash) == true) change.Outfit[MakeUpTypeBask] = change.Path;
        else TakeOff(change);
    }

    /// <summary>She sits in a body of its own until the feedback has been heard.</summary>
    public static void Meditate(SkinChange change)
    {
        // Only the display gets the other body; the outfit is untouched, so the plain update in
        // MeditateAniamtionCompletion brings her own look back.
        change.Owner.UpdataSkins(baseSkin: change.Path);
        if (SkinTables.IsNamed(change.Animation)) change.Owner.PlayOnce(change.Animation);
        // Called at once, without waiting for the animation.
        change.CallBack();
        if (ParticlesManager.Instance is { } particles) particles.PlayDressUpStartParticle();
    }

    /// <summary>
    /// The callback goes to the dialog as its confirmation, so this step does not complete the
    /// change itself.
    /// </summary>
    public static void BookDinner(SkinChange change) =>
        GameEntry.UI.OpenUIForm(UIFormType.BookDinnerDialog,
            new BookDinnerDialogData { ConfirmBlock = change.CallBack });

    private static bool IsIn(SkinChange change, int character, int chapter) =>
        change.Owner.characterID == character && ProxyManager.userProxy.Model.ChapterID == chapter;
}
