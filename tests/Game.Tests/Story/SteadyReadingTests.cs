/*
 * Goes through the talks of each of ten chapters and taps at the place where an answer will
 * appear, to prove that such taps settle nothing. ReadThrough handles talks with choices and Chat
 * handles messages; both find the place and leave the tapping to TapOn. The count of settled
 * answers is shared, and it has to stay at 0 after each talk.
 */
using System.Numerics;

namespace Game.Tests;

/// <summary>A reader taps on at one place, which is that of an answer that comes up.</summary>
public sealed class SteadyReadingTests : StoryGame
{
    private const int TapsOnQuestion = 5, LongestTalk = 80;

    private int answers;

    public static TheoryData<int> Chapters() => [.. Enumerable.Range(1, 10)];

    [Theory]
    [MemberData(nameof(Chapters))]
    public void She_answers_nothing_unseen(int chapter)
    {
        Start($"chapter {chapter}, coins 1000, diamonds 1000");
        // The handler hears the click of any control but counts just the buttons that settle
        // something.
        game.App.Pointer.ControlClicked += control => answers += control is Button { Settles: true } ? 1 : 0;
        Await(static () => StoryManager.Instance is { CurrentTalk: not null });
        foreach (var talk in StoryManager.Instance!.storyPart!.scenes.SelectMany(static scene => scene.talks).ToList())
        {
            if (talk.selections.Count > 0)
                for (var answer = 0; answer < talk.selections.Count; answer++) ReadThrough(talk, answer);
            else if (talk.foreground.prefabData is StoryMessage) Chat(talk);
            Assert.True(answers == 0, talk.name);
        }
    }

    private void ReadThrough(StoryTalk talk, int answer)
    {
        Script.Play(Host, $"talk {Heard[0]}, talk {talk.name}");
        Await(() => Talk.choices.Shown);
        Host.Run(1);
        var place = HeadlessHost.MiddleOf(Talk.choices.Node.FindAll<Button>()[answer].Node);
        // The first pass only served to measure where the answer stands; now the talk is played
        // again and tapped there before its choices are up.
        Script.Play(Host, $"talk {Heard[0]}, talk {talk.name}");
        TapOn(place, () => Talk.choices.Shown);
    }

    private void Chat(StoryTalk talk)
    {
        Script.Play(Host, $"talk {talk.name}");
        Host.Run(2);
        // A feed takes no replies.
        if (StoryManager.Instance!.Node.Find<StoryReplyBar>() is not { } bar) return;
        TapOn(HeadlessHost.MiddleOf(bar.UpBtn.Node), () =>
        {
            // The check also acts: it sends whatever is ready, so that the chat can get to its
            // question.
            if (bar.SendBtn.ActiveAndEnabled) Host.Tap(bar.SendBtn.Node);
            return bar.UpBtn.ActiveAndEnabled;
        });
    }

    /// <summary>Until a question has stood for some taps, if one comes.</summary>
    private void TapOn(Vector2 place, Func<bool> isAsked)
    {
        // It stops after five taps with the question up, at the first settled answer, or after 80
        // taps, which is about 48 seconds.
        for (var (tap, seen) = (0, 0); tap < LongestTalk && seen < TapsOnQuestion && answers == 0; tap++)
        {
            Host.Tap(place);
            Host.Run(.6f, 1 / 20f);
            seen += isAsked() ? 1 : 0;
        }
    }
}
