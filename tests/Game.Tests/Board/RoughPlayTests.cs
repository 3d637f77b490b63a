/*
 * Plays sampled levels with random taps and tools and checks that the board comes to rest without
 * faults. ChooseCell picks a cell, a tap there makes a move or uses the tool just enabled, and the
 * host runs on for less than a second, so the next tap can come in mid-fall. At every eighth
 * action the board is first brought to rest and then checked.
 */
namespace Game.Tests.Board;

/// <summary>A player who taps before anything has come to rest, and throws every tool into it.</summary>
public sealed class RoughPlayTests(Boards boards) : IClassFixture<Boards>
{
    private const int Actions = 40, ActionsToRest = 8;

    private static readonly BoosterType[] Tools =
    [
        BoosterType.Lollipop, BoosterType.Bomb, BoosterType.Switch, BoosterType.ColorBomb, BoosterType.MagicWand,
        BoosterType.BoardHorizontalBomb, BoosterType.BoardVerticalBomb, BoosterType.BoardRoundBomb,
        BoosterType.BoardColorBomb, BoosterType.BoardFlyBomb,
    ];

    private readonly BoardHost board = boards.Host;

    private MatchGameScene Scene => board.Scene;

    [Fact]
    public void Hasty_taps_and_tools_leave_every_board_in_order()
    {
        for (var level = 7; level <= LevelConfigManager.LevelCircleIndex; level += 31)
        {
            // The level number seeds both the player and the board, so a failure can be played
            // again.
            var chance = new Random(level);
            board.Start(level, seed: level);
            for (var action = 1; action <= Actions && !Scene.IsGameFinish(); action++)
            {
                if (chance.Next(4) == 0)
                    Scene.EnableBoosterMode(new FakeBuyBoosterButton(Tools[chance.Next(Tools.Length)]));
                var (x, y) = ChooseCell(chance);
                board.Tap(x, y).Host.Run(chance.NextSingle());
                if (action % ActionsToRest == 0) board.Rest();
                if (action % ActionsToRest == 0 && board.Faults() is { Count: > 0 } faults)
                    Assert.Fail($"Level {level}, action {action}: {faults[0]}");
            }
        }
    }

    /// <summary>A special piece, if there is one, as often as a group.</summary>
    private Cell ChooseCell(Random chance)
    {
        List<Tile> specials = [.. Scene.tiles.OfType<Tile>().Where(MatchGameScene.IsSpecialCandy)];
        var grouped = Scene.GetAllMatches().ConvertAll(static group => group.tiles[0]);
        // Specials are taken if there are no groups, or else at the toss of a coin; with neither,
        // the tap goes to the default cell.
        var choices = specials.Count > 0 && (grouped.Count == 0 || chance.Next(2) == 0) ? specials : grouped;
        return choices.Count > 0 ? choices[chance.Next(choices.Count)].pos : default;
    }
}
