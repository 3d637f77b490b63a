namespace LumoGame;

/// <summary>What a situation says of the story, and what a script can do in one.</summary>
public static class StoryActs
{
    private const float BetweenTaps = .12f, LongTalk = 30;

    private static StoryTalkUI? Player =>
        StoryManager.Instance is { CurrentTalk: not null } story ? story.storyPartUI.sceneUI.talkUI : null;

    [SituationWord("story", "the game starts in the story of the player's chapter", SituationMoment.Records)]
    private static void Story() => ProxyManager.userProxy.SetSceneStatus(UserModel.Status.Story);

    [SituationWord("kept", "the story remembers these choices: cake", SituationMoment.Records)]
    private static void Kept(string[] names) => Array.ForEach(names, StoryMemory.Keep);

    [Act("talk", "jumps to a talk of the running story, and waits until it begins: 1b06")]
    private static IEnumerable<string> JumpTo(string id)
    {
        while (!Player.Alive()) yield return "";
        var talk = StoryManager.Instance!.storyPart!.scenes.SelectMany(static scene => scene.talks)
            .First(talk => talk.name == id);
        while (Player!.CurrentTalk != talk)
        {
            EventManager.Instance.NotifyEvent(Constant.Event.StoryReplayTalk, talk);
            yield return "";
        }
    }

    [Act("enter-story", "from home into the story of the player's chapter")]
    private static IEnumerable<string> EnterStory()
    {
        DressUpManager.Instance.EnterStory();
        while (!Player.Alive()) yield return "";
    }

    [Act("read", "taps through the story to its end, or until a talk begins: 1b06; it pays for nothing")]
    private static IEnumerable<string> Read(Script script, string until = "")
    {
        while (!Player.Alive()) yield return "";
        var (talk, taps, began) = (Player.CurrentTalk, 0, script.App.Clock.RealNow);
        while (Player is { } player && player.CurrentTalk!.name != until)
        {
            if (player.CurrentTalk != talk)
            {
                talk = player.CurrentTalk;
                began = script.App.Clock.RealNow;
            }
            // A conversation on the phone takes its time, but a story that is stuck must fail the script.
            if (script.App.Clock.RealNow < began + LongTalk) script.Pause(0);
            var button = ButtonInTurn(player.Node, taps);
            if (button.Alive()) taps++;
            var target = button.Alive() ? button.Node : player.Node;
            script.Host.PushTap(HeadlessHost.MiddleOf(target));
            var next = script.App.Clock.RealNow + BetweenTaps;
            // Press and release take a frame each; on a slow machine more taps than that would pile up.
            for (var frames = 0; player.CurrentTalk == talk
                && (frames < 2 || script.App.Clock.RealNow < next); frames++)
                yield return "";
        }
    }

    /// <summary>Free answers stand last; the others get their turn, for some views need two buttons.</summary>
    public static Button? ButtonInTurn(Node view, int turn)
    {
        var buttons = view.FindAll<Button>().FindAll(static button => Script.Answers(button.Node) && IsFree(button));
        return buttons.Count > 0 ? buttons[^(turn % buttons.Count + 1)] : null;
    }

    /// <summary>A button that costs something shows an object "Cost".</summary>
    private static bool IsFree(Button button) => button.Node.Descendant("Cost") is not { ActiveInTree: true };
}
