namespace LumoGame;

[NotBuilt]
public sealed class DressUpManager : MonoSingleton<DressUpManager>
{
    public void Init() { }

    public void SwitchChapterOrTaskGroup(bool moveOn, bool storyEndReached) { }
}
