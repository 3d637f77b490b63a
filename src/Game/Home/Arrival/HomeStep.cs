namespace LumoGame;

/// <summary>
/// The order in which the player meets what waits at home. Up to <see cref="AlbumHint"/> it is her own: what she has
/// won and what has changed. The rest are offers, invitations and lessons, which may wait for the next coming home.
/// </summary>
public enum HomeStep
{
    RefusedProgress,
    SpecialCustomers,
    Origin,
    Novelties,
    FirstInterstitial,
    DailyLogin,
    CoinRushUnlock,
    BoostOrBankTurn,
    OwedThemeGift,
    PassReminder,
    OwedTreasure,
    CollectEntry,
    CollectNewTurn,
    CollectOver,
    WinStreakPreview,
    WinStreakCycle,
    Rotation,
    PhotoPuzzle,
    WeeklyHint,
    CollectOwedRewards,
    OwedSpins,
    LightBallOpened,
    PassSeason,
    TaskGuide,
    RoomEndsGuide,
    TestButton,
    AlbumHint,

    ThemeGifts,
    NewPlayerGift,
    FortuneBoost,
    TreasureOfTheDay,
    TreasureAfterLevel,
    RemoveAdsOffer,
    LightBallFirstSight,
    CoinRushInvitation,
    GiftPacks,
    CoinRushAfterGems,
    WinStreakGuide,
    CollectGuide,
    TownGuide,
    MallGuide,
    WeeklyFirstSight,
}
