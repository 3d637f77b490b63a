namespace LumoGame;

[NotBuilt]
public sealed class CoinRushCell : EventEntry<CoinRushCell>
{
    protected override int[] RefreshedBy => [Constant.Event.CoinRushUpdate];
}
