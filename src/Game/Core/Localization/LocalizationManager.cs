namespace LumoGame;

[StandsReady]
public static class LocalizationManager
{
    public const string kUILayerName = "UI";

    /// <summary>Gives a label the look of a new one.</summary>
    public static void InitValue(Label txt)
    {
        const float grey = 50 / 255f;
        txt.Color = new Color(grey, grey, grey);
        txt.Node.Size = new Vector2(160, 30);
        txt.Node.Layer = Layers.Of(kUILayerName);
    }
}
