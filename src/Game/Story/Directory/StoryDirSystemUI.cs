namespace LumoGame;

/// <summary>The page of chapters that can be played again.</summary>
[NotBuilt]
public sealed class StoryDirSystemUI : GuiForm, IHubPage
{
    /// <param name="source">1 from the hub's tab, 2 from a task that begins a new story.</param>
    public sealed record Data(int source, DressUpSectionModel? newStoryTask = null, Action? OnPlayNewStoryClick = null,
        bool ReturnFromStory = false, Action? OnCloseCB = null);

    public MainPageUI.BottomIconIndex Tab => MainPageUI.BottomIconIndex.Story;
}
