namespace LumoGame;

/// <summary>The colours of a group in the book.</summary>
/// <param name="Board">Picture behind the group.</param>
/// <param name="Card">Picture behind each of its things.</param>
public sealed record BookLook(string Board, string Card, ChestBoxType Chest, RewardTipsStyle Tips)
{
    public static BookLook Of(DRDodOvavCollection group) => new("", "", ChestBoxType.Silver, RewardTipsStyle.Blue);
}
