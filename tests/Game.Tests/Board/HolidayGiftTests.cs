/*
 * Checks that holiday gifts are collected and dealt again within their limits, by clearing a row
 * of three candies that refills.
 */
namespace Game.Tests.Board;

public sealed class HolidayGiftTests(Boards boards) : IClassFixture<Boards>
{
    private readonly BoardHost board = boards.Host;

    [Theory]
    [InlineData(2, 3, 2)]
    [InlineData(3, 0, 2)]
    public void Gifts_are_dealt_at_the_start_and_on_the_refill_up_to_their_limits(int moreThan, int collected, int left)
    {
        var scene = board.Start("r^r^r^").Scene;
        var gifts = scene.holidayGift = new HolidayGift(scene, HolidayGiftType.Frenzy, minSpawn: 6, maxSpawn: 6,
            generalRate: 100, initGeneralNum: 4, candyNumCondition: moreThan, maxGiftNumInRound: 2);

        board.Play(0, 0);

        // Three candies are more than 2, so their gifts count, but not more than 3. The refill
        // stops at two gifts either way.
        var carried = scene.GetNormalCandyList().Count(candy => candy.holidyGift == HolidayGiftType.Frenzy);
        Assert.Equal((collected, left, left), (gifts.TotalCollectedGiftNum, gifts.BoardGiftNum, carried));
        Assert.Null(board.Start("rr").Scene.holidayGift);
    }
}
