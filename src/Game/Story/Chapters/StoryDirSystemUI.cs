namespace LumoGame;

/// <summary>The directory of chapters.</summary>
[NotBuilt]
public sealed class StoryDirSystemUI : GuiForm
{
    public sealed class Data
    {
        /// <summary>1 from the hub's tab, 2 from a task that begins a new story.</summary>
        public int source;

        public Action? OnCloseCB, OnPlayNewStoryClick;
        public bool ReturnFromStory;
        public DressUpSectionModel? newStoryTask;
    }
}
