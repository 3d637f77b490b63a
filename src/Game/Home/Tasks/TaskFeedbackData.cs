namespace LumoGame;

/// <summary>A line about a finished task: its words, who says them, and what is shown with them.</summary>
public sealed class TaskFeedbackData
{
    private const string UnknownFace = "phone/face-unknown";

    // East Asian scripts have their own.
    private static readonly char[] Colons = [':', '：'];

    /// <summary>In the player's language.</summary>
    public string text = "";

    public Action? closeBlock;

    /// <summary>Somebody of the cast; empty for the narrator, who has no face.</summary>
    public string Speaker = "";

    public string Mood = "";

    /// <summary>What the speaker wears: what she has on now, or a look of the cast.</summary>
    public string Look = StoryCast.OwnLook;

    /// <summary>The speaker has a figure, and is seen live on the stage.</summary>
    public bool IsUndertake;

    /// <summary>The face of a speaker who isn't.</summary>
    public string SpriteName = "";

    /// <summary>What is shown large: "story/things/ticket", or a film, "suitcase". Empty for none.</summary>
    public string Picture = "";

    public Vector2 PicturePosition;

    /// <summary>Of the light in the room.</summary>
    public Color Light = Color.White;

    /// <summary>The thing was there with the line before.</summary>
    public bool StaysShown;

    public static List<TaskFeedbackData> LinesOf(DRTasks task)
    {
        List<TaskFeedbackData> lines =
        [
            .. from place in Enumerable.Range(0, task.TaskFeedBackCount)
               let written = task.GetTaskFeedBackAt(place)
               where SkinTables.IsNamed(written)
               let first = task.GetTaskFeedBackLocalIDAt(place)
               from id in WithFollowers(first)
               where IsSaid(id)
               select Of(task, id == first ? written : "", id),
        ];
        foreach (var (before, line) in lines.Zip(lines.Skip(1))) line.StaysShown = line.Picture == before.Picture;
        return lines;
    }

    public static bool HasFeedback(DRTasks task) => LinesOf(task).Count > 0;

    /// <summary>Shows a task's lines one after the other; without any, what follows them comes at once.</summary>
    public static void Tell(DRTasks task, Action afterwards)
    {
        var lines = DebugDialog.UITesting ? [] : LinesOf(task);
        if (lines is not [.., var last])
        {
            afterwards();
            return;
        }
        last.closeBlock = () =>
        {
            StageVisitors.Leave();
            DressUpHelper.ShineOn(Color.White);
            afterwards();
        };
        foreach (var line in lines) GameEntry.UI.OpenUIForm(UIFormType.TaskFeedBack, line);
    }

    /// <summary>One of a task's lines. The task's own face says those that have no row.</summary>
    private static TaskFeedbackData Of(DRTasks task, string written, int id)
    {
        var data = new TaskFeedbackData { text = id == -1 ? written : $"{id}".ToLocalizedString() };
        var row = RowOf(id);
        if (row is not null)
        {
            if (SkinTables.IsNamed(row.Look)) data.Look = row.Look;
            if (SkinTables.IsNamed(row.Picture)) data.Picture = row.Picture;
            data.PicturePosition = row.PicturePosition.AsVector2();
            if (SkinTables.IsNamed(row.Light)) data.Light = Color.Parse(row.Light);
        }
        var face = row is null ? task.FeedBackIcon : $"{row.Speaker}/{row.Mood}";
        if (face.Split('/') is not [var speaker, var mood] || Cast.People.GetValueOrDefault(speaker) is not { } person)
            return data;
        (data.Speaker, data.Mood, data.IsUndertake) = (speaker, mood, person.Figure is not null);
        data.SpriteName = data.IsUndertake ? face : UnknownFace;
        // The face beside it says who speaks.
        if (written.StartsWith($"{person.Name}: ", StringComparison.Ordinal))
            data.text = data.text[(data.text.IndexOfAny(Colons) + 1)..].TrimStart();
        return data;
    }

    /// <summary>A line of the task's row, and those that follow it without a place there.</summary>
    private static IEnumerable<int> WithFollowers(int id)
    {
        yield return id;
        while (RowOf(id) is { Then: > 0 } row) yield return id = row.Then;
    }

    private static bool IsSaid(int id) =>
        RowOf(id)?.Kept is not { } choice || !SkinTables.IsNamed(choice) || StoryMemory.IsKept(choice);

    private static DRTaskLines? RowOf(int id) => GameEntry.DataTable.Row<DRTaskLines>(id);
}
