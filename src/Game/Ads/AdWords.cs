/*
 * Binds words to small methods by attribute. Situation words prepare state, such as the kind of
 * player or the next shop; acts return script steps or ask for an advert directly.
 */
namespace LumoGame;

/// <summary>What situations and scripts say of advertisements.</summary>
internal static class AdWords
{
    private static AdvertStage Stage => AdvertStage.Instance;

    [SituationWord("adverts", "interstitials, the banner and the help after a loss come by their rules",
        SituationMoment.Records)]
    private static void Adverts() => Sleeper.Adverts.Wake();

    [SituationWord("ad-player", "came by a campaign for players who like advertisements")]
    private static void AdPlayer() => AdCommands.ForceAdUser(true);

    [SituationWord("interstitials-known", "the notice before the first interstitial was seen")]
    private static void InterstitialsKnown() => ProxyManager.InterAdProxy.SetHasShownInterAdGuideDlg(true);

    /// <summary>
    /// Stores the shop's index, so "pets" gives 2. Films, banners and cards share this turn, and
    /// whichever comes first uses it up.
    /// </summary>
    [SituationWord("next-advert", "the shop whose advert comes next: cafe, lighthouse …")]
    private static void NextAdvert(string shop) => Stage.Book(shop);

    [Act("watch-ad", "waits for the advert that a tap has asked for, and sees it to its end")]
    private static IEnumerable<string> Watch() => ["until Poster", "gone Poster"];

    /// <summary>
    /// The close button appears after 0.2 seconds in a rewarded advert, but after 2 in an
    /// interstitial.
    /// </summary>
    [Act("skip-ad", "waits for the advert, and closes it as soon as that can be done")]
    private static IEnumerable<string> Skip() => ["tap AdvertClose", "gone Poster"];

    [Act("ask-ad", "asks for a rewarded advert that pays nothing")]
    private static void Ask() => AdManager.Instance.ShowRewardedAD(AdsTuKey.AD_bonus_coin, grant: static () => []);
}
