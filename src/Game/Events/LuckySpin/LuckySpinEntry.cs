namespace LumoGame;

[NotBuilt]
public sealed class LuckySpinEntry : EventEntry<LuckySpinEntry>
{
    protected override int[] RefreshedBy => [Constant.Event.UIMainButtonRefresh, Constant.Event.GetCommonBootServerData];
}
