/*
 * Shows the themes and backgrounds of the catalogue as cells and turns a click into the step its
 * state allows: select, buy, or go where the look can be won. UpdateData keeps the entry and draws
 * its marks, and Click reads the same entry again. Nothing here changes an entry; that goes
 * through TileThemeManager or the panels of the open TileThemeDialog, without which a click does
 * nothing.
 */
using static LumoGame.TileThemeType;

namespace LumoGame;

/// <summary>What the cells of themes and backgrounds share: a picture, and marks for its state.</summary>
public abstract class TileCatalogueCell : Component
{
    public Image Icon = null!;
    public Node UseGo = null!, SelectGo = null!, DiamondGo = null!;
    public Label PriceText = null!;

    protected Button Button => Get<Button>()!;

    public abstract void Click();

    protected override void OnCreated() => Button.Clicked.Add(Click);

    protected void ShowMarks(TileThemeType state, int price)
    {
        UseGo.Active = state == Use;
        SelectGo.Active = state == Seletct;
        DiamondGo.Active = state == Diamond;
        PriceText.Text = $"{price}";
    }
}

public sealed class TileThemeItem : TileCatalogueCell
{
    public CountBar ProcessGo = null!;
    public Node TextGo = null!, VipGo = null!;
    public Button PreviewGo = null!;

    private TileThemeManager.TileThemeData theme = new();

    /// <summary>
    /// A Vip theme counts as Use while CanRemoveAds holds. This is worked out on each read and not
    /// stored, so the entry itself stays Vip until it is selected.
    /// </summary>
    private TileThemeType State =>
        theme.tileThemeType == Vip && AdRoasManger.Instance.CanRemoveAds() ? Use : theme.tileThemeType;

    public void UpdateData(TileThemeManager.TileThemeData data)
    {
        theme = data;
        ShowMarks(State, data.price);
        ProcessGo.Node.Active = State == Collect;
        VipGo.Active = State == Vip;
        TextGo.Active = State == ComeingSoon;
        Icon.Node.Active = PreviewGo.Node.Active = Button.Interactable = State != ComeingSoon;
        Icon.Sprite = TileThemeArt.Tile(data.id, 0);
        ProcessGo.Show(data.collectNum, TileThemeManager.TileMAX);
    }

    /// <summary>
    /// The wheel and the offer take the place of the collection, so it closes before they open.
    /// Selected, locked and coming looks fall through without effect.
    /// </summary>
    public override void Click()
    {
        if (TileThemeDialog.Instance is not { } dialog) return;
        if (State is Collect or Vip) dialog.Close(ignoreFade: true);
        if (State == Collect) LuckySpinManager.Instance.OpenUI(SpinSource.ThemeCell);
        else if (State == Vip) GameEntry.UI.OpenUIForm(UIFormType.RemoveADSOfferDialog);
        else if (State == Use) TileThemeManager.Instance.SelectItem(theme.id);
        else if (State == Diamond) dialog.previewPanel.ShowPurchase(theme.id, theme.price);
    }

    public void ClickPreView()
    {
        if (TileThemeDialog.Instance is { } dialog) dialog.previewPanel.ShowPreView(theme.id);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        PreviewGo.Clicked.Add(ClickPreView);
    }
}

public sealed class TileThemeBgItem : TileCatalogueCell
{
    private const int FromBackgroundCell = 1111;

    public Node GiftGo = null!, LockMaskGo = null!;

    private TileThemeManager.TileThemeBgData background = new();

    public void UpdateData(TileThemeManager.TileThemeBgData data)
    {
        background = data;
        ShowMarks(data.tileThemeType, data.price);
        GiftGo.Active = data.tileThemeType == Gift;
        LockMaskGo.Active = data.tileThemeType is Gift or Diamond;
        Icon.Sprite = TileThemeArt.Background(data.id);
    }

    public override void Click()
    {
        if (TileThemeDialog.Instance is not { } dialog) return;
        var (id, state) = (background.id, background.tileThemeType);
        if (state == Diamond) dialog.bgPreviewPanel.Show(id, background.price);
        else if (state == Use) TileThemeManager.Instance.SelectItemBg(id);
        else if (state == Gift)
        {
            // The giftId counts from 1 and the look from 0: background 6 has giftId 1 and gives
            // type 0, which the dialog adds to its first preview, 6; background 7 gives type 1 and
            // so preview 7.
            GameEntry.UI.OpenUIForm(UIFormType.BackgroundPackDialog, new BackgroundPackDialog.Data(
                id, FromBackgroundCell, background.leftGiftId, background.rightGiftId, type: background.giftId - 1));
        }
    }
}
