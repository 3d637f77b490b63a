namespace LumoGame;

[NotBuilt]
public sealed class PhotoPuzzleManager : MonoSingleton<PhotoPuzzleManager>
{
    public const int ACTIVITY_START_GIFT_FRAGMENT = 5;

    public bool isBuyPackage, hasPop;

    public int BuyGiftCount => 0;

    /// <summary>Where pieces are counted in the puzzle's own form.</summary>
    public Node? PanelPieceIcon => null;

    /// <summary>The puzzle's entry on the home hub.</summary>
    public Node? EntryIcon => null;

    public bool IsEnable => false;

    public int FirstCollectingPhotoID => 0;

    /// <summary>The collected photos, then those of this turn whose pieces are all uncovered.</summary>
    public IReadOnlyList<int> FinishedPhotoIDs => [];

    public int PreTurnFirstPhotoID => 0;

    public void RefreshPieceCounts() { }

    public ActivityState State => ActivityState.Sleep;

    public void Init() { }

    public void CheckActivityOverTime() { }

    public void CheckActivityStart() { }

    public bool NeedMorePieces() => false;

    public bool NeedRemoveTask() => true;

    public bool IsPiecesCountCanUnlock(int PiecesCount) => false;

    public void AddPhotoPiecesCount(int count) { }

    public void OpenDialog() { }
}
