/*
 * Supplies the player's avatar and name, and draws random ones for opponents. Opponents are drawn
 * as ids and languages, which the lookups for sprites and names turn into something to show. Draw
 * picks afresh each time and may repeat at once, while DrawDistinct repeats only after every
 * choice was used. Streak Storm has its own table of names, so its ids belong only with its own
 * lookup.
 */
namespace LumoGame;

/// <summary>
/// The player's face and name, and those of made-up opponents. Where there are too few to be all different, they come
/// round again.
/// </summary>
public static class AvatarAndNickHelper
{
    private const string TextUnnamed = "1000115";

    private static readonly IReadOnlyList<Language> Languages =
    [
        Language.English, Language.Japanese, Language.German, Language.PortuguesePortugal, Language.Spanish,
        Language.Indonesian, Language.Russian, Language.Korean, Language.French, Language.Vietnamese, Language.Turkish,
        Language.Italian, Language.Thai, Language.ChineseTraditional, Language.ChineseSimplified,
    ];

    public static int UserAvatarID => ProxyManager.userProxy.Model.AvatarID;

    /// <summary>The chosen name, and before that one in the player's language.</summary>
    public static string UserNickName =>
        ProxyManager.userProxy.Model is { IsFristReName: false } player ? player.NickName
        : TextUnnamed.ToLocalizedString();

    public static bool UserHasModifyNickAndAvatar => ProxyManager.userProxy.HasKnownAvatarAndNick;

    /// <summary>
    /// Builds a new list on each call, which matters because DrawDistinct shuffles the list it
    /// gets.
    /// </summary>
    private static List<Language> ForeignLanguages =>
        [.. Languages.Where(static language => language != GameEntry.Localization.Language)];

    public static List<int> RandomAvatarIDList(int length, bool notSameAsUser) =>
        DrawDistinct(Avatars(notSameAsUser), length);

    /// <summary>
    /// Faces may repeat at once here, however many there are to choose from.
    /// </summary>
    public static List<int> RandomAvatarIDListForStreakStorm(int length, bool notSameAsUser) =>
        Draw(Avatars(notSameAsUser), length);

    /// <summary>Both lists hold one entry for each opponent.</summary>
    public static void RandomNickIDList(int length, out List<Language> chooseLanguage, out List<int> choosenick)
    {
        // Entries with the same index belong to one opponent. If the game's language is one of the
        // 15, 14 are left, and the fifteenth opponent gets the first one's language again.
        chooseLanguage = DrawDistinct(ForeignLanguages, length);
        choosenick = DrawDistinct(Ids<DRNickLib>(), length);
    }

    public static void RandomNickIDListFromStreakStorm(int length, out List<Language> chooseLanguage,
        out List<int> choosenick)
    {
        // Languages may repeat at once, but names come round again only when the table is used up.
        chooseLanguage = Draw(ForeignLanguages, length);
        choosenick = DrawDistinct(Ids<DRStreakStormNickLib>(), length);
    }

    /// <summary>
    /// A row that is missing gives an empty name, not an exception.
    /// </summary>
    public static string GetRobotNickName(int nickID, Language language) =>
        GameEntry.DataTable.Row<DRNickLib>(nickID)?.In(language) ?? "";

    public static string GetRobotNickNameFromStreakStorm(int nickID, Language language) =>
        GameEntry.DataTable.Row<DRStreakStormNickLib>(nickID)?.In(language) ?? "";

    public static Sprite? GetAvatarSprite(int avatarID) =>
        GameEntry.DataTable.Row<DRAvatar>(avatarID) is { } row ? BuiltinResources.Load<Sprite>(row.SpritePath) : null;

    /// <summary>A table's last row is never an opponent's.</summary>
    private static List<int> Ids<T>() where T : DataRow, new() =>
        [.. Enumerable.Range(1, GameEntry.DataTable.Rows<T>().Count - 1)];

    /// <summary>
    /// Ids counts instead of reading the rows: ten rows give 1 to 9, so the tables must be numbered
    /// from 1 without gaps.
    /// </summary>
    private static List<int> Avatars(bool notSameAsUser) =>
        Ids<DRAvatar>().FindAll(id => !notSameAsUser || id != UserAvatarID);

    private static List<T> Draw<T>(List<T> choices, int length) =>
        [.. Enumerable.Range(0, length).Select(_ => choices.RandomOne())];

    /// <summary>
    /// Shuffles the given list in place, so callers must pass one of their own. It needs at least
    /// one choice unless the length is 0.
    /// </summary>
    private static List<T> DrawDistinct<T>(List<T> choices, int length)
    {
        choices.ShuffleSelf();
        // With 3 choices and a length of 5, turns 3 and 4 take the choices 0 and 1 again.
        return [.. Enumerable.Range(0, length).Select(turn => choices[turn % choices.Count])];
    }
}
