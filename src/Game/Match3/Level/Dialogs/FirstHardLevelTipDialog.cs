/*
 * Introduces a harder level in its own colours, with the coins a win pays, and brings in the
 * reward, the banner and the button one after another. OnOpen puts these three in their starting
 * state before it builds the sequence. A tap closes the dialog and runs the optional callback from
 * the data.
 */
namespace LumoGame;

/// <summary>Tells, the first time the player meets one, that a hard level pays more.</summary>
public sealed class FirstHardLevelTipDialog : BaseDialog
{
    private const string TextHard = "1016901", TextSuperHard = "1016902", TextHardTip = "1016903",
        TextSuperHardTip = "1016904";
    private const float StepTime = .4f, BannerWay = 500;

    public sealed record Data(int levelPosition, Action? closeCallBack);

    public LevelSkin skin = null!;
    public Label title = null!, description = null!, coinText = null!;
    public Node reward = null!, banner = null!;
    public Button tapToContinue = null!;

    private Data data = null!;

    protected override void OnInit(object? userData)
    {
        base.OnInit(userData);
        tapToContinue.Clicked.Add(TapToContinue);
    }

    /// <summary>
    /// Any position other than Hard gets the super hard texts, so callers must open this for hard
    /// and super hard levels only.
    /// </summary>
    protected override void OnOpen(object? userData)
    {
        base.OnOpen(userData);
        data = (Data)userData!;
        skin.Apply(data.levelPosition);
        (title.TextKey, description.TextKey) = data.levelPosition == LevelPosition.Hard
            ? (TextHard, TextHardTip)
            : (TextSuperHard, TextSuperHardTip);
        coinText.Text = $"+{LevelPosition.WinCoins(data.levelPosition)}";

        // Without these starting values the parts would already stand at their end state when the
        // dialog opens again.
        reward.Scale = tapToContinue.Node.Scale = 0;
        banner.AnchoredPosition = banner.AnchoredPosition with { X = BannerWay };
        // The steps run in turn: the reward ends at .4 s, the banner at .8 s and the button at 1
        // s.
        Motion.Sequence().OwnedBy(Node, endWithHiding: true)
            .Append(reward.ScaleTo(1, StepTime).Ease(Ease.OutBack))
            .Append(banner.MoveXTo(0, StepTime, Space.Anchored).Ease(Ease.OutBack))
            .Append(tapToContinue.Node.ScaleTo(1, StepTime / 2).Ease(Ease.OutBack));
    }

    private void TapToContinue()
    {
        AnimaClose();
        data.closeCallBack?.Invoke();
    }
}
