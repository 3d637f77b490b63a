namespace LumoGame;

/// <summary>A building of the town. The lists beside SkinGroup have one entry a look.</summary>
public sealed class DRTownLocation : DataRow
{
    /// <summary>The chapter after which it opens; -1 never.</summary>
    public int UnlockEp { get; private set; }

    public string Name { get; private set; } = "";
    public int[] SkinGroup { get; private set; } = [];
    public int[] UnlockType { get; private set; } = [];
    public int[] UnlockNumber { get; private set; } = [];
    public string[] SkinPicture { get; private set; } = [];
    public string[] SkinName { get; private set; } = [];
    public string[] SkinDescription { get; private set; } = [];
}

/// <summary>A look of the whole town.</summary>
public sealed class DRTownTheme : DataRow
{
    public int UnlockType { get; private set; }

    /// <summary>The volume of the album that brings it.</summary>
    public int UnlockNumber { get; private set; }

    public Color NameTopColor { get; private set; }
    public Color NameBottomColor { get; private set; }
    public Color NameOutlineColor { get; private set; }
    public Color VolColor { get; private set; }
    public string ThemeName { get; private set; } = "";
    public string ThemeDescribe { get; private set; } = "";
}

/// <summary>Somebody who lives in the town.</summary>
public sealed class DRTownCharacter : DataRow
{
    public string Avator { get; private set; } = "";
    public int Chapter { get; private set; }

    /// <summary>place:after chapter:before chapter; …</summary>
    public string Location { get; private set; } = "";

    /// <summary>place:chapter; …</summary>
    public string ForceLocation { get; private set; } = "";

    public int Gender { get; private set; }
    public int Color { get; private set; }

    /// <summary>The key of a text.</summary>
    public string Name { get; private set; } = "";
}

/// <summary>What somebody in the town asks for.</summary>
public sealed class DRTownTask : DataRow
{
    /// <summary>A TownletTaskType.</summary>
    public int Type { get; private set; }

    /// <summary>A TownletTaskBigType.</summary>
    public int BigType { get; private set; }

    public int Person { get; private set; }
    public int Location { get; private set; }
    public int Star { get; private set; }

    /// <summary>How much is asked for.</summary>
    public int TaskCoefficient { get; private set; }

    public int RewardId { get; private set; }
    public int RewardNumber { get; private set; }
    public int LimitRewardId { get; private set; }
    public int LimitRewardNumber { get; private set; }

    /// <summary>Seconds.</summary>
    public int TimeLimit { get; private set; }

    public string TaskTitle { get; private set; } = "";
    public string TaskDescribe { get; private set; } = "";
    public string[] TaskPreMessage { get; private set; } = [];
    public string[] TaskProgressMessage { get; private set; } = [];
    public string[] TaskAfterMessage { get; private set; } = [];
    public int TileTheme { get; private set; }

    /// <summary>A MatchGameGoalsType.</summary>
    public int TilePicture { get; private set; }

    public int ActivityTheme { get; private set; }
    public int Chapter { get; private set; }
    public int IsUsing { get; private set; }
}

/// <summary>A chest for the week's town tasks.</summary>
public sealed class DRTownTaskWeekly : DataRow
{
    public string Reward { get; private set; } = "";
    public int TaskNumber { get; private set; }
    public int TreasureChest { get; private set; }
}

/// <summary>What a task of the town counts.</summary>
public enum TownletTaskType
{
    None = 0,
    NomralCollect = 1,
    DressUp = 3,
    StreakWin = 4,
    CoinRush = 5,
    PopularityRace = 6,
    SpecialCollect = 7,
    Pass = 8,
    NormalLuckySpin = 9,
    SuperHardWin = 10,
    PhotoPuzzle = 11,
    GemRush = 12,
}

public enum TownletTaskBigType { Stroy = 1, Collect = 2, Activity = 3 }

public enum TownletBuildingThemeUnlockType { InitialUnlock = 0, DiamondUnlock = 1, EventUnlock = 2 }
