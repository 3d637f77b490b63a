namespace LumoGame;

public sealed partial class ChapterReader
{
    private const string FilmOverlay = "story/overlays/film", CallOverlay = "story/overlays/call",
        LiveOverlay = "story/overlays/live";
    private const string Guest = "guest";
    private const int TextGuest = 1090115;

    /// <summary>For so many talks, the present one among them, the telephone stands there.</summary>
    private int ringing;

    private StoryLiveStreaming? stream;

    private void ReadOverlays(TalkEntry entry, int index, StoryTalk talk)
    {
        ringing = entry.Ring is null ? ringing - 1 : entry.For ?? 1;
        if (entry.Over is not null && FilmLength(entry.Over) is not null)
            talk.pendantList.Add(new StoryFilmPendant
            {
                obj = FilmOverlay,
                film = entry.Over,
                delay = entry.Pause,
                showTalkCount = entry.For ?? -1,
            });
        if (entry.Ring is not null)
            talk.pendantList.Add(ReadCall(entry, entries.Skip(index).FirstOrDefault(later => later.Kind == "call")));
        if (entry.Live is { } live)
            talk.pendantList.Add(stream = new StoryLiveStreaming
            {
                obj = LiveOverlay,
                anchorName = cast.NameOf(live.Who),
                anchorImg = cast.Portrait(live.Who),
                liveWatchNum = $"{live.Watching}",
            });
        if (entry.Comments is [_, ..] comments && stream is not null)
            stream.totalBullets.Add(new([.. comments.Select(ReadComment)]));
        else
        {
            if (entry.Live is not null || entry.Comments is not null)
                Fault("a stream needs comments, and comments need a stream");
            stream = null;
        }
    }

    private StoryPhoneCall ReadCall(TalkEntry entry, TalkEntry? caller)
    {
        if (caller is null) Fault("no call follows the ring");
        var type = OneOf("ring", entry.Ring, ("in", StoryPhoneCall.PhoneCallType.ReceiveCall),
            ("out", StoryPhoneCall.PhoneCallType.GiveCall));
        return new StoryPhoneCall
        {
            obj = CallOverlay,
            pos = new Vector2(88, 86),
            phoneCallType = type,
            firstTalkClickable = type == StoryPhoneCall.PhoneCallType.ReceiveCall,
            talkNum = ringing,
            phoneBg = Picture("story/phone/call"),
            characterName = NameInCall(caller),
            characterAvatar = cast.Portrait(caller is { Name: null } ? caller.Who : null),
        };
    }

    // The name is a text of the caller's talk, not of the one that rings.
    private string NameInCall(TalkEntry? caller)
    {
        if (caller is null) return "";
        if (caller.Name is null) return cast.NameOf(caller.Who ?? "");
        var id = TextBaseOf(caller.Id) + NameText;
        return GameEntry.Localization.Has($"{id}") ? $"{id}".ToLocalizedString() : caller.Name;
    }

    private StoryBulletScreen ReadComment(MessageEntry comment, int index)
    {
        var (id, text) = Words(index + 1, comment.Text);
        var sender = comment.From == Guest ? StoryUtils.Localized(TextGuest, "") : cast.NameOf(comment.From);
        return new StoryBulletScreen(sender, text, id);
    }
}
