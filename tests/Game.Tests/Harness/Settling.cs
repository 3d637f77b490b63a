namespace Game.Tests;

internal static class Settling
{
    /// <summary>
    /// Runs for some seconds and then until the board rests; paused, so that a board without a move is not mixed anew.
    /// </summary>
    public static BoardHost Settle(this BoardHost board, float seconds = 0)
    {
        board.Scene.PauseGame(true);
        board.Host.Run(seconds);
        board.Rest().Scene.PauseGame(false);
        return board;
    }
}
