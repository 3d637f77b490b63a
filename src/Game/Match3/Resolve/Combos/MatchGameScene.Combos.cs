namespace MatchGame.Scenes;

public sealed partial class MatchGameScene
{
    private readonly Match glowingGroup = new();

    public ComboDetector comboDetector { get; } = new();

    /// <summary>Lights up a special piece and those it would merge with; one that stands alone goes dark.</summary>
    public void DoSpecialMatch(Tile? tile)
    {
        if (!tile.Alive() || !IsSpecialCandy(tile)) return;
        glowingGroup.tiles.Clear();
        GetBoosterMatches(tile, glowingGroup);
        if (glowingGroup.tiles.Count < 2) ShowGlow(tile, false);
        else glowingGroup.tiles.ForEach(static member => ShowGlow(member, true));
    }

    /// <summary>Undoes what the tap on a combo held back, and lets the board fall.</summary>
    public void FinishCombo()
    {
        SetFlag(Flag.SwapTile, false);
        ResumeStoppedFalls();
        ApplyGravity();
    }
}
