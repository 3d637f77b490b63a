/*
 * Plays a new game from its first button into the tile game and measures how long the player reads
 * and how often she taps. The test is one fixed path: Follow waits for a button and taps it,
 * FollowGuide first reads the guide that points to it, and HearTalk reads a talk and taps until it
 * is over. Read and Tap run the host's clock as they add to the two totals that are checked at the
 * end.
 */
namespace Game.Tests;

/// <summary>A really new player, who reads all that she is told and then taps at once.</summary>
public sealed class FirstMinuteTests : IDisposable
{
    private const float LettersPerSecond = 20, ToTap = .5f;

    private readonly GameHost game = new("new");
    private float reading;
    private int taps;

    private static StoryTalkUI? Story =>
        StoryManager.Instance is { CurrentTalk: not null } story ? story.storyPartUI.sceneUI.talkUI : null;

    private static TaskRoad? Road => UIManager.TryGetMainPageUI(out var hub) ? hub.Tasks : null;

    [Fact]
    public void The_first_group_is_tapped_after_a_minute_of_reading()
    {
        // This comes before the first step, since short fades would make the total time below too
        // small.
        RestoreWaits();
        Follow("playButton");
        Await(() => Story.Alive());
        while (!GameEntry.Procedure.IsCurrent<ProcedureDressUpScene>()) HearTalk();
        FollowGuide("TaskBtn");
        FollowGuide("Button");
        Await(() => Road is { SkinView.IsOpen: true });
        game.Play("look 1");
        Follow("IapNormalConfirmBtn");
        Await(() => UIManager.CheckHasUIForm(UIFormType.TaskFeedBack));
        while (UIManager.TryGetUIForm(UIFormType.TaskFeedBack, out TaskFeedback? line))
        {
            Read(line.Node);
            Tap(line.TapArea.Node);
            game.Host.Step();
        }
        FollowGuide("3MatchBtn");
        FollowGuide("PlayButton");
        Await(static () => TileEntryManager.InTileGame && MatchGameScene.Instance!.guideManager.candyGuideTips.Alive());
        Read(MatchGameScene.Instance!.guideManager.candyGuideTips!.Node);
        Assert.InRange(reading, 30, 60);
        // The clock cannot be behind the reading, as Read runs the host for the time that it adds;
        // the rest, up to 80 seconds, is waiting and tapping.
        Assert.InRange(game.App.Clock.RealNow, reading, 80);
        Assert.InRange(taps, 20, 30);
    }

    public void Dispose() => game.Dispose();

    /// <summary>The host has made them short.</summary>
    private static void RestoreWaits()
    {
        var (now, usual) = (StartUpTimes.Now, new StartUpTimes());
        now.BarToEnd = usual.BarToEnd;
        now.BlackFade = usual.BlackFade;
        now.CurtainCloses = usual.CurtainCloses;
        now.CurtainOpens = usual.CurtainOpens;
    }

    private void HearTalk()
    {
        // Between two talks there is nothing to read, so one frame passes and the caller's loop
        // looks again.
        if (Story?.CurrentTalk is not { } talk)
        {
            game.Host.Step();
            return;
        }
        // A talk may end without showing a dialog, so its end also ends the wait.
        Await(() => IsOver() || Story!.dialogUI.Node.ActiveInTree);
        Read(talk.dialog.LocalizationText);
        // The turn number lets ButtonInTurn go on to another button if the last tap did not end
        // the talk within a second.
        for (var turn = 0; !IsOver(); turn++)
        {
            var choice = StoryActs.ButtonInTurn(Story!.Node, turn);
            Tap(choice.Alive() ? choice.Node : Story.Node);
            game.Host.RunUntil(IsOver, seconds: 1);
        }

        bool IsOver() => !Story.Alive() || Story.CurrentTalk != talk;
    }

    private void FollowGuide(string button)
    {
        Await(static () => GameEntry.UI.GetForms<NewPlayerGuideUI>() is [{ Focus: not null }]);
        Read(GameEntry.UI.GetForms<NewPlayerGuideUI>()[0].View.Node);
        Follow(button);
    }

    private void Follow(string button)
    {
        Node? target = null;
        // The lambda keeps the button that it found, so the tap goes to the very node that was
        // within reach.
        Await(() => (target = game.App.AllShown(button).FirstOrDefault(Script.IsWithinReach)).Alive());
        Tap(target!);
    }

    private void Read(Node shown) => Read(string.Join(' ',
        shown.FindAll<Label>().Where(static label => label.Node.ActiveInTree).Select(static label => label.Text)));

    private void Read(string text)
    {
        // At 20 letters a second, a text of 50 letters takes 2.5 seconds.
        var seconds = text.Length / LettersPerSecond;
        reading += seconds;
        game.Host.Run(seconds);
    }

    private void Tap(Node node)
    {
        taps++;
        game.Host.Run(ToTap);
        game.Host.Tap(HeadlessHost.MiddleOf(node));
    }

    private void Await(Func<bool> condition) =>
        Assert.True(game.Host.RunUntil(condition, seconds: 20), UIManager.GetAllDialogsState());
}
