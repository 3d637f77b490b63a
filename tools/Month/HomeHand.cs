namespace Tools;

/// <summary>Decides what to do next at a calm home: a task, a level, or a look at what else there is.</summary>
internal sealed class HomeHand(PlayedGame game, Finger finger, Random chance, Action arrived, Action visit) : IHand
{
    private const float Moment = .5f, Calm = .9f;

    /// <summary>So often at most she opens the tasks in a session: each may be done, or not be open yet.</summary>
    private const int MostTasks = 12;

    /// <summary>A thing that does not call for her is looked at again after so many days.</summary>
    private const double DaysBetweenVisits = 2;

    private static readonly string[] NoVisits = ["3MatchBtn", "HomeBtn", "TestButton"];

    private readonly Dictionary<string, DateTime> visits = [];
    private Session session = null!;
    private double calmSince;
    private int levelsStarted, tasksOpened;

    /// <summary>Nothing is left that she would do in this session.</summary>
    public bool IsContent { get; private set; }

    /// <summary>The last look was at a calm home, where nobody can be stuck.</summary>
    public bool HasMoved { get; private set; }

    /// <summary>What opens now does so because she has tapped something to look at.</summary>
    public bool IsVisiting { get; private set; }

    private bool HasTask => tasksOpened < MostTasks && !Player.IsReachAllStroyEnd
        && (DressUpManager.Instance.CurrentTaskList is not [var task, ..] || TaskHand.IsAffordable(task));

    private static UserModel Player => ProxyManager.userProxy.Model;

    public void Begin(Session next)
    {
        session = next;
        IsContent = false;
        levelsStarted = 0;
        tasksOpened = 0;
    }

    public float? Act()
    {
        HasMoved = false;
        var isCalm = UIManager.TryGetMainPageUI(out var hub) && Finger.Reaches(hub.ThreeMatchBtn.Node)
            && TileEntryManager.Instance is null or { IsDialogCheckDone: true };
        var now = game.App.Clock.RealNow;
        if (!isCalm) calmSince = double.MaxValue;
        else if (calmSince > now) calmSince = now;
        if (now - calmSince < Calm || calmSince > now) return Moment;
        calmSince = double.MaxValue;
        HasMoved = true;
        IsVisiting = false;
        arrived();
        Choose(hub!);
        return Moment;
    }

    private void Choose(MainPageUI hub)
    {
        if (HasTask && Finger.Reaches(hub.TaskBtn.Node))
        {
            tasksOpened++;
            finger.Tap(hub.TaskBtn.Node);
        }
        else if (chance.Next(3) == 0 && Place(hub) is { } place) Visit(place);
        else if (levelsStarted < session.Levels
            && (Player.LiveCount > 0 || EnergyCDManager.Instance.IsInNoConsumeStatus()))
        {
            levelsStarted++;
            finger.Tap(hub.ThreeMatchBtn.Node);
        }
        else if (Place(hub) is { } other) Visit(other);
        else IsContent = true;
    }

    private void Visit(Node place)
    {
        visits[place.Name] = TimeUtils.Now;
        IsVisiting = true;
        visit();
        finger.Tap(place);
    }

    private Node? Place(MainPageUI hub)
    {
        Node[] places =
        [
            .. hub.Node.FindAll<Button>().Select(button => button.Node)
                .Where(node => !NoVisits.Contains(node.Name) && IsDue(node) && Finger.Reaches(node)),
        ];
        return places.Length > 0 ? places[chance.Next(places.Length)] : null;
    }

    // What has a red dot is looked at in every session.
    private bool IsDue(Node place)
    {
        if (place.Name == "TaskBtn" && !Player.IsReachAllStroyEnd) return false;
        var since = (TimeUtils.Now - visits.GetValueOrDefault(place.Name, DateTime.MinValue)).TotalDays;
        return since > DaysBetweenVisits
            || (since > .1 && place.Tree(withHidden: false)
                .Any(node => node.Name is "Dot" or "RedHint" or "Badge" or "Disc"));
    }
}
