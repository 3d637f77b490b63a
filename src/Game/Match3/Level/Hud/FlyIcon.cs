namespace MatchGame.UI;

/// <summary>A gift of moves or a booster on its way into the level. It removes itself.</summary>
public sealed class FlyIcon : Component
{
    private const float ArrivalScale = .55f, VanishTime = .15f;

    public Image icon = null!;
    public Label number = null!;
    public Node showeffect = null!, traileffect = null!;

    public FlyIcon Showing(Sprite? booster)
    {
        icon.Sprite = booster;
        number.Text = "";
        return this;
    }

    public FlyIcon Showing(int moves)
    {
        number.Text = $"+{moves}";
        return this;
    }

    /// <summary>Pops up, then flies to a place of its parent. The sequence ends with the arrival.</summary>
    public Sequence FlyTo(Vector2 target, Action? callback = null)
    {
        Node.Scale = 0;
        return Motion.Sequence().OwnedBy(this)
            .Append(Node.ScaleTo(1.2f, .25f)).Append(Node.ScaleTo(.8f, .15f)).Append(Node.ScaleTo(1, .13f)).Wait(.1f)
            .Call(TakeOff)
            .Append(Node.FlyTo("level-gift", target, Space.Local))
            .Call(() => Arrive(callback));
    }

    /// <summary>Trembles over a candy and sinks into it.</summary>
    public Sequence Stamp()
    {
        const float Raised = .9f, Sunk = .3f, Time = .35f;
        Node.Scale = ArrivalScale;
        showeffect.Active = false;
        return Motion.Sequence().OwnedBy(this)
            .Append(Node.ScaleTo(Raised, .05f)).Append(Node.ScaleTo(Sunk, Time - .05f).Ease(Ease.InBack))
            .Insert(0, Node.ShakeAngle(Time / 2, 10))
            .OnComplete(Node.Destroy);
    }

    private void TakeOff()
    {
        showeffect.ScaleTo(0, VanishTime);
        traileffect.Active = true;
    }

    private void Arrive(Action? callback)
    {
        Node.ScaleTo(0, VanishTime).OnComplete(Node.Destroy);
        callback?.Invoke();
    }
}
