namespace LumoGame;

/// <summary>
/// Where a day stands among the loops of four phases. Days before the first loop belong to its first phase.
/// </summary>
public readonly record struct ThemeCalendar(DateTime FirstLoopDate, DateTime Today)
{
    private const int ACTIVATE_DURATION = 3, LOOP_DURATION = 12;

    public bool HasBegun => Today >= FirstLoopDate;

    public int PhasesPassed => DaysPassed / ACTIVATE_DURATION;

    public int Loop => DaysPassed / LOOP_DURATION;

    public VibeThemeManager.GiftType Gift =>
        (VibeThemeManager.GiftType)(DaysPassed % LOOP_DURATION / ACTIVATE_DURATION);

    public DateTime PhaseEnd => FirstLoopDate.AddDays((PhasesPassed + 1) * ACTIVATE_DURATION);

    private int DaysPassed => Math.Max(0, TimeUtils.DiffNatureDays(FirstLoopDate, Today));
}
