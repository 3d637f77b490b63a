namespace LumoGame;

/// <summary>The head of a conversation, and its bubbles from the top down.</summary>
public sealed class StoryMsgList : Component
{
    public const float ScrollInterval = .4f;

    private const float Gap = 9;

    public Image AvatarImg = null!;
    public ShowOffEmoji NameTxt = null!;
    public Label AccountTxt = null!, Clock = null!;
    public Node Window = null!, TalkListContentRect = null!, OpponentMsgPrefab = null!, MyMsgPrefab = null!;

    /// <summary>Each bubble of the others has its sender's portrait.</summary>
    public bool showsSenders;

    private readonly List<StoryMsgTalkUI> talkUIList = [];

    /// <summary>How far the list has risen, or is rising.</summary>
    private float risen;

    public IReadOnlyList<StoryMsgTalkUI> Bubbles => talkUIList;

    /// <summary>Makes all bubbles; only the old ones are shown.</summary>
    public void Init(StoryMessage message)
    {
        var head = message.highlightTalk;
        AvatarImg.Sprite = head.avatar;
        AccountTxt.Text = head.account;
        Clock.Text = message.time;
        NameTxt.SetText(head.LocalizationName);
        foreach (var talk in message.talkList)
        {
            var bubble = (talk.isSelf ? MyMsgPrefab : OpponentMsgPrefab).Copy(TalkListContentRect)
                .Get<StoryMsgTalkUI>()!;
            bubble.Init(talk, showsSenders);
            bubble.Node.Active = talkUIList.Count < message.defaultShownMsgNum;
            talkUIList.Add(bubble);
        }
        Arrange(talkUIList.Count - 1);
    }

    /// <summary>
    /// Rises until that bubble stands whole above what covers the lower end, and by no less than is asked. False when
    /// it need not move.
    /// </summary>
    public bool Reveal(int index, float covered, float atLeast = 0)
    {
        var rise = MathF.Max(atLeast, Arrange(index) - (Window.Height - covered) - risen);
        if (rise < 1) return false;
        TalkListContentRect.KillTweens();
        TalkListContentRect.MoveYTo(risen += rise, ScrollInterval, Space.Anchored).Ease(Ease.InOutCirc);
        return true;
    }

    /// <summary>
    /// Places the bubbles up to that one, whose texts may have changed, and tells the room they take.
    /// </summary>
    private float Arrange(int last)
    {
        var y = Gap;
        foreach (var bubble in talkUIList.Take(last + 1))
        {
            bubble.Node.AnchoredPosition = new Vector2(0, -y);
            y += bubble.Node.Height + Gap;
        }
        return y;
    }
}
