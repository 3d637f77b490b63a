/*
 * Sets the player's guide record straight to a chosen status.
 */
using static LumoGame.NewPlayerGuideStep;

namespace LumoGame;

internal static class GuideWords
{
    [Settled(SituationMoment.Records, FirstMinutes = true)]
    private static void PassFirstGuides() => Guide(Completed + BoardBoosterUnlockCompleted);

    [SituationWord("guide", "0 to 5: a new player's step; 6: the boosters' guide is next", SituationMoment.Records)]
    private static void Guide(int status)
    {
        const int FirstTask = 1;
        // FirstGuides works out the step from the finished tasks, and with none it would go back
        // to the first.
        if (status is >= MatchGameEntry1 and < Completed) ProxyManager.userProxy.AddFinishTask(FirstTask);
        ProxyManager.userProxy.SetNewUserGuideStatus(status);
    }
}
