/*
 * Gives each event's home button a typed way to be found and a method that plays its gain after a
 * won level. A button registers itself in OnCreated, and callers reach it through the static
 * Instance of its own class. The entries here draw nothing: they call done at once, so whoever
 * waits for the show goes straight on.
 */
namespace LumoGame;

/// <summary>An event's button on the home hub. After a won level it shows what the event has gained.</summary>
public abstract class EventEntry<T> : Component where T : EventEntry<T>
{
    /// <summary>
    /// A static field of a generic class exists once per T, so the entries don't overwrite one
    /// another.
    /// </summary>
    private static readonly PerGame<T?> instance = new();

    public static T? Instance => instance.Value.OrNone();

    /// <summary>
    /// The cast holds only if a class names itself as T. An override must call this base method, or
    /// Instance stays unset.
    /// </summary>
    protected override void OnCreated() => instance.Value = (T)this;
}

[NotBuilt]
public sealed class AmorelSeasonEntry : EventEntry<AmorelSeasonEntry>
{
    public void AddCrownOnTargetLevel(Action done) => done();
}

[NotBuilt]
public sealed class PiggyBankEntry : EventEntry<PiggyBankEntry>
{
    public void ShowPiggyBankAnim(Action done) => done();
}

[NotBuilt]
public sealed class WinStreakEntry : EventEntry<WinStreakEntry>
{
    public void ShowAnim(Action done) => done();
}

[NotBuilt]
public sealed class SuperLightBallEntry : EventEntry<SuperLightBallEntry>
{
    public void ShowAnim(Action done) => done();
}

[NotBuilt]
public sealed class RankEntry : EventEntry<RankEntry>
{
    public void ShowAnim(Action done) => done();
}

[NotBuilt]
public sealed class PopularityRaceCell : EventEntry<PopularityRaceCell>
{
    public void ShowAnim(Action done) => done();
}

[NotBuilt]
public sealed class PhotoPuzzleEntry : EventEntry<PhotoPuzzleEntry>
{
    /// <summary>
    /// The number of pieces is not used.
    /// </summary>
    public void ShowGainItem(int pieces, Action done) => done();
}

[NotBuilt]
public sealed class FortuneBoostEntry : EventEntry<FortuneBoostEntry>
{
    public void AddTokenOnSuccessLevel(int tokens, Action done) => done();
}

[NotBuilt]
public sealed class StreakStormEntry : EventEntry<StreakStormEntry>
{
    public void AddGlovesOnSuccessLevel(int score, Action done) => done();
}

[NotBuilt]
public sealed class BabyCareEntry : EventEntry<BabyCareEntry>
{
    public void AddHammersOnSuccessLevel(int hammers, Action done) => done();
}
