/*
 * Gives notices and veils short names through the Act attribute, with methods that pass their
 * argument on to UIManager or open the form themselves.
 */
namespace LumoGame;

/// <summary>Opens the notices and veils that many features share.</summary>
internal static class NoticeActs
{
    [Act("toast", "shows the text of that key")]
    private static void Toast(string key) => UIManager.ToastLocalized(key);

    [Act("veil", "covers the screen while something loads")]
    private static void Veil(float seconds) => UIManager.ShowLoading(dog: true, seconds);

    [Act("block", "keeps taps and dialogs away")]
    private static void Block(float seconds)
    {
        // Two forms open for the same time, one against taps and one against exclusive dialogs.
        // With zero seconds the second sets no timer and stays until it is closed.
        UIManager.BlockUser(seconds);
        UIManager.BlockUserAndDialog(seconds, null, null);
    }

    [Act("introduce", "announces a feature")]
    private static void Introduce(ActivityIntroduceDialog.ActivityIntroduceEnum feature) =>
        GameEntry.UI.OpenUIForm(UIFormType.ActivityIntroduceDialog, new ActivityIntroduceDialog.DialogData(feature));

    [Act("download", "shows the bar of a pack update in place of the launch page")]
    private static void Download(float share)
    {
        // This has to come first, or it would close the new bar as well.
        GameEntry.UI.CloseAllLoadedUIForms();
        DownloadBundleUI.Show().UpdateProgress(share);
    }

    [Act("load-failure", "tells that a file could not be read")]
    private static void LoadFailure() => LoadFailures.Tell(static () => { }, optional: true);
}
