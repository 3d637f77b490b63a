namespace LumoGame;

/// <summary>A volume of the card album. Its themes stand in the order of the theme table.</summary>
public sealed class DRCardVolume : DataRow
{
    public int SkinRewards { get; private set; }
    public string Rewards { get; private set; } = "";
    public int[] Theme { get; private set; } = [];
    public int VolumeColor { get; private set; }
    public int ThemeColor { get; private set; }
    public string Name { get; private set; } = "";

    /// <summary>Its picture goes by its name.</summary>
    public string Cover => $"story/cards/volume-{Name.ToLowerInvariant()}";
}

/// <summary>A page of the album. Its cards stand in the order of the card table.</summary>
public sealed class DRCardTheme : DataRow
{
    public string Rewards { get; private set; } = "";
    public string Name { get; private set; } = "";
    public int[] Card { get; private set; } = [];
    public int Color { get; private set; }

    /// <summary>Its picture goes by its name.</summary>
    public string Cover => $"story/cards/cover-{Name.ToLowerInvariant()}";
}

/// <summary>A card.</summary>
public sealed class DRCardInformation : DataRow
{
    public string Name { get; private set; } = "";
    public int Star { get; private set; }
    public string Picture { get; private set; } = "";
    public int Color { get; private set; }
}

/// <summary>A pack of cards; its id is the item that is opened.</summary>
public sealed class DRCardPack : DataRow
{
    public int Number { get; private set; }
    public int Star { get; private set; }
    public int Price { get; private set; }
    public string Picture { get; private set; } = "";
}

/// <summary>How often cards of a grade are drawn; the id is the grade.</summary>
public sealed class DRCardStar : DataRow
{
    public int Weight { get; private set; }

    /// <summary>So many lower draws in a row bring this grade.</summary>
    public int Limit { get; private set; }

    /// <summary>Stars for a card that was owned already.</summary>
    public int ConvertedStar { get; private set; }
}

/// <summary>How new cards mix with owned ones, from a number of collected cards on.</summary>
public sealed class DRCardNew : DataRow
{
    public int CardCount { get; private set; }

    /// <summary>So many owned cards in a row bring a new one.</summary>
    public int Limit { get; private set; }

    public int WeightNew { get; private set; }
    public int WeightOld { get; private set; }
}

public enum StarGrade { TwoStar = 2, ThreeStar = 3, FourStar = 4, FiveStar = 5 }

public enum DecorationColor { Red = 1, Green = 2, Purple = 3, Blue = 4 }

/// <summary>Packs by the item that holds them.</summary>
public enum CardPackType { Normal = 3001, Silver = 3002, Gold = 3003, Radiant = 3004 }
