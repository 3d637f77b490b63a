namespace LumoGame;

/// <summary>Who asks for a task.</summary>
public static class TownletHelper
{
    public static DRTownCharacter? GetTaskNPC(int taskId)
    {
        if (GameEntry.DataTable.Row<DRTownTask>(taskId) is not { } task)
        {
            Log.Error($"Can not find town task id '{taskId}'.");
            return null;
        }
        var person = GameEntry.DataTable.Row<DRTownCharacter>(task.Person);
        if (person is null) Log.Error($"Can not find npc id '{task.Person}'.");
        return person;
    }

    public static Sprite? GetTaskNPCSprite(int taskId) => GetTaskNPC(taskId)?.Bust();

    /// <summary>The town's own people are pictures; those of the story are drawn from their figures.</summary>
    public static Sprite? Bust(this DRTownCharacter person, bool happy = false) =>
        (happy ? App.Current.Sprites.Find($"art/{person.Avator}-happy") : null)
        ?? App.Current.Sprites.Find($"art/{person.Avator}")
        ?? LookPictures.Find(person.Avator);
}
