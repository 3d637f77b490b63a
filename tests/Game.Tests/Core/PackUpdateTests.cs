/*
 * Plays the start of the game against a small file server and a list of packs, and checks which
 * packs are fetched, refused or left alone. The constructor switches remote updates on and hands
 * over the HTTP client and the public key before any frame of the start is awaited. Offer builds,
 * signs and lists a pack; a test may then spoil the list or the server's files, and only
 * afterwards awaits the home scene or a dialog. What was asked for is read from the server, and
 * what was taken over from ResBundleInfoManager and the disk.
 */
using System.IO.Compression;
using System.Security.Cryptography;
using Game.Tests.Online;
using GameNet;

namespace Game.Tests;

public sealed class PackUpdateTests : IDisposable
{
    private const string Common = "Common.dat", Scenes = "Scenes.dat";

    /// <summary>
    /// xUnit makes a new instance for each test case, so each case signs with a key of its own and
    /// the game must be given the matching public half.
    /// </summary>
    private readonly ECDsa maker = ECDsa.Create(ECCurve.NamedCurves.nistP256);
    private readonly FileShelf server = new();
    private readonly GameHost game =
        new(StartSteps.ReturningPlayer(), printed: LogLevel.Off, mode: ResourceMode.Updatable);

    public PackUpdateTests()
    {
        GameEntry.Procedure.GetProcedure<ProcedureCheckResources>()!.EnableRemoteUpdate = true;
        GameEntry.WebRequest.Client = new HttpClient(server);
        ServiceSettings.Current.Packs.PublicKey = Convert.ToBase64String(maker.ExportSubjectPublicKeyInfo());
    }

    public void Dispose()
    {
        game.Dispose();
        maker.Dispose();
    }

    private static ResBundleInfoManager Known => ResBundleInfoManager.Instance;

    /// <summary>
    /// Returns the signed record as it stands in the list. A change made by "with" is a copy, so a
    /// test that wants the game to see it must write it back to the list.
    /// </summary>
    private ResBundleInfo Offer(string name, int version, string asset = "note.txt", string text = "new")
    {
        using var bytes = new MemoryStream();
        // Both must be closed before the bytes are taken, since the archive writes its directory
        // only when it is disposed. The writer goes first, as usings end in reverse order.
        using (var zip = new ZipArchive(bytes, ZipArchiveMode.Create))
        using (var writer = new StreamWriter(zip.CreateEntry(asset).Open())) writer.Write(text);
        // The server knows the file by its bare name while the record keeps the full one, so
        // "../save.db" could be fetched if the game asked for it.
        var (packs, file) = (LocalServer.Instance.Packs.data!, server.Files[Path.GetFileName(name)] = bytes.ToArray());
        var pack = new ResBundleInfo(packs.Count + 1, $"https://packs.test/{Path.GetFileName(name)}", "", name, version,
            file.Length);
        // The signature covers the record together with the hash of the file, so a later change to
        // either no longer fits it.
        var signature = maker.SignData(PackSignature.SignedText(pack, SHA256.HashData(file)), HashAlgorithmName.SHA256,
            DSASignatureFormat.Rfc3279DerSequence);
        packs.Add(pack with { resource_signature = Convert.ToBase64String(signature) });
        return packs[^1];
    }

    [Fact]
    public void New_and_newer_packs_are_fetched_in_order_and_stand_in_for_the_shipped_files()
    {
        Offer(Common, 2, "Localization/uiText_English.csv", game.App.Files.ReadText("Localization/uiText_English.csv")
            .Replace("|Settings", "|Knobs"));
        // Version 4 is already known and 3 is offered, so this pack is not asked for.
        Known.UpdateData(Offer("DirSystem.dat", 3) with { version = 4 });
        // Version 0 is newer than the known -1, so the pack is fetched, yet its file still ranks
        // behind the shipped one.
        Known.UpdateData(Offer(Scenes, 0, "stale.txt") with { version = -1 });
        game.AwaitHome();
        Assert.Equal([Common, Scenes], server.Asked);
        Assert.Equal("Knobs", "1000101".ToLocalizedString());
        Assert.False(game.App.Files.Has("stale.txt"), "The shipped copy is the newer one.");
        // Known packs keep their place and new ones are appended: DirSystem stays at 4, Scenes
        // goes from -1 to 0, and Common comes last with 2.
        Assert.Equal([4, 0, 2], JsonHelper.FromJson<ResBundleInfo>(game.App.Store.GetString("RES_BUNDLE_INFO"))
            .Select(pack => pack.version));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_lost_or_short_pack_swaps_nothing_until_another_round_brings_it(bool lost)
    {
        var (first, second) = (Offer(Common, 2), Offer(Scenes, 2));
        var whole = server.Files[Scenes];
        if (lost) server.Files.Remove(Scenes);
        else server.Files[Scenes] = whole[..^1];
        var notice = game.Await<UICommonDialog>();
        // Common arrived whole, but it is not put in place either while Scenes is missing.
        Assert.Equal((false, 0), (File.Exists(first.DownloadPath), Known.Data.Count));
        server.Files[Scenes] = whole;
        game.Host.Tap(notice.m_ConfirmGo.Node);
        game.AwaitHome();
        // The second round asks only for what is still missing, so Common is fetched once and
        // Scenes twice.
        Assert.Equal([Common, Scenes, Scenes], server.Asked);
        Assert.Equal(whole, File.ReadAllBytes(second.DownloadPath));
    }

    /// <summary>
    /// Each case changes one field after signing. The file itself stays as it was, so the refusal
    /// must come from comparing the record with the signature or the size.
    /// </summary>
    public static TheoryData<string, Func<ResBundleInfo, ResBundleInfo>> Forgeries => new()
    {
        { "unsigned", pack => pack with { resource_signature = "" } },
        { "an old pack as a newer one", pack => pack with { version = 3 } },
        { "longer than announced", pack => pack with { resource_size = pack.resource_size - 1 } },
    };

    [Theory]
    [MemberData(nameof(Forgeries))]
    public void A_pack_that_is_not_the_one_that_was_signed_is_refused(string _, Func<ResBundleInfo, ResBundleInfo> forge)
    {
        var pack = Offer(Common, 2);
        LocalServer.Instance.Packs.data![0] = forge(pack);
        game.Host.Tap(game.Await<UICommonDialog>().m_CancelGo.Node);
        game.AwaitHome();
        Assert.Equal((false, 0), (File.Exists(pack.DownloadPath), Known.Data.Count));
    }

    [Fact]
    public void A_pack_beyond_all_measure_is_not_even_asked_for()
    {
        Offer(Common, 2);
        // This announces 2^40 bytes, one tebibyte. The size in the list is enough to rule the pack
        // out, and the start reaches home without an answer to any dialog.
        LocalServer.Instance.Packs.data![0] = LocalServer.Instance.Packs.data[0] with { resource_size = 1L << 40 };
        game.AwaitHome();
        Assert.None(server.Asked);
    }

    [Theory]
    [InlineData("services.json")]
    [InlineData("services.json.txt")]
    public void No_pack_replaces_the_addresses_of_the_servers(string file)
    {
        // The pack is signed correctly, so it is the name of the file inside that keeps it from
        // taking the place of services.json.
        Offer(Common, 2, file, """{ "Server": { "OnlineUrl": "https://elsewhere.test" } }""");
        game.AwaitHome();
        Assert.Equal(Path.Combine(game.App.Files.Root, "services.json"), game.App.Files.Find("services.json"));
    }

    [Fact]
    public void Giving_up_goes_on_with_the_packs_that_are_there()
    {
        Offer(Common, 2);
        // The pack stays listed but can't be delivered, which brings up the dialog.
        server.Files.Clear();
        game.Host.Tap(game.Await<UICommonDialog>().m_CancelGo.Node);
        game.AwaitHome();
        Assert.Empty(Known.Data);
    }

    [Fact]
    public void Neither_the_name_nor_the_content_of_a_pack_reaches_another_folder()
    {
        // Here the name of the pack points out of its folder, and it is never requested. In the
        // next pack only the entry inside does, so that one is requested but its entry is not
        // written.
        Offer("../save.db", 2);
        Offer(Common, 2, "../../save.db");
        game.AwaitHome();
        Assert.Equal([Common], server.Asked);
        Assert.None(Directory.GetFiles(game.App.DataFolder, "save.db*", SearchOption.AllDirectories));
    }

    [Theory]
    [InlineData("m_ConfirmGo")]
    [InlineData("m_CancelGo")]
    public void The_start_goes_on_after_the_news_of_a_newer_version(string button)
    {
        // No packs, and a version one above the app's own. Both buttons of the notice must lead on
        // to the home scene.
        LocalServer.Instance.Packs = new([], AppUtility.GetAppVersionCode() + 1);
        Assert.Contains("newer version", game.Await<UICommonDialog>().m_ContextText.Text);
        game.Host.Tap(button);
        game.AwaitHome();
    }

    [Fact]
    public void A_single_download_keeps_a_file_but_no_error_page()
    {
        var (folder, results) = (game.App.DataFolder, new List<string>());
        server.Files["there.png"] = [1, 2];
        foreach (var name in (string[])["there.png", "gone.png"])
        {
            // Counted before the start, so that a callback that comes at once is not missed.
            var before = results.Count;
            new WebRequestDownloadItem($"https://packs.test/{name}", folder).StartDownload(results.Add);
            game.Host.Await(() => results.Count > before);
        }
        Assert.Equal([$"{folder}/there.png", ""], results);
        // The second star also catches a leftover with a longer ending, such as a partly written
        // file.
        Assert.Single(Directory.GetFiles(folder, "*.png*"));
    }
}
