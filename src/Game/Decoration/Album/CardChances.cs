/*
 * Builds the page of odds from the draw's own grade lots, then adds the chance of a missing card,
 * which is worked out from the album as it stands when the page is made.
 */
namespace LumoGame;

/// <summary>What a pack of cards tells about itself.</summary>
public static class CardChances
{
    private const string TextMissing = "1030505", TextNote = "1030504";

    public static ChancesPage OfPacks()
    {
        var album = DecorationManager.Instance;
        var missing = new CardDraw(album.Data, App.Current.Rules).ChanceOfNew(album.GetCollectingVolumeCards());
        return new(
        [
            .. CardDraw.GradeLots.Told().Select(static grade => new ChanceLine(
                AlbumLooks.Art("story/cards/back"), "", grade.Chance, (int)grade.Prize)),
            new(AlbumLooks.Art("story/cards/volume-1"), TextMissing.ToLocalizedString(), missing.Chance()),
        ], static () => TextNote.ToLocalizedString());
    }
}
