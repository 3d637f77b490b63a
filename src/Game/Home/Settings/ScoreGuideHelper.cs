/*
 * Opens the store's page the first time it is called, and on later calls only runs the caller's
 * action.
 */
namespace LumoGame;

/// <summary>Leads to the store's page, once.</summary>
[StandsReady]
public static class ScoreGuideHelper
{
    private const string ShownKey = "SGH_PrefsKey-Timestamp";

    public static void Show(Action? closeAction = null)
    {
        DebugLogUtils.Log("ScoreGuideHelper Show");
        if (GameEntry.Setting.GetBool(ShownKey))
        {
            DebugLogUtils.Log("ScoreGuideHelper has displayed so return.");
            closeAction?.Invoke();
            return;
        }
        DebugLogUtils.Log("ScoreGuideHelper do display score guide dialog.");
        // Set before the jump, so the one chance is used up even if the player turns back at once.
        GameEntry.Setting.SetBool(ShownKey, true);
        NativeSample.JumpToGPStore();
        TLog.Record("path_ratings", new() { ["popup_show"] = "show" });
    }
}
