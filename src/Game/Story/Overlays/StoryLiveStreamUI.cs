/*
 * Shows a stream over the talks of a story, with comments rising from below. OnInit reads the
 * stream's data, each OnEnterTalk moves on to the next list, and the routine begun at the first
 * talk keeps adding comments from whichever list is current. Leaving the talk of the last list
 * stops the routine and removes the pendant.
 */
namespace LumoGame;

/// <summary>A stream whose comments come round and round; it lasts one talk for each of its lists.</summary>
public sealed class StoryLiveStreamUI : StoryPendantUI
{
    private const float AddBulletDuration = 2, RiseSeconds = .3f, Spacing = 4;
    private const int BulletStartCount = 5, MostBullets = 10;

    public Image anchorImg = null!;
    public Label anchorName = null!, watchNum = null!;
    public Node bulletParentRT = null!, bulletUIPrefab = null!;

    private readonly Queue<Node> m_BulletObjList = [];
    private StoryLiveStreaming? m_LiveStream;
    private List<StoryBulletScreen> m_BulletList = [];
    /// <summary>
    /// Starts at -1 because OnEnterTalk counts up first, which makes the first talk 0.
    /// </summary>
    private int m_TalkIndex = -1, m_BulletIndex;

    public override void OnInit(StoryPendant pendant, StoryTalkUI talkUI)
    {
        base.OnInit(pendant, talkUI);
        m_LiveStream = DataAs<StoryLiveStreaming>("Live Stream数据为空，或者格式错误");
        if (m_LiveStream is not { } stream) return;
        anchorImg.Sprite = stream.anchorImg;
        anchorName.Text = stream.anchorName;
        watchNum.Text = stream.liveWatchNum;
        Node.Appear(RiseSeconds);
    }

    public override void OnEnterTalk(StoryTalk talk)
    {
        if (m_LiveStream is null) return;
        m_TalkIndex++;
        m_BulletIndex = 0;
        // Where no list exists for this talk, the one before it goes on.
        m_BulletList = m_LiveStream.totalBullets.ElementAtOrDefault(m_TalkIndex)?.bulletList ?? m_BulletList;
        if (m_BulletList.Count == 0) Log.Error("bullet screen列表不能为空");
        // Started only once: the routine reads the current list at each step, so a second one
        // would double the comments.
        if (m_TalkIndex == 0) Run(Comment());
    }

    public override void OnLeaveTalk(StoryTalk talk)
    {
        base.OnLeaveTalk(talk);
        // With three lists, talks 0 and 1 return here and talk 2 ends the stream. Without data the
        // comparison with null is false, so the pendant is removed after its first talk.
        if (m_TalkIndex < m_LiveStream?.totalBullets.Count - 1) return;
        StopRoutines();
        DelayDestroySelf();
    }

    public void AddRandomBullet(bool anim)
    {
        if (m_BulletList.Count == 0) return;
        var row = bulletUIPrefab.Copy(bulletParentRT);
        // The index wraps around, so three comments come as 0, 1, 2, 0. The row is filled before
        // its height is read, since the text decides its size.
        row.Get<StoryBulletUI>()!.UpdateUI(m_BulletList[m_BulletIndex++ % m_BulletList.Count]);
        var room = new Vector2(0, row.Height + Spacing);
        foreach (var older in m_BulletObjList) older.AnchoredPosition += room;
        m_BulletObjList.Enqueue(row);
        // The eleventh row pushes out the oldest.
        if (m_BulletObjList.Count > MostBullets) m_BulletObjList.Dequeue().Destroy();
        if (!anim) return;
        // The parent drops by as much as the older rows were raised, so they seem to stay put at
        // first and then slide up with the new one.
        bulletParentRT.AnchoredPosition = -room;
        bulletParentRT.MoveYTo(0, RiseSeconds, Space.Anchored).Ease(Ease.InOutCirc);
    }

    private IEnumerator<Wait> Comment()
    {
        for (var i = 0; i < BulletStartCount; i++) AddRandomBullet(anim: false);
        while (true)
        {
            yield return Wait.Seconds(AddBulletDuration);
            AddRandomBullet(anim: true);
        }
    }
}

/// <summary>One comment of a stream, as large as its text.</summary>
public sealed class StoryBulletUI : Component
{
    public ShowOffEmoji emoji = null!;

    public void UpdateUI(StoryBulletScreen comment)
    {
        var content = StoryUtils.Localized(StoryConfig.TestModel ? 0 : comment.contentLocalizationId, comment.content);
        var text = $"<color=#77FFFF>{comment.sender}: </color>{content}";
        // Only the difference is added, which keeps the margin around the text: text measured at
        // 150 by 60 in a field of 200 by 30 makes the row 50 narrower and 30 higher.
        Node.Size += emoji.Measure(text, emoji.Node.Width) - emoji.Node.Size;
        emoji.SetText(text);
    }
}
