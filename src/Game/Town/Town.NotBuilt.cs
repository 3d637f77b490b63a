/*
 * Gives the town's managers, level helper and hub button an inert form: actions do nothing,
 * questions answer false or 0, and the button has no instance. Callers can therefore run their
 * usual path and find that the town has nothing to add.
 */
namespace LumoGame;

[NotBuilt]
public sealed class TownletManager : MonoSingleton<TownletManager>
{
    public void Init() { }

    public void UnlockTheme(int id) { }

    public bool TryGetNewPlayerGuide(out int step)
    {
        step = 0;
        return false;
    }
}

[NotBuilt]
public sealed class TownletTaskManager : MonoSingleton<TownletTaskManager>
{
    public void Init() { }

    public bool TryAddTaskProcess(TownletTaskType taskType, int process) => false;

    /// <summary>
    /// False comes with None and 0, so the out values are set even for a caller that ignores the
    /// answer.
    /// </summary>
    public bool HasTownletTaskRetrain(out TownletMatchGameLevelHelper.MatchGameGoalsType goal, out int amount)
    {
        (goal, amount) = (TownletMatchGameLevelHelper.MatchGameGoalsType.None, 0);
        return false;
    }

    public void CheckActivityTaskOver() { }
}

/// <summary>What a level brings the town.</summary>
[NotBuilt]
public static class TownletMatchGameLevelHelper
{
    public enum MatchGameGoalsType
    {
        /// <summary>
        /// None is -1, so MovableSnow is 0 and the rest count up from there; a name put in the
        /// middle shifts the numbers of those after it.
        /// </summary>
        None = -1, MovableSnow, Snow, MovableColorBox, Photo, Gold, Vase, Plate, ColorBox, Perfume, Juice2, IcePillar, Soap, PearlBox,
        Statue, Lotion, Bush, Jewel, SafeBox, Bone, MusicalNote, Dog, Plushtoy, Missile, Adobe, Pearl4,
    }

    public static void CheckData() { }

    public static int GetTownletTaskGainAmount(int level) => 0;

    /// <summary>
    /// The sprite may be null only because the answer is false, as the attribute promises.
    /// </summary>
    public static bool TryGetSpriteFormType(MatchGameGoalsType goal, [NotNullWhen(true)] out Sprite? sprite)
    {
        sprite = null;
        return false;
    }
}

/// <summary>The town's button on the home hub.</summary>
[NotBuilt]
public sealed class TownletEntry : Component
{
    public static TownletEntry? Instance => null;

    public Node? EntryTarget => null;

    public void Refresh() { }
}
