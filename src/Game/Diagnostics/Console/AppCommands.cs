/*
 * Offers commands for speed, forms, assets and stored data, each found by the word in its mark.
 * CommandLine runs them and shows a returned text as a toast, so a null answer, as from a form
 * that opened, stays silent.
 */
using static LumoGame.DebugDialog;

namespace LumoGame;

/// <summary>What the console can do to the program as a whole.</summary>
internal static class AppCommands
{
    private const int FastSpeed = 5, Fastest = 20;
    /// <summary>
    /// Within .03 of 1 counts as normal: at 1.02 the fast command gives 5, at 0.5 or 5 it goes back
    /// to 1.
    /// </summary>
    private const float NearlyNormal = .03f;

    private static Clock Clock => App.Current.Clock;

    [Command("fast", "Speed ×5 / ×1", AppGroup)]
    private static string ModifyTimeScale() =>
        ChangeTimeScale(MathF.Abs(Clock.Scale - 1) <= NearlyNormal ? FastSpeed : 1);

    /// <summary>
    /// The answer shows the speed after clamping: 50 gives ×20, -3 gives ×0.
    /// </summary>
    [Command("speed", "Set speed", AppGroup)]
    private static string ChangeTimeScale(int rate) => $"Speed ×{Clock.Scale = Math.Clamp(rate, 0, Fastest)}";

    [Command("open", "Open a form", AppGroup, Closes = true)]
    private static string? OpenDialog(UIFormType form) =>
        !Enum.IsDefined(form) ? $"There is no form {form}"
        : GameEntry.UI.OpenUIForm(form) is null ? $"{form} waits, or is refused"
        : null;

    [Command("checkassets", "Check assets", AppGroup)]
    private static string OnClickTestAllAssetBundle()
    {
        var verdict = AssetCheck.Run();
        Log.Info(verdict);
        return verdict;
    }

    // The local server's accounts stay, as a real server's would; a bound one gets the newest progress first.
    [Command("wipe", "Wipe all data", AppGroup, Closes = true, Deletes = true)]
    private static void ClearCacheData() =>
        UserLoginEngine.Instance.UploadLocalData("Wipe", static () => GameStart.StartAfresh());

    [Command("store", "Store key:value", AdvanceGroup)]
    private static void StoreText(string keyAndValue)
    {
        // Only the first colon parts key from value, so a:b:c stores b:c under a.
        if (keyAndValue.Split(':', 2) is not [var key, var value]) throw new FormatException("Write key:value");
        PrefsUtils.SetString(key, value);
    }
}
