namespace LumoGame;

[NotBuilt]
public sealed class WinStreakEntry : EventEntry<WinStreakEntry>
{
    public void ShowAnim(Action done) => done();
}
