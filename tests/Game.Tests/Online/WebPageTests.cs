/*
 * Tests what a web page shown inside the game may ask of it through the bridge: the player's data,
 * event records and the loading veil. Open sets the page's server and token, opens the page and
 * returns the local view behind the shield, through which a test sends messages as the page would.
 */
namespace Game.Tests.Online;

public sealed class WebPageTests() : HomeGame
{
    private const string OwnPage = "https://pages.invalid/redeem";

    private int closed;

    private static WebViewController Bridge => WebViewController.Instance;

    [Theory]
    [InlineData(OwnPage, "take", true)]
    [InlineData(OwnPage, "steal();take", false)]
    [InlineData("http://pages.invalid/redeem", "take", false)]
    [InlineData("https://pages.invalid.other.invalid/", "take", false)]
    public void Only_the_games_own_page_learns_about_the_player(string movedTo, string callback, bool told)
    {
        // The page is opened properly and then moves on, so the bridge must judge by the current
        // address. Refused are plain http, a host that merely begins like the right one, and a
        // callback that is more than a name.
        var page = Open();
        page.Url = movedTo;
        page.Send("getUserInfo", ("callbackId", callback));
        Assert.Equal(told ? 1 : 0, page.Scripts.Count);
        if (told)
            Assert.StartsWith("""take({"auth_token":"secret","server":"pages.invalid","version":"1""", page.Scripts[0]);
    }

    /// <summary>
    /// Every value has to be a text: the number 1 drops the whole event, not just its entry.
    /// Without values the event is still recorded, with the one key that the game adds.
    /// </summary>
    [Theory]
    [InlineData("""{"gift":"hat"}""", "gift dodovav_open")]
    [InlineData("", "dodovav_open")]
    [InlineData("""{"gift":1}""", null)]
    public void A_page_records_events_of_texts(string values, string? keys)
    {
        Open().Send("event_record", ("path", "page_event"), ("dic", values));
        Assert.Equal(keys, EventLog.Named("page_event").Select(entry => string.Join(' ', entry.Values.Keys))
            .SingleOrDefault());
    }

    [Fact]
    public void However_a_page_ends_it_leaves_neither_veil_nor_back_key()
    {
        // The first page is replaced while its veil is up and the second fails to load; neither
        // counts as closed by the player, so closed stays 0. Only Escape on the third, working
        // page raises it to 1.
        var first = Open();
        first.Send("loading");
        Apply("service WebPage Failing");
        var second = Open();
        game.Play("wait .5, key Escape, wait .1");
        Assert.Equal((false, false, false, 0), (first.Shown, second.Shown, UIManager.IsLoading, closed));
        Apply("service WebPage Working");
        var third = Open();
        game.Play("key Escape, wait .1");
        Assert.Equal((false, 1), (third.Shown, closed));
    }

    private LocalWebView Open()
    {
        ServiceSettings.Current.WebPage = new WebPageSettings { Server = "pages.invalid", Token = "secret" };
        Bridge.onCloseWebView = () => closed++;
        Bridge.openWebView(OwnPage, "test");
        return Shield.Behind<LocalWebView>(Bridge.webView!)!;
    }
}
