namespace Engine;

public sealed partial class App
{
    /// <summary>Real seconds within which a second press counts, whatever the game shows.</summary>
    private const double Insistence = 3;

    private double askedAt = double.NegativeInfinity;

    /// <summary>
    /// The window's close button was pressed. The game may ask first, but can't keep the player from leaving.
    /// </summary>
    public void CloseWindow()
    {
        var (insists, asks) = (Clock.RealNow - askedAt < Insistence, false);
        if (!insists) Guard(null, () => asks = AskBeforeClosing());
        if (!asks) Exit();
        askedAt = Clock.RealNow;
    }
}
