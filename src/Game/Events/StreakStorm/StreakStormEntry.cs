namespace LumoGame;

[NotBuilt]
public sealed class StreakStormEntry : EventEntry<StreakStormEntry>
{
    public void AddGlovesOnSuccessLevel(int score, bool doubled, Action done) => done();
}
