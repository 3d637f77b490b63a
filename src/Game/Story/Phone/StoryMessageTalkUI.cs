/*
 * Delivers messages on a timer: StartPrefab fills the list and starts Deliver, which shows one
 * bubble after another, each followed by its own pause, and then offers the button or, if none is
 * wanted, calls endAction itself.
 */
namespace LumoGame;

/// <summary>Messages that come by themselves, and then a button that ends the talk.</summary>
public sealed class StoryMessageTalkUI : StoryPrefabUI
{
    private const float UntilFirst = .8f, FadeSeconds = .3f;

    public Node Phone = null!;
    public StoryMsgList List = null!;
    public Button nextTalkButton = null!;
    public Label ButtonText = null!;

    public override void StartPrefab(StoryTalk storyTalk, StoryTalk? lastTalk, Action endAction)
    {
        var message = StoryMessage.Of(storyTalk);
        List.Init(message);
        nextTalkButton.Node.Active = false;
        ButtonText.Text = message.LocalizationButtonText;
        nextTalkButton.Clicked.Add(endAction);
        Phone.Appear(FadeSeconds);
        Run(Deliver(message, endAction));
    }

    private IEnumerator<Wait> Deliver(StoryMessage message, Action endAction)
    {
        yield return Wait.Seconds(UntilFirst);
        // List.Init has already shown the bubbles before this index.
        for (var i = message.defaultShownMsgNum; i < List.Bubbles.Count; i++)
        {
            // The list rises before the bubble shows, and keeps clear of the button's place even
            // while the button is hidden.
            List.Reveal(i, nextTalkButton.Node.OffsetMax.Y, message.talkList[i].scrollOffset);
            List.Bubbles[i].Show();
            yield return Wait.Seconds(message.talkList[i].interval);
        }
        if (message.showButton) nextTalkButton.Node.Appear(FadeSeconds);
        else endAction();
    }
}
