namespace LumoGame;

/// <summary>Tells that a download has failed.</summary>
public static class NetworkErrorUI
{
    public static void Show(Action again, Action goOn) =>
        UICommonDialog.Ask(CommonDialogData.Create(LaunchTexts.Get("noDownload"), LaunchTexts.Get("again"), again,
            LaunchTexts.Get("later"), goOn));
}

/// <summary>Tells that there is a newer game; the old one goes on after either answer.</summary>
public static class NewVersionDialog
{
    private const string keyLastClickCancelTimeStamp = "kLastClickCancelTimeStamp";

    public static void Show(Action hidden)
    {
        UICommonDialog.Ask(CommonDialogData.Create(LaunchTexts.Get("newVersion"), LaunchTexts.Get("update"), Update,
            LaunchTexts.Get("later"), Later));

        void Update()
        {
            NativeSample.JumpToGPStore();
            hidden();
        }

        void Later()
        {
            PrefsUtils.SetLong(keyLastClickCancelTimeStamp, TimeUtils.ConvertDateTimeLong(TimeUtils.GetToday()));
            hidden();
        }
    }
}
