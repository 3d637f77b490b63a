namespace LumoGame;

/// <summary>How long the start and the covers take on purpose. Tests make them short.</summary>
public sealed class StartUpTimes
{
    private static readonly PerGame<StartUpTimes> now = new(() => new StartUpTimes(), lasting: true);

    public static StartUpTimes Now => now.Value;

    /// <summary>The bar fills by itself in this time while things load.</summary>
    public float BarByTime { get; set; } = 20;

    /// <summary>The rest of the bar, when everything is there.</summary>
    public float BarToEnd { get; set; } = .4f;

    public float CurtainCloses { get; set; } = 1.166f;

    public float CurtainOpens { get; set; } = 1.5f;

    public float BlackFade { get; set; } = .2f;

    /// <summary>So many products are listed with the store in one frame.</summary>
    public int ProductsPerFrame = 5;
}
