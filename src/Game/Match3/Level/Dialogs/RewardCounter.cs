/*
 * Shows an amount and plays a bonus tag's hop onto it: Receive builds one sequence in which the
 * tag flies over in an arc, the effect and sound start as it lands, and the label counts up to the
 * new total.
 */
namespace LumoGame;

/// <summary>An amount that grows when a bonus tag hops onto it.</summary>
public sealed class RewardCounter : Component
{
    private const float HopTime = .45f, HopHeight = .6f, CountTime = .35f;

    public Label amountText = null!;
    public Node effect = null!;

    private int shown;

    public void Show(int amount) => amountText.Text = (shown = amount).Gained();

    /// <summary>The tag ends unseen at its own place.</summary>
    public Sequence Receive(Node tag, int total)
    {
        // Read before the hop moves the tag, so that it can be put back there once hidden.
        var rest = tag.AnchoredPosition;
        return Motion.Sequence()
            .Append(Motion.Shape(HopTime, () =>
            {
                var (from, to) = (tag.WorldPosition, amountText.Node.WorldPosition);
                // The arc adds nothing at t = 0 and t = 1, and the full HopHeight at t = .5.
                return t => tag.WorldPosition = Vector2.Lerp(from, to, t) + new Vector2(0, 4 * HopHeight * t * (1 - t));
            }).Ease(Ease.Linear))
            .Call(() =>
            {
                effect.Active = true;
                effect.PlayEffect();
                SoundManager.instance.PlaySound("gem_up");
                (tag.Scale, tag.AnchoredPosition) = (0, rest);
            })
            .Append(Motion.To(() => shown, Show, total, CountTime))
            .Join(amountText.Node.PunchScale(new Vector2(.3f), CountTime, vibrato: 4));
    }

    protected override void OnDisabled() => effect.Active = false;
}
