/*
 * Two small home page motions. ShowAnim and ShowCrystalAnim both go through Show, which pops up an
 * icon with its count at from, flies it to to, and bounces obj there. Both kinds share effect and
 * obj, while each has its own icon and label. The finger restarts its wait whenever its node is
 * shown.
 */
namespace LumoGame;

/// <summary>Coins or crystals that pop up on the home page and jump to their counter.</summary>
[StandsReady]
public sealed class AddSliverCoinAnimHome : Component
{
    public Node coin = null!, crystal = null!, from = null!, to = null!;
    public Label txtCount = null!, txtCrystalCount = null!;

    /// <summary>The counter, which bounces when they arrive.</summary>
    public Node obj = null!;

    public Node effect = null!;

    protected override void OnStarted() => coin.Active = crystal.Active = effect.Active = false;

    public void ShowAnim(int count, Action? jumpCallback = null) => Show(coin, txtCount, count, jumpCallback);

    public void ShowCrystalAnim(int count, Action? jumpCallback = null) =>
        Show(crystal, txtCrystalCount, count, jumpCallback);

    private void Show(Node icon, Label label, int count, Action? jumpCallback)
    {
        // The sequence below is tied to the icon, so this ends an earlier run for the same icon
        // before its place and scale are reset.
        Node.App.Tweens.Kill(icon);
        effect.Active = false;
        icon.Active = true;
        icon.AnchoredPosition = from.AnchoredPosition;
        icon.Scale = 0;
        label.Text = $"+{count}";
        Motion.Sequence()
            .Append(icon.ScaleTo(1.1f, .2f))
            .Append(icon.ScaleTo(1, .05f))
            .Wait(.3f)
            .Append(icon.FlyTo("pop-up-coin", to.AnchoredPosition, Space.Anchored))
            .Call(() =>
            {
                // The callback comes on arrival, before the bounce, and effect stays on until the
                // bounce ends.
                icon.Active = false;
                effect.Active = true;
                jumpCallback?.Invoke();
            })
            .Append(obj.ScaleYTo(.8f, .075f))
            .Append(obj.ScaleYTo(1, .075f))
            .Call(() => effect.Active = false)
            .Ease(Ease.InOutCirc).On(icon).OwnedBy(this);
    }
}

/// <summary>A finger that points at an offer every ten seconds.</summary>
[StandsReady]
public sealed class AdIconFingerAction : LoopingMotion
{
    private const float Interval = 10;

    public Node finger = null!;

    protected override Tween Begin()
    {
        // The swing is a tween of its own, which the base class does not hold, so it is stopped
        // here.
        finger.KillTweens();
        finger.Active = false;
        return Motion.After(Interval, PointOut).Loop().OwnedBy(this);
    }

    private void PointOut()
    {
        finger.LocalAngle = 0;
        finger.Active = true;
        // Ten loops of .4 seconds end before the next turn is due.
        finger.TurnTo(-13, .4f).Loop(10, LoopMode.BackAndForth).OnComplete(() => finger.Active = false);
    }
}
