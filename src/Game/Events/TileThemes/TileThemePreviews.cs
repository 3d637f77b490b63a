/*
 * Lets the player look at a theme or background over the collection and, where it is for sale, buy
 * it. The subclasses call Open for a mere look or Offer for a sale, then fill in their own
 * picture; the base handles diamonds, payment and closing. The dialogs stand apart from the
 * panels: one previews a theme, the other celebrates a won look, and a small button leads to the
 * preview.
 */
namespace LumoGame;

/// <summary>Shows a look over the collection, and sells it for diamonds.</summary>
public abstract class TileOfferPanel : Component
{
    private const int DiamondCell = 2, AboveDialog = 96;

    public PriceButton Purchase = null!;
    public Button Dismiss = null!, Veil = null!;
    public Node TapText = null!;

    /// <summary>
    /// What the purchase button would charge and do; null before the first offer and once it is
    /// paid.
    /// </summary>
    private (int Price, Action Take)? offer;

    /// <summary>
    /// The check keeps a second call from taking the diamond display away again.
    /// </summary>
    public void Hide()
    {
        if (!Node.Active) return;
        Node.Active = false;
        UIManager.HideMainUITop(DiamondCell);
    }

    protected override void OnCreated()
    {
        Dismiss.Clicked.Add(Hide);
        Veil.Clicked.Add(Hide);
        Purchase.Button.Clicked.Add(OnClickPurchase);
    }

    /// <summary>
    /// For sale, only the dismiss button closes the panel; for a mere look, the veil does. Dismiss
    /// is enabled again here because a purchase turns it off.
    /// </summary>
    protected void Open(bool forSale)
    {
        Node.Active = true;
        Dismiss.Interactable = true;
        Veil.Interactable = !forSale;
        Purchase.Node.Active = forSale;
        Dismiss.Node.Active = forSale;
        TapText.Active = !forSale;
    }

    protected void Offer(int price, Action buy)
    {
        Open(forSale: true);
        UIManager.ShowMainUITop(Node.FindUp<GuiForm>()!.Depth + AboveDialog, DiamondCell);
        Purchase.ShowDiamonds(price);
        offer = (price, buy);
    }

    /// <summary>
    /// Too few diamonds leave the offer standing, so the player can get more and press again.
    /// Otherwise the offer is cleared before it is taken, so a second press can't pay twice, and
    /// the panel stays until the diamonds have flown and Hide runs.
    /// </summary>
    private void OnClickPurchase()
    {
        if (offer is not var (price, take)) return;
        if (!ProxyManager.userProxy.HasDiamonds(price))
        {
            UIManager.OfferDiamonds(price);
            return;
        }
        offer = null;
        Dismiss.Interactable = false;
        take();
        if (UIManager.TryGetMainUITop(DiamondCell, out var cell))
            TrailPlayUI.Instance.ShowDiamond(cell, Purchase.Node, true, Hide);
        else Hide();
    }
}

public sealed class TileThemePreviewPanel : TileOfferPanel
{
    public TileSample Sample = null!;

    public void ShowPreView(int id)
    {
        Open(forSale: false);
        Sample.Show(id);
    }

    public void ShowPurchase(int id, int cost)
    {
        Offer(cost, () => TileThemeManager.Instance.BuyItem(id));
        Sample.Show(id);
    }
}

public sealed class TileBgPreviewPanel : TileOfferPanel
{
    public Image Background = null!;

    public void Show(int id, int price)
    {
        Offer(price, () => TileThemeManager.Instance.BuyItemBg(id));
        Background.Sprite = TileThemeArt.Background(id);
    }
}

/// <summary>Shows the theme of the lucky wheel, or that of the offer without advertisements.</summary>
public sealed class TileThemePreviewDialog : BaseDialog
{
    public TileSample Sample = null!;

    private bool isLuxury;

    protected override void OnOpen(object? userData)
    {
        base.OnOpen(userData);
        // Whatever else is passed, null too, means the theme of the wheel, and closing then leads
        // back there.
        isLuxury = userData is TileThemeEnum.Luxury;
        Sample.Show(isLuxury ? TileThemeManager.VipId : TileThemeManager.luckyspinId);
    }

    protected override void OnCloseButton()
    {
        Close(ignoreFade: true);
        if (!isLuxury) LuckySpinManager.Instance.OpenUI(SpinSource.ThemePreview);
    }
}

/// <summary>
/// The button that shows the theme of the offer without advertisements. While the catalogue is closed it can't be seen.
/// </summary>
public sealed class LuxuryPreviewButton : Component
{
    protected override void OnCreated() => Get<Button>()!.Clicked.Add(OnPreviewClick);

    /// <summary>
    /// Checked when the button is enabled, so a catalogue loaded later shows at the next enabling.
    /// </summary>
    protected override void OnEnabled() => Node.Scale = TileThemeManager.Instance.IsOpen ? 1 : 0;

    private static void OnPreviewClick() =>
        GameEntry.UI.OpenUIForm(UIFormType.TileThemePreviewDialog, TileThemeEnum.Luxury);
}

/// <summary>Celebrates a theme or a background that was won.</summary>
public sealed class TileThemeRewardDialog : BaseDialog
{
    public sealed record Data(TileThemeEnum tileThemeType, int id = 0, Action? closeAction = null);

    public TileSample Sample = null!;
    public Image Background = null!;

    private Data data = new(TileThemeEnum.Wedding);

    protected override void OnOpen(object? userData)
    {
        base.OnOpen(userData);
        // Wedding, also the fallback for missing data, shows the wheel's theme.
        data = userData as Data ?? new(TileThemeEnum.Wedding);
        var isBackground = data.tileThemeType == TileThemeEnum.Background;
        Background.Node.Active = isBackground;
        Sample.Node.Active = !isBackground;
        if (isBackground) Background.Sprite = TileThemeArt.Background(data.id);
        else Sample.Show(data.tileThemeType == TileThemeEnum.Luxury
            ? TileThemeManager.VipId
            : TileThemeManager.luckyspinId);
    }

    protected override void OnClose(bool isShutdown, object? userData)
    {
        base.OnClose(isShutdown, userData);
        // The action runs after the base has handled the closing, as it may open another form.
        if (!isShutdown) data.closeAction?.Invoke();
    }
}
