namespace Game.Tests.Events;

/// <summary>With nothing at rest. The acts log an error when popups lie on top of each other, or never end.</summary>
public sealed class AllEventsTests() : HomeGame("everything, level 17")
{
    [Fact]
    public void Every_event_introduces_itself_at_its_level_and_day_and_waits_its_turn()
    {
        Meets("win-levels", UIFormType.LuckyGatheringDialog);
        Meets("level 23, win-levels", UIFormType.StreakWinPreview);
        // The calendar may have something for the new level first.
        Meets("level 26, wait 2, win-levels", UIFormType.DailyLoginActivityDialog,
            UIFormType.AmorelSeasonOpenOverDialog);
        Meets("level 36, win-levels 2", UIFormType.StreakWinDialog);
        Meets("level 42, win-levels 5", UIFormType.WeeklyCompetitionDialog);
        Restart("later 2d");
        Meets("level 60, win-levels 6", UIFormType.SuperLightBallDialog);
        Meets("go-on, quit, come-home");

        // Much has ended meanwhile, and the ladder still owes her a gift.
        RewardItemGroup.RecordReward(StreakWinManager.Source, Rewards("1"));
        Restart("later 40d");
        Meets("level 130, win-levels 2", UIFormType.LuckyGatheringOverDialog, UIFormType.StreakWinOverDialog);
    }

    [Fact]
    public void Whatever_is_due_comes_in_one_visit_and_always_in_the_same_order()
    {
        StartAs("everything, level 60, day 3");
        Meets("wait .1", UIFormType.DailyLoginActivityDialog, UIFormType.PiggyBankDialog,
            UIFormType.NewPlayerGiftDialog, UIFormType.EndlessTreasureDialog, UIFormType.PopularityRaceStartDialog,
            UIFormType.AmorelSeasonOpenOverDialog, UIFormType.StreakWinDialog, UIFormType.LuckyGatheringDialog);
        Meets("win-levels", UIFormType.WeeklyCompetitionDialog, UIFormType.FirstInterAdGuideDialog,
            UIFormType.DiscountStoreDialog, UIFormType.EndlessTreasureDialog, UIFormType.SuperLightBallDialog,
            UIFormType.GiftPacksDialog);
        // The third return from a level invites to the rush.
        Meets("win-levels 2", UIFormType.StreakWinDialog, UIFormType.RemoveADSOfferDialog,
            UIFormType.CoinRushStartDialog);
    }

    /// <summary>The forms open in this order; others may come between them.</summary>
    private void Meets(string acts, params UIFormType[] forms)
    {
        var met = new List<UIFormType>();
        Assert.True(Script.Play(Host, $"{acts}, answer-all", frame: .1f, stop: () =>
        {
            met.AddRange(forms.Except(met).Where(IsOpen));
            return false;
        }));
        Assert.Equal(forms, met);
    }
}
