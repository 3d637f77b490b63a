namespace LumoGame;

/// <summary>
/// The way to the next milestone, and the one after it. The next lights up when the level just won has reached it.
/// </summary>
public sealed class LevelRewardProcessBar : Component
{
    private const string TextLevelsLeft = "1020603", TextInBag = "30731", TextNewPiece = "1020701",
        TextUnlocked = "1021905";
    private const float FillTime = 1;

    public Label caption = null!, countText = null!;
    public Node fill = null!, processIcon = null!;
    public LevelRewardSplitItem next = null!, latter = null!;

    private int won, levels;

    /// <summary>Stands one level short of the won one; past the last milestone it is hidden.</summary>
    public void Load(int wonLevel)
    {
        var stretch = LevelRewardProcessManager.Instance.StretchOf(wonLevel);
        Node.Active = stretch is not null;
        if (stretch is not var (milestone, from)) return;
        won = wonLevel - from;
        levels = milestone.Level - from;
        next.Init(milestone);
        var following = LevelRewardProcessManager.Instance.Following(milestone);
        latter.Node.Active = following is not null;
        if (following is not null) latter.Init(following);
        var reached = (LevelRewardType)milestone.RewardType switch
        {
            LevelRewardType.NewTile => TextNewPiece,
            LevelRewardType.NewActivity => TextUnlocked,
            _ => TextInBag,
        };
        caption.Text = won == levels ? reached.ToLocalizedString() : TextLevelsLeft.ToLocalizedString(levels - won);
        ShowProgress(won - 1);
    }

    public Sequence? Advance()
    {
        if (!Node.Active) return null;
        var show = Motion.Sequence().Append(Motion.Float(won - 1, won, FillTime, ShowProgress));
        return won < levels ? show : show.Append(next.DoAcihveAnima());
    }

    private void ShowProgress(float done)
    {
        fill.Active = done > 0;
        fill.AnchorMax = new Vector2(done / levels, 1);
        processIcon.AnchorMin = processIcon.AnchorMax = new Vector2(done / levels, .5f);
        countText.Text = $"{MathF.Round(done)}/{levels}";
    }
}
