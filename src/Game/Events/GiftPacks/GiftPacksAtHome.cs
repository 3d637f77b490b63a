/*
 * Lets home start and show due gift packs, but only after arriving from a won tile game.
 */
namespace LumoGame;

public sealed class GiftPacksAtHome : IHomeFeature
{
    public void Join(HomeHooks home) => home.Popups.Add(HomeStep.GiftPacks, static arrival =>
    {
        if (arrival is { FromTileGame: true, IsWin: true }) GiftPackManager.Instance.CheckStartAndShowGiftPack();
    });
}
