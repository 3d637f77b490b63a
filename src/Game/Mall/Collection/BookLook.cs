namespace LumoGame;

/// <summary>The colours of a group in the book.</summary>
/// <param name="Board">Lies under the whole group, and <paramref name="Card"/> under each of its things.</param>
public sealed record BookLook(string Board, string Card, Color Outline)
{
    private static readonly Dictionary<string, BookLook> Looks = new()
    {
        ["card-yellow"] = new("card-gold", "card-yellow", Color.Parse("#8F4C06")),
        ["card-pink"] = new("card-rose", "card-pink", Color.Parse("#7D0F47")),
        ["card-aqua"] = new("card-aqua", "card-aqua", Color.Parse("#0A5674")),
        ["card-violet"] = new("card-violet", "card-violet", Color.Parse("#3B1B8C")),
        ["card-brown"] = new("card-gold:board>board-brown", "card-brown", Color.Parse("#5C2E12")),
    };

    public Sprite? BoardPicture => App.Current.Sprites.Find("art/interface/" + Board);

    public Sprite? CardPicture => App.Current.Sprites.Find("art/mall/book/" + Card);

    public static BookLook Of(DRDodOvavCollection group) => Looks.GetValueOrDefault(group.GroupBg) ?? Looks["card-yellow"];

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

    private static string ThemeOf(DRDodOvavCollection group) => group.Theme.Trim().ToLowerInvariant();
}
