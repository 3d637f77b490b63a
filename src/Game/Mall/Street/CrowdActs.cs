/*
 * Advances the mall's crowd by many thirtieth-second ticks within one call, so the shoppers still
 * pass through the steps between.
 */
namespace LumoGame;

internal static class CrowdActs
{
    private const float Step = 1 / 30f;

    private static DodOvavPanel Page => GameEntry.UI.GetForms<DodOvavDialog>().Single().Panel;

    [Act("mall-crowd", "the shoppers of the open mall walk on for so many seconds at once")]
    private static void WalkOn(int seconds)
    {
        for (var time = 0f; time < seconds; time += Step) Page.AmbientController.Tick(Step);
    }
}
