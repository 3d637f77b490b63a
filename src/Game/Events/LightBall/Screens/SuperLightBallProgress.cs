/*
 * Plays one motion: the ball pops up, flies to the bar and vanishes, and the bar gains a bulb.
 */
namespace LumoGame;

/// <summary>A strip into which the ball of a won level jumps.</summary>
public sealed class SuperLightBallProgress : Component
{
    private static readonly Vector2 Start = new(-125, 91);

    public Node ball = null!;
    public CountBar bar = null!;

    public void Show(Action? endAction)
    {
        const int Goal = SuperLightBallManager.MasxSuccessCount;
        var lit = SuperLightBallManager.Instance.Bulbs;
        Node.Active = true;
        ball.Scale = 0;
        ball.AnchoredPosition = Start;
        // The win is already counted, so the bar starts one lower: from 6 to 7 when 7 are lit.
        bar.Show(Math.Max(0, lit - 1), Goal);
        Motion.Sequence().OwnedBy(Node)
            .Append(ball.ScaleTo(1.1f, .2f)).Append(ball.ScaleTo(1, .08f)).Wait(.5f)
            .Append(ball.FlyTo("plus-one", bar.Node.AnchoredPosition, Space.Anchored)).Append(ball.ScaleTo(0, .02f))
            .Append(bar.RunTo(lit, Goal)).Wait(1)
            .OnComplete(() =>
            {
                Node.Active = false;
                // At the goal the callback goes to the dialog, which runs it when it has closed.
                if (lit < Goal) endAction?.Invoke();
                else GameEntry.UI.OpenUIForm(UIFormType.SuperLightBallDialog, new SuperLightBallDialog.Data(endAction));
            });
    }
}
