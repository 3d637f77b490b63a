namespace LumoGame;

/// <summary>Each day has pots of its own, and may be the one on which the rush unlocks.</summary>
public sealed class RushDays() : EachDay(CoinRushManager.DayKey)
{
    private static CoinRushManager Rush => CoinRushManager.Instance;

    public override IReadOnlyList<UIFormType> Pages { get; } = [UIFormType.CoinRushStartDialog];

    public override void BeginDay() => Rush.CheckEnable();

    protected override void BeginAnew() => Rush.RefillPots();
}
