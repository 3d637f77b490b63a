namespace MatchGame.Scenes;

/// <summary>
/// A part of the level's display, or a form over it, that serves only while there are moves to make. It hears when the
/// last one is made and when the level is over, and may hear it again.
/// </summary>
public interface IEndsWithMoves
{
    void OnMovesEnded();
}

/// <summary>A form that closes then, whatever it was about to sell or to ask.</summary>
public interface IClosesWithMoves : IEndsWithMoves
{
    void Close(bool ignoreFade = false);

    void IEndsWithMoves.OnMovesEnded() => Close(ignoreFade: true);
}

/// <summary>A part of the level's display that must not carry anything of one try into the next.</summary>
public interface IEndsWithTry
{
    void OnTryEnded();
}

// The one place that puts away what a level has opened. Whoever bears one of these marks is found.
public sealed partial class MatchGameScene
{
    /// <summary>The board is over: won, lost, or waiting for the answer to an offer to play on.</summary>
    public void EndGame()
    {
        gameProcedure = GameProcedure.End;
        EndWhatNeedsMoves();
    }

    private void EndWhatNeedsMoves()
    {
        foreach (var part in Node.FindAll<IEndsWithMoves>(withHidden: true)) part.OnMovesEnded();
        // The board goes on behind any form, and may have settled what that was opened for.
        foreach (var form in GameEntry.UI.GetForms<IEndsWithMoves>()) form.OnMovesEnded();
    }

    private void EndWhatBelongsToTry()
    {
        EndWhatNeedsMoves();
        foreach (var part in Node.FindAll<IEndsWithTry>(withHidden: true)) part.OnTryEnded();
    }
}
