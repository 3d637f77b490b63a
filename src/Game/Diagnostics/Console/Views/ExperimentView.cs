using static LumoGame.ABExperimentConfig;

namespace LumoGame;

/// <summary>A choice of an experiment. The one that clears lets the device's own group count again.</summary>
public sealed record DebugABExperimentGroupModel(string Key, string Group, string Title, bool IsClearAction = false);

/// <summary>
/// The index of a group in Groups is also the index of its chip, so the order matters to RefreshUI.
/// </summary>
public sealed record DebugABExperimentSectionModel(string Key, string Title, List<DebugABExperimentGroupModel> Groups);

/// <summary>A title over its choices.</summary>
public sealed class ExperimentSection : Component
{
    public Label Title = null!;
    public ChipRow choices = null!;

    public void RefreshUI(DebugABExperimentSectionModel section)
    {
        var (manager, groups) = (ABExperimentManager.Instance, section.Groups);
        // Without a forced group this is -1, and no chip is marked. The clearing choice is
        // skipped, as it stands for no group.
        var current = groups.FindIndex(one => !one.IsClearAction && manager.IsDebugGroupSelected(one.Key, one.Group));
        Node.Name = Title.Text = section.Title;
        choices.Show(groups.Select(static group => group.Title), current, index =>
        {
            if (groups[index].IsClearAction) manager.ClearDebugGroup(section.Key);
            else manager.SetDebugGroup(section.Key, groups[index].Group);
            RefreshUI(section);
        });
    }

    public void RefreshUI(Service service)
    {
        Node.Name = Title.Text = $"{service}";
        // Chips are matched to states by number, so the values of ServiceState must run from 0
        // without gaps, in the order of their names.
        choices.Show(Enum.GetNames<ServiceState>(), (int)StandIns.StateOf(service), state =>
        {
            // Goes through the command line, so a tap does just what the typed line does.
            CommandLine.Run($"service {service} {(ServiceState)state}");
            RefreshUI(service);
        });
    }
}

/// <summary>Forces the group of each experiment, and gives each local provider a good or a bad day.</summary>
public sealed class ExperimentView : Component
{
    public ExperimentSection experiment = null!, provider = null!;

    private SlotList<ExperimentSection> CellList => field ??= ConsoleList.Of(experiment);

    private SlotList<ExperimentSection> Providers => field ??= ConsoleList.Of(provider);

    /// <summary>
    /// Makes one choice more than the experiment's group count, then the clearing one: a count of 2
    /// gives v1, v2, v3 and Clear. The key must not be null.
    /// </summary>
    public static DebugABExperimentSectionModel BuildSection(ExperimentItem item) => new(item.Key!, item.Key!,
    [
        .. from number in Enumerable.Range(1, item.ExperimentGroupCount + 1)
           let name = $"v{number}"
           select new DebugABExperimentGroupModel(item.Key!, name,
               ABExperimentManager.Instance.GetDebugGroupName(name)),
        new(item.Key!, "", "Clear", IsClearAction: true),
    ]);

    protected override void OnEnabled()
    {
        var experiments = ABExperimentManager.Instance.GetDebugExperiments().ConvertAll(BuildSection);
        CellList.Fill(experiments, static (section, model) => section.RefreshUI(model));
        Providers.Fill([.. Enum.GetValues<Service>()], static (section, service) => section.RefreshUI(service));
    }
}
