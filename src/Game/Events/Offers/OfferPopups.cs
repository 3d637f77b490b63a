namespace LumoGame;

/// <summary>Whether gifts, packs and the treasure may open by themselves.</summary>
internal static class OfferPopups
{
    public static bool Allowed => IAPManager.IAPEnable && !Sleeper.Offers.Rests();

    [SituationWord("offers", "gifts, packs and the treasure open by their rules", SituationMoment.Records)]
    private static void Offers() => Sleeper.Offers.Wake();
}
