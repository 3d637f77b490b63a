namespace LumoGame;

/// <summary>Blurs what the camera beside it draws.</summary>
public sealed class PostProcessingBlur : Blur;
