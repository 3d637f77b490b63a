/*
 * Settles the player's group in each configured experiment and keeps it on the device. Init loads
 * the configuration once; OnRemoteConfigFetchCompleted then checks the fetched groups and stores
 * them through ApplyGroupValue. GetGroup reads only the store: a forced group first, then the
 * current one, then "v0". TryEnter queues an event only for a configured experiment and after a
 * successful fetch in this run.
 */
using System.Globalization;
using ExperimentItem = LumoGame.ABExperimentConfig.ExperimentItem;

namespace LumoGame;

/// <summary>
/// The player's group in each experiment: "v0" is outside it, "v1" the control group, "v2" and on the variants.
/// </summary>
public sealed partial class ABExperimentManager : MonoSingleton<ABExperimentManager>
{
    public const string DefaultGroup = "v0", ControlGroup = "v1", ExpGroup1 = "v2", ExpGroup2 = "v3";

    public const string
        ExperimentKeyLevelReward = "level_reward",
        ExperimentKeyTaskCost = "task_cost",
        ExperimentKeyLevelStrategy = "level_strategy",
        ExperimentKeyRewardAdUnit = "reward_ad_unit",
        ExperimentKeyAdStrategy = "ad_strategy";

    private const string LogTag = "[ABExperiment]", ConfigResourcePath = "ABExperiment/ABExperimentConfig.json";

    /// <summary>
    /// Put before an experiment's key, as in "ab_exp_cur_task_cost". They hold the current group,
    /// the first one applied, the mark of a sent enter event and the forced group; a changed prefix
    /// would lose what devices have stored.
    /// </summary>
    private const string
        LocalCurrentPrefix = "ab_exp_cur_",
        LocalInitPrefix = "ab_exp_init_",
        LocalEnterPrefix = "ab_exp_enter_",
        LocalDebugPrefix = "ab_exp_debug_";

    private ABExperimentConfig? _config;
    private bool _initialized, _remoteFetchSuccess;

    private Store Store => Node.App.Store;

    public static string GetLocalCurrentKey(string key) => LocalCurrentPrefix + key;

    public static string GetLocalInitKey(string key) => LocalInitPrefix + key;

    public static string GetLocalEnterKey(string key) => LocalEnterPrefix + key;

    public static string GetLocalDebugKey(string key) => LocalDebugPrefix + key;

    public void Init()
    {
        if (_initialized) return;
        _initialized = true;
        LoadConfig();
        BindRemoteInstanceId();
    }

    public void OnRemoteConfigFetchCompleted(bool success)
    {
        // The fetch may end before anyone has called Init, and without the configuration there
        // would be no experiments to apply groups to.
        Init();
        _remoteFetchSuccess = success;
        Tell($"Remote values fetched: {success}");
        if (success) ApplyAllRemoteGroups();
    }

    /// <summary>Until this run's values have come, the group of the last run.</summary>
    public string GetGroup(string? key)
    {
        if (string.IsNullOrEmpty(key)) return "";
        return Stored(GetLocalDebugKey(key)) ?? Stored(GetLocalCurrentKey(key)) ?? DefaultGroup;
    }

    public bool IsInGroup(string key, string group) => GetGroup(key) == group;

    public bool HasExperiment(string key)
    {
        Init();
        return _config?.Find(key) is not null;
    }

    /// <summary>The player meets the experiment now; analytics hears of it once an install.</summary>
    public void TryEnter(string key)
    {
        var group = GetGroup(key);
        if (_config?.Find(key) is null) Tell($"{key} is not configured.");
        else if (!_remoteFetchSuccess) Tell($"{key} is not entered: the remote values have not been fetched.");
        else if (group != DefaultGroup && !Store.Has(GetLocalEnterKey(key))) SubmitEnterEvent(key, group);
    }

    /// <summary>
    /// Only "v2" and "v3" have a strategy of their own; the control group and everything else get
    /// 0.
    /// </summary>
    public int GetLevelStrategyGroup() =>
        GetGroup(ExperimentKeyLevelStrategy) switch { ExpGroup1 => 1, ExpGroup2 => 2, _ => 0 };

    /// <summary>The experiment goes on counting, but everybody pays the usual prices.</summary>
    public int GetTaskCostGroup() => 0;

    public void TryEnterLevelStrategy() => TryEnter(ExperimentKeyLevelStrategy);

    public void TryEnterTaskCost() => TryEnter(ExperimentKeyTaskCost);

    public void TryEnterRewardAdUnit() => TryEnter(ExperimentKeyRewardAdUnit);

    public static bool IsValidGroup(ExperimentItem? item, string? group)
    {
        if (item is null) return false;
        if (group is DefaultGroup or ControlGroup) return true;
        // With a count of 2, "v3" is variant 2 and passes, while "v4" is variant 3 and fails. A
        // name that can't be read gives 0 and fails too.
        var variant = VariantOf(group);
        return variant > 0 && variant <= item.ExperimentGroupCount;
    }

    /// <summary>1 for "v2"; 0 for what names no variant.</summary>
    private static int VariantOf(string? group) =>
        group is ['v', .. var digits]
            && int.TryParse(digits, NumberStyles.None, CultureInfo.InvariantCulture, out var number)
            ? Math.Max(0, number - 1)
            : 0;

    private void LoadConfig()
    {
        _config = ServiceSettings.ReadFile<ABExperimentConfig>(ConfigResourcePath);
        if (_config is null) Log.Warning($"{LogTag} '{ConfigResourcePath}' is missing.");
        else Tell($"{_config.Experiments.Count} experiments.");
    }

    private void ApplyAllRemoteGroups()
    {
        foreach (var item in _config?.Experiments ?? [])
        {
            if (string.IsNullOrEmpty(item.Key)) continue;
            // A disabled experiment doesn't ask the remote values, but its local group must pass
            // the same check.
            var group = item.Enabled
                ? FBRemoteConfigManager.Instance.GetStringValue(item.Key)
                : item.LocalAppliedGroup?.Trim() ?? "";
            var valid = IsValidGroup(item, group);
            // An empty value falls back to "v0" silently; only an unknown name is worth a line in
            // the log.
            if (!valid && group.Length > 0) Tell($"{item.Key} has no group '{group}', fallback=v0");
            ApplyGroupValue(item.Key, valid ? group : DefaultGroup);
        }
    }

    private void ApplyGroupValue(string key, string group)
    {
        // A forced group replaces the fetched one here, so a fetch can't undo it. The first group
        // is written once, the current one only when it differs: if "v1" is stored and "v2"
        // arrives, the first stays "v1" and only the current group is reported.
        group = Stored(GetLocalDebugKey(key)) ?? group;
        if (!Store.Has(GetLocalInitKey(key))) SubmitUserInitGroup(key, group);
        if (Stored(GetLocalCurrentKey(key)) != group) SubmitUserCurrentGroup(key, group);
        Tell($"{key}={group}");
    }

    /// <summary>
    /// Empty text counts as nothing stored, so that the ?? chains go on to the next source.
    /// </summary>
    private string? Stored(string key) => Store.GetString(key) is { Length: > 0 } text ? text : null;

    private static void Tell(string line) => DebugLogUtils.Log($"{LogTag} {line}");
}
