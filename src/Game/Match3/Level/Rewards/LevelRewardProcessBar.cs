namespace LumoGame;

/// <summary>The way to the next milestone; its gift opens when the level just won has reached it.</summary>
public sealed class LevelRewardProcessBar : Component
{
    private const string TextLevelsLeft = "1020603", TextReached = "30731", PiecePictures = "3TileShow/";
    private const float PopTime = .25f, FillTime = .6f;

    public Label caption = null!, countText = null!, amountText = null!;
    public Node fill = null!, gift = null!, reachedEffect = null!;
    public Image reward = null!;

    private DRLevelReward milestone = null!;
    private int won, levels;

    /// <summary>Stands one level short of the won one; past the last milestone it is hidden.</summary>
    public void Load(int wonLevel)
    {
        var stretch = LevelRewardProcessManager.Instance.StretchOf(wonLevel);
        Node.Active = stretch is not null;
        if (stretch is not var (next, from)) return;
        (milestone, won, levels) = (next, wonLevel - from, next.Level - from);
        (gift.Scale, reward.Node.Scale, reachedEffect.Active) = (1, 0, false);
        caption.Text = won == levels ? GameEntry.Localization.GetString(TextReached) : GameEntry.Localization.GetString(TextLevelsLeft, levels - won);
        ShowProgress(won - 1);
    }

    public Sequence? Advance()
    {
        if (!Node.Active) return null;
        var show = Motion.Sequence().Append(Motion.Float(won - 1, won, FillTime, ShowProgress));
        return won < levels ? show : show
            .Append(gift.ScaleTo(0, PopTime).Ease(Ease.InBack))
            .Call(OpenGift)
            .Append(reward.Node.ScaleTo(1, PopTime).Ease(Ease.OutBack));
    }

    private void ShowProgress(float done)
    {
        fill.Active = done > 0;
        fill.AnchorMax = new Vector2(done / levels, 1);
        countText.Text = $"{MathF.Round(done)}/{levels}";
    }

    private void OpenGift()
    {
        var item = new RewardItem(milestone.RewardItemID, milestone.RewardCount);
        (reward.Sprite, amountText.Text) = (LevelRewardType)milestone.RewardType switch
        {
            LevelRewardType.Normal or LevelRewardType.NewBooster => (item.GetRewardSprite(), item.RewardString),
            LevelRewardType.NewTile => (AssetUtility.LoadSpriteSync(PiecePictures + milestone.RewardItemID), ""),
            _ => (Node.App.Sprites.Get("art/parts/star"), ""),
        };
        reachedEffect.Active = true;
        SoundManager.instance.PlaySound("huodedaoju");
    }
}
