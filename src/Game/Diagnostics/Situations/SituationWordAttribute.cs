using System.Reflection;

namespace LumoGame;

/// <summary>When, during the start, a part of a situation is made.</summary>
public enum SituationMoment
{
    /// <summary>Before anything of the game exists: only the app, its clock and its store.</summary>
    Device,

    /// <summary>
    /// Tables and the player's records are read; the managers will find the change as if it was saved.
    /// </summary>
    Records,

    /// <summary>Every manager has started; no scene stands yet.</summary>
    Managers,
}

/// <summary>
/// Makes a static method a word of <see cref="Situation"/>. Its parameters are what follows the word.
/// </summary>
public sealed class SituationWordAttribute(string word, string about, SituationMoment moment = SituationMoment.Managers)
    : WordAttribute(word, about)
{
    public SituationMoment Moment => moment;
}

/// <summary>
/// Marks a static method that takes an interruption out of the way (a guide, a story, a popup) in every situation but
/// <c>new</c> and <c>everything</c>. It runs once for a saved game, before the words of its moment, and may take the
/// <see cref="Situation"/>.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class SettledAttribute(SituationMoment moment = SituationMoment.Managers) : Attribute
{
    public SituationMoment Moment => moment;

    /// <summary>It skips the player's first minutes, which lie behind her also where she meets everything.</summary>
    public bool FirstMinutes { get; init; }

    internal static void RunAll(SituationMoment moment, Situation situation)
    {
        foreach (var (method, mark) in Marked<SettledAttribute>.Methods)
        {
            if (situation.MeetsEverything && !mark.FirstMinutes) continue;
            object[] arguments = method.GetParameters().Length == 0 ? [] : [situation];
            if (mark.Moment == moment) method.Invoke(null, BindingFlags.DoNotWrapExceptions, null, arguments, null);
        }
    }
}
