namespace Tools;

/// <summary>
/// One face stands beside all that is said after a task: a line that begins with a name and a colon puts its words into
/// the wrong mouth.
/// </summary>
internal static class TaskLines
{
    private const string KeysOfNames = "4800";

    public static IEnumerable<string> Errors(AssetFiles files)
    {
        var lines = DesignData.Read.Rows<DRTasks>().SelectMany(KeysOf).ToHashSet();
        foreach (var file in files.List("Localization", "uiText_*.csv"))
        {
            var texts = files.ReadText(file).Split('\n').Select(static line => line.Split('|')).ToList();
            var names = texts.Where(static cells => cells[0].StartsWith(KeysOfNames)).Select(static cells => cells[1])
                .ToList();
            foreach (var (index, cells) in texts.Index())
                if (lines.Contains(cells[0]) && names.Exists(name => IsSpeaker(name, cells[1])))
                    yield return $"{file}({index + 1}): {cells[0]} begins with a speaker's name";
        }
    }

    private static IEnumerable<string> KeysOf(DRTasks task) =>
        Enumerable.Range(0, task.TaskFeedBackCount).Select(place => $"{task.GetTaskFeedBackLocalIDAt(place)}");

    private static bool IsSpeaker(string name, string text) =>
        text.StartsWith(name, StringComparison.Ordinal) && text[name.Length..].TrimStart() is [':' or '：', ..];
}
