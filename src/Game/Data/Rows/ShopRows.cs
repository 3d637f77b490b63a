namespace LumoGame;

/// <summary>A product that is sold for money.</summary>
public sealed class DRShop : DataRow
{
    public string Name { get; private set; } = "";
    public string Title { get; private set; } = "";
    public double Price { get; private set; }
    public double OriginPrice { get; private set; }
    public string PurchaseId { get; private set; } = "";
    public string Ios_PurchaseId { get; private set; } = "";

    /// <summary>A ShopType.</summary>
    public int Type { get; private set; }

    public string Reward { get; private set; } = "";
    public string Reward2 { get; private set; } = "";
    public string FreeReward { get; private set; } = "";
    public string ADReward { get; private set; } = "";
    public int UnlockLevel { get; private set; }

    /// <summary>Hours.</summary>
    public int Duration { get; private set; }

    /// <summary>0 sells without end.</summary>
    public int LimitCount { get; private set; }

    /// <summary>The key of the words on the left tag; without one, those of the next column stand there.</summary>
    public string Name2 { get; private set; } = "";

    public string LeftDiscountString { get; private set; } = "";

    /// <summary>The same for the right tag.</summary>
    public string Name3 { get; private set; } = "";

    public string RightDiscountString { get; private set; } = "";

    /// <summary>What stands on the way to the offer, and in its dialog.</summary>
    public string DiscountStringEntrance { get; private set; } = "";

    public string DiscountStringPopup { get; private set; } = "";

    /// <summary>What the first purchase adds.</summary>
    public int FirstGift { get; private set; }

    public int Crystal { get; private set; }

    /// <summary>What is offered to whoever turns away: 0 a text, 1 one offer, others all.</summary>
    public int RecommendPack { get; private set; }

    public int[] PayRetain { get; private set; } = [];

    public int RewardCount => CountNumbered();

    public string GetReward(int id) => ByNumber<string>(id);

    public string GetRewardAt(int index) => ByPosition<string>(index);

    public int NameCount => CountNumbered();

    public string GetName(int id) => ByNumber<string>(id);

    public string GetNameAt(int index) => ByPosition<string>(index);
}

/// <summary>What is said to a player who turns away from a purchase.</summary>
public sealed class DRPayRetain : DataRow
{
    public string Title { get; private set; } = "";
    public string MainText { get; private set; } = "";
    public string ConfuseButton { get; private set; } = "";
    public string AgreeButton { get; private set; } = "";
    public int PictureId { get; private set; }
}

/// <summary>What a product is; the puzzle packs are shop ids, not types.</summary>
public enum ShopType
{
    special_offer = 1,
    hots_gift = 2,
    resource_gitf = 3,
    diamond_gift = 5,
    coin_gift = 6,
    subscribe_vip = 7,
    new_player_gift = 8,
    ten_prop_product = 9,
    piggy_bank = 10,
    pass = 11,
    big_flash_sale = 12,
    remove_ads_offer = 13,
    relive_gift = 16,
    lucky_spin = 18,
    daily_coin = 19,
    fortuneBoost = 24,
    new_player_gift_progression = 25,
    level_up_supply = 26,
    dodOvav_pass = 29,
    puzzle_pieces_1 = 112,
    puzzle_pieces_2 = 113,
    puzzle_pieces_3 = 114,
}
