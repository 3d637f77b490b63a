/*
 * Lets testers put the season pass into a chosen state by situation words, console commands and a
 * script act. The methods act on the shared manager, so their effects add up. Those that write
 * stateData directly also call SavePassStateData; the others go through the manager's own methods
 * or its CurrentCycleCount.
 */
using static LumoGame.NewPlayerGuideStep;

namespace LumoGame;

/// <summary>The pass in situations, scripts and the console.</summary>
internal static class SeasonPassWords
{
    private static AmorelSeasonManager Pass => AmorelSeasonManager.Instance;

    [Settled]
    private static void SkipIntroduction(Situation situation)
    {
        // The situation that asks for the introduction must keep it; in others the due guide steps
        // are completed and the start popup counts as shown.
        if (situation.Says("pass-guide")) return;
        for (var step = AmorelSeasonStart; step < AmorelSeasonCompleted; step += Dimen4)
            if (PassGuide.IsDue(step)) ProxyManager.userProxy.CompleteNewUserGuide(step, Dimen4, Dimen5);
        Pass.stateData.has_show_start_popup = true;
        Pass.SavePassStateData();
    }

    [SituationWord("pass-guide", "the season pass introduces itself")]
    private static void Introduce()
    {
        Sleeper.SeasonPass.Wake();
        Pass.stateData.has_show_start_popup = false;
        Pass.SavePassStateData();
    }

    [SituationWord("pass", "the season pass opens its dialogs by itself, and has so many crowns")]
    private static void Running(int crowns = 1)
    {
        Sleeper.SeasonPass.Wake();
        // Checked after waking the pass, and before crowns are set, so a level that is too low
        // fails with a message and not silently.
        if (!Pass.ShowEntrance) throw new FormatException($"The pass needs level {Pass.ENANBLE_LEVEL + 1}");
        Pass.DirectSetCrownNum(crowns);
    }

    [SituationWord("pass-season", "the number of the season, which chooses its look")]
    private static void Season(int number) => Pass.CurrentCycleCount = number;

    [SituationWord("pass-ends", "the season has so long to go: 2m")]
    private static void Ends(TimeSpan left)
    {
        // Moves the end by the difference: with 600 seconds to go and 2m wanted, it shifts by 120
        // - 600 = -480.
        Pass.stateData.end_time += (long)left.TotalSeconds - Pass.GetRemainTime();
        Pass.SavePassStateData();
    }

    [SituationWord("pass-bought", "the pass of this season is paid for")]
    private static void Bought() => Pass.OnPurchasePassSuccess();

    [SituationWord("pass-claimed", "all that waits up to that grade is taken, but for the bonuses")]
    private static void Claimed(int lastGrade)
    {
        // Includes the last grade: 3 claims four grades, 0 to 3, and a negative number claims
        // none.
        for (var grade = 0; grade <= lastGrade; grade++)
        {
            Pass.ClaimFreeReward(grade);
            Pass.ClaimPassReward(grade);
        }
    }

    [Command("crowns", "Set crowns", DebugDialog.PassGroup)]
    private static void SetCrowns(int count) => Pass.DirectSetCrownNum(count);

    [Command("pass-alert", "PassAlert", DebugDialog.PassGroup, Closes = true)]
    private static void Alert() => Pass.ForceOpenAlertDialog();

    [Act("pass-summary", "lists the free rewards of the first grades, and what the pass would add")]
    private static void Summary(int grades)
    {
        // Throws if more grades are asked for than the pass has.
        var rows = Pass.passRewards[..grades];
        UIManager.PopFantasyPassRewards(AmorelPassType.V2, "1011001".ToLocalizedString(),
            Old(rows.Select(static row => row.free_reward)), "",
            Old(rows.SelectMany(static row => row.pass_rewards)), null);

        static List<OldItemData> Old(IEnumerable<RewardItem?> rewards) =>
            [.. rewards.OfType<RewardItem>()
                .Select(static one => new OldItemData { id = one.rewardID, num = one.rewardNum })];
    }
}
