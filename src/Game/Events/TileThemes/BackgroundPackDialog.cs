namespace LumoGame;

/// <summary>
/// Two packs side by side. Either brings a background for the board, and says so, if the catalogue of looks is open.
/// </summary>
public sealed class BackgroundPackDialog : BaseDialog
{
    /// <summary>The background, the rows of the two packs, and the look as <c>type</c>.</summary>
    public sealed record Data(
        int id = 6, int SourceType = 1, int leftId = 29, int rightId = 30, int type = 0, Action? closeAction = null);

    private const int FirstPreview = 6, BackgroundsTab = 1;
    private const string TextScene = "1018001", TextBundle = "459011";

    public Image bg = null!;
    public Label Title = null!, Promise = null!;
    public Sprite[] bgSprite = [];
    public BackgroundPack Left = null!, Right = null!;

    private Data data = new();

    private static UIComponent UI => GameEntry.UI;

    private static bool HasBackground => TileThemeManager.Instance.IsOpen;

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
        Title.TextKey = HasBackground ? TextScene : TextBundle;
        Promise.Node.Active = HasBackground;
        var preview = HasBackground ? TileThemeArt.Background(FirstPreview + data.type) : null;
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
        if (!HasBackground) return;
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

    /// <summary>Stands in the place of the preview while there is none.</summary>
    public Image Heap = null!;

    public LiveReward Goods = null!;
    public LiveReward? Featured;
    public Label originPriceTxt = null!;

    private Action<DRShop>? buy;

    public void Show(DRShop pack, Sprite? preview, Action<DRShop> buy)
    {
        this.buy = buy;
        ShowPrice(pack);
        originPriceTxt.ShowFormerPrice(pack);
        var rewards = pack.Rewards();
        Preview.Sprite = preview;
        Preview.Node.Parent!.Active = preview is not null;
        Heap.Sprite = ShopPictures.Of(pack, rewards);
        Heap.Node.Active = preview is null;
        if (Featured.Alive()) Featured.RefreshUI(rewards.Take(1));
        Goods.RefreshUI(rewards.Skip(Featured.Alive() ? 1 : 0));
    }

    public override void OnPurchaseClick() => buy?.Invoke(data!);
}
