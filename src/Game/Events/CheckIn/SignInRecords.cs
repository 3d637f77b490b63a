/*
 * Models the check-in calendar as rounds, their slices and the rewards of those, and keeps it in
 * SignInProxy beside the player's own progress.
 */
namespace LumoGame;

/// <summary>The check-in calendar as the server sets it up.</summary>
[StandsReady]
public sealed class SignInConfigData
{
    public bool enable;
    /// <summary>
    /// These arrays start empty rather than null, so a fresh config can be looped over.
    /// </summary>
    public SignInRoundData[] config = [];
    public int[] first_round_seq = [], second_round_seq = [];
}

[StandsReady]
public sealed record SignInRoundData(int round, SignInSliceData[] info);

[StandsReady]
public sealed record SignInSliceData(string type, int day_num, int multiple, bool is_gift, SignInRewards[] rewards);

[StandsReady]
public sealed record SignInRewards(string type, int val);

[StandsReady]
public sealed class SignInData
{
    /// <summary>
    /// Null until SetConfigData has been called.
    /// </summary>
    public SignInConfigData? configData;
    public int currentRound, currentDay, currentDayInRound;
    public DateTime lastSignInDay;
}

[StandsReady]
public sealed class SignInProxy() : BaseProxy<SignInData>(nameof(SignInProxy))
{
    /// <summary>
    /// Replaces the whole calendar but leaves round, day and last check-in as they were, so
    /// progress must be set separately.
    /// </summary>
    public void SetConfigData(SignInConfigData config) => Change(data => data.configData = config);

    public void SetCurrentRound(int round) => Change(data => data.currentRound = round);

    public void SetCurrentDay(int day) => Change(data => data.currentDay = day);

    public void SetCurrentDayInRound(int day) => Change(data => data.currentDayInRound = day);

    public void SetLastSignInDay(DateTime day) => Change(data => data.lastSignInDay = day);
}
