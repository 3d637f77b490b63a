using static LumoGame.NewPlayerGuideStep;

namespace LumoGame;

internal static class GuideWords
{
    [Settled(SituationMoment.Records)]
    private static void PassFirstGuides() => Guide(Completed + BoardBoosterUnlockCompleted);

    [SituationWord("guide", "the digits of all guides: 0 to 5 are a new player's steps, 6 awaits the boosters'", SituationMoment.Records)]
    private static void Guide(int status) => ProxyManager.userProxy.SetNewUserGuideStatus(status);
}
