/*
 * Fills one card slot from a card's record, switching between the owned front and the empty place.
 * Whether the new tag shows is the caller's choice, not read from the card.
 */
namespace LumoGame;

/// <summary>The front of a card, or the place that is kept for it.</summary>
public sealed class CardFace : Component
{
    public Image Picture = null!, Frame = null!, Blank = null!;
    public Label CardName = null!;
    public Node Owned = null!, NewTag = null!;
    public Node[] GreyStars = [];

    public void Show(Card card, bool isNew)
    {
        var isTreasure = card.cardStarGrade == StarGrade.FiveStar;
        Owned.Active = card.isCollected;
        Blank.Node.Active = !card.isCollected;
        NewTag.Active = isNew;
        CardName.TextKey = card.NameKey();
        // Being owned decides first; the five-star colour is only for a missing card.
        CardName.Color = (card.isCollected ? 0xA02870 : isTreasure ? 0xA86C1C : 0x7A68A4).ToColor();
        if (card.isCollected)
        {
            Picture.Sprite = card.GetCardSprite();
            Frame.Sprite = AlbumLooks.Art($"story/cards/frame-{(int)card.cardStarGrade}");
            Frame.SetNativeSize();
            return;
        }
        Blank.Sprite = AlbumLooks.Art(isTreasure ? "story/cards/empty-5" : "story/cards/empty");
        // A missing three-star card lights indexes 0, 1 and 2 and turns the rest off, so a reused
        // slot keeps no old stars.
        foreach (var (index, star) in GreyStars.Index()) star.Active = index < (int)card.cardStarGrade;
    }
}
