/*
 * Runs the Newcomer tool with level 9 and expects result 0.
 */
using Tools;

namespace Game.Tests.Home;

public sealed class NewcomerTests
{
    [Fact]
    public void A_nervous_newcomer_who_closes_the_window_over_each_lesson_answers_each_once() =>
        Assert.Equal(0, new Newcomer().Run(["--level", "9"]));
}
