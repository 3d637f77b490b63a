namespace Game.Tests;

/// <summary>A player in a story. An error in the log fails the test unless the test has announced it.</summary>
public abstract class StoryGame : IDisposable
{
    private readonly DirectoryInfo ownFiles = Directory.CreateTempSubdirectory("story");

    protected GameHost game = null!;

    /// <summary>The ids of the talks that have begun, in their order.</summary>
    protected List<string> Heard { get; } = [];

    protected List<string> Errors { get; } = [];

    protected int ExpectedErrors { get; set; }

    protected HeadlessHost Host => game.Host;

    protected static StoryTalkUI Talk => StoryManager.Instance!.storyPartUI.sceneUI.talkUI;

    protected static bool AtHome => GameEntry.Procedure.IsCurrent<ProcedureDressUpScene>();

    public void Dispose()
    {
        game.Dispose();
        ownFiles.Delete(recursive: true);
        Assert.Errors(ExpectedErrors, Errors);
    }

    /// <summary>A chapter of scenes in the street, given by their talks; single quotes stand for double ones.</summary>
    internal static string Chapter(params string[] scenes)
    {
        const string Street =
            "'id': '1a', 'place': 'street-day', 'fade': 'black', 'people': {'maren': 'own', 'oda': 'usual'}";
        var all = string.Join(",", scenes.Select(static talks => $"{{{Street}, 'talks': [{talks}]}}"));
        return $"{{'chapter': 1, 'scenes': [{all}]}}".Replace('\'', '"');
    }

    /// <summary>The game finds this text in place of one of its files.</summary>
    protected void Replace(string name, string text)
    {
        var file = new FileInfo(Path.Combine(ownFiles.FullName, name));
        file.Directory!.Create();
        File.WriteAllText(file.FullName, text);
    }

    protected void Start(string situation = "", string? firstChapter = null)
    {
        if (firstChapter is not null) Replace("story/chapters/01.json", firstChapter);
        var files = new AssetFiles(AssetFiles.Locate());
        files.Mount(ownFiles.FullName);
        Enter(new GameHost(files: files, printed: LogLevel.Off, situation: $"story, {situation}"));
    }

    protected void Restart() => Enter(game.Restart());

    protected void Await(Func<bool> goal, float seconds = 60) =>
        Assert.True(Host.RunUntil(goal, seconds), $"It does not come after {string.Join(' ', Heard)}.");

    protected void TapStory() => Host.Tap(new Vector2(5, game.App.Screen.Height / 2));

    private void Enter(GameHost started)
    {
        game = started;
        game.App.Log.Written += line =>
        {
            if (line.Level == LogLevel.Error) Errors.Add(line.Text);
        };
        EventManager.Instance.AddEventListener(Constant.Event.StorySkipButtonShow,
            _ => Heard.Add(Talk.CurrentTalk!.name));
        EventManager.Instance.AddEventListener(Constant.Event.StorySkipButtonHide,
            _ => Heard.Add(Talk.CurrentTalk!.name));
        game.Enter();
    }
}
