using System.Text.RegularExpressions;

namespace LumoGame;

/// <summary>Answers popups as a willing player does: she follows guides, joins and claims, and pays nothing.</summary>
public sealed class PopupAnswers(Script script)
{
    private const int MostAnswers = 150, MostTapsOfButton = 3, MostTapsOfExit = 12;

    /// <summary>
    /// So often she finds no way on before she tries the other buttons: the popup may still be playing.
    /// </summary>
    private const int Patience = 8;

    private static readonly IReadOnlyList<string> Welcome =
        ["Claim", "Get", "Collect", "Join", "Start", "Finsih", "Finish", "Confirm", "Submit", "Continue", "Ok", "Skip"];

    private static readonly IReadOnlyList<string> Costly = ["Buy", "Purchase", "Booster", "Remove", "Store"];

    private readonly HashSet<int> known = [];
    private readonly Dictionary<(int Form, Node Button), int> taps = [];

    /// <summary>The popups that she only wants to leave.</summary>
    private readonly HashSet<int> weary = [];

    private int answers, atALoss;

    /// <summary>What lies over the hub or the level, the newest last.</summary>
    public static List<GuiForm> Open =>
    [
        .. GameEntry.UI.GetAllLoadedUIForms().OrderBy(static form => form.SerialId)
            .Where(static form => (UIFormType)form.m_UIType
                is not (UIFormType.GlobalToast or UIFormType.SimpleValueAreaUI))
            .Select(static form => form.Logic).OfType<GuiForm>()
            .Where(static form => form.Node.ActiveInTree && form is not (MainPageUI or UIDressMainForm)),
    ];

    /// <summary>
    /// Whether a popup has opened since the last look. Two at once, or one with another's guide, are an error
    /// unless the player has opened them herself.
    /// </summary>
    public bool SeesNew(bool areWanted = false)
    {
        var popups = Open;
        if (popups.Where(form => known.Add(SerialOf(form))).ToList() is not [_, ..] fresh) return false;
        Log.Info($"Popups: {Names(popups)}");
        if (areWanted) return true;
        var strayGuide = popups.Count > 1 && popups.OfType<NewPlayerGuideUI>()
            .Any(guide => guide.Focus is { } focus && !popups.Exists(form => focus.IsUnder(form.Node)));
        if (strayGuide
            || fresh.Count(static form => form is not (NewPlayerGuideUI or BoxRewardTipsDialog or IHubPage)) > 1)
            Log.Error($"These lie on top of each other: {Names(popups)}");
        return true;
    }

    /// <summary>Taps once on the guide, or else on the newest popup that answers, and tells where.</summary>
    public string Answer()
    {
        if (Open is not [.., var newest] popups) return "nowhere";
        if (++answers > MostAnswers) throw new TimeoutException($"It never ends: {Names(popups)}");
        // One that was on its way may have opened below another.
        var form = popups.Find(static form => form is NewPlayerGuideUI)
            ?? popups.FindLast(static form => form.Node.FindAll<Button>()
                .Exists(static button => Script.IsWithinReach(button.Node))) ?? newest;
        var button = WayOn(form) ?? (++atALoss > Patience ? Untried(form, form.Node).FirstOrDefault() : null);
        if (button.Alive())
        {
            taps[(SerialOf(form), button)] = TapsOf(form, button) + 1;
            atALoss = 0;
        }
        // Nothing is left to try: what was tapped in vain may answer now that the popup has played.
        else if (atALoss > Patience)
        {
            weary.Add(SerialOf(form));
            taps.Clear();
        }
        var place = $"{form.Name} {(button.Alive() ? button.Name : "anywhere")}";
        Log.Info($"Answer: {place}");
        if (button.Alive()) script.Tap(HeadlessHost.MiddleOf(button));
        else if (atALoss > Patience) script.Tap(script.App.Screen.Pixels / 2);
        return place;
    }

    private static bool IsOneOf(Node button, IReadOnlyList<string> words) =>
        Regex.Split(button.Name, "_|(?=[A-Z])").Intersect(words, StringComparer.OrdinalIgnoreCase).Any();

    private static int SerialOf(GuiForm form) => form.UIForm!.SerialId;

    private static string Names(List<GuiForm> forms) => string.Join(" + ", forms.Select(static form => form.Name));

    private Node? WayOn(GuiForm form)
    {
        var buttons = Untried(form, form.Node);
        return form switch
        {
            NewPlayerGuideUI { Focus: { } focus } when Untried(form, focus) is [var taught, ..] => taught,
            NewPlayerGuideUI or BoxRewardTipsDialog => buttons.FirstOrDefault(),
            LevelGoalDialogV2 => buttons.Find(static button => button.Name == "PlayButton"),
            IHubPage => script.App.AllShown("HomeBtn").FirstOrDefault(Script.Answers),
            _ => (weary.Contains(SerialOf(form)) ? null : buttons.Find(static button => IsOneOf(button, Welcome)))
                ?? buttons.Find(static button => button.Get<BackKey>().Alive()),
        };
    }

    private List<Node> Untried(GuiForm form, Node below) =>
    [
        .. below.FindAll<Button>().Select(static button => button.Node)
            .Where(static button => Script.IsWithinReach(button))
            .Where(static button => !button.Get<PriceButton>().Alive() && !IsOneOf(button, Costly))
            .Where(button => TapsOf(form, button) < (button.Get<BackKey>().Alive() ? MostTapsOfExit : MostTapsOfButton))
            .OrderBy(button => TapsOf(form, button)),
    ];

    private int TapsOf(GuiForm form, Node button) => taps.GetValueOrDefault((SerialOf(form), button));
}
