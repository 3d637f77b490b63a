namespace LumoGame;

// The shop's pack of lives hangs below the panel, until it was bought today.
public partial class GetLifeDialog
{
    private const float RoomForPack = 81;

    public Node panel = null!;
    public ShopItemProCell shopItemCell = null!;

    private void ShowPack()
    {
        var offered = IAPManager.IAPEnable && !AdRoasManger.Instance.IsAdUser;
        var pack = offered ? ShopManager.Instance.SpecialLivesPacks() : null;
        shopItemCell.Node.Active = pack is not null;
        panel.AnchoredPosition = new Vector2(0, pack is null ? 0 : RoomForPack);
        if (pack is null) return;
        shopItemCell.RefreshUI(pack);
    }
}
