namespace LumoGame;

/// <summary>The hub's way to the shop, with a dot while the day's first free diamonds wait.</summary>
public sealed class IAPHomeEntrance : EventEntry<IAPHomeEntrance>
{
    private const string TextShop = "1015401";
    private const int Source = 106;

    protected override bool IsShown => IAPManager.IAPEnable;

    protected override void Fill()
    {
        View.ShowCaption(TextShop.ToLocalizedString());
        View.Show(new EntryState(Dot: FreeDiamonds.TakenToday == 0));
        TLog.Store_entrance("show");
    }

    protected override void OnClick()
    {
        GameEntry.UI.OpenUIForm(UIFormType.ShopDialog, new ShopDialog.Data { source_type = Source });
        TLog.Store_entrance("click");
    }
}
