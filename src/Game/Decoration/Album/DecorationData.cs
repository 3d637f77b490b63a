using System.Text.Json.Serialization;

namespace LumoGame;

/// <summary>The saved album. A volume keeps its own copy of what the tables said when it was added.</summary>
public sealed class DecorationData
{
    public int Version = 1;

    /// <summary>A volume has begun and has not been introduced yet.</summary>
    public bool _changeVolume = true;

    public bool isUnLock;
    public bool isFirstOpen = true;
    public int starsCount;
    public List<Volume> collectedVolumes = [];

    /// <summary>The first is being collected. The very last volume stays here when it is complete.</summary>
    public List<Volume> collectingVolumes = [];

    public StarAndCardMinmium starAndCardMinmium = new();

    /// <summary>Packs that were granted and whose cards are not drawn yet, oldest first.</summary>
    public List<CardPackType> unopenedPacks = [];

    [JsonIgnore] public bool allVolumesCollected => collectingVolumes is [{ HasCollectedCompleted: true }, ..];

    /// <summary>Every volume once, in the order in which they are collected.</summary>
    [JsonIgnore]
    public IEnumerable<Volume> Volumes => collectedVolumes.Concat(collectingVolumes).DistinctBy(v => v.volumeId);

    [JsonIgnore] public int AllVolumeCollectedCardCount => Volumes.Sum(volume => volume.CollectedCardCount);

    internal bool IsSound() =>
        this is { starsCount: >= 0, starAndCardMinmium.starMinmium.Count: 4, unopenedPacks: not null }
        && new[] { collectedVolumes, collectingVolumes }.All(list => list?.TrueForAll(IsWhole) == true);

    private static bool IsWhole(Volume? volume) =>
        volume?.themes?.TrueForAll(theme => theme?.cards?.TrueForAll(card => card is not null) == true) == true;
}

public sealed class Volume
{
    public int Version = 1;
    public int volumeId;
    public DecorationColor volumeColor;
    public string volumeName = "";
    public int townletSkinId;
    public string volumeRewards = "";
    public List<Theme> themes = [];
    public int[] themeIds = [];
    public bool isCollecting;

    [JsonIgnore] public int CollectedCardCount => themes.Sum(theme => theme.CollectedCardCount);

    [JsonIgnore] public int CardCount => themes.Sum(theme => theme.cards.Count);

    [JsonIgnore] public bool HasCollectedCompleted => themes.TrueForAll(theme => theme.HasCollectCompleted);

    [JsonIgnore] public bool IsOpen => isCollecting || HasCollectedCompleted;

    /// <summary>What the town gets to wear once it is full. The first look gives the volume its name.</summary>
    [JsonIgnore]
    public IEnumerable<int> TownletSkinIds =>
        from look in GameEntry.DataTable.Rows<DRTownTheme>() where look.UnlockNumber == volumeId select look.Id;

    public List<Card> GetVolumeAllCard() => [.. themes.SelectMany(theme => theme.cards)];

    public static Volume Of(DRCardVolume row) => new()
    {
        volumeId = row.Id,
        volumeColor = (DecorationColor)row.VolumeColor,
        volumeName = row.Name,
        townletSkinId = row.SkinRewards,
        volumeRewards = row.Rewards,
        themes = GameEntry.DataTable.Rows<DRCardTheme>().InOrder(row.Theme).ConvertAll(Theme.Of),
        themeIds = row.Theme,
    };
}

/// <summary>A page of a volume.</summary>
public sealed class Theme
{
    public int Version = 1;
    public int themeId;
    public string themeName = "";
    public string themeRewards = "";
    public List<Card> cards = [];
    public int[] cardIds = [];
    public DecorationColor themeColor;

    [JsonIgnore] public int CollectedCardCount => cards.Count(card => card.isCollected);

    [JsonIgnore] public bool HasCollectCompleted => CollectedCardCount == cards.Count;

    [JsonIgnore]
    public bool HasUnseenCard =>
        cards.Exists(card => card is { isCollected: true, isFirstDisplay: false });

    public static Theme Of(DRCardTheme row) => new()
    {
        themeId = row.Id,
        themeName = row.Name,
        themeRewards = row.Rewards,
        cards = GameEntry.DataTable.Rows<DRCardInformation>().InOrder(row.Card).ConvertAll(Card.Of),
        cardIds = row.Card,
        themeColor = (DecorationColor)row.Color,
    };
}

public sealed class Card
{
    public int Version = 1;
    public int cardId;
    public string cardName = "";
    public StarGrade cardStarGrade;
    public string cardPicture = "";
    public DecorationColor cardColor;

    /// <summary>The last draw that brought it found it missing.</summary>
    public bool isNewCard;

    public bool isCollected;

    /// <summary>Its page has shown it.</summary>
    public bool isFirstDisplay;

    public Card Clone() => (Card)MemberwiseClone();

    public static Card Of(DRCardInformation row) => new()
    {
        cardId = row.Id,
        cardName = row.Name,
        cardStarGrade = (StarGrade)row.Star,
        cardPicture = row.Picture,
        cardColor = (DecorationColor)row.Color,
    };
}

/// <summary>The runs of bad luck that the guarantees end.</summary>
public sealed class StarAndCardMinmium
{
    public int Version = 1;

    /// <summary>For each grade from two stars up: the cards in a row that were below it.</summary>
    public List<int> starMinmium = [0, 0, 0, 0];

    /// <summary>The doubles in a row.</summary>
    public int newCardMinmium;

    public int GetStarMinmium(StarGrade starGrade) => starMinmium.ElementAtOrDefault(starGrade - StarGrade.TwoStar);

    public void SetStarMinmium(StarGrade starGrade)
    {
        for (var index = 0; index < starMinmium.Count; index++)
            starMinmium[index] = starGrade < StarGrade.TwoStar + index ? starMinmium[index] + 1 : 0;
    }
}

public sealed class DecorationRedDotData
{
    public int newCardCount, CanOpen3StarCount, CanOpen4StarCount, CanOpen5StarCount;

    [JsonIgnore] public bool ShowShopRedDot => CanOpen3StarCount > 0 || CanOpen4StarCount > 0 || CanOpen5StarCount > 0;
}
