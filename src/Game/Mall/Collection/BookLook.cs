/*
 * Turns two texts of a group's row into what is drawn for it: the background name picks board,
 * card folder name and outline, the theme picks the kind of chest and the style of its tips. A
 * text that no case knows falls to a default, so such a group is still drawn.
 */
namespace LumoGame;

/// <summary>The colours of a group in the book.</summary>
/// <param name="Board">Lies under the whole group, and <paramref name="Card"/> under each of its things.</param>
public sealed record BookLook(string Board, string Card, string Outline)
{
    public Sprite? BoardPicture => App.Current.Sprites.Find("art/interface/" + Board);

    public Sprite? CardPicture => App.Current.Sprites.Find("art/mall/book/" + Card);

    public static BookLook Of(DRDodOvavCollection group) => group.GroupBg switch
    {
        "card-pink" => new("card-rose", group.ItemBg, "#7D0F47"),
        "card-aqua" => new("card-aqua", group.ItemBg, "#0A5674"),
        "card-violet" => new("card-violet", group.ItemBg, "#3B1B8C"),
        "card-brown" => new("card-gold:board>board-brown", group.ItemBg, "#5C2E12"),
        _ => new("card-gold", group.ItemBg, "#8F4C06"),
    };

    public static ChestBoxType ChestOf(DRDodOvavCollection group) => ThemeOf(group) switch
    {
        "pink" => ChestBoxType.Copper,
        "red" => ChestBoxType.Gold,
        _ => ChestBoxType.Silver,
    };

    public static RewardTipsStyle TipsOf(DRDodOvavCollection group) => ThemeOf(group) switch
    {
        "pink" => RewardTipsStyle.Purple,
        "red" => RewardTipsStyle.Red,
        "yellow" => RewardTipsStyle.Green,
        _ => RewardTipsStyle.Blue,
    };

    /// <summary>
    /// Trimmed and in small letters, because both switches compare with lower-case words: " Pink"
    /// and "pink" give the same copper chest.
    /// </summary>
    private static string ThemeOf(DRDodOvavCollection group) => group.Theme.Trim().ToLowerInvariant();
}
