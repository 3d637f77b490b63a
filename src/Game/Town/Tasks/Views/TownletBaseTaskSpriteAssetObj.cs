using static LumoGame.TownletTaskType;

namespace LumoGame;

/// <summary>The pictures and words by which the screens show a task.</summary>
public static class TownletBaseTaskSpriteAssetObj
{
    private static readonly IReadOnlyDictionary<TownletTaskType, (string Text, string Picture)> Events =
        new Dictionary<TownletTaskType, (string, string)>
        {
            [StreakWin] = ("30965", "streak"),
            [CoinRush] = ("30966", "coins"),
            [PopularityRace] = ("30967", "race"),
            [Pass] = ("30964", "pass"),
            [NormalLuckySpin] = ("", "spin"),
            [SuperHardWin] = ("30970", "hard"),
            [PhotoPuzzle] = ("", "photo"),
            [GemRush] = ("31034", "gems"),
        };

    /// <summary>The picture of an event's task, and the line that tells how to get on with it.</summary>
    public static bool TryGetBaseTaskSprite(TownletTaskType type, out string text,
        [NotNullWhen(true)] out Sprite? sprite)
    {
        (text, sprite) = Events.TryGetValue(type, out var look)
            ? (look.Text == "" ? "" : look.Text.ToLocalizedString(), GetSprite(look.Picture))
            : ("", null);
        return sprite is not null;
    }

    public static Sprite? GetSprite(string name) => App.Current.Sprites.Get($"art/town/tasks/{name}");

    /// <summary>What the task counts: its board goal, the collect event's piece, or its event.</summary>
    public static Sprite? Icon(this TownletTaskData task) => task.TaskType switch
    {
        NomralCollect when TownletMatchGameLevelHelper.TryGetSpriteFormType(task.Goal, out var goal) => goal,
        SpecialCollect => TileCollectManager.Instance.GetCollectProcessIcon(),
        _ => TryGetBaseTaskSprite(task.TaskType, out _, out var picture) ? picture : GetSprite("collect"),
    };

    public static string Title(this TownletTaskData task) => task.GetConfig()?.TaskTitle.ToLocalizedString() ?? "";

    public static string Description(this TownletTaskData task) =>
        task.GetConfig()?.TaskDescribe.ToLocalizedString(task.TaskCoefficient) ?? "";
}
