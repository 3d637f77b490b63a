namespace LumoGame;

/// <summary>Pictures from the web, kept on disk.</summary>
[NotBuilt]
public static class WebImageManager
{
    public static void Init(int actionLimit) { }

    public static void LateUpdate() { }

    public static void SaveCachedImages() { }
}
