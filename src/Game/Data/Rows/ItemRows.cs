namespace LumoGame;

/// <summary>Something that can be owned, won or bought.</summary>
public sealed class DRItem : DataRow
{
    public string Name { get; private set; } = "";

    /// <summary>An ItemWayType.</summary>
    public int Type { get; private set; }

    public int Priority { get; private set; }
    public int Group { get; private set; }

    public string IconM { get; private set; } = "";

    /// <summary>An ItemShowStype.</summary>
    public int Style { get; private set; }
}

/// <summary>A bundle of gifts of the gathering event.</summary>
public sealed class DRItemCollection : DataRow
{
    /// <summary>0 shows the first gift, anything else a chest.</summary>
    public int Type { get; private set; }

    public string Icon { get; private set; } = "";
}

/// <summary>A task of the gathering event.</summary>
public sealed class DRCollectItemTask : DataRow
{
    public int RequireItemNum { get; private set; }
    public string TaskGroup { get; private set; } = "";
    public int RewardCollectionId { get; private set; }
    public int GroupSeq { get; private set; }
    public string Version { get; private set; } = "";
}

/// <summary>One gift of a gathering task; a task may have several.</summary>
public sealed class DRCollectItemTaskReward : DataRow
{
    public int RewardItemId { get; private set; }
    public int RewardNum { get; private set; }
    public int TaskId { get; private set; }
}

/// <summary>A portrait that players and rivals wear; ids run from 1 without gaps.</summary>
public sealed class DRAvatar : DataRow
{
    public string SpritePath { get; private set; } = "";
}

/// <summary>What an amount of an item counts: pieces, or seconds.</summary>
public enum ItemWayType { None = 0, Amount = 1, Time = 2 }

/// <summary>How an amount of an item is written.</summary>
public enum ItemShowStype { Add = 1, Mult = 2, Step = 3, Time = 4, Empty = 5 }

/// <summary>The bundles of the gathering event.</summary>
public enum ItemCollectType
{
    None = -1, SingleItem = 1, FS_Normal = 2, FS_Green = 3, FS_Blue = 4, FS_Purple = 5, FS_Red = 6, FS_VipGift = 7
}
