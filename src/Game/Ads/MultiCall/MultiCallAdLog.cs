/*
 * Builds the debug lines and the analytics records for loading several units. Each Record method
 * fills a dictionary and hands it to SafeRecord, which sends it if TLog.adjustInited is set and
 * otherwise holds it in a bounded queue. FlushDeferredRecords sends held records in the order they
 * came. The slot labels depend on the ids last given to SetRewardWindowUnitIds, so these must be
 * refreshed when the window changes.
 */
namespace LumoGame;

/// <summary>
/// The log and the reports of loading several units at once. Reports wait until analytics has started.
/// </summary>
public static partial class MultiCallAdLog
{
    private const string Prefix = "[MediationAdPlatform] ";
    /// <summary>
    /// When 32 records wait, the next one pushes out the oldest.
    /// </summary>
    private const int MaxPendingRecordCount = 32;

    private sealed record PendingRecord(string EventName, Dictionary<string, object?> Data);

    /// <summary>
    /// The ids in window order. The position in the list is the slot number.
    /// </summary>
    private static readonly PerGame<List<string>> rewardWindowUnits = new(() => []);
    private static readonly PerGame<Queue<PendingRecord>> pendingRecords = new(() => []);

    public static void Debug(string text)
    {
        // The switch only decides whether the text is written. The caller has built the string by
        // then, so methods called inside it have run even with logging off.
        if (DebugLogUtils.LogEnalbe) Log.Info(Prefix + text);
    }

    public static void Warning(string text)
    {
        if (DebugLogUtils.LogEnalbe) Log.Warning(Prefix + text);
    }

    public static void SetRewardWindowUnitIds(IEnumerable<string> adUnitIds) =>
        rewardWindowUnits.Value = [.. adUnitIds];

    /// <summary>
    /// With the window [a, b], b gives "W1"; an id that is not in the list gives "?".
    /// </summary>
    public static string GetRewardWindowSlotLabel(string adUnitId) =>
        rewardWindowUnits.Value.IndexOf(adUnitId) is >= 0 and var slot ? $"W{slot}" : "?";

    public static string GetAdTypeLabel(ADType type) =>
        type switch { ADType.Reward => "Rewarded", ADType.FullScreen => "Interstitial", _ => $"{type}" };

    public static string GetRoundUnitDescription(string adUnitId) =>
        (rewardWindowUnits.Value.Contains(adUnitId) ? GetRewardWindowSlotLabel(adUnitId) + " " : "")
        + $"label={AdsTuKey.GetAdUnitLabel(adUnitId)}, adUnit={adUnitId}";

    public static string GetRoundStatus(MultiCallRoundManager? rounds) => rounds?.GetStatusString() ?? "null";

    /// <summary>
    /// Reads the round as stored, without UpdateState. A rest that has run out can therefore still
    /// show as RoundCooldown with 0s remaining.
    /// </summary>
    public static string GetRoundDebugFields(MultiCallRoundManager rounds, string trigger) =>
        $"trigger={NormalizeTrigger(trigger)}, state={rounds.State}, "
        + $"attempt={rounds.CurrentAttempt}/{MultiCallRoundManager.MaxAttemptsPerRound}, "
        + $"failedRounds={rounds.FailedRoundsCount}/{MultiCallRoundManager.MaxFailedRounds}, "
        + $"cooldownRemaining={rounds.CooldownRemainingSeconds}s";

    public static void DebugShowRewardWinner(MultiCallAdCandidate winner, string placement) =>
        Debug($"Show reward winner. adUnit={winner.AdUnitId}, revenue={winner.Revenue}, placement={placement}");

    public static void RecordRetry(string adUnitId, ADType type, int retryCount, string reason) =>
        SafeRecord("multicall_ad_retry",
            new()
            {
                ["ad_unit_id"] = adUnitId, ["ad_type"] = $"{type}", ["retry_count"] = retryCount, ["reason"] = reason
            });

    public static void RecordCircuitBreaker(string adUnitId, ADType type, bool tripped) =>
        SafeRecord("multicall_circuit_breaker",
            new() { ["ad_unit_id"] = adUnitId, ["ad_type"] = $"{type}", ["is_tripped"] = tripped ? 1 : 0 });

    /// <summary>
    /// Extends the status values with one revenue per unit. A unit labelled "S" yields s_status and
    /// s_revenue.
    /// </summary>
    public static void RecordRewardShowState(string placement, MultiCallRewardUnitState[] units,
        MultiCallAdCandidate winner)
    {
        var values = Statuses(units);
        foreach (var (index, unit) in units.Index())
            values[GetRecordKey(unit.Label, index) + "_revenue"] = unit.Revenue;
        SafeRecord("multicall_show_state", new(values)
        {
            ["placement"] = placement,
            ["winner"] = winner.HasAd ? winner.AdUnitId : "none",
            ["winner_revenue"] = winner.Revenue,
            ["ready_count"] = units.Count(static unit => unit.Status == MultiCallRewardUnitState.Ready),
        });
    }

    public static void RecordRewardFillStatus(MultiCallRewardUnitState[] units, string trigger) =>
        SafeRecord("ad_fill_status", new(Statuses(units)) { ["trigger"] = trigger });

    /// <summary>
    /// An ecpm is NaN when S loaded without a usable revenue. It is then sent as -1, while the
    /// label lookup gets the raw value.
    /// </summary>
    public static void RecordMultiCallWindowShift(ADType type, double oldEcpm, double newEcpm) =>
        SafeRecord("multicall_window_shift", new()
        {
            ["ad_type"] = $"{type}",
            ["old_s_ecpm"] = Reportable(oldEcpm),
            ["new_s_ecpm"] = Reportable(newEcpm),
            ["old_label"] = AdsTuKey.GetPricedPosition(oldEcpm),
            ["new_label"] = AdsTuKey.GetPricedPosition(newEcpm),
        });

    /// <summary>Stops at a record that can't be sent; it stays first for the next time.</summary>
    public static void FlushDeferredRecords()
    {
        // A record leaves the queue only after TryRecord succeeded, so a failing one is not lost
        // and the order of the rest is kept.
        var held = pendingRecords.Value;
        while (TLog.adjustInited && held.TryPeek(out var record) && TryRecord(record)) held.Dequeue();
    }

    private static string NormalizeTrigger(string trigger) => trigger is "" ? "unknown" : trigger;

    // JSON has no way to write what is not a number.
    private static double Reportable(double ecpm) => double.IsFinite(ecpm) ? ecpm : -1;

    /// <summary>
    /// Labels must differ when lowercased, since a later unit with the same key overwrites the
    /// earlier one. The index serves only units without a label, as in unit_2_status.
    /// </summary>
    private static Dictionary<string, object?> Statuses(MultiCallRewardUnitState[] units)
    {
        var values = new Dictionary<string, object?> { ["ad_type"] = nameof(ADType.Reward) };
        foreach (var (index, unit) in units.Index()) values[GetRecordKey(unit.Label, index) + "_status"] = unit.Status;
        return values;
    }

    private static string GetRecordKey(string label, int index) =>
        label is "" ? $"unit_{index}" : label.ToLowerInvariant();

    private static void SafeRecord(string eventName, Dictionary<string, object?> data)
    {
        var (record, held) = (new PendingRecord(eventName, data), pendingRecords.Value);
        if (TLog.adjustInited)
        {
            // Older records go first, to keep the order. If one of them fails the flush stops, but
            // the new record is still tried; should that fail too, it is logged and not queued.
            FlushDeferredRecords();
            TryRecord(record);
            return;
        }
        if (held.Count >= MaxPendingRecordCount) held.Dequeue();
        held.Enqueue(record);
        Debug($"record deferred until analytics is ready. event={eventName}, pendingCount={held.Count}");
    }

    /// <summary>
    /// Catches every exception, so that a failing report doesn't break the loading or showing that
    /// caused it. The warning goes to Log directly and so appears even when debug logging is off.
    /// </summary>
    private static bool TryRecord(PendingRecord record)
    {
        try
        {
            TLog.Record(record.EventName, record.Data);
            return true;
        }
        catch (Exception e)
        {
            Log.Warning($"{Prefix}record failed. event={record.EventName}, error={e.Message}");
            return false;
        }
    }
}
