namespace LumoGame;

/// <summary>
/// A chest on the way of the points. It shakes once it can be opened; before, it tells what it holds.
/// </summary>
public sealed class DodOvavOrderMilestoneView : Component
{
    private const string Due = "Due";

    public Image Picture = null!;
    public Label Number = null!;
    public Node Glow = null!, Tick = null!;
    public Sprite Closed = null!, Opened = null!;

    public DRDodOvavOrderReward? Step { get; private set; }

    public bool IsDue { get; private set; }

    public void Show(DRDodOvavOrderReward? step, bool isReached, bool isEmptied)
    {
        Node.Active = (Step = step) is not null;
        if (step is null) return;
        IsDue = isReached && !isEmptied;
        Picture.Sprite = isEmptied ? Opened : Closed;
        Number.Text = $"{step.RequiredServicePoint}";
        Glow.Active = IsDue;
        Tick.Active = isEmptied;
        Get<Animator>()!.SetInteger(Due, IsDue ? 1 : 0);
    }

    public void Peek()
    {
        var rewards = ItemManager.Instance.HandleRewardStr(DodOvavManager.Instance.GetOrderRewardText(Step)) ?? [];
        if (rewards.Count > 0) UIManager.ShowBoxTips(rewards, Node);
    }
}
