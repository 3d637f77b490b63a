namespace LumoGame;

/// <summary>Fills the text beside it for the gallery.</summary>
public sealed class TextEmbeddedImgSample : Component
{
    protected override void OnStarted() => Get<TextEmbeddedImg>()!.SetText("First the {bomb}, then the {vertical}!",
        new() { ["bomb"] = "parts/booster-perfume", ["vertical"] = "parts/booster-lipstick" });
}
