namespace LumoGame;

/// <summary>Plays a chapter's story.</summary>
[NotBuilt]
public sealed class StoryManager : Component
{
    [RuntimeOnly]
    public StoryPart? storyPart;

    public void Play(bool testMode, Action endAction) => endAction();
}
