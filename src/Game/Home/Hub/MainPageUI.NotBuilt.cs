namespace LumoGame;

// The task list and dressing up lead to screens that don't exist yet.
[NotBuilt]
public partial class MainPageUI
{
    public MixAndMatchSkinBaseManager? CurrentMixSkinManager;

    public int TabBarSelectIndex => 0;

    public void ShowTaskDialog() { }

    public void CloseSkinView() { }

    public void ClickBackToHomeBtn() { }

    public void ResetViewPort() { }
}
