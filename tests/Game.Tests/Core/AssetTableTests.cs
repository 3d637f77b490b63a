/*
 * Checks how XML entries become AssetInfo values, how file paths yield ids and pack names, what
 * the XML parser keeps of text, and in which order providers are asked. Find loads a table and
 * looks up one id; a test that needs more from the same table asks AssetTable directly afterwards.
 * xUnit makes a new instance for each test case, so each has its own host.
 */
namespace Game.Tests;

public sealed class AssetTableTests : IDisposable
{
    private readonly HeadlessHost host = new();

    private static AssetInfo? Find(string entry, int id = 7)
    {
        // The > inside the XML comment checks that the parser doesn't take it for the comment's
        // end.
        AssetTableXMLProvider.Init($"<?xml version=\"1.0\"?><!-- a > b --><AssetTable>{entry}</AssetTable>");
        return AssetTable.AssetInfoByAssetID(id);
    }

    [Theory]
    [InlineData("AID=\"7\" NWE=\"A\" RPA=\"Assets/X/Resources/Y/Resources/Z\" EXT=\"PNG\"",
        "Assets/X/Resources/Y/Resources/Z/A.png", "Z/A")]
    [InlineData("AID='7' NWE='A' RPA='Assets/X' EXT='2'", "Assets/X/A.prefab", "Assets/X/A")]
    [InlineData("NWE=\"A\" EXT=\"what\" RPA=\"Assets/X\" AID=\"7\"", "Assets/X/A", "Assets/X/A")]
    public void An_entry_gives_the_paths_of_its_file(string attributes, string projectPath, string resourcePath)
    {
        // The second entry has the same id and must lose to the first. The resource path starts
        // after the last Resources folder, or is the whole path without extension if there is
        // none.
        var info = Find($"<AssetInfo {attributes} /><AssetInfo AID=\"7\" NWE=\"second\" />")!;
        Assert.Equal((projectPath, resourcePath), (info.ProjectPath, info.ResourcePath));
    }

    [Fact]
    public void An_id_is_compared_as_text_and_names_of_packs_are_flat()
    {
        // "07" is not found for id 7, although the numbers are equal.
        Assert.Null(Find("<AssetInfo AID=\"07\" NWE=\"A\"></AssetInfo>"
            + "<AssetInfo AID=\"8\" BDN=\"a/b\\c\" GID=\"1-2-3\"></AssetInfo>"));
        var info = AssetTable.AssetInfoByAssetID(8)!;
        Assert.Equal(("a_b_c", "123"), (info.BundleName, info.GUID));
    }

    [Theory]
    [InlineData("Assets/GameMain/ArtResources/UI/Home/Bar#17.PNG", 17, "UI_Home", "UI_Home_Bar#17")]
    [InlineData("Assets/GameMain/ArtResources/UI/Bar.png", -1, "", "")]
    [InlineData("Assets/Scenes/Bar#17.png", 17, "", "")]
    public void The_name_of_a_file_says_its_number_and_packs(string path, int id, string pack, string own)
    {
        // Without a # the id is -1. A picture lying directly in UI gets no pack names, nor does
        // one outside ArtResources.
        var file = new AssetFileInfo(path);
        Assert.Equal((id, pack, own), (file.AssetID, file.MultiBundleName, file.SigleBundleName));
        Assert.Equal(AssetExtension.png, file.AssetExtension);
    }

    [Fact]
    public void Text_and_attributes_are_read_as_they_stand()
    {
        var root = new XMLParser().Parse("<a two=\"x &amp; 'y'\">first<b />second<![CDATA[<third>]]></a>");
        var a = root.GetNodeList("a")![0];
        Assert.Equal("x &amp; 'y'", a.GetValue("two"));
        // Text after a child element replaces what stood before it, so "first" is gone, while the
        // CDATA part is appended.
        Assert.Equal("second<third>", a.GetValue("_text"));
        Assert.Throws<FormatException>(() => new XMLParser().Parse("</a>"));
    }

    [Fact]
    public void A_second_provider_is_asked_first_and_no_provider_twice()
    {
        Find("<AssetInfo AID=\"7\" NWE=\"A\" />");
        var other = new One();
        AssetTable.RegisterProvider(other);
        Assert.Equal("other", AssetTable.AssetInfoByAssetID(7)!.Name);
        Assert.Throws<InvalidOperationException>(() => AssetTable.RegisterProvider(other));
        AssetTable.UnregisterProvider(other);
        Assert.Equal("A", AssetTable.AssetInfoByAssetID(7)!.Name);
        Assert.Throws<InvalidOperationException>(() => AssetTable.UnregisterProvider(other));
    }

    private sealed class One : IAssetTableProvider
    {
        /// <summary>
        /// Answers to any id, so the name "other" shows which provider was asked.
        /// </summary>
        public AssetInfo AssetInfoByAssetID(int id) => new(id, "other", "", "", "", AssetExtension.none);

        public int CountOfAssetInfo() => 1;

        public void Reload() { }
    }

    public void Dispose() => host.Dispose();
}
