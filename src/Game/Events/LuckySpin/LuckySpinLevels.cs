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

    public bool Introduce(int milestone, Action answered)
    {
        if (milestone != LevelRewardProcessManager.LuckySpinFeature) return false;
        Spin.OpenUI(SpinSource.Milestone, answered);
        return true;
    }
}
