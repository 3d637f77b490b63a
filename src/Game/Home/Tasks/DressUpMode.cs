/*
 * Swaps the hub's main panels for the dress-up panels and lists one character's unlocked tasks at
 * a time. Enter collects the characters and has the hub slide its panels out; then ShowDressUpUI
 * slides these in and ShowCharacter ends in SelectTabBarIndex, which moves the camera and fills
 * the bubbles. Leave plays the slide-out, and its completion brings the main panels back. The flag
 * sliding covers both changes and, with IsOn and Road.IsBusy, turns away an Enter or Leave that
 * comes too early.
 */
using static LumoGame.DressUpManager.ChangeSectionType;

namespace LumoGame;

/// <summary>
/// The hub's other face: the finished tasks stand over the scene as bubbles, and their looks can be chosen again.
/// </summary>
public sealed class DressUpMode : Component
{
    private const string SlideIn = "In", SlideOut = "Out", TextNothingDone = "30125";
    private const int TapSound = 2003;

    public Button BackToMainBtn = null!, LockedPanel = null!, reselectArea = null!;
    public Node bottomdress = null!, UnlockArea = null!;
    public HomeTabBarBtn[] TabBarList = [];
    public HomeTaskCell HomeTaskCell = null!;

    /// <summary>The one whose tasks are listed, and the next in turn.</summary>
    public Image[] reselectCharacters = [];

    private readonly SlotList<HomeTaskCell> bubbles = new();
    private List<int> characters = [];
    private int CurReselectCharacIndex;
    /// <summary>
    /// Start of the time still to be reported for the selected tab; each report starts it anew.
    /// </summary>
    private long TabShowTimeStamp;

    /// <summary>The panels are on their way in or out.</summary>
    private bool sliding;

    public bool IsOn { get; private set; }

    public int TabBarSelectIndex { get; private set; }

    public IEnumerable<HomeTaskCell> Bubbles => bubbles;

    private TaskRoad Road => Node.FindUp<TaskRoad>()!;

    /// <summary>
    /// Valid only after Enter has filled the list, which is empty before.
    /// </summary>
    private int CharacterId => characters[CurReselectCharacIndex];

    /// <summary>
    /// Turns the mode off at once, with no slide-out, no report of the tab's time and no call to
    /// bring the main panels back.
    /// </summary>
    public void Reset()
    {
        IsOn = false;
        sliding = false;
        Node.Active = false;
    }

    public void Enter()
    {
        if (IsOn || sliding || Road.IsBusy) return;
        var tasks = DressUpManager.Instance;
        // Guests count as well, once something has been done for them; those of past chapters have left.
        int[] dressed =
            [.. Enum.GetValues<ChangeSectionType>().SelectMany(section => tasks.GetUnlockedTaskList(section))
            .Select(static entry => entry.CharacterID).Where(static id => DressUpHelper.FindCharacter(id).Alive())];
        // Union drops duplicates and keeps the chapter's own characters in front.
        characters = [.. tasks.CurrentConfigModel.CharacterIDs.Union(dressed)];
        // Starts with the first character that has something done. Chapter characters [3, 5] and
        // dressed [7, 5] give [3, 5, 7] and index 1; if none matches, the -1 of FindIndex becomes
        // 0.
        CurReselectCharacIndex = Math.Max(0, characters.FindIndex(dressed.Contains));
        IsOn = true;
        sliding = true;
        TabBarSelectIndex = 0;
        TabShowTimeStamp = TimeUtils.GetTimeStamp(false);
        Road.Hub.ShowMainUI(false, true, () =>
        {
            sliding = false;
            // Reset may have ended the mode while the main panels were still sliding out.
            if (IsOn) ShowDressUpUI(true);
        });
    }

    public void Leave()
    {
        if (!IsOn || sliding || Road.IsBusy) return;
        // Must come before IsOn is cleared, as the report does nothing once the mode is off.
        RecordTabBarShowTime();
        IsOn = false;
        sliding = true;
        Road.ShowAllChara();
        Road.ResetViewPort();
        bubbles.SetCount(0);
        Get<Animator>()!.Play(SlideOut);
    }

    /// <summary>
    /// Leaves IsOn alone, so the panels can be hidden and shown again within the mode. Each showing
    /// plays the slide-in and lists the character afresh.
    /// </summary>
    public void ShowDressUpUI(bool show)
    {
        Node.Active = show;
        EventManager.Instance.NotifyEvent(Constant.Event.UpdateCatState, !show);
        if (!show) return;
        Get<Animator>()!.Play(SlideIn);
        ShowCharacter();
    }

    public void SelectTabBarIndex(int index)
    {
        if (!IsOn) return;
        // Reported before the index changes, since the report goes by the old tab. Choosing the
        // same tab again lets its time run on.
        if (index != TabBarSelectIndex) RecordTabBarShowTime();
        TabBarSelectIndex = index;
        var person = Road.IsHuman;
        foreach (var (place, tab) in TabBarList.Index()) tab.Selected(place == index, person);
        TaskRoad.MoveCamera(!person ? CameraViewPortType.CameraViewPortRoom
            : index == 0 ? CameraViewPortType.CameraViewPortTypeDressUp
            : CameraViewPortType.CameraViewPortTypeMakeUp);
        RefreshTaskList(TasksOfTab(index));
        EventManager.Instance.NotifyEvent(Constant.Event.SwitchTabBarIndex, index);
    }

    /// <summary>The dog may do something else while it waits.</summary>
    public void CheckUpdateRandomAnim()
    {
        if (Road.Character is ZoviSkinManager dog) dog.CheckChangeRamdomAnim();
    }

    public void OnReselectSwitchCharacter()
    {
        if (!IsOn) return;
        // Wraps round: with three characters, index 2 is followed by (2 + 1) % 3 = 0.
        CurReselectCharacIndex = (CurReselectCharacIndex + 1) % characters.Count;
        ShowCharacter();
    }

    protected override void OnCreated()
    {
        bubbles.Init(HomeTaskCell, UnlockArea);
        BackToMainBtn.Clicked.Add(Leave);
        reselectArea.Clicked.Add(OnReselectSwitchCharacter);
        LockedPanel.Clicked.Add(static () => UIManager.ToastLocalized(TextNothingDone));
        foreach (var (index, tab) in TabBarList.Index()) tab.Get<Button>()!.Clicked.Add(() => SelectTabBarIndex(index));
        Get<Animator>()!.Completed += clip =>
        {
            // The slide-in completes here too and must not end the mode. After the slide-out,
            // sliding stays set until the main panels are back.
            if (clip != SlideOut) return;
            ShowDressUpUI(false);
            Road.Hub.ShowMainUI(true, true, () => sliding = false);
        };
    }

    private void ShowCharacter()
    {
        Road.ShowAllChara();
        Road.UpdateCurrentMixSkinManager(CharacterId);
        reselectArea.Node.Active = characters.Count > 1;
        // The pictures start at the current character and wrap round: with characters [4, 9] and
        // index 1 they show 9, then 4.
        foreach (var (turn, avatar) in reselectCharacters.Index())
            avatar.Sprite = LookPictures.Avatar(characters[(CurReselectCharacIndex + turn) % characters.Count]);
        bottomdress.Active = Road.IsHuman || TasksOfTab(1).Count > 0;
        var other = 1 - TabBarSelectIndex;
        // Leaves an empty tab if the other has tasks. If both are empty, tab 0 is chosen: from tab
        // 1 it turns back, from tab 0 it stays.
        var turns = TasksOfTab(TabBarSelectIndex).Count == 0 && (TasksOfTab(other).Count > 0 || other == 0);
        SelectTabBarIndex(turns ? other : TabBarSelectIndex);
    }

    private List<DressUpSectionModel> TasksOfTab(int index)
    {
        // The same two tabs mean dress and make-up for a person, room and furniture otherwise.
        var (first, second) = Road.IsHuman
            ? (ChangeSectionTypeDressUp, ChangeSectionTypeMakeUp)
            : (ChangeSectionTypeRoom, ChangeSectionTypeFurniture);
        return DressUpManager.Instance.GetUnlockedTaskList(index == 0 ? first : second, CharacterId);
    }

    private void RefreshTaskList(List<DressUpSectionModel> done)
    {
        const float Stagger = .05f;
        LockedPanel.Node.Active = done.Count == 0;
        bubbles.SetCount(done.Count);
        foreach (var (index, bubble) in bubbles.Index())
        {
            bubble.RefreshUI(done[index]);
            // Needs the position that RefreshUI has just set, and compares only with earlier
            // bubbles, which are already in their final places.
            bubble.KeepClearOf(bubbles.Take(index));
            bubble.ClickAction = ChooseAgain;
            // Each bubble waits .05 longer than the one before, so the third comes .1 after the
            // first.
            bubble.Node.PopIn(TaskRoad.CameraTime / 2 + index * Stagger);
        }
    }

    private void ChooseAgain(DressUpSectionModel entry)
    {
        GameEntry.Sound.PlaySound(TapSound);
        if (entry.Section == ChangeSectionTypeDressUp) TLog.clothing_page_dress_click($"{entry.task.Type}");
        else TLog.makeup_page_makeup_click($"{entry.task.Type}");
        Road.OfferLooks(entry, again: true);
    }

    public void RecordTabBarShowTime()
    {
        if (!IsOn) return;
        if (TabBarSelectIndex == 0) TLog.clothing_page_show(TabShowTimeStamp);
        else TLog.makeup_page_show(TabShowTimeStamp);
        TabShowTimeStamp = TimeUtils.GetTimeStamp(false);
    }
}
