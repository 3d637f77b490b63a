/*
 * Shows one milestone as a picture, a level text, an amount and a padlock, and builds the
 * animation for reaching it. Init has to run before DoAcihveAnima, because it records the resting
 * place from which the padlock's fall is measured. The padlock node's active state, set in Init,
 * later picks the sound and decides whether the fall is played at all.
 */
namespace LumoGame;

/// <summary>One milestone on the bar: what it brings, and the level whose win brings it.</summary>
public sealed class LevelRewardSplitItem : Component
{
    private const string TextLevel = "1090017", TextHadIt = "30757";
    private const float Swell = 1.6f, SwellTime = .2f, FallTime = .7f, Hop = 90, Turn = -540;

    private static readonly Vector2 Fall = new(50, -150);

    public Button button = null!;
    public Image imagesReward = null!, locksuo = null!;
    public Label textsLevel = null!, textItemNumber = null!;
    public Node imageNewRedDot = null!, rewardEffect = null!;

    /// <summary>
    /// Taken at the first Init and kept, because the animation leaves the padlock displaced;
    /// reading the position again on a reused item would make it drift.
    /// </summary>
    private Vector2? lockPlace;

    public void Init(DRLevelReward milestone)
    {
        var (type, item) =
            ((LevelRewardType)milestone.RewardType, new RewardItem(milestone.RewardItemID, milestone.RewardCount));
        imagesReward.Sprite = type switch
        {
            LevelRewardType.NewTile => LevelRewardProcessManager.PictureOfTile(milestone.RewardItemID),
            LevelRewardType.NewActivity => LevelRewardProcessManager.PictureOfFeature(milestone.RewardItemID),
            _ => item.GetRewardSprite(),
        };
        textsLevel.Text = TextLevel.ToLocalizedString(milestone.Level);
        textItemNumber.Text = type == LevelRewardType.Normal ? item.RewardString : "";
        imageNewRedDot.Active = type != LevelRewardType.Normal;
        locksuo.Node.Active = type == LevelRewardType.NewBooster;
        // This also silences taps until Shine runs, since the click handler tests the same node.
        rewardEffect.Active = false;
        locksuo.Node.AnchoredPosition = lockPlace ??= locksuo.Node.AnchoredPosition;
        locksuo.Node.LocalAngle = 0;
        locksuo.Alpha = 1;
        imagesReward.Node.Scale = 1;
    }

    /// <summary>It lights up and swells, and a tool throws off its padlock.</summary>
    public Sequence DoAcihveAnima()
    {
        var show = Motion.Sequence().Call(Shine)
            .Append(imagesReward.Node.ScaleTo(Swell, SwellTime).Ease(Ease.OutBack))
            .Append(imagesReward.Node.ScaleTo(1, SwellTime).Ease(Ease.OutBack));
        // Inserted at time 0, the padlock's fall runs beside the swelling. It lasts .7 seconds
        // against .4 for the two scalings, so it sets the length of the whole sequence.
        return !locksuo.Node.Active ? show : show
            .Insert(0, locksuo.Node.JumpTo(lockPlace!.Value + Fall, Hop, 1, FallTime, Space.Anchored).Ease(Ease.Linear))
            .Insert(0, locksuo.Node.TurnTo(Turn, FallTime))
            .Insert(0, locksuo.FadeTo(0, FallTime).Ease(Ease.InCubic));
    }

    protected override void OnCreated() => button.Clicked.Add(() =>
    {
        if (rewardEffect.Active) UIManager.ToastLocalized(TextHadIt);
    });

    private void Shine()
    {
        rewardEffect.Active = true;
        SoundManager.instance.PlaySound(locksuo.Node.Active ? "unlock" : "huodedaoju");
    }
}
