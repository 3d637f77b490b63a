namespace LumoGame;

/// <summary>Leads a new player through the home screen.</summary>
[NotBuilt]
public sealed class NewPlayerGuideUI : GuiForm
{
    public static bool CloseGuide(int status, int currentDimen, int nextDimen, bool closeByAnyWhere = false) => false;

    public static void ShowThreeMatchGuide2() { }

    public static void ShowOutsideBoosterGuide() { }
}
