namespace LumoGame;

/// <summary>A milestone opens the wheel, and later wins note when it has not offered itself today.</summary>
public sealed class LuckySpinLevels : ILevelEvent
{
    private static LuckySpinManager Spin => LuckySpinManager.Instance;

    public GainShow? BookWin(WonLevel win)
    {
        if (Spin.NeedAutoOpen) Spin.AutoShowSpinDialogWhenToHome = true;
        return null;
    }

    public void Introduce(int opened)
    {
        if (opened == LevelRewardProcessManager.LuckySpinFeature) Spin.OpenUI(SpinSource.Milestone);
    }
}
