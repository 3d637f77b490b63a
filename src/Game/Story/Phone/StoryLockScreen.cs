/*
 * Shows a locked phone on which a message arrives. Init fills it in and hides the notice, and the
 * caller's sequence later calls ShowNotice. Rattle stands apart from both: it builds a shake for
 * the node it is given, and the caller places that in its own sequence.
 */
namespace LumoGame;

/// <summary>The locked phone: wallpaper, clock, and the notice of one message.</summary>
public sealed class StoryLockScreen : Component
{
    public const float NoticeSeconds = .3f;

    private const float NoticeWidth = 204, AroundNotice = 52, Tilt = 1.5f, Swing = .08f;
    private const int Swings = 8, NoticeSound = 4029;

    /// <summary>Wallpaper, date and time; without them the screen is dark.</summary>
    public CanvasGroup Lit = null!;

    public Image PhoneBg = null!, BubbleAvatar = null!;
    public Label TimeText = null!, DateText = null!;
    public ShowOffEmoji BubbleName = null!, BubbleContent = null!;
    public Node MsgBubbleRect = null!, BubbleFrom = null!;

    /// <summary>The phone rattles on the table for .72 seconds.</summary>
    public static Sequence Rattle(Node phone)
    {
        // Half a swing to 1.5, eight full ones in turn to -1.5 and 1.5, and half a swing back to
        // 0: .04 + 8 × .08 + .04 = .72. Timings such as RattlesEnd in StoryChatBeat count on this
        // length.
        var rattle = Motion.Sequence().Append(phone.TurnTo(Tilt, Swing / 2).Ease(Ease.Linear));
        for (var i = 0; i < Swings; i++)
            rattle.Append(phone.TurnTo(i % 2 == 0 ? -Tilt : Tilt, Swing).Ease(Ease.Linear));
        return rattle.Append(phone.TurnTo(0, Swing / 2).Ease(Ease.Linear));
    }

    /// <summary>The notice stays out of sight until <see cref="ShowNotice"/>.</summary>
    public void Init(StoryMessage message, string sender, bool lit)
    {
        var notice = message.highlightTalk;
        PhoneBg.Sprite = message.phoneBackgroundImg;
        TimeText.Text = message.time;
        DateText.Text = message.date;
        Lit.Alpha = lit ? 1 : 0;
        BubbleAvatar.Sprite = notice.avatar;
        MsgBubbleRect.Active = false;
        notice.contentHeight = BubbleContent.Measure(notice.LocalizationContent, NoticeWidth).Y + AroundNotice;
        MsgBubbleRect.Height = notice.contentHeight;
        BubbleName.SetText(sender);
        BubbleContent.SetText(notice.LocalizationContent);
    }

    public void ShowNotice()
    {
        // Read before the bubble is moved to its starting point, for this is where the slide must
        // end.
        var place = MsgBubbleRect.AnchoredPosition;
        MsgBubbleRect.AnchoredPosition = BubbleFrom.AnchoredPosition;
        MsgBubbleRect.MoveTo(place, NoticeSeconds, Space.Anchored);
        MsgBubbleRect.Appear(NoticeSeconds);
        GameEntry.Sound.PlaySound(NoticeSound);
    }
}
