/*
 * Checks which gains a level still puts at stake: a written state is applied to a player, a level
 * is started, and a fresh LevelStakes is asked for its cells.
 */
namespace Game.Tests.Level;

public sealed class StakeTests : IDisposable
{
    private readonly Player player = new("level 60, day 9");

    public void Dispose() => player.Dispose();

    /// <summary>
    /// Built anew at each call, so whatever was applied after the level began is counted too.
    /// </summary>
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

    [Fact]
    public void A_wish_of_the_town_is_at_stake_once_it_was_accepted()
    {
        player.Apply("level 125, town, town-task 1 121");
        player.StartLevel();
        player.Board.Game.Play("play 10");
        Assert.False(IsAtStake(StakeCell.Town));
        // Progress of zero is enough: an entry for the task marks the wish as accepted.
        player.Apply("town-progress 1 0");
        Assert.True(IsAtStake(StakeCell.Town));
    }
}
