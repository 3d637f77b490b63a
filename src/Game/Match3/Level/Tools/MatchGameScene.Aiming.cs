namespace MatchGame.Scenes;

// A tool in hand: the next tap on the board uses it.
public sealed partial class MatchGameScene
{
    public MatchPropUseDesc matchPropsDesc = null!;

    private int aimFrame;

    public IBuyBoosterButton? currentBoosterButton { get; private set; }

    public void EnableBoosterMode(IBuyBoosterButton button)
    {
        if (GetFlag(Flag.TwoColorBombExplodeSingleLife) || IsGameFinish()) return;
        SetFlag(Flag.OnBoosterMode, true);
        currentBoosterButton = button;
        aimFrame = Node.App.Clock.Frame;
        ClearSuggestedMatch();
        WarnOfFewMoves();
        SoundManager.instance.PlaySound("pick-up");
        if (!guideManager.inGuide && button is BoosterBtn inBar) matchPropsDesc.Show(inBar);
    }

    public void DisableBoosterMode()
    {
        var wasAiming = GetFlag(Flag.OnBoosterMode);
        SetFlag(Flag.OnBoosterMode, false);
        currentBoosterButton = null;
        matchPropsDesc.Hide();
        if (wasAiming) WarnOfFewMoves();
    }

    /// <summary>Puts the tool back unused. A lesson keeps it in hand.</summary>
    public void PutToolBack()
    {
        if (GetFlag(Flag.OnCandyGuide) || !GetFlag(Flag.OnBoosterMode)) return;
        SoundManager.instance.PlaySound("put-down");
        DisableBoosterMode();
    }

    private void HandleBoosterInput(IBuyBoosterButton button)
    {
        // A quick tap goes down and up in one frame: the one that took the tool must not put it back.
        if (!Node.App.Input.PointerPressed || Node.App.Clock.Frame == aimFrame) return;
        if (GetRaycastTile() is not { pos: var cell } || CandyBooster.For(button.boosterType) is not { } tool)
        {
            PutToolBack();
            return;
        }
        if (GetFlags(Flag.BlockUserInputFlags) || IsEmpty(cell.x, cell.y) || !tool.Reaches(this, cell)
            || !GuideAllows(IndexOf(cell.x, cell.y)))
            return;
        var target = GetTile(cell.x, cell.y);
        if (tool.CanExplodeTile(target)) UseTool(tool, target, button);
        else PutToolBack();
    }

    private bool ToolServes(BoosterType type, Tile tile) =>
        CandyBooster.For(type) is { } tool && tool.Reaches(this, tile.pos) && tool.CanExplodeTile(tile);

    private void UseTool(CandyBooster tool, Tile target, IBuyBoosterButton button)
    {
        Tell(static watcher => watcher.BeginOperation());
        burstCount = 0;
        // No fall may have settled since the last explosion, and the tool must count.
        ReadyForNextHit();
        tool.Resolve(this, target);
        // A move whose pieces still fall has yet to be told to the obstacles.
        if (operaType == OperationType.None) operaType = OperationType.Booster;
        if (button is BoosterBtn inBar) ConsumeBooster(inBar);
        DisableBoosterMode();
        AdvanceGuide();
    }
}
