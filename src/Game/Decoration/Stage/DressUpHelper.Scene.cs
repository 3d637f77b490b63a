/*
 * Keeps the cast of the home scene in one HomeCast and decides who of it is seen. SpawnCharacter
 * empties the stage, spawns the chapter's one or two characters, then the bystander and the
 * guests, and sets CurrentCharacterID at the end. That setter and ClearTheFloor, which
 * CameraManager calls when the view moves, both store their value and then run ShowWhoIsDue.
 * CreateRoomBg fills homebg on its own, and ClearStage hands it on to the next cast.
 */
using System.Globalization;

namespace LumoGame;

// Who stands in the home scene, and where.
public static partial class DressUpHelper
{
    private const string CharacterTag = "Character", RoomTag = "HomeRoomBg";
    private const int UsualTemplate = 7001, UsualWardrobeTemplate = 6001, PeopleOrder = 10, FrontOrder = 20;

    private static readonly PerGame<HomeCast> cast = new(() => new());

    private sealed class HomeCast
    {
        public readonly List<MixAndMatchSkinBaseManager?> Characters = [];
        public readonly List<MixAndMatchSkinBaseManager> Guests = [];
        public MixAndMatchSkinBaseManager? Room, Bystander;
        /// <summary>
        /// Stays null for a single character and for two without a row in the table;
        /// GetCameraPosOffset then gives zero.
        /// </summary>
        public DoubleCharacterChapterExtraData? Pair;
        public int Current;
        public bool IsFloorClear;
    }

    /// <summary>The chapter's characters, the main one first.</summary>
    public static List<MixAndMatchSkinBaseManager?> curCharacters => cast.Value.Characters;

    public static MixAndMatchSkinBaseManager? homebg { get => cast.Value.Room; set => cast.Value.Room = value; }

    public static MixAndMatchSkinBaseManager? undertakeChara
    {
        get => cast.Value.Bystander;
        set => cast.Value.Bystander = value;
    }

    public static DoubleCharacterChapterExtraData? curExtraData => cast.Value.Pair;

    /// <summary>
    /// Whose look is being edited. Naming a guest of the chapter brings her on in the main character's place.
    /// </summary>
    public static int CurrentCharacterID
    {
        get => cast.Value.Current;
        set
        {
            // Stored first, because ShowWhoIsDue looks the person up by this id.
            cast.Value.Current = value;
            ShowWhoIsDue();
        }
    }

    /// <summary>The row of <see cref="CurrentCharacterID"/>.</summary>
    internal static DRCharacters? Edited => CharacterRow(CurrentCharacterID);

    /// <summary>The person who is seen in the middle of the stage, if any.</summary>
    public static MixAndMatchSkinBaseManager? OnStage =>
        Everybody.FirstOrDefault(one => !one.Room.Alive() && one.IsOnStage);

    /// <summary>
    /// The room behind the characters is not part of Everybody and has to be appended; a character
    /// can also be a room itself.
    /// </summary>
    internal static IEnumerable<RoomDecor> Rooms =>
        Everybody.Append(homebg).Where(one => one.Alive()).Select(one => one!.Room).OfType<RoomDecor>();

    /// <summary>
    /// Leaves out null and destroyed entries, so callers can use each result without a check. The
    /// bystander is not among them, so FindCharacter cannot return her.
    /// </summary>
    private static IEnumerable<MixAndMatchSkinBaseManager> Everybody =>
        curCharacters.Concat(cast.Value.Guests).Where(one => one.Alive())!;

    private static DressUpChapterConfigModel Chapter => DressUpManager.Instance.CurrentConfigModel;

    /// <summary>
    /// The person or room of that id in the home scene, guests included. All of them are tagged "Character".
    /// </summary>
    public static MixAndMatchSkinBaseManager? FindCharacter(int id) =>
        Everybody.LastOrDefault(one => one.characterID == id);

    public static void CreateRoomBg()
    {
        var pools = PrefabPoolManager.Instance;
        var row = CharacterRow(Chapter.roomBgCharacterID);
        homebg = row is { PrefabID: > 0 } ? pools.SpawnHomeObj(row.PrefabID) as MixAndMatchSkinBaseManager : null;
        // Reached with null when the row is missing, has no positive PrefabID, or names an object
        // of another type.
        if (!homebg.Alive())
        {
            pools.DestoryHomeBgAssetObj();
            return;
        }
        homebg.isHomeBgMode = true;
        PutOnStage(homebg, RoomTag);
        // The row cannot be null here, since homebg is only filled when the pattern above has
        // matched one.
        Place(homebg, row!.PrefabPos, row.PrefabScale);
    }

    /// <summary>
    /// Puts the chapter's characters into the home scene, and its guests into the wings; gives the main one.
    /// </summary>
    public static MixAndMatchSkinBaseManager? SpawnCharacter()
    {
        // Must come first: it replaces the whole cast, so anything added before it would be lost.
        ClearStage();
        var (row, secondRow) = (CharacterRow(Chapter.characterID), CharacterRow(Chapter.secondCharacterID));
        if (row is null) return null;
        ProxyManager.userProxy.SwitchCharacter(row.Id);
        if (Spawn(row, second: false) is not { } main) return null;
        curCharacters.Add(main);
        // This is the place for standing alone; a pair found below overrides it. Other scene types
        // keep the place they were spawned with.
        if (row.SceneType is 0 or 2) Place(main, row.PrefabPos, row.PrefabScale);
        if (secondRow is not null && Spawn(secondRow, second: true) is { } second)
        {
            curCharacters.Add(second);
            cast.Value.Pair = GetExtraData(row.Id, secondRow.Id);
            if (curExtraData is { } pair)
            {
                // For 1 and 33 the main one moves .95 to the right and the second 1.05 to the
                // left, which sets them 2 apart if their PrefabPos are equal.
                Place(main, row.PrefabPos + pair.RightCharacterPosOffset,
                    row.SecondPrefabScale * pair.RightCharacterScale);
                Place(second, secondRow.PrefabPos + pair.LeftCharacterPosOffset,
                    pair.LeftScale(secondRow.SecondPrefabScale));
            }
        }
        SpawnBystander();
        SpawnGuests();
        // Comes after all spawning, because the setter chooses from the characters and guests
        // already in the lists.
        CurrentCharacterID = row.Id;
        // The setter has just called MakeWay with the entrance time; this repeats it with 0, so
        // that the opening scene does not take that time.
        foreach (var room in Rooms) room.MakeWay(!main.Room.Alive(), 0);
        return main;
    }

    /// <summary>Puts one character into the scene alone, as the wardrobe shows her.</summary>
    public static MixAndMatchSkinBaseManager? SpawnCharacter(int id)
    {
        // Runs before the id is checked, so an unknown id gives null and leaves the stage empty.
        // CurrentCharacterID keeps its old value throughout.
        ClearStage();
        if (CharacterRow(id) is not { } row || Spawn(row, second: false, UsualWardrobeTemplate) is not { } alone)
            return null;
        if (row.SceneType == 0) Place(alone, row.PrefabPos, row.PrefabScale);
        else if (row.SceneType == 2) Place(alone, Vector3.Zero, Vector3.One);
        curCharacters.Add(alone);
        TLog.closet_page_show(id);
        return alone;
    }

    public static DoubleCharacterChapterExtraData? GetExtraData(int CharacterID, int SecondCharacterID) =>
        Array.Find(DoubleCharacterChapterExtraData.All,
            pair => pair.CharacterID == CharacterID && pair.SecondCharaterID == SecondCharacterID);

    /// <summary>
    /// How far the face of whoever is edited lies from the middle, where two people stand side by side.
    /// </summary>
    public static Vector3 GetCameraPosOffset() => curExtraData is not { } pair ? default
        : CurrentCharacterID == pair.CharacterID ? pair.RightCharacterMakeUpCameraPos
        : pair.LeftCharacterMakeUpCameraPos;

    /// <summary>Takes the main character out of a close-up of the second person.</summary>
    public static void HideMainCharacter()
    {
        // The list pattern matches exactly two characters, neither of them null. A second one that
        // is a room hides nobody.
        if (curCharacters is [{ } main, { } second] && second.characterID == CurrentCharacterID && !second.Room.Alive())
            main.Node.Active = false;
    }

    /// <summary>While the room itself is worked on, nobody stands in it.</summary>
    internal static void ClearTheFloor(bool clear)
    {
        cast.Value.IsFloorClear = clear;
        ShowWhoIsDue();
    }

    private static void ShowWhoIsDue()
    {
        // Before the first spawn, or once the main character is destroyed, there is nobody to
        // choose.
        if (curCharacters.FirstOrDefault() is not { IsDestroyed: false } main) return;
        var current = FindCharacter(CurrentCharacterID);
        // An edited guest takes the stage; an edited room empties it while the floor is clear; in
        // every other case, an unknown id included, the main character stays. With 1 and 33 in the
        // chapter and 33 edited, the result is still 1.
        var due = current is not null && cast.Value.Guests.Contains(current) ? current
            : current is not null && current.Room.Alive() && cast.Value.IsFloorClear ? null
            : main;
        // The second character is not in this loop, so her visibility is left as it is.
        foreach (var person in cast.Value.Guests.Append(main).Where(one => one.Alive()))
            person.SetOnStage(person == due);
        foreach (var room in Rooms) room.MakeWay(due is not null, MixAndMatchSkinBaseManager.EntranceTime);
    }

    private static void ClearStage()
    {
        // Guests are made from templates and not taken from PrefabPoolManager, so they are
        // destroyed here.
        foreach (var guest in cast.Value.Guests.Where(one => one.Alive())) guest.Node.Destroy();
        // The initializer reads the room and the current id from the old cast before it is
        // replaced. The pair, the bystander, both lists and the clear floor start afresh.
        cast.Value = new HomeCast { Room = homebg, Current = CurrentCharacterID };
    }

    private static void SpawnBystander()
    {
        if (CharacterRow(Chapter.underTakeCharacterID) is not { } row || Spawn(row, second: true) is not { } bystander)
            return;
        undertakeChara = bystander;
        // Spawn has tagged her "Character"; this takes her out of searches for that tag.
        bystander.Node.Tag = "Untagged";
        bystander.isStoryMode = true;
        // A negative scale mirrors her without turning her upside down: "-0.8" gives (-0.8, 0.8).
        // Zero or unreadable text keeps the scale she was spawned with.
        if (Number(Chapter.underTakeScale) is { } scale and not 0)
            bystander.Node.LocalScale = new Vector2(scale, MathF.Abs(scale));
        // Needs exactly two readable numbers; otherwise she stays where she was spawned.
        if (Chapter.underTakePos.Select(Number).ToArray() is [{ } x, { } y])
            bystander.Node.WorldPosition = new Vector2(x, y);
        var look = Chapter.underTakeChapter < 1
            ? null
            : ProxyManager.userProxy.GetCharacterModelInChapter(Chapter.underTakeChapter, row.Id);
        bystander.UpdateStorySkins(null, null, look, null, -1);

        // The invariant culture reads "1.5" alike on devices whose language writes a decimal
        // comma.
        static float? Number(string text) =>
            float.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : null;
    }

    /// <summary>Guests are those whom a task of the chapter dresses without their being its characters.</summary>
    private static void SpawnGuests()
    {
        if (HomeBg.Instance is not { } home) return;
        // A missing task row gives a null type, which fails the test, so the later steps see only
        // real tasks. Except also removes duplicates: a guest named by several skins is made once.
        var ids = Chapter.Rows.Select(row => GameEntry.DataTable.Row<DRTasks>(row.taskId))
            .Where(task => (TaskType?)task?.TaskType is TaskType.TaskTypeNormal or TaskType.TaskTypeOneTime)
            .SelectMany(task => SkinTables.Rows(task!.SkinsArr), (_, skin) => skin.ChapterID)
            .Except(Chapter.CharacterIDs);
        foreach (var row in ids.Select(CharacterRow).OfType<DRCharacters>())
        {
            var made = home.Node.App.Templates.Make(row.PrefabPath, home.Wings);
            if (made.Get<MixAndMatchSkinBaseManager>() is not { } guest) continue;
            guest.ResetLastSkins();
            PutOnStage(guest, CharacterTag);
            Place(guest, row.PrefabPos, row.PrefabScale);
            _ = home.Node.App.Sprites.Prepare(guest.Node, Camera.UsualHalfHeight);
            // Guests begin hidden without a transition; ShowWhoIsDue brings one on when her id
            // becomes the current one.
            guest.SetOnStage(false, atOnce: true);
            cast.Value.Guests.Add(guest);
        }
    }

    internal static MixAndMatchSkinBaseManager? Spawn(DRCharacters row, bool second, int standIn = UsualTemplate)
    {
        var template = row.PrefabID < 1 ? standIn : row.PrefabID;
        var spawned = PrefabPoolManager.Instance.SpawnObj(template, second) as MixAndMatchSkinBaseManager;
        if (spawned.Alive()) PutOnStage(spawned, CharacterTag);
        return spawned;
    }

    /// <summary>People stand between the back and the front of the room.</summary>
    private static void PutOnStage(MixAndMatchSkinBaseManager character, string tag)
    {
        character.Node.Tag = tag;
        character.Node.Layer = Layers.Stage;
        if (character.skeletonAnimation is { } figure)
        {
            figure.Order = PeopleOrder;
            // An object that already carries Gestures keeps it, so spawning it again adds no
            // second one.
            figure.Node.GetOrAdd<Gestures>();
        }
        if (character.Room is not { Front: { } front }) return;
        // Hidden graphics are included, so that they too lie in front of the people, 20 over 10,
        // when they are shown later.
        foreach (var graphic in front.Node.FindAll<Graphic>(withHidden: true)) graphic.Order = FrontOrder;
    }

    /// <summary>
    /// The z of both vectors is dropped. A negative x scale, as LeftScale can give, mirrors the
    /// character.
    /// </summary>
    internal static void Place(MixAndMatchSkinBaseManager character, Vector3 position, Vector3 scale) =>
        (character.Node.WorldPosition, character.Node.LocalScale) = (position.AsVector2(), scale.AsVector2());

    private static DRCharacters? CharacterRow(int id) => ProxyManager.userProxy.GetCharacterById(id);
}
