namespace LumoGame;

[NotBuilt]
public sealed class RankEntry : EventEntry<RankEntry>
{
    public void ShowAnim(Action done) => done();
}
