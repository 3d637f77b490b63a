/*
 * Sells the single theme pack of the phase, dressed in the look that the calendar picks. Fill
 * takes the one row and uses Look, 0 to 4, to index both the background and the title. TitleKey is
 * shared with the shop, so both name the pack alike.
 */
namespace LumoGame;

/// <summary>The theme pack, in one of five looks.</summary>
public sealed class VibeThemePackDialog : ThemeOfferDialog
{
    private static readonly string[] TitleKeys = ["1018201", "1018202", "1018203", "1018204", "1018205"];

    public BundleView Bundle = null!;
    public Sprite[] bgSprite = [];

    protected override PackFrame OfferFrame => Bundle.Frame;

    public static string TitleKey(int pos) => TitleKeys[pos];

    protected override void OnInit(object? userData)
    {
        base.OnInit(userData);
        Bundle.BuyButton.Button.Clicked.Add(PurchaseClick);
    }

    protected override void Fill()
    {
        var model = Rows[0];
        DebugLogUtils.Log($"VibeTheme id:{model.Id} name:{model.Name} price:{model.Price} "
            + $"originPrice:{model.OriginPrice}");
        OfferFrame.Picture.Sprite = bgSprite[Look];
        OfferFrame.Title.TextKey = TitleKey(Look);
        Bundle.Show(model);
    }

    /// <summary>
    /// This dialog has no ShowState of its own to mark the pack as bought, so it closes once the
    /// reward callback comes.
    /// </summary>
    private void PurchaseClick() => Buy(Rows[0], static () => GameEntry.UI.CloseUIForm(UIFormType.VibeThemePackDialog));
}
