namespace LumoGame;

[NotBuilt]
public static class ThemeOfferDialog
{
    public static int Open(VibeThemData phase) => 0;
}
