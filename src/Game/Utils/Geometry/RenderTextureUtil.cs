namespace LumoGame;

[StandsReady]
public static class RenderTextureUtil
{
    /// <summary>A picture's size in the screen's shape, the longer side given.</summary>
    public static (int Width, int Height) GetRTSize(int maxSize)
    {
        var screen = App.Current.Screen;
        return screen.Height < screen.Width
            ? (maxSize, (int)MathF.Round(maxSize * screen.Height / screen.Width))
            : ((int)MathF.Round(maxSize * screen.Width / screen.Height), maxSize);
    }

    /// <summary>Where a picture that the game made is kept.</summary>
    public static string GetPersistPath(string model, string filename) =>
        $"{App.Current.DataFolder}/{model}/{filename}.png";
}
