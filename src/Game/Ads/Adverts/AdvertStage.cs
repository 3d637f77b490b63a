namespace LumoGame;

/// <summary>
/// Where the town's adverts appear: on canvases of their own, so that no form or scene takes them away.
/// </summary>
public sealed class AdvertStage : MonoSingleton<AdvertStage>
{
    /// <summary>Each is a row of <c>adverts/films.templates</c> and of <c>adverts/strips.templates</c>.</summary>
    public static readonly string[] Shops =
        ["cafe", "lighthouse", "pets", "theatre", "hotel", "carousel", "florist", "hall"];

    public const float BannerHeight = 52;

    private const string TurnKey = "local_advert_turn";
    private const float BannerSeconds = 30;

    // The banner lies under every dialog, a film over everything.
    private const int BannerOrder = 2 * GuiGroupHelper.DepthFactor - 1, FilmOrder = 6 * GuiGroupHelper.DepthFactor;

    private AdvertPlayer? player;
    private Node? banner, card;
    private OwnedTimer? bannerRefresh;

    public bool IsPlaying => player.Alive() && !player.HasEnded;

    public bool HasBanner => banner.Alive();

    public bool HasCard => card.Alive();

    /// <summary>The shops take turns; this one goes next.</summary>
    public void Book(string shop) => Node.App.Store.SetInt(TurnKey, Array.IndexOf(Shops, shop));

    /// <summary><paramref name="ended"/> hears whether the advert was seen to its end.</summary>
    public void Play(bool rewarded, Action clicked, Action<bool> ended)
    {
        player = Node.App.Templates.Make("adverts/AdvertPlayer", NewCanvas(FilmOrder)).Get<AdvertPlayer>()!;
        player.Play($"adverts/films/{NextShop()}", rewarded, clicked, ended);
    }

    public void ShowBanner(Action shown)
    {
        HideBanner();
        banner = NewCanvas(BannerOrder);
        var strip = NewStrip(banner);
        (strip.AnchorMin, strip.AnchorMax) = (Vector2.Zero, Vector2.UnitX);
        strip.Height = BannerHeight;
        strip.AnchoredPosition = new Vector2(0, BannerHeight / 2);
        bannerRefresh = After(BannerSeconds, () => ShowBanner(shown), realTime: true);
        Node.App.Post(shown);
    }

    public void HideBanner()
    {
        bannerRefresh?.Cancel();
        if (banner.Alive()) banner.Destroy();
    }

    /// <summary>
    /// Between two pixels counted from the screen's upper left corner, just above the dialog that asks.
    /// </summary>
    public void ShowCard(Vector2 from, Vector2 to)
    {
        HideCard();
        var dialogs = GameEntry.UI.GetForms<BaseDialog>();
        card = NewCanvas(dialogs.Select(static dialog => dialog.Depth + 1).DefaultIfEmpty(BannerOrder).Max());
        var (place, strip) = (Box.Around([Local(from), Local(to)]), NewStrip(card));
        strip.AnchorMin = strip.AnchorMax = new Vector2(.5f);
        (strip.Size, strip.AnchoredPosition) = (place.Size, place.Center);

        Vector2 Local(Vector2 pixel) => card.FromScreen(pixel with { Y = Node.App.Screen.Height - pixel.Y });
    }

    public void HideCard()
    {
        if (card.Alive()) card.Destroy();
    }

    private string NextShop()
    {
        var turn = (int)((uint)Node.App.Store.GetInt(TurnKey) % Shops.Length);
        Node.App.Store.SetInt(TurnKey, turn + 1);
        return Shops[turn];
    }

    private Node NewStrip(Node canvas) => Node.App.Templates.Make($"adverts/strips/{NextShop()}", canvas);

    private Node NewCanvas(int order)
    {
        var canvas = new Node("Adverts", Node);
        canvas.Add<Canvas>().Order = order;
        return canvas;
    }
}
