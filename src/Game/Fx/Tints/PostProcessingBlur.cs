namespace LumoGame;

/// <summary>Blurs what the camera beside it draws.</summary>
[StandsReady]
public sealed class PostProcessingBlur : Blur;
