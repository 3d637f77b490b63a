/*
 * Sizes one bubble to its text or picture and brings it in. Init measures and fills it while it
 * may still be hidden, UpdateText swaps the words, and Show fades it in, with Announce for the
 * sound and, where WillShowHint allows, ShowHint two seconds later. Fit is shared by Init and
 * UpdateText and keeps two sizes apart: ContentRect, which is drawn, and Node.Height, by which the
 * list stacks its bubbles.
 */
namespace LumoGame;

/// <summary>One bubble of a conversation. Under the player's own, a line may tell what became of it.</summary>
public sealed class StoryMsgTalkUI : Component
{
    private const float FadeSeconds = .3f, UntilHint = 2, HintFade = .2f, HintHeight = 20, RoomForAvatar = 32;
    private const float Tail = 9, LeastWidth = 44;
    private const string TextRead = "1090105", TextSendFailed = "1090112", TextNotDelivered = "1090113";
    private const int ReceivedSound = 4029, SentSound = 4030;

    public Node ContentRect = null!;
    public ShowOffEmoji ContentTxt = null!;
    public Image ContentImg = null!;
    public Image? Avatar, HintIcon;
    public Label? HintTxt;
    public Sprite? SendFailedSprite, NotDeliveredSprite;
    public Color GrayTextColor, RedTextColor;
    public float horizontalPadding = 20, verticalPadding = 20, maxContentWidth = 166;

    public StoryMessageTalk TalkData { get; private set; } = new();

    public void Init(StoryMessageTalk message, bool withAvatar)
    {
        TalkData = message;
        if (Avatar.Alive())
        {
            Avatar.Sprite = message.avatar;
            Avatar.Node.Parent!.Active = withAvatar;
            // Moves the bubble aside for the portrait. The shift is added to the present place, so
            // a second Init would add it again.
            if (withAvatar) ContentRect.AnchoredPosition += new Vector2(RoomForAvatar, 0);
        }
        var isText = message.image is null;
        ContentTxt.Node.Active = isText;
        ContentImg.Node.Active = !isText;
        ContentImg.Sprite = message.image;
        // The measured size is written back to the message; pictures, and texts with
        // readHeightandWidth set, keep the size they came with.
        if (isText && !message.readHeightandWidth)
            (message.contentWidth, message.contentHeight) = SizeFor(message.LocalizationContent);
        // Fit never lowers the height, so the template's own has to be cleared first.
        Node.Height = 0;
        Fit(message.contentWidth, message.contentHeight);
        ContentTxt.SetText(message.LocalizationContent);
    }

    /// <summary>The bubble fits the text; the room that it takes in the list only grows.</summary>
    public void UpdateText(string text)
    {
        var (width, height) = SizeFor(text);
        Fit(width, height);
        ContentTxt.SetText(text);
    }

    public void Show(bool silently = false)
    {
        Node.Appear(FadeSeconds);
        if (!silently) Announce();
        if (WillShowHint()) After(UntilHint, ShowHint, realTime: true);
    }

    /// <summary>The bubble springs from its tail, with the sound of a message.</summary>
    public void Announce()
    {
        ContentRect.Scale = .8f;
        ContentRect.ScaleTo(1, FadeSeconds).Ease(Ease.OutBack);
        GameEntry.Sound.PlaySound(TalkData.isSelf ? SentSound : ReceivedSound);
    }

    /// <summary>
    /// Fit asks this as well, so the line's room is reserved before the line appears.
    /// </summary>
    public bool WillShowHint() =>
        TalkData is { isSelf: true, status: not StoryMessageTalkStatus.None } && HintTxt.Alive() && HintIcon.Alive();

    public void ShowHint()
    {
        // Asked again, since the parts may have gone during the wait.
        if (!HintTxt.Alive() || !HintIcon.Alive()) return;
        (HintTxt.TextKey, HintTxt.Color, HintIcon.Sprite) = TalkData.status switch
        {
            StoryMessageTalkStatus.SendFailed => (TextSendFailed, GrayTextColor, SendFailedSprite),
            StoryMessageTalkStatus.NotDelivered => (TextNotDelivered, RedTextColor, NotDeliveredSprite),
            _ => (TextRead, GrayTextColor, null),
        };
        HintIcon.Node.Active = HintIcon.Sprite is not null;
        // Set to the left of the words with a gap of 3: a text 50 wide puts the icon at -53. The
        // key has to be set before this, as the words decide the place.
        HintIcon.Node.AnchoredPosition = new Vector2(-HintTxt.Measure(HintTxt.Text).X - 3, 0);
        HintTxt.Node.Appear(HintFade);
    }

    private (float Width, float Height) SizeFor(string text)
    {
        // A text that measures 100 by 33.2 gives 120 by 54 with the default padding.
        var size = ContentTxt.Measure(text, maxContentWidth);
        return (size.X + horizontalPadding, MathF.Ceiling(size.Y) + verticalPadding);
    }

    private void Fit(float width, float height)
    {
        // A width of 30 is raised to 44, and the tail makes it 53.
        ContentRect.Size = new Vector2(MathF.Max(width, LeastWidth) + Tail, height);
        // Typing dots are often shorter than the final text. Keeping the larger height stops the
        // bubbles below from moving up and down again.
        Node.Height = MathF.Max(Node.Height, height + (WillShowHint() ? HintHeight : 0));
    }
}
