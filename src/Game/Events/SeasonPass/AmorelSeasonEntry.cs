namespace LumoGame;

[NotBuilt]
public sealed class AmorelSeasonEntry : EventEntry<AmorelSeasonEntry>
{
    public void AddCrownOnTargetLevel(Action done) => done();
}
