namespace LumoGame;

/// <summary>A reward that pops up where it was won, rises and fades.</summary>
public sealed class RewardIconEffect : Component
{
    private const float Rise = 1.5f, RiseTime = .75f, FadeTime = .25f;

    public Image m_Icon = null!;
    public Label m_NumTxt = null!;
    public Node m_ShowEffect = null!;
    public CanvasGroup group = null!;
    public float offsetY = 80;

    /// <summary>
    /// Anything but a reward leaves picture and text as they are. The caller may add to the sequence before it begins.
    /// </summary>
    public Sequence ShowEffect(object? item, float scale = 1, Sprite? icon = null, float iconScale = 1)
    {
        if (item is RewardItem reward)
        {
            m_Icon.Sprite = icon ?? reward.GetRewardSprite();
            m_NumTxt.Text = reward.RewardString;
        }
        m_Icon.Node.Size *= iconScale;
        m_ShowEffect.Active = false;
        Node.Scale = 0;
        return Motion.Sequence().OwnedBy(this)
            .Append(Node.ScaleTo(1.2f * scale, .3f))
            .Call(() => m_ShowEffect.Active = true)
            .Append(Node.ScaleTo(.8f * scale, .15f))
            .Append(Node.ScaleTo(scale, .15f))
            .Wait(.3f)
            .Append(Node.MoveYTo(Node.LocalPosition.Y + Rise * offsetY, RiseTime, Space.Local))
            .JoinDelay(group.FadeTo(0, FadeTime), RiseTime - FadeTime);
    }
}
