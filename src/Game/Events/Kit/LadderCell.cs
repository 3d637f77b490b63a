namespace LumoGame;

/// <summary>
/// One step of a ladder: its number, its reward, and how it stands. Every event may give it its own layout.
/// </summary>
public sealed class LadderCell : Component
{
    private const float PaidAlpha = .45f;

    public Image Reward = null!;
    public Label Amount = null!;
    public Node Tick = null!;

    /// <summary>Shown while the step is still ahead, and from when it is the next on.</summary>
    public Node? Ahead, Lit;

    public Node? Glow;
    public Label[]? Number;
    public Button? Claim;

    private LadderStep? step;
    private Action? claim;

    /// <param name="onClaim">None where steps pay by themselves.</param>
    public void Show(int number, LadderStep shown, StepState state, Action? onClaim = null)
    {
        step = shown;
        claim = state == StepState.Reached ? onClaim : null;
        Reward.Sprite = shown.Picture;
        Reward.Alpha = state == StepState.Paid ? PaidAlpha : 1;
        Amount.Text = state == StepState.Paid ? "" : shown.Amount;
        Tick.Active = state == StepState.Paid;
        foreach (var label in Number ?? []) label.Text = $"{number}";
        if (Ahead.Alive()) Ahead.Active = state == StepState.Ahead;
        if (Lit.Alive()) Lit.Active = state != StepState.Ahead;
        if (Glow.Alive()) Glow.Active = state is StepState.Next or StepState.Reached;
        if (Claim.Alive()) Claim.Node.Active = claim is not null;
    }

    protected override void OnCreated()
    {
        if (Claim.Alive()) Claim.Clicked.Add(() => claim?.Invoke());
        if (Get<Button>() is { } cell) cell.Clicked.Add(OnTap);
    }

    private void OnTap()
    {
        if (claim is not null) claim();
        else if (step is { Chest: not null }) UIManager.ShowBoxTips(step.Rewards, Reward.Node);
    }
}
