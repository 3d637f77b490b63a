namespace Game.Tests;

public sealed class StartTests
{
    [Fact]
    public void Play_leads_from_the_launch_page_into_the_home_scene()
    {
        using var game = new GameHost().GoHome();
        Assert.True(UIManager.TryGetMainPageUI(out _));
        Assert.Null(game.Page);
        Assert.Equal(0, game.App.Log.Errors);
    }

    [Fact]
    public void A_returning_player_enters_without_pressing_play_and_keeps_language_and_sound()
    {
        var store = new Store();
        using (new GameHost(store).GoHome())
        {
            GameEntry.Setting.SetString(Constant.Setting.Language, nameof(Language.German));
            GameEntry.Sound.Mute("Music", true);
        }
        using var game = new GameHost(store);
        Assert.True(game.Host.RunUntil(() => GameEntry.Procedure.IsCurrent<ProcedureDressUpScene>(), 20));
        Assert.Equal(Language.German, GameEntry.Localization.Language);
        Assert.True(GameEntry.Sound.IsMuted("Music"));
        Assert.False(GameEntry.Sound.IsMuted("Sound"));
    }

    [Theory]
    [InlineData("Klingon", Language.English)]
    [InlineData("PortugueseBrazil", Language.English)]
    [InlineData("Japanese", Language.Japanese)]
    public void An_unknown_language_becomes_english(string saved, Language used)
    {
        var store = new Store();
        store.SetString(Constant.Setting.Language, saved);
        using var game = new GameHost(store);
        Assert.Equal(used.ToString(), store.GetString(Constant.Setting.Language));
        Assert.Equal(used, GameEntry.Localization.Language);
    }

    [Fact]
    public void A_missing_file_is_told_and_loaded_on_request()
    {
        var files = CopyOfAssets();
        var (lost, kept) = (Path.Combine(files.Root, "DataTables", "GlobalConfig.csv"), Path.Combine(files.Root, "kept"));
        File.Move(lost, kept);
        using (var game = new GameHost(files: files))
        {
            UICommonDialog? notice = null;
            Assert.True(game.Host.RunUntil(() => (notice = GameEntry.UI.GetAllLoadedUIForms().Select(f => f.Logic).OfType<UICommonDialog>().FirstOrDefault()) is not null, 5));
            game.Host.Run(3);
            Assert.False(game.Page!.playButton.Node.ActiveInTree);
            File.Move(kept, lost);
            game.Host.Tap(notice!.m_ConfirmGo.Node);
            game.GoHome();
        }
        Directory.Delete(Path.GetDirectoryName(files.Root)!, recursive: true);
    }

    [Fact]
    public void A_saved_story_without_any_story_leads_home()
    {
        var store = new Store();
        store.SetString("UserProxy", SavedRecord.Write(new UserModel { status = UserModel.Status.Story }));
        store.SetBool(Constant.Setting.EULA, true);
        using var game = new GameHost(store);
        Assert.True(game.Host.RunUntil(() => GameEntry.Procedure.IsCurrent<ProcedureDressUpScene>(), 20));
        Assert.Equal(UserModel.Status.DressUp, ProxyManager.userProxy.Model.status);
    }

    // Art is linked, the small files are copied.
    private static AssetFiles CopyOfAssets()
    {
        var (from, to) = (AssetFiles.Locate(), Path.Combine(Directory.CreateTempSubdirectory("assets").FullName, "assets"));
        foreach (var folder in Directory.GetDirectories(from).Where(f => Path.GetFileName(f) != "DataTables"))
        {
            Directory.CreateDirectory(to);
            Directory.CreateSymbolicLink(Path.Combine(to, Path.GetFileName(folder)), folder);
        }
        Directory.CreateDirectory(Path.Combine(to, "DataTables"));
        foreach (var file in Directory.GetFiles(from).Concat(Directory.GetFiles(Path.Combine(from, "DataTables"))))
            File.Copy(file, Path.Combine(to, Path.GetRelativePath(from, file)));
        return new AssetFiles(to);
    }
}
