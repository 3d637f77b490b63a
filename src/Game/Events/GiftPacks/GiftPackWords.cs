/*
 * Brings about two gift pack situations on demand through the managers, without opening a dialog.
 */
namespace LumoGame;

internal static class GiftPackWords
{
    [SituationWord("welcome-gift", "the new player's gift has just been shown, and its two days run")]
    private static void WelcomeGift()
    {
        // Home's popup step reads this flag and would otherwise start the gift itself.
        NewPlayerGiftManager.Instance.HasShownNewPlayerGiftEntrance = true;
        NewPlayerGiftManager.Instance.StartCountDown();
    }

    [SituationWord("gift-packs", "the packs that are due at this level have started, without their popups")]
    private static void GiftPacks() => GiftPackManager.Instance.StartDuePacks();
}
