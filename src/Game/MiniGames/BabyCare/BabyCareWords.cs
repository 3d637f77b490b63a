/*
 * Lets situation words, debug commands and an act drive baby care through its manager. Joined
 * brings the player into the event and hands over to SetStage, while BreakUntil and Strike work on
 * the current stage. Where a precondition fails, such as not having joined, the result is a
 * FormatException with a message.
 */
namespace LumoGame;

internal static class BabyCareWords
{
    private static BabyCareManager Care => BabyCareManager.Instance;

    private static BabyCareStageData Stage =>
        Care.CurrentStageData ?? throw new FormatException("Baby care is not joined");

    [SituationWord("baby", "has joined baby care, read its rules and come to this stage; needs level 37 and day 3")]
    private static void Joined(int stage = 1)
    {
        // The turn is given before joining, and joining comes before SetStage, which throws while
        // IsParticipate is false.
        ActivityLoopManager.Instance.Rotation.GiveTurnTo(ActivityName.BabyCare);
        Care.ParticipateActivity();
        Care.CanBabyCareAutoFirstPop = Care.HasShowBabyCareTips = true;
        SetStage(stage);
    }

    [SituationWord("baby-hammers", "exactly so many hammers for the baby's cases")]
    [Command("baby-hammers", "Set hammers", DebugDialog.BabyCare)]
    private static void SetHammers(int count)
    {
        if (!Care.IsEnable) throw new FormatException("It is not the turn of baby care");
        // Adds the difference: asking for 5 with 8 held adds -3, and a negative count is taken as
        // 0.
        Care.AddHammerCount(Math.Max(0, count) - Care.GetHammerCount());
        BabyCareManager.RefreshEntry();
    }

    [Command("baby-stage", "Set stage", DebugDialog.BabyCare)]
    private static void SetStage(int stage)
    {
        if (!Care.IsParticipate) throw new FormatException("Baby care is not joined");
        if (Care.GetStageData(stage) is null)
            throw new FormatException($"The stages are 1 to {BabyCareManager.MAX_STAGE}");
        Care.SetStage(stage);
        BabyCareManager.RefreshEntry();
    }

    [SituationWord("baby-left", "the baby's case is open but for so many covers that hide something")]
    private static void BreakUntil(int left)
    {
        var stage = Stage;
        // Each strike has a hammer added first; with 5 hiding cells and left at 2, it goes on
        // until 2 remain.
        while (stage.CountHidingCells() > left)
        {
            Care.AddHammerCount(1);
            Care.Strike(stage.GetFingerCanSetIndex());
        }
    }

    [Act("strike", "taps a cover of the baby's case that hides something")]
    private static IEnumerable<string> Strike() => [$"tap {BabyCareBoardPiece.NameOf(Stage.GetFingerCanSetIndex())}"];
}
