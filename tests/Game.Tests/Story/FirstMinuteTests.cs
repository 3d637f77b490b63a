namespace Game.Tests;

/// <summary>A really new player, who reads all that she is told, and taps when she has read it.</summary>
public sealed class FirstMinuteTests(Xunit.Abstractions.ITestOutputHelper output) : IDisposable
{
    private const float LettersPerSecond = 20, ToFindTheButton = .5f, Settled = .3f;

    private readonly GameHost game = new("new");
    private double lastTold;
    private int taps;

    private static StoryTalkUI? Story =>
        StoryManager.Instance is { CurrentTalk: not null } story ? story.storyPartUI.sceneUI.talkUI : null;

    private static TaskRoad? Road => UIManager.TryGetMainPageUI(out var hub) ? hub.Tasks : null;

    [Fact]
    public void The_first_group_is_tapped_soon_after_the_first_picture()
    {
        RestoreWaits();
        Await(() => game.Page is { playButton.Node: { ActiveInTree: true } play } && Script.Answers(play));
        Tap(game.Page!.playButton.Node);
        Await(() => Story.Alive());
        Tell("launch page");
        while (!GameEntry.Procedure.IsCurrent<ProcedureDressUpScene>()) ReadTalk();
        Tell("story");
        FollowGuideTo("TaskBtn");
        FollowGuideTo("Button");
        Tell("task list");
        Await(() => Road is { SkinView.IsOpen: true });
        game.Host.Run(ToFindTheButton);
        game.Play("look 1");
        taps++;
        TapWhenReady("IapNormalConfirmBtn");
        Tell("look");
        Await(() => UIManager.CheckHasUIForm(UIFormType.TaskFeedBack));
        while (UIManager.TryGetUIForm(UIFormType.TaskFeedBack, out TaskFeedback? line))
        {
            Read((line.Told.Active ? line.ToldLab : line.ContentLab).Text);
            Tap(line.TapArea.Node);
            game.Host.Run(Settled);
        }
        Tell("feedback");
        FollowGuideTo("3MatchBtn");
        FollowGuideTo("PlayButton");
        Tell("start dialog");
        Await(() => TileEntryManager.InTileGame && MatchGameScene.Instance!.guideManager.currentStepData is not null);
        Tell("level");
        Read("482001".ToLocalizedString());
        taps++;
        Tell("first group");
        Assert.InRange(game.App.Clock.RealNow, 0, 75);
    }

    public void Dispose() => game.Dispose();

    private static void RestoreWaits()
    {
        var (now, usual) = (StartUpTimes.Now, new StartUpTimes());
        now.BarToEnd = usual.BarToEnd;
        now.BlackFade = usual.BlackFade;
        now.CurtainCloses = usual.CurtainCloses;
        now.CurtainOpens = usual.CurtainOpens;
    }

    private void ReadTalk()
    {
        if (Story?.CurrentTalk is not { } talk)
        {
            game.Host.Step();
            return;
        }
        Await(() => IsOver() || Story!.dialogUI.Node.ActiveInTree || talk.dialog.LocalizationText.Length == 0);
        Read(talk.dialog.LocalizationText);
        for (var turn = 0; !IsOver(); turn++)
        {
            var button = StoryActs.ButtonInTurn(Story!.Node, turn);
            Tap(button.Alive() ? button.Node : Story.Node);
            game.Host.RunUntil(IsOver, 1);
        }
        Tell(talk.name);

        bool IsOver() => !Story.Alive() || Story.CurrentTalk != talk;
    }

    private void FollowGuideTo(string button)
    {
        Tell($"before {button}");
        Await(() => GameEntry.UI.GetForms<NewPlayerGuideUI>() is [{ Focus: { } focus } guide]);
        var open = GameEntry.UI.GetForms<NewPlayerGuideUI>()[0];
        Read(string.Join(' ', open.View.Node.FindAll<Label>().Where(label => label.Node.ActiveInTree)
            .Select(label => label.Text)));
        TapWhenReady(button);
    }

    private void TapWhenReady(string name)
    {
        Node? target = null;
        Await(() => (target = game.App.AllShown(name).FirstOrDefault(Script.IsWithinReach)) is not null);
        game.Host.Run(ToFindTheButton);
        Tap(target!);
    }

    private void Read(string text) => game.Host.Run(ToFindTheButton + text.Length / LettersPerSecond);

    private void Tap(Node node)
    {
        taps++;
        game.Host.Tap(HeadlessHost.MiddleOf(node));
    }

    private void Await(Func<bool> condition) => Assert.True(game.Host.RunUntil(condition, 20),
        $"{UIManager.GetAllDialogsState()}");

    private void Tell(string place)
    {
        var now = game.App.Clock.RealNow;
        output.WriteLine(FormattableString.Invariant($"{now,6:0.0} s {taps,3} taps  +{now - lastTold,5:0.0}  {place}"));
        lastTold = now;
    }
}
