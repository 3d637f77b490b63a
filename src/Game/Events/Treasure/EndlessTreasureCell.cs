namespace LumoGame;

[NotBuilt]
public sealed class EndlessTreasureCell : EventEntry<EndlessTreasureCell>
{
    protected override int[] RefreshedBy => [Constant.Event.EndlessTreasureUpdate];
}
