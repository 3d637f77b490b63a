/*
 * Ties the story directory to its tab in the hub: opening it stores that it has been seen, and
 * joining the home screen keeps the red dot current and has the directory read ahead.
 */
namespace LumoGame;

public sealed class StoryTab()
    : HubTab(MainPageUI.BottomIconIndex.Story, UIFormType.StoryCharacterDirSystemUI), IHomeFeature
{
    private const string SeenKey = "storiesRedPoint";
    private const int HomeSource = 1;
    private const float RestTime = 2;

    public override bool HasRedHint => PrefsUtils.GetInt(SeenKey) == 0;

    /// <summary>Puts the tab's red dot out for good.</summary>
    public static void MarkSeen()
    {
        // Stored before the event goes out, because the listener in Join reads HasRedHint again.
        PrefsUtils.SetInt(SeenKey, 1);
        EventManager.Instance.NotifyEvent(Constant.Event.RefreshRedDot);
    }

    public override void Open()
    {
        MarkSeen();
        GameEntry.UI.OpenUIForm(UIFormType.StoryCharacterDirSystemUI, new StoryDirSystemUI.Data(HomeSource));
        TLog.catalog_entrance_click();
    }

    public void Join(HomeHooks home)
    {
        home.Listen(Constant.Event.RefreshRedDot, () => home.Hub.SetBottomRedHint(Index, Exists && HasRedHint));
        // Reading ahead starts two seconds after the hub opens, and only where PaintsAhead allows
        // it.
        home.Opened.Add(() => home.Hub.After(RestTime, () =>
        {
            if (App.Current.Sprites.PaintsAhead) home.Hub.Run(StoryDirSystemUI.LoadAhead());
        }));
    }
}
