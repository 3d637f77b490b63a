namespace LumoGame;

/// <summary>The strip above the field: the last lines, to run again, or how a command is written.</summary>
public sealed class RecentLines : Component
{
    public ChipRow lines = null!;
    public Label usage = null!;

    public Action<string>? Chosen { get; set; }

    public void Show(IReadOnlyList<string> recent)
    {
        usage.Text = recent.Count == 0 ? "Tap a button, or type a line: level 84, coins 5000" : "";
        lines.Show(recent, ChipRow.None, index => Chosen?.Invoke(recent[index]));
    }

    public void ShowUsage(string form)
    {
        Show([]);
        usage.Text = form;
    }
}
