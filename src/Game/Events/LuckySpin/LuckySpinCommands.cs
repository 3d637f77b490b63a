/*
 * Debug shortcuts that use up or give back the day's spins through the manager.
 */
namespace LumoGame;

internal static class LuckySpinCommands
{
    private static LuckySpinManager Spin => LuckySpinManager.Instance;

    [SituationWord("spun", "has turned the wheel so often today; from the fifth time on, the great one")]
    private static void Spun(int times)
    {
        // GetSpinIndex stops at four, so six times means four here and great ranks 0 and 1 below.
        Spin.GetSpinIndex(times);
        for (var rank = 0; rank < times - LuckySpinManager.Normal_Max; rank++) Spin.GetProSpinIndex(rank);
    }

    [Command("spin-restart", "Restart the wheel", DebugDialog.ActivityGroup)]
    private static void Restart()
    {
        Spin.FirstPlaySpin = false;
        Spin.Restart();
    }
}
