namespace LumoGame;

/// <summary>One of the three places on the podium, with the case that it wins.</summary>
public sealed class WeeklyTopItem : Component
{
    public Image Portrait = null!, Plate = null!;
    public Label Player = null!, Score = null!;
    public Node m_platerTarget = null!, Winner = null!, Cheer = null!;
    public Button Prize = null!;
    public Animator Box = null!;

    /// <summary>Somebody else's, then the player's.</summary>
    public Sprite[] Plates = [];

    /// <summary>From 1.</summary>
    public int Place = 1;

    public void RefreshUI(RankingLine line)
    {
        Portrait.Sprite = line.Portrait;
        Score.Text = $"{line.Score}";
        Player.SetTextWithEllipsis(line.Name);
        m_platerTarget.Active = line.IsPlayer;
        Plate.Sprite = Plates[line.IsPlayer ? 1 : 0];
        Winner.Scale = 1;
        Box.Node.Active = true;
        Cheer.Active = false;
    }

    /// <summary>Whoever stands here pops up, to confetti.</summary>
    public Sequence Arrive(float delay)
    {
        Winner.Scale = 0;
        return Motion.Sequence().Wait(delay).Call(() => Cheer.Active = true)
            .Append(Winner.ScaleTo(1, .45f).Ease(Ease.OutBack));
    }

    protected override void OnCreated() =>
        Prize.Clicked.Add(() => UIManager.ShowBoxTips(WeeklyCompetitionManager.GetReward(Place - 1), Prize.Node));
}
