namespace LumoGame;

// Marks that a layout sets on its objects, for whoever looks for them. They do nothing themselves.

/// <summary>A picture that is never exchanged.</summary>
[StandsReady]
public sealed class ImageConstant : Component;

/// <summary>A label that may grow as large as its room.</summary>
[StandsReady]
public sealed class MaxFillText : Component;

/// <summary>An object whose mask has an inverted twin.</summary>
[StandsReady]
public sealed class LinkMaskInverter : Component;

/// <summary>A rectangle that fits every screen as it is.</summary>
[StandsReady]
public sealed class UIRectAdapter : Component;

/// <summary>A text that comes round again.</summary>
[StandsReady]
public sealed class TextLooper : Component
{
    public Label? text;

    protected override void OnStarted() => text = Get<Label>();
}

/// <summary>A button that stands for an advertisement in a level's templates.</summary>
[StandsReady]
public sealed class RewardedAdButton : Component;

/// <summary>Names the shards of a piece for whoever plays them.</summary>
[StandsReady]
public sealed class TileParticles : Component
{
    public Particles? fragmentParticles;
}
