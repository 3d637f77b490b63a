namespace MatchGame.Scenes;

public sealed partial class MatchGameScene
{
    /// <summary>
    /// The pieces that one move must burst for each word. A line earns none, a lone blast only the first.
    /// </summary>
    private static readonly int[] PraiseFrom = [18, 26, 34, 44, 56, 70];

    public ComboEffect praise = null!;

    private int burstCount;

    public void ShowComplimentText(ComplimentType type)
    {
        if (IsGameFinish() || !HasPlayer) return;
        var boardTop = BoardToInterface(GetPosition(0, 0) + new Vector2(0, tileH / 2), praise.Node).Y;
        praise.Show(type, boardTop, gameUi.boardArea.BoundsIn(praise.Node).Max.Y);
    }

    private void PraiseMove()
    {
        var earned = PraiseFrom.Count(least => burstCount >= least);
        burstCount = 0;
        if (earned > 0 && !GetFlags(Flag.OnCandyGuide | Flag.CompletedGoals) && !AllGoalsComplete)
            ShowComplimentText((ComplimentType)(earned - 1));
    }
}
