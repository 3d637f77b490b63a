/*
 * Holds the scene's root nodes, cameras, idle and suggestion timers and selected tile, next to the
 * board's queries and actions. The actions here have empty bodies and the queries give fixed
 * answers, so a call changes none of the state above.
 */
namespace MatchGame.Scenes;

public sealed partial class MatchGameScene
{
    /// <summary>
    /// Null until assigned from outside; the null! only quiets the compiler, so these must be set
    /// before anything reads them.
    /// </summary>
    public Node rootObject = null!, cameraRig = null!;
    public Camera uiCamera = null!, HighlightCamera = null!, HighlightUICamera = null!;

    public bool guideCompose { get; set; }
    /// <summary>
    /// Others may read this timer, but only the scene itself can set it, unlike the two after it.
    /// </summary>
    public float noActionTime { get; private set; }
    public float accSuggestedMatchTime { get; set; }
    public float accCheckRegeneratingTime { get; set; }
    public Tile? selectedTile { get; set; }

    public static bool IsSpecialCandy(Tile? tile) => false;
    public bool CanMatchTile(int x, int y) => true;
    public void GetMatches(Tile start, Match match) { }
    public void GetBoosterMatches(Tile start, Match match) { }
    public void UpdateCandySprite() { }
    public void ClearSuggestedMatch() { }
    public void TryChecekRegenerating() { }
    public void UpdateLimitText() { }
    public void UpdateAdobe() { }
    public void UpdateLotion() { }
    public void UpdateAllBoardFloors(bool immediately) { }
    public void StartGame() { }
    public void StartCountdown() { }
    public void StopCountdown() { }
    public void DelayStartGame() { }
    public void HandleInputClick() { }
    public bool IsColorbombileCover(int x, int y) => false;
    /// <summary>
    /// The assignment yields the 0 it stores, and that same 0 is cast, so the caller gets the
    /// colour numbered zero with a count of 0. Look at the count before relying on the colour.
    /// </summary>
    public CandyColor GetMaxNumColor(out int count) => (CandyColor)(count = 0);
    public CandyColor GetWithOutColor(CandyColor color) => color;
    public Tile CreateHorizontalStripedTile(int x, int y, bool isCachedTile = false, bool isPlayerMatch = false) => null!;
    public Tile CreateVerticalStripedTile(int x, int y, bool isCachedTile = false, bool isPlayerMatch = false) => null!;
    public Tile CreateWrappedTile(int x, int y, bool isCachedTile = false, bool isPlayerMatch = false) => null!;
    public Tile CreateFlyTile(int x, int y, bool isCachedTile = false, bool isPlayerMatch = false) => null!;
}
