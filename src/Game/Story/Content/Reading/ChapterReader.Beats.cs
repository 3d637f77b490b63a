/*
 * Turns talks that need a view of their own into prefab beats. ReadBeat picks the data by the
 * entry's kind and lets MakeBeat attach it to the talk; phone kinds go through ReadPhone, which
 * expands each written message with ReadMessage. ReadPick builds a whole talk for a choice between
 * pictures. Mistakes in the chapter are reported with Fault, and reading then goes on with what is
 * left. Localized texts are found by number, so the position of a message or option decides its
 * text.
 */
namespace LumoGame;

public sealed partial class ChapterReader
{
    /// <summary>The view of a special beat is the layout in this folder that is named like its kind.</summary>
    private const string Beats = "story/beats/";

    private const string Heroine = "maren", BuzzSound = "phone-buzz";
    /// <summary>
    /// The last two begin the number ranges for replies and their answers: for message 3 the first
    /// reply has text 103 and its answer 403.
    /// </summary>
    private const int TextOnline = 1090104, TextOpen = 1090107, ReplyText = 100, AnswerText = 400;
    private const float PictureMessageSize = 110;

    /// <summary>
    /// The talk's dialog must be filled already, since a card takes its text from there. False
    /// means that the kind is unknown and the talk was given no view.
    /// </summary>
    private bool ReadBeat(TalkEntry entry, StoryTalk talk)
    {
        var line = talk.dialog;
        StoryPrefabData? data = entry.Kind switch
        {
            "card" => new StoryNarattor { content = line.text, contentLocalizationId = line.textLocalizationId },
            "buzz" or "feed" or "chat" or "group" => ReadPhone(entry, talk),
            _ => null,
        };
        // A kind without data is still good if a layout bears its name, so a plain beat needs only
        // a layout and no code here.
        if (data is null && !App.Current.Templates.Has(Beats + entry.Kind))
        {
            Fault($"\"{entry.Kind}\" is no kind of talk");
            return false;
        }
        MakeBeat(talk, entry.Kind, data);
        return true;
    }

    private static void MakeBeat(StoryTalk talk, string kind, StoryPrefabData? data)
    {
        var shown = talk.foreground;
        shown.type = StoryForeground.Type.Prefab;
        shown.prefab = Beats + kind;
        shown.prefabData = data;
        shown.hasMask = true;
    }

    private StoryTalk ReadPick(TalkEntry entry)
    {
        var talk = new StoryTalk { name = entry.Id, backgroundPosition = StoryTalk.BackgroundPosition.Middle };
        // A film without a known length counts as none. The view then gets null and shows the
        // pictures in Img.
        var film = FilmLength(entry.Film) is null ? "" : entry.Film!;
        if (entry.Options is not [_, _, ..]) Fault("a pick needs two options or more");
        MakeBeat(talk, entry.Kind, new StoryImageSelections
        {
            film = film == "" ? null : film,
            DefaultSprite = Film.Still(film, 0),
            Selections = [.. (entry.Options ?? []).Select(Option)],
        });
        return talk;

        StoryImageSelection Option(ChoiceEntry written, int index)
        {
            // Numbers start at 1 here because still 0 is the default picture: the first option
            // takes still 1 and text ChoiceText * 1, the second still 2 and ChoiceText * 2.
            var option = new StoryImageSelection
            {
                Image = Film.Still(film, index + 1),
                Icon = Picture(written.Picture),
                Desc = LookUp(ChoiceText * (index + 1), written.Text),
            };
            // The target arrives through a callback that writes it into this option, where the
            // view reads it once the player confirms.
            Link(written.To, next => option.nextTalk = next);
            return option;
        }
    }

    private StoryMessage ReadPhone(TalkEntry entry, StoryTalk talk)
    {
        // The lock word gives two flags, shaking and skipping: "shake" is (true, false), "none" is
        // (false, true). A buzz shakes whatever its lock says, but the button to open the message
        // comes only with "shake"; a feed skips the receiving part in any case.
        var (who, buzzes) = (entry.Who ?? "", entry.Kind == "buzz");
        var (shakes, skips) =
            OneOf("lock", entry.Lock, ("quiet", (false, false)), ("shake", (true, false)), ("none", (false, true)));
        var phone = new StoryMessage
        {
            time = entry.Time,
            date = LookUp(DayText, entry.Day),
            phoneBackgroundImg = Picture("story/phone/phone-wall"),
            phoneHoldImg = Picture("story/phone/phone-frame"),
            shakePhone = shakes || buzzes,
            showReceiveMsgButton = shakes,
            receiveMsgBtnTextLocalizationId = TextOpen,
            skipReceiveMsgPart = skips || entry.Kind == "feed",
            defaultShownMsgNum = entry.Old,
            showButton = entry.Button is not null,
            talkList =
                [.. (entry.Messages ?? []).SelectMany((message, index) => ReadMessage(entry, message, index + 1))],
        };
        (phone.buttonTextLocalizationId, phone.buttonText) = Words(ButtonText, entry.Button);
        // The sound waits for the talk's pause and a little more: with a pause of 2 it comes at
        // 2.5 for a buzz and at 3 otherwise.
        if (phone.shakePhone)
        {
            talk.voice = Effect(BuzzSound);
            talk.voiceDelayTime = entry.Pause + (buzzes ? .5f : 1);
        }

        // Old counts places in the expanded list, where a message with replies takes two. With Old
        // at 2 the entry at index 2, the third, is the first new one and lends its text to the
        // head. A buzz may have none and then shows its own text. The head is the same object that
        // the phone holds, so the changes below reach it.
        var (head, first) = (phone.highlightTalk = From(who), phone.talkList.ElementAtOrDefault(entry.Old));
        if (first is null && !buzzes) Fault("it has no new message");
        if (entry.Name is not null) (head.nameLocalizationId, head.name) = Words(NameText, entry.Name);
        head.account = entry.About is null ? StoryUtils.Localized(TextOnline, "") : LookUp(AboutText, entry.About);
        head.targetName = first?.LocalizationName ?? "";
        (head.contentLocalizationId, head.content) = first is null
            ? Words(0, entry.Text)
            : (first.contentLocalizationId, first.content);
        return phone;
    }

    private StoryMessageTalk From(string who) => new()
    {
        name = cast.Person(who).Name,
        nameLocalizationId = cast.NameIdOf(who),
        avatar = cast.Portrait(who),
        isSelf = who == Heroine,
    };

    private IEnumerable<StoryMessageTalk> ReadMessage(TalkEntry chat, MessageEntry entry, int number)
    {
        var message = From(entry.From);
        var chatPause = entry.Mark is null ? .4f : 2.6f;
        // A written wait wins. Otherwise a feed takes 1.3, and another chat .4, or 2.6 if the
        // message carries a mark.
        message.interval = entry.Wait ?? (chat.Kind == "feed" ? 1.3f : chatPause);
        message.status = OneOf("mark", entry.Mark,
            (null, StoryMessageTalkStatus.None), ("read", StoryMessageTalkStatus.Read),
            ("failed", StoryMessageTalkStatus.SendFailed), ("lost", StoryMessageTalkStatus.NotDelivered));
        (message.contentLocalizationId, message.content) = Words(number, entry.Text);
        if (entry.Picture is not null)
        {
            message.image = Picture(entry.Picture);
            message.contentWidth = PictureMessageSize;
            message.contentHeight = PictureMessageSize;
        }
        if (entry.Replies is not { } replies) return [message];
        // A message whose replies break this rule is left out altogether, so the later places in
        // the list move up.
        if (replies.Length != 2 || number == 1)
        {
            Fault("replies are two, and follow a message");
            return [];
        }
        if (replies[1].Diamonds != 0) Fault("only the first reply can cost diamonds");
        // The answer comes from the person the chat is with, and follows the reply at the same
        // interval.
        var answer = From(chat.Who ?? "");
        answer.interval = message.interval;
        // Replies and answers are added in step, so that both variants of a pair carry the same
        // id, 1 or 2. Both replies share one paymentId, textBase + 103 for message 3.
        for (var i = 0; i < replies.Length; i++)
        {
            var reply = Variant(message, i, ReplyText, replies[i].Text);
            reply.score = replies[i].Diamonds;
            reply.keep = replies[i].Keep;
            reply.paymentId = textBase + ReplyText + number;
            Variant(answer, i, AnswerText, replies[i].Answer);
        }
        return [message, answer];

        StoryMessageTalkContent Variant(StoryMessageTalk of, int index, int firstText, string text)
        {
            var variant = new StoryMessageTalkContent { id = index + 1 };
            (variant.contentLocalizationId, variant.content) = Words(firstText + ChoiceText * index + number, text);
            // The first variant also becomes the message's own text, so the message is not blank
            // where no variant has been chosen, as in the head of the phone.
            if (index == 0)
            {
                of.contentLocalizationId = variant.contentLocalizationId;
                of.content = variant.content;
            }
            of.talkContent.Add(variant);
            return variant;
        }
    }
}
