/*
 * Checks that the floors from the default collecting one upwards can be completed: a seeded player
 * merges on each, and between its turns gets three gift boxes and two minutes on the clock.
 */
using Merge;

namespace Game.Tests.Merge;

public sealed class FloorTests : HomeGame
{
    private const int BoxesOfWin = 3, MostWins = 40;

    /// <summary>By somebody who merges in any order, with the boxes of one level after another.</summary>
    [Fact]
    public void Every_floor_can_be_merged_to_its_end()
    {
        var manager = MergeManager.Instance;
        manager.Init();
        foreach (var floor in GameEntry.DataTable.Rows<DRDodOvavFloor>()
            .Where(static floor => floor.Id >= DodOvavManager.DefaultCollectingFloorId))
        {
            manager.EnterShop(floor.Id);
            var player = new MergePlayer(floor, seed: floor.Id);
            var wins = 0;
            // Play runs before the limit is tested, so the player has a last turn after win 40;
            // then the loop ends and the assertion reports the board.
            for (; !player.Play().IsFloorComplete && wins < MostWins; wins++)
            {
                Assert.True(manager.TryAddGiftBoxCount(BoxesOfWin));
                Host.App.Clock.ShiftDate(TimeSpan.FromMinutes(2));
            }
            Assert.True(player.IsFloorComplete,
                $"Floor {floor.Id} stands at {player.Progress} after {wins} wins: {MergeBoardText.Of(player.Board)}");
            manager.ExitShop();
        }
    }
}
