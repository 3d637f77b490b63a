/*
 * Moves the date ten days back and then forward again, and checks that paid time of 90000 s
 * neither grows nor runs out.
 */
namespace Game.Tests.Player;

public sealed class PaidTimeTests() : HomeGame("level 40, lives 2, items 101:90000 102:90000 107:90000 108:90000")
{
    [Fact]
    public void A_wrong_date_takes_and_gives_no_time()
    {
        Restart("later -10d");
        Restart("later 10d");
        var now = TimeUtils.GetTimeStamp(true);
        long?[] left =
        [
            EnergyCDManager.Instance.CountDownEnd - now,
            BoosterHelper.GetTimelimitBoardBooster(BoosterType.BoardHorizontalBomb),
            BoosterHelper.GetTimelimitBoardBooster(BoosterType.DoubleReward),
            DailyCoinGiftManager.Instance.CurrentCD,
        ];
        // Ten seconds are allowed for what passes during the restarts.
        Assert.All(left, static seconds => Assert.InRange(seconds!.Value, 89990, 90000));
    }
}
