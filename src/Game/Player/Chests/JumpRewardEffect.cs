/*
 * Plays a chest's opening on a copy, so the panel's own chest is not moved. ShowJumpBox clears any
 * earlier show, then builds one sequence: Jump, the opening animation, FanOut, and at last the
 * hint to tap. Click2Next is ignored until that hint is active; then it clears up and calls the
 * caller's action. The copy, the reward nodes and the sequence are kept in fields so that Clear
 * can end a show at any stage.
 */
namespace LumoGame;

/// <summary>A copy of a panel's chest jumps to the middle of the screen, opens, and fans out its rewards.</summary>
public sealed class JumpRewardEffect : Component
{
    private const int RewardSound = 3009;
    private const float FirstDim = .5f, LastDim = .95f, FadeTime = .6f, OpenTime = 1, ItemInterval = .1f,
        ItemTime = .2f, ItemScale = .9f;

    public Button m_nextBtn = null!;
    public Graphic m_BlackMask = null!;
    public CanvasGroup m_TopGradient = null!;
    public JumpRewardItem m_RewardItemPefab = null!;
    public Node m_RewardEffect = null!, m_tap2NextBtn = null!, m_RewardItemParent = null!, JumpCenter = null!,
        FireStartPoint = null!;

    /// <summary>The copy's sizes on its way, as multiples of the chest's own.</summary>
    public Vector2 scale_charge, scale_jump_start, scale_jump_end, scale_await, scale_last;

    public float fireAngleMax = 120, fireRadius = 20;

    private readonly List<Node> m_RewardItemList = [];
    private Node? m_jumpItem;
    private Sequence? m_Seq;
    private Action? AfterTapAction;

    public void ShowJumpBox(Animator chest, float jumpPower, string StartAnimaName, string OpenAnimaName,
        string EndAnimaName, List<RewardItem> rewardList, Action? nextAction)
    {
        Clear();
        Node.Active = true;
        AfterTapAction = nextAction;
        m_BlackMask.Alpha = FirstDim;
        m_TopGradient.Alpha = 0;
        // Keeps the chest's place and size on the screen under the new parent, so the jump begins
        // where the panel shows it.
        m_jumpItem = chest.Node.Copy(JumpCenter, keepWorld: true);
        m_jumpItem.Active = true;
        var copy = m_jumpItem.Get<Animator>()!;
        // Holds the copy still in its starting animation until the jump is over and the speed goes
        // back to 1.
        copy.Speed = 0;
        copy.Play(StartAnimaName);
        m_Seq = Motion.Sequence().OwnedBy(this)
            .Append(Jump(m_jumpItem, jumpPower)).Join(m_BlackMask.FadeTo(LastDim, FadeTime))
            .Call(() =>
            {
                copy.Speed = 1;
                copy.Play(OpenAnimaName);
                // Runs beside the sequence, not in it: the rewards begin to fan out .2 seconds
                // after the opening starts, well before the closing animation at one second.
                copy.After(OpenTime, () => copy.Play(EndAnimaName));
                m_TopGradient.FadeTo(1, FadeTime).OwnedBy(copy);
            })
            .Wait(.2f)
            .Call(() =>
            {
                m_RewardEffect.Active = true;
                GameEntry.Sound.PlaySound(RewardSound);
            })
            .Append(FanOut(rewardList))
            .Call(() => m_tap2NextBtn.Active = true);
    }

    public void Click2Next()
    {
        if (!m_tap2NextBtn.Active) return;
        Clear();
        Node.Active = false;
        // Comes last, so that an action which starts the next show doesn't have it cleared or
        // hidden again.
        AfterTapAction?.Invoke();
    }

    protected override void OnCreated() => m_nextBtn.Clicked.Add(Click2Next);

    private void Clear()
    {
        // The sequence must stop before the nodes it moves are destroyed.
        m_Seq?.Kill();
        if (m_jumpItem.Alive()) m_jumpItem.Destroy();
        foreach (var item in m_RewardItemList) item.Destroy();
        m_RewardItemList.Clear();
        m_RewardEffect.Active = m_tap2NextBtn.Active = false;
    }

    private Sequence Jump(Node chest, float height)
    {
        // Read once before the first tween, so each factor applies to the chest's starting size
        // and they don't multiply up. The steps take 1.15 seconds in all.
        var scale = chest.LocalScale;
        return Motion.Sequence()
            .Append(chest.ScaleTo(scale * scale_charge, .05f))
            .Append(chest.ScaleTo(scale * scale_jump_start, .05f))
            .Append(chest.JumpTo(Vector2.Zero, height, 1, .5f, Space.Local))
            .Append(chest.ScaleTo(scale * scale_jump_end, .45f).Ease(Ease.OutExpo))
            .Append(chest.ScaleTo(scale * scale_await, .05f))
            .Append(chest.ScaleTo(scale * scale_last, .05f));
    }

    private Sequence FanOut(List<RewardItem> rewards)
    {
        var (fan, start) = (Motion.Sequence(), FireStartPoint.LocalPosition);
        foreach (var (index, reward) in rewards.Index())
        {
            var item = m_RewardItemPefab.Node.Copy(m_RewardItemParent);
            item.LocalPosition = start;
            item.Scale = 0;
            item.Active = true;
            item.Get<JumpRewardItem>()!.Refresh(reward);
            m_RewardItemList.Add(item);
            // The negative angle turns Fan's order round, from right to left. With 120 degrees,
            // three rewards go to 60 degrees right, straight up and 60 degrees left; a single one
            // goes straight up.
            var end = start + fireRadius * Fan.Direction(index, rewards.Count, -fireAngleMax);
            // Start times count from the beginning of the fan, so neighbours overlap: the third
            // reward sets off at .2 seconds, just as the first arrives.
            fan.Insert(index * ItemInterval, item.MoveTo(end, ItemTime, Space.Local))
                .Insert(index * ItemInterval, item.ScaleTo(ItemScale, ItemTime));
        }
        return fan;
    }
}

/// <summary>One reward in the fan of a chest that has jumped.</summary>
public sealed class JumpRewardItem : Component
{
    private const float PackSide = 70, ItemSide = 80;

    public Image m_Icon = null!;
    public Label m_Number = null!;

    public void Refresh(RewardItem item)
    {
        m_Icon.Sprite = item.GetRewardSprite();
        m_Number.Text = item.RewardString;
        // Packs are drawn smaller here too, but by a size of their own and not by
        // CardPackIconScale.
        m_Icon.Node.Size = new Vector2(item.IsPack() ? PackSide : ItemSide);
    }
}
