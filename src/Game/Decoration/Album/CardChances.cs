namespace LumoGame;

/// <summary>What a pack of cards tells about itself.</summary>
public static class CardChances
{
    private const string TextMissing = "1030505", TextNote = "1030504";

    public static ChancesPage OfPacks()
    {
        var album = DecorationManager.Instance;
        var grades = CardDraw.GradeLots;
        var missing = new CardDraw(album.Data, App.Current.Rules).ChanceOfNew(album.GetCollectingVolumeCards());
        return new(
        [
            .. grades.Select(lot => new ChanceLine(
                AlbumLooks.Art("story/cards/back"), "", grades.ChanceOf(lot.Prize).Chance(), (int)lot.Prize)),
            new(AlbumLooks.Art("story/cards/volume-1"), TextMissing.ToLocalizedString(), missing.Chance()),
        ], TextNote.ToLocalizedString());
    }
}
