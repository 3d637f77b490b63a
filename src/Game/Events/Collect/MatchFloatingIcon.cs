/*
 * A reusable icon that Show resets and places, after which it rises and fades, or pulses as a
 * large counter until it is told to rise. The number shown is the running sum in nowNum, which
 * both AddCount and CountUp raise. OnClear stops the tweens and hides the icon, at the end of a
 * rise or when a level begins.
 */
namespace LumoGame;

/// <summary>A gathered piece and its number, over the board.</summary>
public sealed class MatchFloatingIcon : Component
{
    private const float Rise = 100, RiseTime = 1.5f, FadeTime = .5f, BombLift = 50, PulseTime = .15f;

    public Image imageIcon = null!;
    public Label textNum = null!;

    private int nowNum;
    private Tween? motion, counting;

    public void Show(Sprite? icon, Vector2 place, int count)
    {
        imageIcon.Sprite = icon;
        imageIcon.Alpha = 1;
        textNum.Alpha = 1;
        nowNum = 0;
        Node.LocalPosition = place;
        Node.Scale = 1;
        Node.Active = true;
        AddCount(count);
    }

    public void AddCount(int count) => textNum.Text = $"+{nowNum += count}";

    /// <summary>
    /// The tween yields totals, and AddCount wants differences: from 2 with a count of 10 it runs
    /// to 12, and a frame at 5 adds 3.
    /// </summary>
    public void CountUp(int count, float seconds) =>
        counting = Motion.To(() => nowNum, now => AddCount(now - nowNum), nowNum + count, seconds).OwnedBy(this);

    public void DoFloatingAnimation()
    {
        // Also ends the endless pulse, which would never finish by itself.
        motion?.Kill();
        motion = Motion.Sequence().OwnedBy(this)
            .Append(Node.MoveTo(Node.LocalPosition + new Vector2(0, Rise), RiseTime, Space.Local).Ease(Ease.OutCubic))
            .Insert(RiseTime - FadeTime, imageIcon.FadeTo(0, FadeTime))
            .Insert(RiseTime - FadeTime, textNum.FadeTo(0, FadeTime))
            .OnComplete(OnClear);
    }

    public void StartColorBombing()
    {
        (Node.LocalPosition, Node.Scale) = (Node.LocalPosition + new Vector2(0, BombLift), 1.9f);
        motion = Node.ScaleTo(2.1f, PulseTime).Loop(-1, LoopMode.BackAndForth);
    }

    /// <summary>A hidden icon is free for the next find.</summary>
    public void OnClear()
    {
        motion?.Kill();
        counting?.Kill();
        Node.Active = false;
    }
}
