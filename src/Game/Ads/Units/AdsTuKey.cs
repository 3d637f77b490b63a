using System.Text.Json;

namespace LumoGame;

/// <summary>
/// The units that advertisements are loaded for. Their ids come from the settings file, or by remote values.
/// </summary>
public static partial class AdsTuKey
{
    /// <param name="FloorPrice">The least revenue of a thousand impressions.</param>
    public readonly record struct PricedAdUnit(double FloorPrice, string AdUnitId);

    private const string LabelS = "REWARD_S";
    private const int FixedWindow = 3;

    private static readonly int[] DefaultFloors = [2, 4, 8, 12, 20, 30, 40, 80, 120, 200];

    private static readonly PerGame<string?> androidRewardAdUnitId = new();
    private static readonly PerGame<SoarConfig?> soarConfig = new();

    private static readonly PerGame<Dictionary<string, string>> AdUnitLabels = new(() =>
        ServiceSettings.Current.Ads.Units.DistinctBy(unit => unit.Value)
            .ToDictionary(unit => unit.Value, unit => unit.Key));

    public static string AndroidOldSingleRewardAdUnitId => Unit("AD_UNIT_REWARD_OLD_SINGLE");

    public static string AndroidNewSingleRewardAdUnitId => Unit("AD_UNIT_REWARD_NEW_SINGLE");

    /// <summary>The unit of all rewarded advertisements of this run.</summary>
    public static string AD_UNIT_REWARD => androidRewardAdUnitId.Value ?? AndroidOldSingleRewardAdUnitId;

    public static string AD_UNIT_REWARD_S => Unit(LabelS);

    public static string AD_UNIT_INTER => Unit(nameof(AD_UNIT_INTER));

    public static string AD_UNIT_BANNER => Unit(nameof(AD_UNIT_BANNER));

    public static string AD_UNIT_NATIVE => Unit(nameof(AD_UNIT_NATIVE));

    public static SoarConfig? CurrentSoarConfig => soarConfig.Value;

    /// <summary>From the lowest floor up.</summary>
    public static PricedAdUnit[] PricedAdUnits => CurrentSoarConfig?.reward_priced_aids is { } remote
        ? [.. remote.Select(entry => new PricedAdUnit(entry.v, entry.aid)).OrderBy(unit => unit.FloorPrice)]
        : [.. DefaultFloors.Select(floor => new PricedAdUnit(floor, Unit($"REWARD_{floor}")))];

    public static string MultiCallAdUnitIds => string.Join(',', PricedAdUnits.Select(unit => unit.AdUnitId));

    /// <summary>The first lock of a run holds; true when it is this unit's.</summary>
    public static bool TryLockAndroidRewardAdUnitForSession(string adUnitId) =>
        adUnitId.Length > 0 && (androidRewardAdUnitId.Value ??= adUnitId) == adUnitId;

    /// <summary>The rewarded unit without a floor.</summary>
    public static string GetRewardAdUnitIdS() => CurrentSoarConfig?.reward_default_aid ?? AD_UNIT_REWARD_S;

    public static int[] GetSoarWindowPositions() => CurrentSoarConfig?.max_soar_window_positions ?? [3, 5];

    public static string GetAdUnitLabel(string adUnitId) => AdUnitLabels.Value.GetValueOrDefault(adUnitId, adUnitId);

    public static bool IsPricedRewardUnit(string adUnitId) => PricedAdUnits.Any(unit => unit.AdUnitId == adUnitId);

    public static string GetPricedPosition(double ecpm) =>
        FormattableString.Invariant($"{(long)PricedAdUnits.LastOrDefault(unit => unit.FloorPrice <= ecpm).FloorPrice}");

    /// <summary>The floor from which on a window of fixed size is the top of the ladder.</summary>
    public static double GetTopThreshold() => PricedAdUnits.SkipLast(FixedWindow).LastOrDefault().FloorPrice;

    public static string[] GetTopUnitIds() => [.. PricedAdUnits.TakeLast(FixedWindow).Select(unit => unit.AdUnitId)];

    /// <summary>A window of fixed size: the next units above what the plain one earns, from the lowest up.</summary>
    public static string[] GetRewardWindowForSEcpm(double sEcpm) => sEcpm >= GetTopThreshold()
        ? GetTopUnitIds()
        : [.. PricedAdUnits.SkipWhile(unit => unit.FloorPrice <= sEcpm).Take(FixedWindow)
            .Select(unit => unit.AdUnitId)];

    /// <summary>True when a priced unit's report was of no use, so that its floor stands in.</summary>
    public static bool FixAdRevenue(string adUnitId, double reported, out double revenue)
    {
        revenue = SoarWindowCalculator.IsValidValue(reported) ? reported : 0;
        if (revenue > 0 || !IsPricedRewardUnit(adUnitId)) return false;
        revenue = PricedAdUnits.First(unit => unit.AdUnitId == adUnitId).FloorPrice / 1000;
        return true;
    }

    public static bool IsValidSoarConfigJson(string json) => ValidateSoarConfig(Parse(json, out _));

    public static bool ValidateSoarConfig([NotNullWhen(true)] SoarConfig? config)
    {
        if (config is not ({ Length: > 0 } positions, var unitS, { Length: > 0 } priced)) return false;
        if (priced.Any(entry => entry is not { v: > 0 and < double.PositiveInfinity })) return false;
        string?[] ids = [unitS, .. priced.Select(entry => entry.aid)];
        return positions.Prepend(0).Zip(positions).All(step => step.First < step.Second)
            && !ids.Any(string.IsNullOrWhiteSpace) && ids.Distinct().Count() == ids.Length;
    }

    /// <summary>A text that is refused leaves the earlier configuration in force.</summary>
    public static bool ApplySoarConfig(string json)
    {
        var config = Parse(json, out var error);
        if (!ValidateSoarConfig(config))
        {
            if (json.Length == 0) MultiCallAdLog.Debug("Soar3.2 config skipped: empty json, use local fallback.");
            else if (error is not null) MultiCallAdLog.Warning("Soar3.2 config parse failed: " + error);
            else MultiCallAdLog.Warning("Soar3.2 config validate failed, keep previous config.");
            return false;
        }
        soarConfig.Value = config;
        RebuildRewardAdUnitLabels();
        MultiCallAdLog.Debug($"Soar3.2 config applied. defaultS={GetRewardAdUnitIdS()}, "
            + $"pricedCount={PricedAdUnits.Length}, positions={string.Join(',', GetSoarWindowPositions())}");
        return true;
    }

    public static void RebuildRewardAdUnitLabels()
    {
        if (CurrentSoarConfig is null) return;
        AdUnitLabels.Value[GetRewardAdUnitIdS()] = LabelS;
        foreach (var (floor, id) in PricedAdUnits) AdUnitLabels.Value[id] = $"RV_{(long)floor}";
    }

    private static SoarConfig? Parse(string json, out string? error)
    {
        error = null;
        try
        {
            return SavedRecord.Read<SoarConfig>(json);
        }
        catch (JsonException e)
        {
            error = e.Message;
            return null;
        }
    }

    // The local provider needs no ids, so a unit that the file lacks goes by its label.
    private static string Unit(string label) => ServiceSettings.Current.Ads.Units.GetValueOrDefault(label, label);
}
