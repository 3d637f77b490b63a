namespace MatchGame.Common;

public sealed partial class LevelConfigManager
{
    private const string Level_Config_Path = "/grade_config.json";
    private const int FirstRecipe = 101;

    public LevelConfigData localConfig { get; private set; } = new();
    private LevelTexts texts = null!;

    private string ConfigPath => Node.App.DataFolder + Level_Config_Path;

    protected override void OnCreated()
    {
        texts = new LevelTexts(Node.App.Files);
        // The first level and lessons of a run take their time to read: it is over before the player gets there.
        // A failure is told by whoever loads a level.
        _ = Task.Run(() => CandyLevel.Parse(texts.Read(LevelTexts.NameOf(FirstRecipe))).DeepCopy());
        _ = Task.Run(() => UI.GuideData.Load(Node.App.Files));
    }

    protected override void OnStarted()
    {
        if (TestMode || !File.Exists(ConfigPath)) return;
        try
        {
            localConfig = GeneralJsonHelper.ToObject<LevelConfigData>(File.ReadAllText(ConfigPath))
                ?? new LevelConfigData();
        }
        catch (Exception e) when (e is IOException or System.Text.Json.JsonException)
        {
            Log.Warning($"The settings of the levels can't be read, the usual ones count: {e.Message}");
        }
    }
}
