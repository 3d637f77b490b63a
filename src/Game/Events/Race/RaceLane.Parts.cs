namespace LumoGame;

/// <summary>A balloon with its rider and the levels that were won.</summary>
public sealed class PlayerIcon : Component
{
    public LookSwitch looks = null!;
    public Label textLevel = null!;

    public bool IsPlayer { get; private set; }

    public void Init(int kidId, int level, float height)
    {
        looks.Show(kidId - 1);
        IsPlayer = kidId == 1;
        textLevel.Text = $"{level}";
        (Node.AnchoredPosition, Node.Scale) = (new Vector2(0, height), 1);
    }
}

/// <summary>The cup over one of the leaders; a tap tells what is in it.</summary>
public sealed class TrophyIcon : Component
{
    private const float FallTime = .3f, FallenScale = .8f;

    public Button icon = null!;
    public LookSwitch looks = null!;

    private List<RewardItem> rewardItems = [];

    public void LoadReward(int rank, List<RewardItem> rewards)
    {
        rewardItems = rewards;
        Node.Active = rank < PopularityRaceManager.Cups;
        Node.AnchoredPosition = Vector2.Zero;
        Node.Scale = 1;
        looks.Show(rank);
    }

    public Sequence Fall(float height) => Motion.Sequence()
        .Append(Node.MoveYTo(height, FallTime, Space.Anchored).Ease(Ease.OutBack))
        .Join(Node.ScaleTo(FallenScale, FallTime));

    public void ShowPrize(bool isUnasked) => UIManager.ShowBoxTips(rewardItems, icon.Node, isUnasked);

    protected override void OnCreated() => icon.Clicked.Add(() => ShowPrize(isUnasked: false));
}

/// <summary>The card that comes down under the finishing line to catch a cup.</summary>
public sealed class PopularityRaceClaim : Component
{
    private const float FallTime = .3f;

    public LookSwitch looks = null!;
    public Button claimButton = null!;
    public Node finished = null!, finger = null!;

    /// <summary>How far the cup falls to stand on it.</summary>
    public float cupPlace;

    public void Hide() => Node.Active = false;

    public Tween DoFallAnima(bool isUser)
    {
        looks.Show(isUser ? 1 : 0);
        Node.Active = true;
        Node.LocalScale = Vector2.UnitX;
        Offer(false);
        finished.Active = !isUser;
        return Node.ScaleYTo(1, FallTime).Ease(Ease.OutBack);
    }

    public void Offer(bool waits)
    {
        claimButton.Node.Active = waits;
        finger.Active = waits;
        finished.Active = !waits;
    }
}

/// <summary>An entrant's portrait, name and score.</summary>
public sealed class PopularityRaceAvatar : Component
{
    public LookSwitch looks = null!;
    public Image portrait = null!;
    public Label nick = null!, score = null!;

    public void SetAvatar(RankingLine line, string scoreText)
    {
        looks.Show(line.IsPlayer ? 1 : 0);
        portrait.Sprite = line.Portrait;
        score.Text = scoreText;
        // Five stand side by side, so a long name takes two lines, unless that would cut a word.
        nick.Wrap = true;
        nick.Text = line.Name;
        nick.Wrap = nick.Layout is { CutsWord: false, Lines.Length: <= 2 };
        nick.SetTextWithEllipsis(line.Name);
    }
}
