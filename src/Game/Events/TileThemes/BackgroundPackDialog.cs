namespace LumoGame;

/// <summary>Two packs side by side, either of which brings a background for the board.</summary>
public sealed class BackgroundPackDialog : BaseDialog
{
    /// <summary>The background, the rows of the two packs, and the look as <c>type</c>.</summary>
    public sealed record Data(
        int id = 6, int SourceType = 1, int leftId = 29, int rightId = 30, int type = 0, Action? closeAction = null);

    private const int FirstPreview = 6, BackgroundsTab = 1;

    public Image bg = null!;
    public Sprite[] bgSprite = [];
    public BackgroundPack Left = null!, Right = null!;

    private Data data = new();

    private static UIComponent UI => GameEntry.UI;

    protected override void OnOpen(object? userData)
    {
        data = userData as Data ?? new Data();
        base.OnOpen(userData);
        var shop = ShopManager.Instance;
        if (shop.GetByID(data.leftId) is not { } left || shop.GetByID(data.rightId) is not { } right)
        {
            Close(ignoreFade: true);
            return;
        }
        bg.Sprite = bgSprite[Math.Clamp(data.type, 0, bgSprite.Length - 1)];
        var preview = AssetUtility.LoadSpriteSync($"Sprites/TileBgIcon/bg{FirstPreview + data.type}");
        Left.Show(left, preview, Buy);
        Right.Show(right, preview, Buy);
    }

    protected override void OnClose(bool isShutdown, object? userData)
    {
        var closed = data.closeAction;
        base.OnClose(isShutdown, userData);
        if (!isShutdown) closed?.Invoke();
    }

    private static void ShowBackground(int id)
    {
        TileThemeManager.Instance.SelectItemBg(id);
        UI.OpenUIForm(UIFormType.TileThemeRewardDialog, new TileThemeRewardDialog.Data(TileThemeEnum.Background, id,
            static () => UI.OpenUIForm(UIFormType.TileThemeDialog, new TileThemeDialog.Data(BackgroundsTab))));
    }

    private void Buy(DRShop pack)
    {
        var id = data.id;
        UI.CloseUIForm(UIFormType.TileThemeDialog);
        IAPManager.Instance.BuyProductID(pack.PurchaseId, static _ => UI.CloseUIForm(UIFormType.BackgroundPackDialog),
            data.SourceType, purchaseSuccessDialogCloseAction: () => ShowBackground(id));
    }
}

/// <summary>
/// One of the two packs. With a <see cref="Featured"/> place, its first reward stands beside the preview.
/// </summary>
public sealed class BackgroundPack : ProductCell
{
    public Image Preview = null!;
    public LiveReward Goods = null!;
    public LiveReward? Featured;
    public Label originPriceTxt = null!;

    private Action<DRShop>? buy;

    public void Show(DRShop pack, Sprite? preview, Action<DRShop> buy)
    {
        (Preview.Sprite, this.buy) = (preview, buy);
        ShowPrice(pack);
        originPriceTxt.ShowFormerPrice(pack);
        var rewards = pack.Rewards();
        if (Featured.Alive()) Featured.RefreshUI(rewards.Take(1));
        Goods.RefreshUI(rewards.Skip(Featured.Alive() ? 1 : 0));
    }

    public override void OnPurchaseClick() => buy?.Invoke(data!);
}
