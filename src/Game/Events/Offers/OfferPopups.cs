namespace LumoGame;

/// <summary>Keeps gifts, packs and the treasure from opening by themselves, in tests and scripts.</summary>
public static class OfferPopups
{
    private const string OnlyWhenAskedKey = "kOffersOnlyWhenAsked";

    public static bool Allowed => IAPManager.IAPEnable && !PrefsUtils.GetBool(OnlyWhenAskedKey);

    [Settled(SituationMoment.Records)]
    private static void ComeOnlyWhenAsked() => PrefsUtils.SetBool(OnlyWhenAskedKey, true);

    [SituationWord("offers", "gifts, packs and the treasure open by their rules", SituationMoment.Records)]
    private static void Offers() => PrefsUtils.SetBool(OnlyWhenAskedKey, false);
}
