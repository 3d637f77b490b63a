/*
 * Steps a home 200 times by a tenth of a second, once its opening dialogs are answered, and wants
 * a pace limit set after at least 80 of those steps.
 */
namespace Game.Tests.Home;

public sealed class RestTests
{
    [Theory]
    [InlineData("level 1")]
    [InlineData("level 130, chapter 7")]
    [InlineData("everything, level 130, day 20")]
    public void A_home_that_is_left_alone_rests_between_its_small_motions(string situation)
    {
        using var game = new GameHost(situation);
        game.Play("enter, answer-all, wait 6");
        var resting = Enumerable.Range(0, 200).Count(_ =>
        {
            game.Host.Run(.1f);
            return game.App.Pace.Limit is not null;
        });
        Assert.InRange(resting, 80, 200);
    }
}
