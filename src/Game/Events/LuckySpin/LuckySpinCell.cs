/*
 * Draws one prize as picture and amount, on the wheels and in the panel that shows the gains, and
 * marks one of the day's spins as taken. Refresh sets a cell up in full, and RefreshPro builds on
 * it for the great wheel. Pop and ShowDoubleAnima return sequences for the caller to place in its
 * own, and the doubling reads the Reward that the last Refresh kept.
 */
namespace LumoGame;

/// <summary>A prize, on the wheel or after it.</summary>
public sealed class LuckySpinCell : Component
{
    private const float WonAlpha = .35f;

    /// <summary>The least coins of the second to the sixth heap.</summary>
    private static readonly IReadOnlyList<int> Heaps = [500, 1500, 3000, 5000, 8000];

    public Image m_Icon = null!;
    public Label m_Num = null!;
    public Node? gainIcon, topPrize, DoubleAnima;

    public RewardItem Reward { get; private set; } = new();

    public void Refresh(RewardItem reward, bool isTop = false, bool isGain = false)
    {
        Reward = reward;
        // The picture's number is one more than the thresholds reached: 200 coins reach none and
        // get coins-1, 1000 reach only 500 and get coins-2, 8000 reach all five and get coins-6.
        m_Icon.Sprite = reward.rewardID == Constant.Item.Coin
            ? Node.App.Sprites.Get($"art/interface/coins-{1 + Heaps.Count(least => reward.rewardNum >= least)}")
            : reward.GetRewardSprite();
        m_Icon.Alpha = isGain ? WonAlpha : 1;
        // Pop scales this node, so a pop cut short could leave it enlarged.
        m_Icon.Node.Scale = 1;
        m_Num.Alpha = isGain ? WonAlpha : 1;
        ShowAmount(reward);
        if (gainIcon.Alive())
        {
            gainIcon.Active = isGain;
            gainIcon.WorldAngle = 0;
        }
        if (topPrize.Alive()) topPrize.Active = isTop && !isGain;
        if (DoubleAnima.Alive()) DoubleAnima.Active = false;
    }

    /// <summary>On the great wheel, which has coins only, an amount is a gain.</summary>
    public void RefreshPro(RewardItem reward, bool isTop, bool isGain)
    {
        Refresh(reward, isTop, isGain);
        // Refresh writes its own amount text, so this has to come after it.
        m_Num.Text = reward.RewardString;
    }

    public Sequence Pop() => Motion.Sequence()
        .Append(m_Icon.Node.ScaleTo(1.4f, .12f)).Append(m_Icon.Node.ScaleTo(1, .18f));

    /// <summary>A "x2" appears, and jumps into the amount.</summary>
    public Sequence ShowDoubleAnima()
    {
        if (!DoubleAnima.Alive()) return Motion.Sequence();
        DoubleAnima.Active = true;
        DoubleAnima.Scale = 0;
        // The last flight ended on the amount, so the mark must be put back to its start.
        DoubleAnima.LocalPosition = new Vector2(34, 34);
        return Motion.Sequence()
            .Append(DoubleAnima.ScaleTo(1, .3f).Ease(Ease.OutBack))
            .Append(DoubleAnima.FlyTo("into-place", m_Num.Node.LocalPosition, Space.Local))
            .Call(() =>
            {
                DoubleAnima.Active = false;
                GameEntry.Sound.PlaySound(GainFlight.DoubledSound);
                // Only the label doubles; Reward keeps the single amount.
                ShowAmount(new RewardItem(Reward.rewardID, 2 * Reward.rewardNum));
            })
            .Append(m_Num.Node.PunchScale(new Vector2(.4f), .5f, vibrato: 4));
    }

    private void ShowAmount(RewardItem reward) =>
        m_Num.Text = reward.IsTimed ? reward.RewardString : reward.rewardNum.Times();
}

/// <summary>The mark of one of the day's spins.</summary>
public sealed class LuckySpinTarget : Component
{
    private const float TurnTime = .25f;

    public Node spinIcon = null!, spinGainIcon = null!;

    public bool IsFinish { get; private set; }

    public void SetTargetFinsh(bool isFinish)
    {
        IsFinish = isFinish;
        spinIcon.Scale = isFinish ? 0 : 1;
        spinGainIcon.Scale = isFinish ? 1 : 0;
    }

    public Sequence DoTargetFinish()
    {
        // Set on the call, before the animation has run, so the mark is not picked again
        // meanwhile.
        IsFinish = true;
        return Motion.Sequence()
            .Append(spinIcon.ScaleTo(0, TurnTime))
            .Append(spinGainIcon.ScaleTo(1, TurnTime).Ease(Ease.OutBack));
    }
}
