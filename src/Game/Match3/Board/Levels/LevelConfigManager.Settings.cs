namespace MatchGame.Common;

public sealed partial class LevelConfigManager
{
    private const string Level_Config_Path = "/grade_config.json";

    public LevelConfigData localConfig { get; private set; } = new();
    private Task filesReady = Task.CompletedTask;

    private string ConfigPath => Node.App.DataFolder + Level_Config_Path;

    protected override void OnCreated()
    {
        var files = Node.App.Files;
        filesReady = Task.Run(() =>
        {
            LevelBuild.Refresh(files);
            // The first level of a run takes its time to read: it is over before the player gets there.
            CandyLevel.Parse(files.ReadText("CandyLevels/Normal/1"));
        });
    }

    // The game does not end while its files are written; a failure is told by whoever loads a level.
    protected override void OnDestroyed() => Task.WhenAny(filesReady).Wait();

    protected override void OnStarted()
    {
        if (TestMode || !File.Exists(ConfigPath)) return;
        try
        {
            localConfig = GeneralJsonHelper.ToObject<LevelConfigData>(File.ReadAllText(ConfigPath)) ?? new LevelConfigData();
        }
        catch (Exception e) when (e is IOException or System.Text.Json.JsonException)
        {
            Log.Warning($"The settings of the levels can't be read, the usual ones count: {e.Message}");
        }
    }
}
