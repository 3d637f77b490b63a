namespace LumoGame;

[NotBuilt]
public sealed class AmorelSeasonEntry : EventEntry<AmorelSeasonEntry>
{
    protected override bool IsShown => AmorelSeasonManager.Instance.ShowEntrance;

    protected override int[] RefreshedBy => [Constant.Event.UIMainButtonRefresh, Constant.Event.GetCommonBootServerData];

    public void AddCrownOnTargetLevel(int crowns, bool doubled, Action done) => done();
}
