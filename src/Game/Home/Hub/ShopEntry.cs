namespace LumoGame;

/// <summary>The way to the shop, at the end of the right column.</summary>
public sealed class ShopEntry : EventEntry<ShopEntry>
{
    private const string TextShop = "1015401";

    protected override bool IsShown => IAPManager.IAPEnable;

    protected override void Fill() => View.ShowCaption(TextShop.ToLocalizedString());

    protected override void OnClick() => GameEntry.UI.OpenUIForm(UIFormType.ShopDialog, new ShopDialog.Data());
}
