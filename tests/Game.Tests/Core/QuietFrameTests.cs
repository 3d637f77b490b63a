namespace Game.Tests;

public sealed class QuietFrameTests
{
    [Fact]
    public void Resting_at_home_takes_no_memory()
    {
        using var game = new GameHost().GoHome();
        long Rest()
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            game.Host.Run(.4f);
            return GC.GetAllocatedBytesForCurrentThread() - before;
        }
        game.Host.Run(5);
        // Clocks on the screen may write a new text once a second.
        Assert.Equal(0, Math.Min(Rest(), Math.Min(Rest(), Rest())));
    }
}
