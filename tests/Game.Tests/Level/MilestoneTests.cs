/*
 * Checks what reaching a milestone level shows, both in the win dialog's progress bar and at home
 * afterwards. Win plays a level up to the reward dialog, and the tests go on from there by reading
 * the bar or by pressing the way home. One test skips the level and hands a made-up milestone
 * straight to Novelties.Present.
 */
namespace Game.Tests.Level;

public sealed class MilestoneTests : IDisposable
{
    private readonly Player player = new();

    /// <summary>
    /// Returns with the reward dialog open, so callers can look up its parts at once.
    /// </summary>
    private void Win(int level)
    {
        player.Board.Start(Player.OneTapLevel(), number: level).Tap(0, 0);
        player.Await(UIFormType.LevelSuccessRewardDialog);
    }

    [Theory]
    [InlineData(4, UIFormType.NewTileTipsDialog, "Ice", 1)]
    [InlineData(28, UIFormType.NewTileTipsDialog, "Cushion", 1)]
    [InlineData(5, UIFormType.IntroduceDialog, "Boosters", 3)]
    [InlineData(20, UIFormType.IntroduceDialog, "Palette", 1)]
    public void What_a_milestone_opens_is_presented_at_home_and_only_a_piece_is_waited_for(int level,
        UIFormType form, string name, int pictures)
    {
        Win(level);
        player.Press(UIFormType.LevelSuccessRewardDialog, "BtnHome");
        player.Await(form);
        Assert.Equal((name, pictures),
            (player.Find(form, "NameText").Get<Label>()!.Text, player.Find(form, "Pictures").FindAll<Image>().Count()));
        // After four seconds the introduction of a feature no longer holds up the rewards, while
        // the one of a new piece still does until it is answered.
        player.Host.Run(4);
        Assert.Equal(form == UIFormType.NewTileTipsDialog, TileGameRewardsHelper.isProcessing);
        player.AwaitHome();
        player.PressLevelButton();
        player.Await(UIFormType.LevelGoalDialog);
    }

    [Theory]
    [InlineData(LevelRewardProcessManager.BoardBoostersFeature, false)]
    [InlineData(2002, true)]
    public void Only_a_known_feature_is_presented(int feature, bool staysCalm)
    {
        // The row is filled by reflection, so the feature id under test need not occur in the
        // table.
        var milestone = new DRLevelReward();
        typeof(DRLevelReward).GetProperty(nameof(milestone.RewardType))!
            .SetValue(milestone, (int)LevelRewardType.NewActivity);
        typeof(DRLevelReward).GetProperty(nameof(milestone.RewardItemID))!.SetValue(milestone, feature);
        Novelties.Present(milestone);
        player.Host.Run(1);
        // For the unknown id 2002 nothing may open, which leaves the main dialog alone on screen.
        Assert.Equal(staysCalm, UIManager.OnlyHasMainDialog());
    }

    [Fact]
    public void The_bar_promises_the_wheel_and_cards_and_has_a_picture_for_all_else()
    {
        Win(10);
        var bar = player.Find(UIFormType.LevelSuccessRewardDialog, "LevelRewardProcessBar")
            .Get<LevelRewardProcessBar>()!;
        // Winning level 10 makes 11 the current level, so the bar promises the milestones of 11
        // and 12.
        Assert.Equal(("Lv.11", "Lv.12", false),
            (bar.next.textsLevel.Text, bar.latter.textsLevel.Text, bar.latter.locksuo.Node.Active));
        Assert.Equal(LevelRewardProcessManager.LuckySpinFeature,
            LevelRewardProcessManager.Instance.ReachedBy(11)?.RewardItemID);
        Assert.Equal((int)CardPackType.Normal, LevelRewardProcessManager.Instance.StretchOf(106)?.Next.RewardItemID);
        // One bar is set up with each row of the table in turn, so a milestone without a picture
        // fails here.
        Assert.All(GameEntry.DataTable.Rows<DRLevelReward>(), milestone =>
        {
            bar.next.Init(milestone);
            Assert.NotNull(bar.next.imagesReward.Sprite);
        });
    }

    /// <summary>
    /// The bar is half full after level 10 and full after level 11; after 1001 it is hidden, which
    /// the test expresses as null.
    /// </summary>
    [Theory]
    [InlineData(10, .5f)]
    [InlineData(11, 1f)]
    [InlineData(1001, null)]
    public void The_wins_buttons_slide_in_when_the_bar_has_moved(int level, float? filled)
    {
        Win(level);
        Node Part(string name) => player.Find(UIFormType.LevelSuccessRewardDialog, name)!;
        Node[] buttons = [Part("BtnHome"), Part("BtnAd")];
        player.Await(() => buttons[0].Scale > 0, "the way home");
        var bar = Part("LevelRewardProcessBar");
        Assert.Equal(filled, bar.Active ? bar.Get<LevelRewardProcessBar>()!.fill.AnchorMax.X : null);

        // Taken before the slide, so the distance can be measured afterwards; a positive
        // difference means that the button moved left.
        var outside = Array.ConvertAll(buttons, static button => button.AnchoredPosition.X);
        player.Host.Run(.5f);
        Assert.All(buttons.Zip(outside), static button =>
            Assert.InRange(button.Second - button.First.AnchoredPosition.X, 250, 450));
        // Both buttons must come to rest in one column.
        Assert.Equal(buttons[0].AnchoredPosition.X, buttons[1].AnchoredPosition.X, .01f);
    }

    public void Dispose() => player.Dispose();
}
