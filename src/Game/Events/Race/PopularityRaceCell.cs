namespace LumoGame;

[NotBuilt]
public sealed class PopularityRaceCell : EventEntry<PopularityRaceCell>
{
    public void ShowAnim(Action done) => done();
}
