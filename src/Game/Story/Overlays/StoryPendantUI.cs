namespace LumoGame;

/// <summary>The root of an overlay's template. It hears of every talk until it removes itself.</summary>
public class StoryPendantUI : Component
{
    /// <summary>Talks that it has left to live; below 1 they are not counted.</summary>
    private int showTalkCount;

    protected StoryTalkUI m_TalkUI { get; private set; } = null!;

    protected StoryPendant m_PendantData { get; private set; } = null!;

    public virtual void OnInit(StoryPendant pendant, StoryTalkUI talkUI)
    {
        m_PendantData = pendant;
        m_TalkUI = talkUI;
        showTalkCount = pendant.showTalkCount;
    }

    /// <summary>For the talk that has placed it too.</summary>
    public virtual void OnEnterTalk(StoryTalk talk) { }

    public virtual void OnLeaveTalk(StoryTalk talk)
    {
        if (showTalkCount > 0 && --showTalkCount == 0) DelayDestroySelf();
    }

    /// <summary>It hears of no further talk, and fades away.</summary>
    public void DelayDestroySelf()
    {
        m_TalkUI.RemovePendantUI(this);
        Node.Vanish(.25f).OnComplete(Node.Destroy);
    }

    /// <summary>Its data; if that is of another kind, none, and the complaint is logged.</summary>
    protected T? DataAs<T>(string complaint) where T : StoryPendant
    {
        if (m_PendantData is not T) Log.Error(complaint);
        return m_PendantData as T;
    }

    // Whatever ends it, a timer of its template too, the player is not left with a dead entry.
    protected override void OnDestroyed()
    {
        if (m_TalkUI.Alive()) m_TalkUI.RemovePendantUI(this);
    }
}

/// <summary>A film laid over the scene.</summary>
public sealed class StoryFilmUI : StoryPendantUI
{
    public override void OnInit(StoryPendant pendant, StoryTalkUI talkUI)
    {
        base.OnInit(pendant, talkUI);
        var player = Get<FilmPlayer>()!;
        player.Failed += _ => DelayDestroySelf();
        if (pendant.showTalkCount < 1) player.Ended += DelayDestroySelf;
        player.Play((pendant as StoryFilmPendant)?.film ?? "");
    }
}
