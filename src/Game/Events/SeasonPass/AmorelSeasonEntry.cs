namespace LumoGame;

[NotBuilt]
public sealed class AmorelSeasonEntry : EventEntry<AmorelSeasonEntry>
{
    public void AddCrownOnTargetLevel(int crowns, bool doubled, Action done) => done();
}
