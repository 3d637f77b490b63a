/*
 * Compares the player's level and active days with what the puzzle asks for, and shows both as
 * rows. Level and Day are capped at their targets, so equality means reached, and the texts never
 * show more than the target.
 */
namespace LumoGame;

/// <summary>The two conditions for the puzzle, each ticked when it is met.</summary>
public sealed class PhotoPuzzleComingSoon : Component
{
    private const int FirstLevel = PhotoPuzzleManager.ACTIVITY_START_LEVEL + 1;
    private const int FirstDay = PhotoPuzzleManager.ACTIVITY_ACTIVITY_DAY;
    private const float UnmetAlpha = .6f;
    private const string TextLevel = "31032", TextDay = "31033";

    public Label TXT_ReachLevel = null!, TXT_LoginDays = null!;
    public Image IMG_ReachLevelBg = null!, IMG_LoginDaysBg = null!;
    public Node IMG_ReachLevelFinish = null!, IMG_LoginDaysFinish = null!;

    public static bool AreMet => Level == FirstLevel && Day == FirstDay;

    /// <summary>
    /// If the target were 21, a player at level 35 would count as 21 and pass, and one at 20 would
    /// not. Without the cap, the equality tests would fail for everyone beyond the target.
    /// </summary>
    private static int Level => Math.Min(PuzzleMatchManager.CurrentLevel, FirstLevel);

    private static int Day => Math.Min(ProxyManager.userProxy.UserActiveDay, FirstDay);

    public void Refresh()
    {
        TXT_ReachLevel.Text = TextLevel.ToLocalizedString(Level, FirstLevel);
        TXT_LoginDays.Text = TextDay.ToLocalizedString(Day, FirstDay);
        Mark(IMG_ReachLevelBg, IMG_ReachLevelFinish, Level == FirstLevel);
        Mark(IMG_LoginDaysBg, IMG_LoginDaysFinish, Day == FirstDay);
    }

    private static void Mark(Image row, Node tick, bool met)
    {
        row.Alpha = met ? 1 : UnmetAlpha;
        tick.Active = met;
    }
}
