/*
 * Keeps most of a step's state in its widgets: the level in a label, the progress in the bar's
 * fill, the claim in an image's enabled flag. Set Reward and FillAmount before Claimed, because
 * its setter reads both and neither of them shows the claim button later.
 */
using System.Globalization;

namespace LumoGame;

/// <summary>One step of a ladder of level rewards, with the bar that leads to it.</summary>
public sealed class CharmRewardSubject : Component
{
    public Image BottomBarFill = null!, ClaimedImage = null!, DefaultBG = null!, CurLevelBG = null!;
    public Label LevelText = null!, RewardText = null!;
    public Node BottomBarParent = null!;
    public Button ClaimButton = null!;

    /// <summary>The lowest step has no bar.</summary>
    public bool BottomSubject { get => !BottomBarParent.ActiveInTree; set => BottomBarParent.Active = !value; }

    public float FillAmount { get => BottomBarFill.Fill; set => BottomBarFill.Fill = value; }

    /// <summary>
    /// The comparison is exact, so a fill of 0.99 has not reached the step.
    /// </summary>
    public bool Reach => FillAmount == 1;

    public uint Level
    {
        // Throws while the label holds anything but a number, so set the level before reading it.
        get => uint.Parse(LevelText.Text, CultureInfo.InvariantCulture);
        set => LevelText.Text = $"{value}";
    }

    /// <summary>With 0 there is nothing to claim.</summary>
    public uint Reward
    {
        get;
        set
        {
            field = value;
            RewardText.Text = $"{value}";
            if (value == 0) ClaimButton.Node.Active = ClaimedImage.Enabled = false;
        }
    }

    public bool Claimed
    {
        get => ClaimedImage.Enabled;
        set
        {
            // Without a reward the button and the mark stay hidden, as Reward left them. With one,
            // a full bar shows the button until the claim, and then the mark.
            if (Reward != 0)
            {
                ClaimButton.Node.Active = Reach && !value;
                ClaimedImage.Enabled = value;
            }
        }
    }

    public bool IsCurLevel
    {
        get;
        set
        {
            field = value;
            CurLevelBG.Enabled = value;
            DefaultBG.Enabled = !value;
        }
    }
}
