namespace LumoGame;

[NotBuilt]
public sealed class FortuneBoostEntry : EventEntry<FortuneBoostEntry>
{
    public void AddTokenOnSuccessLevel(int tokens, Action done) => done();
}
