/*
 * Runs a conversation as one routine, Converse, over the bubbles that Init has made. For each
 * message it settles the text, makes room in the list and then lets the bubble arrive, be typed,
 * or wait in the reply bar for the player's tap. The routine and the bar meet through Bar.Waits,
 * which is polled each frame, and a picked reply is carried to the next message in selectId. Call
 * Init before StartPlay; Stop may come before either has finished.
 */
namespace LumoGame;

/// <summary>Plays a conversation: the others type, and the player sends her messages and picks her replies.</summary>
public sealed class StoryMsgContentUI : Component
{
    private const float UntilFirst = .8f, TypingStep = .3f, Reading = 1, FadeSeconds = .3f;

    private static readonly string[] Typing = ["..", "....", "......"];

    public StoryMsgList List = null!;
    public StoryReplyBar Bar = null!;
    public Button ConfirmBtn = null!;
    public Label ButtonText = null!;

    private StoryMessage currentMsg = new();
    /// <summary>
    /// StartPlay is called after a delay, so Stop may come first, when there is no routine to halt
    /// yet. The flag then keeps Converse from starting.
    /// </summary>
    private bool stopped;

    /// <summary>The text of a message that answers the reply with that id.</summary>
    public static string GetCorreSpond(StoryMessageTalk message, int id) =>
        message.talkContent.Find(variant => id != 0 && variant.id == id)?.LocalizationContent
        ?? message.LocalizationContent;

    public void Init(StoryMessage message)
    {
        currentMsg = message;
        ButtonText.Text = message.LocalizationButtonText;
        ConfirmBtn.Node.Active = false;
        List.Init(message);
        Bar.Rest();
        List.Reveal(message.defaultShownMsgNum - 1, Bar.Covered);
    }

    public void StartPlay(Action endAction)
    {
        ConfirmBtn.Clicked.Add(() =>
        {
            ConfirmBtn.Node.Vanish(FadeSeconds);
            endAction();
        });
        if (!stopped) Run(Converse(endAction));
    }

    /// <summary>Nothing more is written, and nothing can be picked.</summary>
    public void Stop()
    {
        stopped = true;
        StopRoutines();
        Bar.Withdraw();
    }

    private IEnumerator<Wait> Converse(Action endAction)
    {
        yield return Wait.Seconds(UntilFirst);
        // The id of the reply that the next message answers.
        int? selectId = null;
        for (var i = currentMsg.defaultShownMsgNum; i < List.Bubbles.Count; i++)
        {
            var (bubble, message) = (List.Bubbles[i], currentMsg.talkList[i]);
            // Right after a pick, several variants are answers and not a new choice. If message 3
            // offers ids 1 and 2 and the player picks 2, message 4 takes its variant with id 2, or
            // its own text if there is none. An id of 0 also leads to the message's own text.
            var (isChoice, text) = (selectId is null && OffersReplies(i), GetCorreSpond(message, selectId ?? 0));
            // Done before Reveal, which needs the height of the final text.
            if (selectId is not null && message.image is null) bubble.UpdateText(text);
            selectId = null;
            if (isChoice)
            {
                Bar.Offer(message.talkContent[0], message.talkContent[1], reply =>
                {
                    selectId = reply.id;
                    bubble.UpdateText(reply.LocalizationContent);
                });
                // The reply panel may cover more than the bar did, so the message being answered
                // is lifted clear of it.
                List.Reveal(i - 1, Bar.Covered);
                while (Bar.Waits) yield return Wait.Frame;
            }
            if (List.Reveal(i, Bar.Covered, message.scrollOffset) && !isChoice)
                yield return Wait.Seconds(StoryMsgList.ScrollInterval);
            foreach (var wait in isChoice ? Arrive(bubble) : Write(bubble, text)) yield return wait;
            // No pause before a choice, so that the replies are offered as soon as the message has
            // been read.
            if (!isChoice && !OffersReplies(i + 1)) yield return Wait.Seconds(message.interval);
        }
        if (currentMsg.showButton) ShowButton();
        else endAction();
    }

    /// <summary>
    /// Past the end the element is null, and null &gt;= 2 is false.
    /// </summary>
    private bool OffersReplies(int index) => currentMsg.talkList.ElementAtOrDefault(index)?.talkContent.Count >= 2;

    /// <summary>
    /// The player's own messages are matched first, so her pictures wait for the send button too.
    /// </summary>
    private IEnumerable<Wait> Write(StoryMsgTalkUI bubble, string text) => bubble.TalkData switch
    {
        { isSelf: true } => Send(bubble, text),
        { image: null } => Type(bubble, text),
        _ => Arrive(bubble),
    };

    private static IEnumerable<Wait> Arrive(StoryMsgTalkUI bubble)
    {
        bubble.Show();
        yield return Wait.Seconds(FadeSeconds);
    }

    private IEnumerable<Wait> Send(StoryMsgTalkUI bubble, string text)
    {
        Bar.Draft(text, bubble.TalkData.image);
        while (Bar.Waits) yield return Wait.Frame;
        bubble.Show();
    }

    private static IEnumerable<Wait> Type(StoryMsgTalkUI bubble, string text)
    {
        // Silent, because Announce plays the sound once the dots, 3 × .3 seconds, have given way
        // to the text.
        bubble.Show(silently: true);
        foreach (var dots in Typing)
        {
            bubble.UpdateText(dots);
            yield return Wait.Seconds(TypingStep);
        }
        bubble.UpdateText(text);
        bubble.Announce();
        yield return Wait.Seconds(Reading);
    }

    private void ShowButton()
    {
        Bar.Node.Vanish(FadeSeconds);
        ConfirmBtn.Node.Appear(FadeSeconds);
        List.Reveal(List.Bubbles.Count - 1, ConfirmBtn.Node.OffsetMax.Y);
    }
}
