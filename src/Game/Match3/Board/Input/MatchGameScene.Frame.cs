namespace MatchGame.Scenes;

public sealed partial class MatchGameScene
{
    private float accAutoTime;

    /// <summary>Seconds since the last tap, while no dialog was open.</summary>
    public float noActionTime { get; private set; }

    /// <summary>Whether the player is at the board at all; a running explosion may still refuse the tap.</summary>
    public bool IsPlayersTurn =>
        CheckProcedure(GameProcedure.Playing) && !GetFlag(Flag.AwardBooster) && CurrentPopUpCount() == 0;

    protected override void OnUpdate()
    {
        if (!attempt.Alive()) return;
        attempt.Work.OnUpdate();
        var seconds = Node.App.Clock.Delta;
        noActionTime = CurrentPopUpCount() == 0 ? noActionTime + seconds : 0;
        UpdateTileMove();
        if (!IsPlayersTurn) return;
        Tell(static watcher => watcher.OnPlayersTurn());
        if (GetFlag(Flag.OnBoosterMode))
        {
            ClearSuggestedMatch();
            HandleBoosterInput(currentBoosterButton!);
        }
        else HandleInput();
        UpdateHints(seconds);
        UpdateAutoPlay(seconds);
    }

    private void UpdateAutoPlay(float seconds)
    {
        var isHeld = !IsTurnOver || GetFlags(Flag.OnBoosterMode | Flag.StartFlyTile);
        accAutoTime = GetFlag(Flag.AutoMatch) && !isHeld ? accAutoTime + seconds : 0;
        if (accAutoTime < timeautoMatch) return;
        accAutoTime = 0;
        FindMatchCandy();
    }

    private void HandleInput()
    {
        var app = Node.App;
        if (!app.Input.PointerPressed || GetFlags(Flag.BlockUserInputFlags) || app.Pointer.Selected.Alive()
            || topBarUI.settingPage.Active)
            return;
        if (GetRaycastTile() is { } tile && GuideAllows(tiles.IndexOf(tile))) HandleInputClick(tile);
    }

    /// <summary>The piece that is drawn under the pointer, also in mid-fall; else the blank of that cell.</summary>
    private Tile? GetRaycastTile()
    {
        var pixel = Node.App.Input.Pointer;
        if (IsShielded(pixel)) return null;
        var point = mainCamera.ScreenToWorld(pixel);
        return tiles.OfType<Tile>().Concat(blanks).Where(IsHit).MaxBy(static tile => tile.HitPriority());

        // A special piece has no size until its candies have gathered.
        bool IsHit(Tile tile) => tile.Node is { ActiveInTree: true, Scale: > 0 } && tile.IsSeenAt(point);
    }

    /// <summary>Veils and questions of other groups than the dialogs shield the board too.</summary>
    private bool IsShielded(Vector2 pixel) =>
        Node.App.Pointer.TopAt(pixel) is { } top && top.FindUp<GuiForm>() is not (null or MainPageUI);

    private bool GuideAllows(int index) => !GetFlag(Flag.OnCandyGuide) || guideManager.IsGuidingTile(index);

    private void AdvanceGuide()
    {
        if (GetFlag(Flag.OnCandyGuide)) MatchGuideManager.instance.NextGuide();
    }
}
