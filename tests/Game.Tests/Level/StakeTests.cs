namespace Game.Tests.Level;

public sealed class StakeTests : IDisposable
{
    private readonly Player player = new("level 60, day 9");

    public void Dispose() => player.Dispose();

    private bool IsAtStake(StakeCell gain) => new LevelStakes(player.Scene).Cells.Any(cell => cell.Turn == gain);

    [Theory]
    [InlineData("piggy 1", "piggy 99", StakeCell.PiggyBank)]
    [InlineData("fortune 5", "fortune-tokens 99999", StakeCell.Fortune)]
    public void What_a_win_would_no_longer_fill_is_not_at_stake(string filling, string full, StakeCell gain)
    {
        player.Apply(filling);
        player.StartLevel();
        Assert.True(IsAtStake(gain));
        player.Apply(full);
        Assert.False(IsAtStake(gain));
    }
}
