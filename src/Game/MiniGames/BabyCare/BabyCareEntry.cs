namespace LumoGame;

[NotBuilt]
public sealed class BabyCareEntry : EventEntry<BabyCareEntry>
{
    public void AddHammersOnSuccessLevel(int hammers, Action done) => done();
}
