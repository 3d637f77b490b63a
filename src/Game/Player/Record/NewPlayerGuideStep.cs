/*
 * Names the steps that are packed into one number, UserModel.newUserGuideStatus, as multiples of a
 * guide's Dimen value. Completed (6), BoardBoosterUnlockCompleted (200) and AmorelSeasonBeatLevel
 * (20,000) together make 20,206. A step's multiplier must stay below 10, or it spills into the
 * next guide's place; the first place alone has room for 0 to 99.
 */
namespace LumoGame;

/// <summary>
/// The steps of the guides. Each guide owns the decimal place between two neighbouring <c>Dimen</c> values.
/// </summary>
public static class NewPlayerGuideStep
{
    public const int Dimen1 = 1, Dimen2 = 100, Dimen3 = 1_000, Dimen4 = 10_000, Dimen5 = 100_000;
    /// <summary>
    /// An int ends at 2,147,483,647, so the place of Dimen9 can hold no digit above 2.
    /// </summary>
    public const int Dimen6 = 1_000_000, Dimen7 = 10_000_000, Dimen8 = 100_000_000, Dimen9 = 1_000_000_000;

    public const int TastBtnClick = 0, TaskItemClick = 1, MatchGameEntry1 = 2, MatchGameEntry2 = 3, TaskBtnClick2 = 4,
        TaskItemClick2 = 5, Completed = 6;

    public const int BoardBoosterUnlockNotMeet = 0, BoardBoosterUnlock = Dimen2,
        BoardBoosterUnlockCompleted = 2 * Dimen2;

    public const int TownletGuideEntry = 3 * Dimen3, TownletGuideMap = 4 * Dimen3, TownletGuideTaskAvatar = 5 * Dimen3,
        TownletGuideTaskTips = 6 * Dimen3, TownletGuideWeekltTask = 7 * Dimen3;

    public const int AmorelSeasonStart = 0, AmorelSeasonFirstReward = Dimen4, AmorelSeasonBeatLevel = 2 * Dimen4,
        AmorelSeasonClickVip = 3 * Dimen4, AmorelSeasonCompleted = 4 * Dimen4;

    public const int WinStreakStartGuide = 0, WinStreakStartGuideBox = Dimen5, WinStreakStartGuideMoveBox = 2 * Dimen5,
        ConsecutiveSuccessStartCompleted = 3 * Dimen5;

    /// <summary>
    /// A first step of 0 can't be told from a guide that has not begun.
    /// </summary>
    public const int ThirtyDaySignFirstReward = 0, ThirtyDaySignClose = Dimen6, ThirtyDaySignEntryGuide = 2 * Dimen6;

    public const int Wardro1 = 0, Wardro2 = Dimen7, Wardro3 = 2 * Dimen7, Wardro4 = 3 * Dimen7, Wardro5 = 4 * Dimen7;

    public const int CollectTile = 0, DailyTaskGuide = 0;
}
