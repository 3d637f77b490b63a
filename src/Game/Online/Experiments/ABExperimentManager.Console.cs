/*
 * Lets the console list experiments and force or release their groups. A forced group is stored
 * under the debug key, which GetGroup and ApplyGroupValue read first, so it lasts over runs until
 * ClearDebugGroup deletes it.
 */
namespace LumoGame;

// The console forces groups; a forced one wins over everything.
public sealed partial class ABExperimentManager
{
    public List<ABExperimentConfig.ExperimentItem> GetDebugExperiments()
    {
        if (_config is null) LoadConfig();
        return _config?.Experiments.FindAll(static item => item.Enabled && !string.IsNullOrEmpty(item.Key)) ?? [];
    }

    public void SetDebugGroup(string key, string group)
    {
        // HasExperiment loads the configuration if need be, and its true answer is what allows the
        // _config! below.
        if (!HasExperiment(key)) Tell($"Can't switch {key}: it is not configured.");
        else if (!IsValidGroup(_config!.Find(key), group)) Tell($"Can't switch {key}: it has no group '{group}'.");
        else ApplyDebugGroup(key, group);
    }

    public void ClearDebugGroup(string key)
    {
        if (key.Length == 0) return;
        Store.Delete(GetLocalDebugKey(key));
        // Without a current group GetGroup falls back to "v0", unless this run's remote groups are
        // there to be applied again.
        Store.Delete(GetLocalCurrentKey(key));
        Store.Delete(GetLocalEnterKey(key));
        if (_remoteFetchSuccess) ApplyAllRemoteGroups();
        Tell($"{key} is no longer forced: {GetGroup(key)}");
    }

    public bool IsDebugGroupSelected(string key, string group) => IsInGroup(key, group);

    public string GetDebugGroupName(string group) => group switch
    {
        DefaultGroup => "Default",
        ControlGroup => "Control",
        _ => VariantOf(group) is > 0 and var variant ? $"Group {variant}" : group,
    };

    private void ApplyDebugGroup(string key, string group)
    {
        Store.SetString(GetLocalDebugKey(key), group);
        Store.SetString(GetLocalCurrentKey(key), group);
        // Dropping the mark lets the forced group be reported when the experiment is next entered.
        Store.Delete(GetLocalEnterKey(key));
        Tell($"{key} is forced to {group}");
    }
}
