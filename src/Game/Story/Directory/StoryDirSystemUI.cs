namespace LumoGame;

/// <summary>The page of chapters that can be played again.</summary>
[NotBuilt]
public sealed class StoryDirSystemUI : GuiForm, IHubPage
{
    public sealed record Data(int source);

    public MainPageUI.BottomIconIndex Tab => MainPageUI.BottomIconIndex.Story;
}
