namespace MatchGame.Scenes;

/// <summary>
/// A feature's part of the level's display that follows what happens on the board. It stands in the level's layout, and
/// is found there.
/// </summary>
public interface IBoardWatcher
{
    /// <summary>Things that the level has brought still fly; its last dialog waits for them.</summary>
    bool HasPendingCollections => false;

    /// <summary>The board of a new try is built, and not seen yet.</summary>
    void BeginLevel() { }

    /// <summary>The bars slide in, and next the board.</summary>
    void ShowEnterAnima() { }

    void OnBoardShown() { }

    /// <summary>Opens what must be seen before the first move, and goes on when it closes. False for nothing.</summary>
    bool ShowBeforeFirstMove(Action goOn) => false;

    /// <summary>Comes in each frame in which the player may act.</summary>
    void OnPlayersTurn() { }

    /// <summary>The player takes a move or uses a tool.</summary>
    void BeginOperation() { }

    void OnGroupTapped(Tile tapped, Match group) { }

    /// <summary>A piece is cleared, and counts.</summary>
    void OnCleared(Tile tile) { }

    void OnCoverCleared() { }

    /// <summary>Something other than a tap has reached a candy.</summary>
    void OnBurst(Candy candy) { }

    /// <summary>Lines run from here.</summary>
    void OnLines(Tile from, int count) { }

    /// <summary>A colour bomb has made a piece, whose line it counts itself.</summary>
    void OnStripedMade(StripedCandy piece) { }

    void StartColorBombing(Tile bomb, int count) { }

    void OnStruck(Tile tile) { }

    /// <summary>Two colour bombs charge in the dark, to clear the whole board so many times.</summary>
    void OnWholeBoard(Tile bomb, int passes, float duration) { }

    void FinishColorBombing() { }

    void OnWon() { }

    /// <summary>Adds what the level has gathered until now.</summary>
    void AddTo(LevelWin win) { }

    /// <summary>The bars slide out of a won level.</summary>
    void ShowSuccessAnima() { }

    void CompleteCollections() { }
}

public sealed partial class MatchGameScene
{
    public IBoardWatcher[] Watchers => field ??= [.. Node.FindAll<IBoardWatcher>(withHidden: true)];

    public void Tell(Action<IBoardWatcher> news) => Array.ForEach(Watchers, news);

    // Told of every piece, where a lambda would be garbage.
    private void TellCleared(Tile tile)
    {
        foreach (var watcher in Watchers) watcher.OnCleared(tile);
    }

    private void TellBurst(Candy candy)
    {
        foreach (var watcher in Watchers) watcher.OnBurst(candy);
    }
}
