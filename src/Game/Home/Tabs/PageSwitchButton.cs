/*
 * Opens and closes a group of forms as one page and holds the button's shown state. ShowPage and
 * HidePage send the forms of PageUI and extraUI through Display, which calls the handlers
 * registered for a form or else opens or closes it through GameEntry.UI, then sets IsShow; after
 * that ShowOrHideEvent is raised. Neither touches the picture or label: these follow IsShow when
 * DoSelectedEffect runs, as it does in SetShowStatusWithoutAnyEvent.
 */
namespace LumoGame;

/// <summary>A button that stands for a page: some forms that open and close together.</summary>
[StandsReady]
public sealed class PageSwitchButton : Component
{
    public enum PageType { Undefine, Story, Home, Wardrobe }

    /// <summary>Handed on to whoever shows or hides a form in the button's place.</summary>
    public readonly record struct UserData(int ID, object? Data, bool SendInShow = false, int Priority = 0)
    {
        public const int ID_StoryCharacterDirSystemUISource = 0, ID_StoryDirSystemUISource = 1;
    }

    public delegate void DisplayEvent(UIFormType form, UserData[] data);

    private sealed record CustomDisplayEvent(UIFormType Form, bool CallOnShow, DisplayEvent Action, bool RemoveOnCall);

    public UIFormType[] PageUI = [];
    public PageType Type;
    public bool StartDefaultPage, DelayShowEvent;
    public Node? DefaultImagePosition, SelectedImagePosition, Icon;
    public Image? SelectedImage;
    public Label? SelectedText;
    public string TextID = "";

    private readonly List<CustomDisplayEvent> handlers = [];
    private readonly List<UIFormType> extraUI = [];

    public event Action<bool>? ChangeDefaultPageEvent, ShowOrHideEvent;

    public UserData[] DefaultUserData { get; set; } = [];

    public bool IsShow { get; private set; }

    public bool DefaultPage
    {
        get;
        set
        {
            field = value;
            ChangeDefaultPageEvent?.Invoke(value);
        }
    }

    public Button PageButton => Get<Button>()!;

    public IReadOnlyList<UIFormType> ExtraUIGroup => extraUI;

    /// <summary>
    /// A page without forms keeps its state and raises no event, though a story page is still
    /// marked as seen. HidePage has no such exit: it sets IsShow to false and raises the event even
    /// with no forms.
    /// </summary>
    public bool ShowPage(params UserData[] userDatas)
    {
        if (Type == PageType.Story) StoryTab.MarkSeen();
        if (PageUI.Length + extraUI.Count == 0) return IsShow;
        Display(show: true, userDatas);
        // With the delay the event comes some frames after this method has returned, while IsShow
        // is already true.
        if (DelayShowEvent) Run(TellWhenOpen());
        else ShowOrHideEvent?.Invoke(true);
        return IsShow;
    }

    public void HidePage(params UserData[] userDatas)
    {
        Display(show: false, userDatas);
        ShowOrHideEvent?.Invoke(false);
    }

    public void AddCustomDisplayPageEvent(UIFormType type, bool callOnShow, DisplayEvent action,
        bool removeOnCall = false)
    {
        // Form, direction and delegate make a handler the same. Adding it again with another
        // removeOnCall changes nothing, so the first registration counts.
        if (!handlers.Exists(Same(type, callOnShow, action))) handlers.Add(new(type, callOnShow, action, removeOnCall));
    }

    public void RemoveCustomDisplayPageEvent(UIFormType type, bool callOnShow, DisplayEvent action) =>
        handlers.RemoveAll(Same(type, callOnShow, action));

    public void RemoveAllCustomDisplayPageEvent() => handlers.Clear();

    public void AddExtraUI(UIFormType type, bool showUIImmediately)
    {
        extraUI.Add(type);
        if (showUIImmediately) GameEntry.UI.OpenUIForm(type);
    }

    public UIFormType[] RemoveExtraUI(UIFormType type, bool removeAllSameTypeUI, bool closeUIImmediately)
    {
        // The matches are copied first because the loop takes them out of extraUI. With [A, B, A]
        // and removeAllSameTypeUI false, one A is returned and [B, A] stays.
        UIFormType[] removed = [.. extraUI.Where(form => form == type).Take(removeAllSameTypeUI ? extraUI.Count : 1)];
        foreach (var form in removed)
        {
            if (closeUIImmediately) GameEntry.UI.CloseUIForm(form);
            extraUI.Remove(form);
        }
        return removed;
    }

    public void RemoveAllEvent()
    {
        // This also empties the button's own click list, so whoever still needs taps must add a
        // handler again.
        handlers.Clear();
        PageButton.Clicked.Clear();
        ChangeDefaultPageEvent = ShowOrHideEvent = null;
    }

    public void SetShowStatusWithoutAnyEvent(bool isShow)
    {
        IsShow = isShow;
        DoSelectedEffect();
    }

    public void DoSelectedEffect()
    {
        if (SelectedImage.Alive()) SelectedImage.Alpha = IsShow ? 1 : 0;
        if (SelectedText.Alive()) SelectedText.Enabled = IsShow;
        if (Icon.Alive() && SelectedImagePosition.Alive() && DefaultImagePosition.Alive())
            Icon.LocalPosition = (IsShow ? SelectedImagePosition : DefaultImagePosition).LocalPosition;
    }

    public void UpdateText()
    {
        if (SelectedText.Alive()) SelectedText.TextKey = TextID;
    }

    /// <summary>
    /// The assignment passes on StartDefaultPage, so the button starts out looking shown or hidden
    /// by it. ChangeDefaultPageEvent is raised on the way, but no form is opened.
    /// </summary>
    protected override void OnCreated() => SetShowStatusWithoutAnyEvent(DefaultPage = StartDefaultPage);

    protected override void OnEnabled() => UpdateText();

    private static Predicate<CustomDisplayEvent> Same(UIFormType form, bool callOnShow, DisplayEvent action) =>
        handler => handler.Form == form && handler.CallOnShow == callOnShow && handler.Action == action;

    // An extra form is left alone as soon as it has any handler, a form of the page only for a handler of this
    // direction.
    private void Display(bool show, UserData[] given)
    {
        // The caller's data stands before the defaults, so a handler that takes the first match
        // prefers it.
        UserData[] data = [.. given, .. DefaultUserData];
        var forms = PageUI.Select(form => (form, isExtra: false)).Concat(extraUI.Select(form => (form, isExtra: true)));
        // The list is a copy, as a handler may add or remove extra forms while the loop runs.
        foreach (var (form, isExtra) in forms.ToList())
        {
            var own = handlers.FindAll(handler => handler.Form == form);
            var called = own.FindAll(handler => handler.CallOnShow == show);
            called.ForEach(handler => handler.Action(form, data));
            handlers.RemoveAll(handler => handler.RemoveOnCall && called.Contains(handler));
            // Both lists were filled before one-time handlers were removed, so a handler that has
            // just run for the last time still keeps the form from being opened or closed here.
            if ((isExtra ? own : called).Count > 0) continue;
            if (show) GameEntry.UI.OpenUIForm(form);
            else GameEntry.UI.CloseUIForm(form);
        }
        // Set last, so handlers called above still read the former state.
        IsShow = show;
    }

    private IEnumerator<Wait> TellWhenOpen()
    {
        yield return Wait.Frame;
        // Each form is checked once and costs one frame if it is missing, so the wait always ends.
        // Three forms with one missing give 1 + 1 + 1 = 3 frames.
        foreach (var form in PageUI.Concat(extraUI).ToList())
            if (!GameEntry.UI.HasUIForm(form)) yield return Wait.Frame;
        yield return Wait.Frame;
        ShowOrHideEvent?.Invoke(true);
    }
}
