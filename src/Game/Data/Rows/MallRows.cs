namespace LumoGame;

/// <summary>A store of the mall, one a floor.</summary>
public sealed class DRDodOvavFloor : DataRow
{
    public string Name { get; private set; } = "";
    public string NameLocalizationId { get; private set; } = "";
    public int FloorLevel { get; private set; }

    /// <summary>The floor level that must be finished before.</summary>
    public int UnlockFloor { get; private set; }

    public int UnlockCoin { get; private set; }
    public int CompleteProgress { get; private set; }
    public string ProgressItemColor { get; private set; } = "";
    public string MergeTipTxtColor { get; private set; } = "";
    public string AssetPrefix { get; private set; } = "";
    public string ThemeUI { get; private set; } = "";
    public string CompleteReward { get; private set; } = "";
    public string CompleteReward2 { get; private set; } = "";
    public int ProsperityReward { get; private set; }

    /// <summary>
    /// Rows by which the merge board moves on, each time that those in sight are free; the first entry is the first
    /// time.
    /// </summary>
    public int[] PushRows { get; private set; } = [];

    public int ProductId { get; private set; }
    public int ProductCount { get; private set; }

    /// <summary>Hours.</summary>
    public int ProductionCycle { get; private set; }

    public int[] MergeNPCIds { get; private set; } = [];
    public int[] NPCSpawnWeights { get; private set; } = [];
    public int[] BubbleText { get; private set; } = [];
    public string PassNameLocalizationId { get; private set; } = "";

    /// <summary>The thing whose first merge starts the floor's pass.</summary>
    public int Trigger_Item { get; private set; }

    public int ShopId { get; private set; }

    public int CompleteRewardCount => CountNumbered();

    public string GetCompleteReward(int id) => ByNumber<string>(id);

    public string GetCompleteRewardAt(int index) => ByPosition<string>(index);
}

/// <summary>What a finished store produces.</summary>
public sealed class DRDodOvavProduct : DataRow
{
    public string ProductNameLocalizationId { get; private set; } = "";
    public string ProductIcon { get; private set; } = "";
}

/// <summary>A level of the mall's fame, by finished floors.</summary>
public sealed class DRDodOvavProsperity : DataRow
{
    public int Level { get; private set; }
    public int UnlockFloorNum { get; private set; }
    public string Reward { get; private set; } = "";
    public string BackgroundReward { get; private set; } = "";
    public int BackgroundPreviewId { get; private set; }
}

/// <summary>Somebody in the mall.</summary>
public sealed class DRDodOvavNPC : DataRow
{
    public string Name { get; private set; } = "";
    public string NameLocalizationId { get; private set; } = "";

    /// <summary>A DodOvavNpcType.</summary>
    public int NpcType { get; private set; }

    public int AffectionRequired { get; private set; }
    public string Reward { get; private set; } = "";
    public string Image { get; private set; } = "";
    public int FloorID { get; private set; }
    public string Avatar { get; private set; } = "";
    public string SkeletonPath { get; private set; } = "";
    public float SkeletonScale { get; private set; }
    public int SpawnWeight { get; private set; }
    public string LevelTileSkeletonPath { get; private set; } = "";
    public int LevelTileBgType { get; private set; }
    public int CollectionSort { get; private set; }
}

/// <summary>A group of the mall's book.</summary>
public sealed class DRDodOvavCollection : DataRow
{
    public string Name { get; private set; } = "";
    public string NameLocalizationId { get; private set; } = "";

    /// <summary>A DodOvavCollectionType.</summary>
    public int CollectionType { get; private set; }

    public int SubType { get; private set; }
    public int FloorID { get; private set; }
    public int Sort { get; private set; }
    public string Reward { get; private set; } = "";
    public string ItemReward { get; private set; } = "";
    public string GroupBg { get; private set; } = "";
    public string ItemBg { get; private set; } = "";
    public string Theme { get; private set; } = "";
}

/// <summary>A thing on the merge board.</summary>
public sealed class DRBrioMergeItems : DataRow
{
    /// <summary>A MergeItemType.</summary>
    public int ItemType { get; private set; }

    public int Level { get; private set; }
    public float BubbleProbability { get; private set; }
    public int NeedCoin { get; private set; }

    /// <summary>thing:count, … that a merge leaves beside it.</summary>
    public string ExtraItem { get; private set; } = "";

    public string ClickReward { get; private set; } = "";
    public string ClickReward2 { get; private set; } = "";
    public string RecycleReward { get; private set; } = "";
    public string RecycleReward2 { get; private set; } = "";

    public int ClickRewardCount => CountNumbered();

    public string GetClickReward(int id) => ByNumber<string>(id);

    public string GetClickRewardAt(int index) => ByPosition<string>(index);

    public int RecycleRewardCount => CountNumbered();

    public string GetRecycleReward(int id) => ByNumber<string>(id);

    public string GetRecycleRewardAt(int index) => ByPosition<string>(index);
}

public enum DodOvavNpcType { Normal = 1, Shopkeeper = 2, Regular = 3, Special = 4 }

public enum DodOvavCollectionType { Mall = 1, Material = 2, Customer = 3 }

/// <summary>The chains of the merge board: the floor's own things, its special things, diamonds, props.</summary>
public enum MergeItemType { Invalid = 0, A = 1, B = 2, C = 3, D = 4 }
