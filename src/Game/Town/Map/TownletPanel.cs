/*
 * Opens, refreshes and closes the town's screen, and passes calls from elsewhere to the open
 * panel. OnOpen registers the panel, builds the map once, brings the data up to date, draws it,
 * and then starts either the guide or the residents' jump. OnClosed stops the routines and clears
 * their counters, and OnDisabled gives up the registration. When something above the map goes
 * away, Reveal redraws the people after a short delay.
 */
namespace LumoGame;

public sealed class TownletDialog : PanelDialog<TownletPanel>
{
    /// <summary>Has the town read and painted while the player is still at home, a little in each frame.</summary>
    public static IEnumerator<Wait> LoadAhead()
    {
        AssetUtility.LoadAhead("town/Avatar", AssetUtility.GetAsset($"DialogPanel/{nameof(TownletPanel)}"));
        yield return Wait.Frame;
        var theme = TownLetBuildingTheme.Of(TownletManager.Instance.Data?.CurrentSkin ?? 0);
        yield return Wait.Frame;
        // One sprite is prepared per frame, which spreads the cost over as many frames as the
        // theme has sprites.
        foreach (var sprite in theme.MapSprites)
        {
            App.Current.Sprites.Prepare([sprite]);
            yield return Wait.Frame;
        }
    }

    protected override void OnReveal()
    {
        base.OnReveal();
        Panel.Reveal();
    }
}

/// <summary>The town's screen. Others reach it by the static members, which do nothing while it is closed.</summary>
public sealed partial class TownletPanel : DialogPanel
{
    public const int PopSound = 2003;

    private const float RevealDelay = .1f;

    /// <summary>
    /// Set in OnOpen and cleared in OnDisabled; the static members go through IfOpen, which reads
    /// it.
    /// </summary>
    private static readonly PerGame<TownletPanel?> instance = new();

    public TownMap Map = null!;
    public TownWeekBar WeeklyTask = null!;
    public TownletNpcTalkPanel talkPanel = null!;
    public Button TaskButton = null!, themeSelectButton = null!;
    public Node Controls = null!, unClickMask = null!;

    private static TownletManager Town => TownletManager.Instance;

    private static TownletTaskManager Tasks => TownletTaskManager.Instance;

    public static void TryShwoReward(List<RewardItem> rewards, Action? done) =>
        IfOpen(panel => panel.WeeklyTask.TryShowReward(rewards, done));

    public static void TryShowTaskChange() => IfOpen(static panel => panel.WeeklyTask.TryShowTaskChangeAnima());

    public static void TryShowNpcTalk(TownletTaskData task, Action? closed) => IfOpen(panel =>
    {
        // Puts the reward tips and their mask away before the talk opens.
        panel.WeeklyTask.OnClickTopRewardMask();
        panel.talkPanel.Open(new TownletNpcTalkPanelData(task, closed));
    });

    public override void OnOpen(object? userData)
    {
        instance.Value = this;
        EventManager.Instance.AddEventListener(Constant.Event.TryCloseDialog, OnFormClosing);
        // No houses yet means a first opening. SetUp adds click handlers, and running it again
        // would make each tap act twice.
        if (Map.Buildings.Count == 0) SetUp();
        BringUpToDate();
        var skin = Town.Data?.CurrentSkin ?? 0;
        ShowMap(skin);
        WeeklyTask.UpdateWeeklyTaskView();
        GameEntry.UI.CloseUIForm(UIFormType.NewUserGuideUI);
        if (!TryBeginGuide()) Run(JumpShowAllNPC());
        UIManager.RefreshTownletEntry();
        TownletManager.EntnterTownlet();
        PlaySound(skin);
    }

    public override void OnTurned() => WeeklyTask.UpdateWeeklyTaskView();

    public override void OnClosed()
    {
        StopRoutines();
        // A routine stopped halfway doesn't reach the line that gives its hold back. Left above 0,
        // blocks would keep the mask up at the next opening, and changes would keep the people
        // from being rebuilt.
        blocks = 0;
        changes = 0;
        unClickMask.Active = false;
        mapGuideObj.Node.Active = false;
        talkPanel.Node.Active = false;
        // A chest that is due waits to be seen at the next opening.
        WeeklyTask.Node.KillTweens();
        NewPlayerGuideUI.CloseTownletGuide();
        if (TownletEntry.Instance is { } entry) entry.RefreshAfterWindowClosed();
    }

    /// <summary>What lay over the map has gone, and may have changed the tasks.</summary>
    public void Reveal()
    {
        After(RevealDelay, () =>
        {
            // Asked after the delay, since a jump or a guide may have begun by then. A running
            // change rebuilds the people itself when it ends.
            if (changes == 0 && blocks == 0 && !NewPlayerGuideUI.IsShowing) UpdateNPC();
        });
        UIManager.RefreshTownletEntry();
    }

    protected override void OnDisabled()
    {
        // If another panel has registered since, its entry must stay.
        if (instance.Value != this) return;
        instance.Value = null;
        EventManager.Instance.RemoveEventListener(Constant.Event.TryCloseDialog, OnFormClosing);
    }

    private static void IfOpen(Action<TownletPanel> act)
    {
        // The reference can outlast the panel's node, so being set is not enough.
        if (instance.Value is { } panel && panel.Alive()) act(panel);
    }

    /// <summary>
    /// Must run before the map is drawn, which reads the skin and the tasks. The loop ends when the
    /// manager names no further house, so it relies on UnlockBuilding to take each one off.
    /// </summary>
    private static void BringUpToDate()
    {
        Town.TryInit();
        Tasks.TryForceRefreshTasks();
        Tasks.FitWaitingTasks();
        Town.CheckSkinUnlock();
        while (Town.TryGetUnLockBuildings(out int opened)) Town.UnlockBuilding(opened);
    }

    private void ShowMap(int skin)
    {
        Map.ShowTheme(skin);
        HideSkinAreas();
        WeeklyTask.OnClickTopRewardMask();
        // People come before SetMapPosition, which centres on their average place, and so does the
        // fitting, which sets the map's size for the scroll.
        UpdateNPC();
        FitMapToViewport();
        SetMapPosition();
        Map.trafficView.Clear();
        Map.trafficView.ForceSimulate(randomStart: true);
    }

    private static void PlaySound(int skin)
    {
        var album = DecorationManager.Instance;
        if (album.IsDecorationUnLock() && album.TryGetVolumeIdByTownletSkinId(skin, out var volume))
            album.PlayVolumeSound(volume);
    }

    private void SetUp()
    {
        Map.Build();
        // The rows are parsed once; UpdateNPC later asks the task manager where each of these
        // people is.
        npcs = [.. GameEntry.DataTable.Rows<DRTownCharacter>()
            .Select(static row => TownletNPC.Parse(row.Id, row.Location, row.ForceLocation))];
        nevigation.scrollRect!.Moved.Add(_ => UpdateHints());
        RedHint.Bind(target => ScrollTo(target, ScrollTime));
        YellowHint.Bind(target => ScrollTo(target, ScrollTime));
        TaskButton.Clicked.Add(OnClickTaskEntry);
        themeSelectButton.Clicked.Add(OnClickTownletThemeSelect);
        mapGuideObj.Clicked.Add(OnClickNewPlayerMapGuide);
    }

    /// <summary>
    /// Without task data, or with tasks switched off, the button leads to the coming-soon dialog.
    /// </summary>
    private static void OnClickTaskEntry() => GameEntry.UI.OpenUIForm(
        Tasks is { IsEnable: true, Data: not null }
            ? UIFormType.TownletTaskDialog
            : UIFormType.TownletComingSoonDialog);

    // The talk lies in this panel, but is closed like a form of its own.
    private void OnFormClosing(object?[]? args)
    {
        // The event reports other forms too, and may come without arguments; those calls, and one
        // for a talk that is already shut, change nothing here.
        if (args is not [UIFormType.TownletNpcTalkDialog, ..] || !talkPanel.Node.Active) return;
        talkPanel.Node.Active = false;
        // No dialog was closed, so the catch-up that OnReveal would bring is started by hand.
        Reveal();
    }
}
