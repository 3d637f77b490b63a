/*
 * Decides when a priced unit that failed to load may be tried again. StartRound leads from Idle to
 * Running, RecordFailure counts attempts and returns the wait, and the last attempt leads to
 * RoundCooldown. No timer runs here: a rest or a day ends only when a method such as UpdateState
 * looks at the clock, and the caller must schedule the retries. All progress is written to the
 * app's store at once, under keys holding the unit id, and so outlives the session.
 */
using System.Runtime.CompilerServices;

namespace LumoGame;

/// <summary>
/// Saved as numbers, so reordering the values would change the meaning of stored states.
/// </summary>
public enum MultiCallRoundState { Idle, Running, RoundCooldown }

/// <summary>
/// Paces the loads of one priced unit after failures: rounds of four attempts with a rest between them.
/// After five failed rounds the unit is left alone until a load succeeds or the next day begins in Greenwich.
/// </summary>
public sealed class MultiCallRoundManager
{
    public const int MaxAttemptsPerRound = 4, MaxFailedRounds = 5;

    private const int RoundCooldownSeconds = 60;

    /// <summary>
    /// Indexed by the attempt just failed, less one; it needs one entry fewer than
    /// MaxAttemptsPerRound.
    /// </summary>
    private static readonly float[] retryDelays = [15, 30, 60];

    private readonly string adUnitId;
    private readonly ADType adType;

    public MultiCallRoundManager(string adUnitId, ADType adType)
    {
        this.adUnitId = adUnitId;
        this.adType = adType;
        // The retry timer of that round is gone, and a unit left Running could not start a new
        // round. The failed rounds are kept.
        if (State == MultiCallRoundState.Running)
        {
            Enter(MultiCallRoundState.Idle);
            MultiCallAdLog.Warning($"{Description} state was Running from previous session, resetting to Idle. "
                + $"FailedRounds={FailedRoundsCount}");
        }
        if (State != MultiCallRoundState.Idle)
            MultiCallAdLog.Debug($"Loaded {Description} round state: {GetStatusString()}");
        CheckAndResetIfNewDay();
    }

    /// <summary>
    /// Renaming this or another stored property changes its key and loses the saved value.
    /// </summary>
    public MultiCallRoundState State { get => (MultiCallRoundState)Read(); private set => Write((int)value); }

    public int CurrentAttempt { get => (int)Read(); private set => Write(value); }

    public int FailedRoundsCount { get => (int)Read(); private set => Write(value); }

    /// <summary>
    /// Derived from the stored count, so it outlasts both the rest and a restart.
    /// </summary>
    public bool IsCircuitBreakerTripped => FailedRoundsCount >= MaxFailedRounds;

    public long CooldownRemainingSeconds => Math.Max(0, CooldownEndTime - GetCurrentEpochSeconds());

    /// <summary>
    /// In epoch seconds; Enter sets it to 0 for any state but RoundCooldown.
    /// </summary>
    private long CooldownEndTime { get => Read(); set => Write(value); }

    private long LastResetDay { get => Read(); set => Write(value); }

    private string Description =>
        $"{MultiCallAdLog.GetAdTypeLabel(adType)} {MultiCallAdLog.GetRoundUnitDescription(adUnitId)}";

    public static long GetCurrentEpochSeconds() => TimeUtils.GetTimeStamp(true);

    /// <summary>The year times a thousand, and the day in it.</summary>
    public static int GetCurrentUtcDay()
    {
        var now = App.Current.Clock.UtcNow;
        // The 32nd day of 2025 gives 2025032. The result is never 0, which CheckAndResetIfNewDay
        // relies on.
        return now.Year * 1000 + now.DayOfYear;
    }

    public void UpdateState(string trigger)
    {
        CheckAndResetIfNewDay();
        if (State != MultiCallRoundState.RoundCooldown || CooldownRemainingSeconds > 0) return;
        Enter(MultiCallRoundState.Idle);
        MultiCallAdLog.Debug(Line("round cooldown expired, ready for new round.", trigger));
    }

    /// <summary>
    /// More than a question: it may first end a rest or reset the unit for a new day.
    /// </summary>
    public bool CanStartNewRound(string trigger)
    {
        UpdateState(trigger);
        if (IsCircuitBreakerTripped) MultiCallAdLog.Debug(Line("circuit breaker tripped, skipping retry.", trigger));
        return !IsCircuitBreakerTripped && State == MultiCallRoundState.Idle;
    }

    public void StartRound(string trigger)
    {
        var may = CanStartNewRound(trigger);
        if (may) Enter(MultiCallRoundState.Running);
        MultiCallAdLog.Debug(Line(may ? "round started." : "cannot start new round.", trigger));
    }

    /// <summary>The seconds until the round's next attempt; 0 when there is none.</summary>
    public float RecordFailure(string trigger)
    {
        // Failures outside a round, as from a tripped or resting unit, are not counted.
        if (State != MultiCallRoundState.Running) return 0;
        CurrentAttempt++;
        MultiCallAdLog.Debug(Line("round failure.", trigger));
        // The first three failures return 15, 30 and 60; the fourth falls through and ends the
        // round.
        if (CurrentAttempt < MaxAttemptsPerRound) return retryDelays[CurrentAttempt - 1];
        // Enter also sets the attempts back to 0, so the log line below shows attempt 0 with the
        // new count of failed rounds.
        Enter(MultiCallRoundState.RoundCooldown);
        FailedRoundsCount++;
        MultiCallAdLog.Debug(Line("round failed, enter cooldown.", trigger));
        if (!IsCircuitBreakerTripped) return 0;
        MultiCallAdLog.Warning(Line("circuit breaker tripped.", trigger));
        MultiCallAdLog.RecordCircuitBreaker(adUnitId, adType, tripped: true);
        return 0;
    }

    public void RecordSuccess(string trigger)
    {
        ResetCircuitBreaker();
        MultiCallAdLog.Debug(Line("round success, reset to idle.", trigger));
    }

    /// <summary>
    /// Only a running round is dropped, with its attempts. A rest goes on, and the failed rounds
    /// still count towards the breaker.
    /// </summary>
    public void CancelPendingRound()
    {
        if (State != MultiCallRoundState.Running) return;
        Enter(MultiCallRoundState.Idle);
        MultiCallAdLog.Debug($"{adType} pending round canceled after window changed. "
            + $"label={AdsTuKey.GetAdUnitLabel(adUnitId)}, adUnit={adUnitId}, failedRounds={FailedRoundsCount}");
    }

    public void CheckAndResetIfNewDay()
    {
        var (last, today) = (LastResetDay, GetCurrentUtcDay());
        // Any other day counts as new, an earlier one too.
        if (last == today) return;
        LastResetDay = today;
        // With no day noted before, today is only recorded and the stored round stays as it is.
        if (last == 0) return;
        ResetCircuitBreaker();
        MultiCallAdLog.Debug($"UTC day changed, reset {Description} circuit breaker.");
    }

    public void TryResetIfNewDay() => CheckAndResetIfNewDay();

    /// <summary>
    /// Unlike Enter, it never sets an end for a rest, and it keeps the stored one unless clearRest
    /// is given.
    /// </summary>
    public void SetStateForce(MultiCallRoundState state, bool clearRest)
    {
        State = state;
        if (clearRest) CooldownEndTime = 0;
        if (state != MultiCallRoundState.Running) CurrentAttempt = 0;
    }

    public void ResetCircuitBreaker(bool report = true)
    {
        // Tested before the count is cleared, so that a reset is reported only for a unit that was
        // tripped.
        if (report && IsCircuitBreakerTripped) MultiCallAdLog.RecordCircuitBreaker(adUnitId, adType, tripped: false);
        FailedRoundsCount = 0;
        Enter(MultiCallRoundState.Idle);
    }

    public string GetStatusString()
    {
        // Keeps a finished rest from being shown, so asking for the status can change the stored
        // state.
        UpdateState("");
        // The breaker hides the state below it, as a tripped unit may be resting as well.
        return State switch
        {
            _ when IsCircuitBreakerTripped => $"CircuitBreaker failedRounds={FailedRoundsCount}/{MaxFailedRounds}",
            MultiCallRoundState.Running => $"Running attempt {CurrentAttempt}/{MaxAttemptsPerRound}",
            MultiCallRoundState.RoundCooldown =>
                $"RoundCooldown {CooldownRemainingSeconds}s remaining, failedRounds={FailedRoundsCount}",
            _ => "Idle",
        };
    }

    /// <summary>
    /// Entering a state always starts with no attempts. A rest entered at second 1000 ends at 1060.
    /// </summary>
    private void Enter(MultiCallRoundState state)
    {
        State = state;
        CurrentAttempt = 0;
        CooldownEndTime = state == MultiCallRoundState.RoundCooldown
            ? GetCurrentEpochSeconds() + RoundCooldownSeconds
            : 0;
    }

    private string Line(string text, string trigger) =>
        $"{Description} {text} {MultiCallAdLog.GetRoundDebugFields(this, trigger)}";

    // Each property is stored under its own name.
    private long Read([CallerMemberName] string name = "") =>
        App.Current.Store.GetLong($"MultiCallRound_{adUnitId}_{name}");

    private void Write(long value, [CallerMemberName] string name = "") =>
        App.Current.Store.SetLong($"MultiCallRound_{adUnitId}_{name}", value);
}
