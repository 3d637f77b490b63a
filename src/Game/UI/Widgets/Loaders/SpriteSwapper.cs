namespace MatchGame.Core;

/// <summary>Shows one of two pictures on the image of its node.</summary>
[StandsReady]
public sealed class SpriteSwapper : Component
{
    public Sprite? enabledSprite, disabledSprite;

    public void SwapSprite() => SetEnabled(Get<Image>()!.Sprite != enabledSprite);

    public void SetEnabled(bool enabled) => Get<Image>()!.Sprite = enabled ? enabledSprite : disabledSprite;
}
