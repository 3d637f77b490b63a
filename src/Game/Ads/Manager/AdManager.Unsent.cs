/*
 * Takes note of moments in an advertisement's life, mostly through empty methods that send
 * nothing. Only recordShouldShow leads to a real event. The close and reward wrappers hand on just
 * the network's name, so a body given to their targets sees no revenue.
 */
namespace LumoGame;

// Moments of an advertisement that nobody evaluates at present. To measure one, give it a body.
public sealed partial class AdManager
{
    public static void recordShouldShow(string adUnitID, string placement) => gdgRecordShouldShow(adUnitID, placement);

    public static void recordAdClose(string adUnitID, string placement, AdInfo info) =>
        gdgRecordAdClose(adUnitID, placement, info.NetworkName);

    public static void recordAdReward(string adUnitID, string placement, AdInfo info) =>
        gdgRecordAdReward(adUnitID, placement, info.NetworkName);

    public static void gdgRecordRequest(string adUnitId, string placement) { }

    public static void gdgRecordClick(string adUnitId, string placement, string? plaform = null) { }

    public static void gdgRecordAdClose(string adUnitId, string placement, string? plaform = null) { }

    public static void gdgRecordAdReward(string adUnitId, string placement, string? plaform = null) { }
}
