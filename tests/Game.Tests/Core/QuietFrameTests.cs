namespace Game.Tests;

public sealed class QuietFrameTests
{
    [Fact]
    public void Resting_at_home_takes_no_memory()
    {
        using var game = new GameHost().GoHome();
        game.Host.Run(5);
        // Clocks on the screen may write a new text once a second.
        Assert.Allocates(0, () => game.Host.Run(.4f));
    }
}
