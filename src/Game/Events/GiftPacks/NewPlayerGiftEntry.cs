namespace LumoGame;

[NotBuilt]
public sealed class NewPlayerGiftEntry : EventEntry<NewPlayerGiftEntry>
{
    protected override bool IsShown => IAPManager.IAPEnable && NewPlayerGiftManager.Instance.CurrentCd > 0;

    protected override void Fill() => View.ShowTime(() => NewPlayerGiftManager.Instance.CurrentCd, () => Refresh());
}
