namespace LumoGame;

/// <summary>A turn of the photo puzzle ends at midnight. The next one follows when the player has seen that.</summary>
public sealed class PhotoPuzzleTurns : ITimed
{
    private static PhotoPuzzleManager Puzzle => PhotoPuzzleManager.Instance;

    public long? Ends => Puzzle.EndTime;

    public IReadOnlyList<UIFormType> Pages { get; } =
        [UIFormType.PhotoPuzzleMainDialog, UIFormType.PhotoPuzzleMorePiecesDialog, UIFormType.PhotoPuzzleStateDialog];

    public void Turn() => Puzzle.CheckActivityOverTime();

    public void BeginDay() => Puzzle.BeginDay();
}
