namespace LumoGame;

[NotBuilt]
public sealed class StreakStormEntry : EventEntry<StreakStormEntry>
{
    public void AddGlovesOnSuccessLevel(int score, Action done) => done();
}
