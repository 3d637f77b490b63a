/*
 * Words the log lines and events for the window of three, naming units by letter. A unit's letter
 * comes from its place in the window, so the window has to be set before labels mean anything.
 * Record methods relabel the rows and pass them to the general reports. Debug methods mostly go
 * through Tell for one unit, TellOfA for the rounds of A, or Line for all rows.
 */
namespace LumoGame;

// The same for a fixed window of three priced units, A the dearest, whose retries are told apart from B's and C's.
public static partial class MultiCallAdLog
{
    /// <summary>
    /// The parameters run from C to A but the list from A to C, because place 0 becomes the letter
    /// A. All are strings, so the compiler does not notice swapped arguments.
    /// </summary>
    public static void SetRewardWindowUnitIds(string adUnitIdC, string adUnitIdB, string adUnitIdA) =>
        SetRewardWindowUnitIds([adUnitIdA, adUnitIdB, adUnitIdC]);

    /// <summary>The unit's letter; S for one outside the window.</summary>
    public static string GetUnitLabel(string adUnitId) =>
        rewardWindowUnits.Value.IndexOf(adUnitId) is >= 0 and var slot ? $"{(char)('A' + slot)}" : "S";

    /// <summary>
    /// A winner from outside the window gives S; "none" is only for a candidate with an empty unit
    /// id.
    /// </summary>
    public static string GetWinnerLabel(MultiCallAdCandidate winner) =>
        winner.HasAd ? GetUnitLabel(winner.AdUnitId) : "none";

    /// <param name="units">From A on.</param>
    public static void RecordShowState(string placement, MultiCallRewardUnitState[] units,
        MultiCallAdCandidate winner) =>
        RecordRewardShowState(placement, ByLetter(units), winner);

    public static void RecordFillStatus(MultiCallRewardUnitState[] units, string trigger) =>
        RecordRewardFillStatus(ByLetter(units), trigger);

    /// <summary>
    /// Two amounts of the same type stand side by side: the reported one goes out as
    /// revenue_before_fix, the counted one as revenue.
    /// </summary>
    public static void RecordAdRevenueComparison(string adUnitId, double reported, double counted) =>
        SafeRecord("ad_revenue_comparison",
            new() { ["ad_unit_id"] = adUnitId, ["revenue_before_fix"] = reported, ["revenue"] = counted });

    public static void DebugInitialLoad(string adUnitId) => Tell(adUnitId, "initial load");

    public static void DebugEnsureInitialLoad(string trigger) => Debug("ensure initial load. trigger=" + trigger);

    public static void DebugCheckingEmptyCache(string trigger) => Debug("checking empty cache. trigger=" + trigger);

    public static void DebugRequest(string adUnitId) => Tell(adUnitId, "request");

    public static void DebugAdNotReadyRequest(string adUnitId) => Tell(adUnitId, "not ready, request");

    public static void DebugSkipLoadBecauseReady(string adUnitId) => Tell(adUnitId, "load skipped, ready");

    /// <summary>
    /// There is no id to look up here, so the line carries no letter.
    /// </summary>
    public static void WarningSkipEmptyAdUnit() => Warning("load skipped, empty ad unit");

    public static void DebugAdLoaded(string adUnitId, double revenue) => Tell(adUnitId, $"loaded. revenue={revenue}");

    /// <summary>
    /// The winner appears as a letter such as A, the rows as unit_a and so on.
    /// </summary>
    public static void DebugShowState(MultiCallRewardUnitState[] units, MultiCallAdCandidate winner) =>
        Debug($"show state. winner={GetWinnerLabel(winner)}, {Line(units)}");

    public static void DebugFillStatus(MultiCallRewardUnitState[] units) => Debug("fill status. " + Line(units));

    public static void DebugALoadedSuccess(MultiCallRoundManager rounds) => TellOfA(rounds, "loaded");

    public static void DebugARetry(MultiCallRoundManager rounds) => TellOfA(rounds, "retry");

    public static void DebugARoundNotReady(MultiCallRoundManager rounds) => TellOfA(rounds, "round not ready");

    public static void DebugAEnteredCooldown(MultiCallRoundManager rounds) => TellOfA(rounds, "entered cooldown");

    public static void DebugACircuitBreakerTripped(MultiCallRoundManager rounds) => TellOfA(rounds, "breaker tripped");

    public static void DebugBCRetry(string adUnitId, int retryCount) => Tell(adUnitId, $"retry {retryCount}");

    public static void DebugBCMaxRetriesReached(string adUnitId) => Tell(adUnitId, "no retries left");

    private static void Tell(string adUnitId, string text) => Debug($"{GetUnitLabel(adUnitId)} {text}");

    /// <summary>
    /// The status is read at the moment of the call, so a change of round shows only if it was made
    /// before.
    /// </summary>
    private static void TellOfA(MultiCallRoundManager rounds, string text) =>
        Debug($"A {text}. status={GetRoundStatus(rounds)}");

    /// <summary>
    /// Gives for example "unit_a=ready, unit_b=ready"; revenue is left out.
    /// </summary>
    private static string Line(MultiCallRewardUnitState[] units) =>
        string.Join(", ", ByLetter(units).Select(static unit => $"{unit.Label}={unit.Status}"));

    /// <summary>
    /// The place alone decides the label and the incoming one is overwritten: index 1 becomes
    /// unit_b. Rows must therefore come from A on. The copies leave the caller's array as it was.
    /// </summary>
    private static MultiCallRewardUnitState[] ByLetter(MultiCallRewardUnitState[] units) =>
        [.. units.Select(static (unit, index) => unit with { Label = $"unit_{(char)('a' + index)}" })];
}
