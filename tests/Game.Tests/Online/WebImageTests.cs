/*
 * Tests how pictures are fetched from the web, shared, kept on disk and refused. FileShelf stands
 * behind the HttpClient, so nothing leaves the process, and its Asked list shows which files were
 * really requested. Loaders start with a picture of size 1 by 1 and the good file is 8 by 6, so
 * the size alone tells what is shown. Start connects the static WebImageManager to the current
 * host, and Restart does so again for a second run on the same store and data folder.
 */
using SkiaSharp;

namespace Game.Tests.Online;

public sealed class WebImageTests : IDisposable
{
    private const string Site = "https://pictures.test/";

    private static readonly byte[] Red =
        Sprite.Painted("red", new Vector2(8, 6), static canvas => canvas.Clear(SKColors.Red)).Encode(8, 6);

    private readonly FileShelf server = new();
    private readonly HeadlessHost firstRun = new();
    private HeadlessHost host;

    public WebImageTests()
    {
        host = firstRun;
        Start();
    }

    public void Dispose()
    {
        // Without a restart both fields hold the same host, which is then disposed twice, so
        // HeadlessHost has to bear that. The first run is kept until the end because the second
        // uses its store and folder.
        host.Dispose();
        firstRun.Dispose();
    }

    private static CommonImageLoader Loader()
    {
        var loader = new Node("picture").Add<Image>().Node.Add<CommonImageLoader>();
        loader.DefaultTexture = Sprite.Painted("none yet", Vector2.One, static _ => { });
        return loader;
    }

    private static Vector2? Shown(CommonImageLoader loader) => loader.Image!.Sprite?.Size;

    [Fact]
    public void A_picture_comes_once_for_all_who_ask_and_is_there_in_the_next_run()
    {
        server.Files["red.png"] = Red;
        var (first, second, hidden) = (Loader(), Loader(), Loader());
        foreach (var loader in (CommonImageLoader[])[first, second, hidden]) loader.Load(Site + "red.png");
        // A hidden loader keeps the default picture while the others change, and takes the loaded
        // one as soon as it is active again.
        hidden.Node.Active = false;
        Assert.Equal(Vector2.One, Shown(first));
        host.Await(() => Shown(first) != Vector2.One);
        Assert.Equal((new Vector2(8, 6), new Vector2(8, 6), Vector2.One), (Shown(first), Shown(second), Shown(hidden)));
        hidden.Node.Active = true;
        Assert.Equal(new Vector2(8, 6), Shown(hidden));

        MainController.OnApplicationPause(true);
        // With the server emptied, the picture in the next run can only come from the disk. It is
        // there straight after Load, with no waiting, and the server has still been asked just
        // once.
        server.Files.Clear();
        Restart();
        var later = Loader();
        later.Load(Site + "red.png");
        Assert.Equal(new Vector2(8, 6), Shown(later));
        Assert.Equal(["red.png"], server.Asked);

        // The file carries the date of the real clock, while the game goes by that of the host.
        // Its date is set to the host's first, so that the shift makes it eight days old and the
        // next pause removes it.
        File.SetLastWriteTimeUtc(Assert.Single(Directory.GetFiles(WebImageManager.CachePath)), HeadlessHost.UsualDate);
        host.App.Clock.ShiftDate(TimeSpan.FromDays(8));
        MainController.OnApplicationPause(true);
        Assert.None(Directory.GetFiles(WebImageManager.CachePath));
    }

    [Fact]
    public void Eight_come_at_a_time()
    {
        // Ten are asked for, so after one step eight are on their way and two still wait.
        for (var i = 0; i < 10; i++) WebImageManager.Preload($"{Site}{i}.png");
        host.Step();
        Assert.Equal(8, WebImageManager.LoadingImages.Count(static image => image.IsDownloading));
    }

    /// <summary>
    /// The two waits keep the order in told certain. A web page in place of a picture counts as an
    /// error that may pass, so it is asked for again without a new Load and succeeds once the file
    /// is good. The GIF is known by its first bytes and is asked for only once.
    /// </summary>
    [Fact]
    public void What_is_no_picture_is_refused_and_asked_for_again_but_for_another_format()
    {
        var told = new List<DownloadStatus>();
        server.Files["page.png"] = "<html>Please sign in</html>"u8.ToArray();
        server.Files["film.gif"] = "GIF89a"u8.ToArray();
        var (page, film) = (Loader(), Loader());
        film.Load(Site + "film.gif", null, (_, status) => told.Add(status));
        host.Await(() => told.Count == 1);
        page.Load(Site + "page.png", null, (_, status) => told.Add(status));
        host.Await(() => told.Count == 2);
        Assert.Equal([DownloadStatus.FormatNotSupported, DownloadStatus.Error], told);
        server.Files["page.png"] = Red;
        host.Await(() => Shown(page) != Vector2.One);
        Assert.Equal(["film.gif", "page.png", "page.png"], server.Asked.Order());
    }

    [Theory]
    [InlineData("http://pictures.test/red.png")]
    [InlineData("file:///red.png")]
    [InlineData("https://")]
    [InlineData(Site + "long.png")]
    public void An_address_that_is_not_secure_and_a_huge_file_bring_nothing(string url)
    {
        server.Files["red.png"] = Red;
        // Begins as a good picture and goes on for 5 MiB more, so it is the size that is put to
        // the test. In the same way red.png exists, so that the plain http address fails by its
        // scheme and not for want of a file.
        server.Files["long.png"] = [.. Red, .. new byte[5 << 20]];
        DownloadStatus? told = null;
        var loader = Loader();
        loader.Load(url, null, (_, status) => told = status);
        host.Await(() => told is not null);
        Assert.Equal((DownloadStatus.Error, Vector2.One), (told, Shown(loader)));
    }

    [Fact]
    public void A_path_without_a_scheme_is_a_picture_of_the_game()
    {
        var loader = Loader();
        loader.Load("no/such/picture");
        Assert.Equal((Vector2.One, 0), (Shown(loader), WebImageManager.LoadingImages.Count));
    }

    [Fact]
    public void What_a_player_has_asked_for_does_not_reach_the_next_one()
    {
        var told = false;
        // Both callbacks set told, so neither success nor failure may get through. The request
        // itself still reaches the server after Clear; only its outcome is dropped.
        GameEntry.WebRequest.Get(Site + "red.png", _ => told = true, _ => told = true);
        host.App.Clear();
        host.Await(() => server.Asked.Count == 1);
        Assert.False(host.Meets(() => told));
    }

    private void Start()
    {
        var entry = new Node("Managers");
        entry.Add<ResourceComponent>();
        entry.Add<WebRequestComponent>().Client = new HttpClient(server);
        // Each host has its own App, so the static manager has to be hooked up again for every
        // run, or its downloads would not move on.
        host.App.LateUpdated += WebImageManager.LateUpdate;
        WebImageManager.Init(8);
    }

    private void Restart()
    {
        host = new HeadlessHost(new App { Store = firstRun.App.Store, DataFolder = firstRun.App.DataFolder });
        Start();
    }
}
