using Tab = LumoGame.MainPageUI.BottomIconIndex;

namespace LumoGame;

/// <summary>
/// The bottom bar. A tap only asks for a page; the chosen tab follows the page that is really on top.
/// </summary>
public sealed partial class HubTabs : Component
{
    private const string TextComingSoon = "530100";
    private const int TabSound = 2003;

    public HubTabButton[] BottomBtns = [];
    public Node BottomFingerAnima = null!;

    private readonly IReadOnlyList<HubTab> pages = PlugIns.Make<HubTab>();
    private Action? AfterClickAnyPageOnce;
    private bool panelsShown = true;

    public Tab Current { get; private set; } = Tab.Home;

    /// <summary>Differs from the current tab while a page is on its way.</summary>
    public Tab Requested { get; private set; } = Tab.Home;

    /// <summary>The hub itself is seen: no page, no level, and its panels are there.</summary>
    public bool IsHomeActive =>
        panelsShown && (Current, Requested) is (Tab.Home, Tab.Home) && !TileEntryManager.InTileGame;

    public bool TakesTaps { get => Get<Canvas>()!.TakesTaps; set => Get<Canvas>()!.TakesTaps = value; }

    public HubTabButton this[Tab tab] => BottomBtns[(int)tab];

    private bool Answers => TakesTaps && UIManager.NoActivityProcess();

    /// <summary>Draws the bar so many orders above the hub. True when the tab has changed.</summary>
    public bool Select(Tab tab, int order)
    {
        var depth = Get<UIDepth>()!;
        depth.order = tab == Tab.Home ? 1 : order;
        depth.Refresh();
        var changed = tab != Current;
        var news = changed || tab != Requested;
        Current = Requested = tab;
        if (changed) PlayTransition();
        if (news) TellPages();
        return changed;
    }

    public void Click(Tab tab) => Click(tab, static page => page.Open());

    /// <summary>Goes to a tab, whose page opens in another way than usual.</summary>
    public void Click(Tab tab, Action<HubTab> open)
    {
        if (!Answers) return;
        if (tab == Tab.Home) GoHome();
        else if (PageOf(tab) is not { Exists: true } page) Refuse(tab);
        else if (tab != Current) GoTo(page, open);
    }

    /// <summary>Also while the player can't tap the bar.</summary>
    public void GoHome()
    {
        if (Current != Tab.Home) GameEntry.Sound.PlaySound(TabSound);
        Select(Tab.Home, 1);
        CloseAllPages();
        // What floats over the bar comes only when no page is left.
        TellPages();
    }

    public void CloseAllPages()
    {
        foreach (var page in pages) page.Close();
    }

    /// <summary>Gives up a request that no page has answered.</summary>
    public void DropRequest()
    {
        Requested = Current;
        UIManager.CheckMainMenu();
        TellPages();
    }

    public void OnPanelsShown(bool shown)
    {
        panelsShown = shown;
        foreach (var tab in Enum.GetValues<Tab>())
            this[tab].Lock.Active = tab != Tab.Home && PageOf(tab) is not { Exists: true };
        foreach (var page in pages.Where(page => page is { Exists: true, HasRedHint: true }))
            this[page.Index].RedHint.Active = true;
        TellPages();
    }

    /// <summary>Points at a tab until any is tapped.</summary>
    public void ShowFinger(Tab tab, Action? afterwards)
    {
        fingerAt = tab;
        BottomFingerAnima.Active = true;
        Arrange();
        AfterClickAnyPageOnce += () =>
        {
            BottomFingerAnima.Active = false;
            afterwards?.Invoke();
        };
    }

    public void ClickAnyBottonPage()
    {
        var once = AfterClickAnyPageOnce;
        AfterClickAnyPageOnce = null;
        once?.Invoke();
    }

    protected override void OnCreated()
    {
        foreach (var tab in Enum.GetValues<Tab>())
        {
            this[tab].Button.Clicked.Add(() => Click(tab));
            this[tab].Button.Clicked.Add(ClickAnyBottonPage);
        }
        // Most pages have no button of their own that closes them.
        var (home, back) = (this[Tab.Home], this[Tab.Home].Node.Add<BackKey>());
        back.IsLastResort = true;
        back.Instead = () =>
        {
            if (Current != Tab.Home) home.Button.Click();
        };
    }

    private void GoTo(HubTab page, Action<HubTab> open)
    {
        Requested = page.Index;
        TellPages();
        WaitingForms.KeepForHome();
        CloseAllPages();
        open(page);
        // A page opens inside the call, so a request that still stands will never be answered.
        if (Requested != Current) DropRequest();
    }

    private void Refuse(Tab tab)
    {
        this[tab].RattleLock();
        UIManager.ToastLocalized(TextComingSoon);
    }

    private HubTab? PageOf(Tab tab) => pages.FirstOrDefault(page => page.Index == tab);

    private void TellPages()
    {
        foreach (var page in pages) page.OnBarChanged(this);
    }
}
