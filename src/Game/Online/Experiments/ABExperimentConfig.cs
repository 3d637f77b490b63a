namespace LumoGame;

/// <summary>The experiments whose groups come with the remote values.</summary>
public sealed class ABExperimentConfig
{
    public List<ExperimentItem> Experiments = [];

    /// <summary>
    /// The count leaves out the default and the control group. Switched off, it takes its local group.
    /// </summary>
    public sealed record ExperimentItem(string? Key, int ExperimentGroupCount = 1, string? LocalAppliedGroup = "",
        bool Enabled = true);

    public ExperimentItem? Find(string? key) =>
        string.IsNullOrEmpty(key) ? null : Experiments.Find(item => item.Enabled && item.Key == key);
}
