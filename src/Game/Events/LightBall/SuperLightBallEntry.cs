namespace LumoGame;

[NotBuilt]
public sealed class SuperLightBallEntry : EventEntry<SuperLightBallEntry>
{
    public void ShowAnim(Action done) => done();
}
