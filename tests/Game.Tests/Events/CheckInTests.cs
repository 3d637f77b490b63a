/*
 * Checks when the daily sign-in may show itself and that a request for its calendar calls back
 * once, whether the service answers or fails.
 */
namespace Game.Tests.Events;

public sealed class CheckInTests() : HomeGame("level 30")
{
    [Fact]
    public void It_may_show_once_a_day_and_not_within_two_minutes()
    {
        var rule = SignInHelper.Instance;
        Assert.True(Host.RunUntil(rule.CheckShouldShow));
        rule.RecordShowSignInAndDialyRewardTimeStamp();
        // The waits add up: 118 seconds are too few, 120 are enough. Once a showing is counted, an
        // hour does not help but a day does.
        Assert.Equal([false, true], [MayShow("later 118s"), MayShow("later 2s")]);
        rule.AddShowTimeCount();
        Assert.Equal([false, true], [MayShow("later 1h"), MayShow("later 1d")]);

        bool MayShow(string change)
        {
            Apply(change);
            return rule.CheckShouldShow();
        }
    }

    [Theory]
    [InlineData("online", true)]
    [InlineData("service Server Failing", false)]
    public void The_request_for_its_calendar_is_answered_once(string network, bool accepted)
    {
        Apply(network);
        List<bool> answers = [];
        SignInManager.Instance.RequestSignInConfig(answers.Add);
        Host.Run(10);
        Assert.Equal([accepted], answers);
    }
}
