namespace LumoGame;

/// <summary>A part of the story's screen that hears events of the game until it is destroyed.</summary>
public abstract class StoryListener : Component
{
    private readonly List<(int Event, EventManager.EventDelegate Listener)> heard = [];

    protected void Listen(int eventId, EventManager.EventDelegate listener)
    {
        heard.Add((eventId, listener));
        EventManager.Instance.AddEventListener(eventId, listener);
    }

    protected override void OnDestroyed()
    {
        foreach (var (eventId, listener) in heard) EventManager.Instance.RemoveEventListener(eventId, listener);
    }
}

/// <summary>A view of the story. Taps that hit no control go down the tree of views, children first.</summary>
public abstract class StoryUI : StoryListener
{
    private readonly List<StoryUI> children = [];

    public void AddChild(StoryUI child) => children.Add(child);

    public void RemoveChild(StoryUI child) => children.Remove(child);

    /// <summary>Whether it, or a view under it, has used the tap.</summary>
    public bool HandleClickEvent() =>
        children.ToArray().Any(static child => child.Alive() && child.HandleClickEvent()) || OnHandleClickEvent();

    protected virtual bool OnHandleClickEvent() => false;

    /// <summary>
    /// Calls after some seconds, in the next frame at the soonest, unless the view's routines are stopped.
    /// </summary>
    protected void Later(float seconds, Action call)
    {
        Run(Waiting());

        IEnumerator<Wait> Waiting()
        {
            yield return Wait.Seconds(seconds);
            call();
        }
    }
}

/// <summary>The root of a template that plays one special beat.</summary>
public abstract class StoryPrefabUI : StoryUI
{
    /// <summary>The player that has placed it.</summary>
    public StoryTalkUI TalkUI { get; private set; } = null!;

    public void SetTalkUI(StoryTalkUI talkUI) => TalkUI = talkUI;

    /// <summary>Begins the beat. The action ends its talk; called again or too late, it does nothing.</summary>
    public abstract void StartPrefab(StoryTalk storyTalk, StoryTalk? lastTalk, Action endAction);

    /// <summary>Plays the exit; after the action the view is destroyed.</summary>
    public virtual void EndPrefab(StoryTalk storyTalk, StoryTalk? nextTalk, Action endCompletedAction) =>
        endCompletedAction();
}
