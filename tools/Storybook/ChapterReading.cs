/*
 * Plays one chapter from its story to the moment the user's chapter number changes, saving
 * numbered pictures on the way. Each step looks at what is open now and chooses one thing to do:
 * read a talk, claim the gift, do a task, open the task list or just wait. Any fault, an error in
 * the game's log included, ends the reading after the step in hand.
 */
namespace Tools;

/// <summary>Reads a chapter in a game of its own, does its tasks, and takes a picture wherever one rests.</summary>
internal sealed class ChapterReading(
    int chapter, string folder, (int Width, int Height) size, string language, int seed)
{
    private const float Typed = 3.2f, NextMessage = 3.5f, NextStep = 1, Settled = 1.5f, Glance = .25f;
    private const int MostOfOneTalk = 14, StuckAfter = 60, MostIdleSteps = 200;

    /// <summary>
    /// Seeded, so the same seed keeps the same looks.
    /// </summary>
    private readonly Random taste = new(seed);
    private GameHost game = null!;

    public int Chapter => chapter;

    public List<SheetPicture> Pictures { get; } = [];

    public List<string> Faults { get; } = [];

    private static StoryTalkUI? Story =>
        StoryManager.Instance is { CurrentTalk: not null } story ? story.storyPartUI.sceneUI.talkUI : null;

    private static TaskRoad? Road => UIManager.TryGetMainPageUI(out var hub) ? hub.Tasks : null;

    private bool IsOnPhone => game.App.Roots.Any(static root =>
        root.FindAll<StoryMsgContentUI>().Exists(static messages => messages.Node.ActiveInTree));

    public void Make()
    {
        var player = $"mixed-looks {seed}, chapter {chapter}, coins 100000, diamonds 5000, story";
        using (game = new GameHost(printed: LogLevel.Off, situation: $"language {language}, {player}"))
        {
            game.App.Log.Written += line =>
            {
                if (line.Level == LogLevel.Error) Faults.Add(line.Text);
            };
            game.Enter();
            game.App.Screen.Fit(size.Width, size.Height);
            // Talks and tasks set the count of idle steps back; more than 200 in a row without
            // either is a fault, which also ends this loop.
            for (var idle = 0; ProxyManager.userProxy.Model.ChapterID == chapter && Faults.Count == 0; idle++)
            {
                if (Act()) idle = 0;
                else if (idle > MostIdleSteps) Faults.Add("Nothing leads on.");
            }
        }
    }

    /// <summary>False for a step that only waits.</summary>
    private bool Act()
    {
        // A running talk goes first, whatever scene or dialog is there too.
        if (Story is not null) return ReadTalk();
        // After this picture the next branch still waits a second, so each further step in the
        // finish scene takes another one.
        if (GameEntry.Procedure.IsCurrent<ProcedureChapterFinishScene>()) Shoot("finish");
        if (!GameEntry.Procedure.IsCurrent<ProcedureDressUpScene>()) game.Host.Run(NextStep);
        else if (UIManager.CheckHasUIForm(UIFormType.ChapterFinishRewardDialog))
        {
            Shoot("gift");
            game.Play("claim-gift");
        }
        else if (UIManager.CheckHasUIForm(UIFormType.TaskDialog)) return DoTask();
        else if (!UIManager.TryGetMainPageUI(out var hub)) game.Host.Run(NextStep);
        else if (!Script.Answers(hub.TaskBtn.Node)) game.Play("key Escape");
        else
        {
            Shoot("home");
            game.Host.Tap(hub.TaskBtn.Node);
            game.Host.Run(NextStep);
        }
        return false;
    }

    private bool ReadTalk()
    {
        var talk = Story!.CurrentTalk!;
        // The talk is held from the start, so the loop ends as soon as another takes its place;
        // that one is read in the next step. Pictures stop after 14 rests, and the talk is given
        // up at rest 61.
        for (var rest = 0; IsShown(); rest++)
        {
            game.Host.Run(rest == 0 ? Typed : IsOnPhone ? NextMessage : NextStep);
            // The talk may have ended during the wait, and the lines below need the story to be
            // there.
            if (!IsShown()) break;
            if (rest < MostOfOneTalk) Shoot(talk.name);
            if (rest > StuckAfter)
            {
                Faults.Add($"The talk {talk.name} does not end.");
                break;
            }
            var button = StoryActs.ButtonInTurn(Story!.Node, rest);
            var target = button.Alive() ? button.Node : Story.Node;
            // A button gets a single tap. Without one the middle of the story is tapped up to six
            // times, a quarter of a second apart, stopping once the talk is over.
            for (var taps = button.Alive() ? 1 : 6; taps > 0 && IsShown(); taps--)
            {
                game.Host.Tap(HeadlessHost.MiddleOf(target));
                game.Host.Run(Glance);
            }
        }
        return true;

        bool IsShown() => Story.Alive() && Story.CurrentTalk == talk;
    }

    private bool DoTask()
    {
        if (DressUpManager.Instance.CurrentTaskList is not [var next, ..])
        {
            game.Host.Run(NextStep);
            return false;
        }
        var name = $"task {next.task.Id}";
        game.Play("start-task");
        game.Host.Run(NextStep);
        if (Road is { SkinView.IsOpen: true } road) ChooseLook(name, road.SkinView.Cells.Count());
        else
        {
            Shoot(name);
            game.Play("play-scene");
        }
        // The show runs on while the road is busy, with a picture every 1.5 seconds. A feedback
        // line is pictured first and then tapped.
        while (Road is { IsBusy: true })
        {
            game.Host.Run(Settled);
            var line = GameEntry.UI.GetForms<TaskFeedback>().FirstOrDefault();
            Shoot(line.Alive() ? $"{name} line" : $"{name} show");
            if (line.Alive()) game.Host.Tap(line.TapArea.Node);
        }
        return true;
    }

    private void ChooseLook(string name, int looks)
    {
        for (var look = 1; look <= looks; look++)
        {
            game.Play($"look {look}");
            game.Host.Run(Settled);
            Shoot($"{name} look {look}");
        }
        // Looks count from 1 and Next from 0: with three looks it gives 0 to 2, so look 1, 2 or 3
        // is kept.
        game.Play($"look {taste.Next(looks) + 1}, keep-look");
    }

    private void Shoot(string name)
    {
        // The running number keeps the files in the order they were taken: the fifth picture of
        // chapter 2, "task 12 look 1", becomes 02-005-task-12-look-1.png.
        var file = Path.Combine(folder, $"{chapter:00}-{Pictures.Count + 1:000}-{name.Replace(' ', '-')}.png");
        game.Host.SavePicture(file);
        Pictures.Add(new SheetPicture(file, name));
    }
}
