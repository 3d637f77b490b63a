namespace LumoGame;

/// <summary>The look of the level button: the next level's number, in the colours of its difficulty.</summary>
public sealed class ClickMatchButton : Component
{
    private const string LevelText = "30317", HardText = "30072", SuperHardText = "30073";

    public Image Background = null!;
    public Label Title = null!, hardTips = null!;

    /// <summary>The plate that carries the name of the difficulty.</summary>
    public Image HardPlate = null!, HardMark = null!;

    /// <summary>For normal, hard and super hard levels.</summary>
    public Sprite[] backgrounds = [];
    public Color[] textColors = [];

    /// <summary>For hard and super hard levels.</summary>
    public Sprite[] plates = [], marks = [];

    /// <summary>0 normal, 1 hard, 2 super hard.</summary>
    public static int DifficultyOf(int level) => Math.Clamp(LevelConfigManager.Instance.GetPosition(LevelConfigManager.GetMapLevel(level)), 0, 2);

    public void UpdateUI(int level)
    {
        var difficulty = DifficultyOf(level);
        Title.Text = GameEntry.Localization.GetString(LevelText, level);
        Background.Sprite = backgrounds[difficulty];
        Title.Get<Outline>()!.OutlineColor = hardTips.Get<Outline>()!.OutlineColor = textColors[difficulty];
        HardPlate.Node.Active = difficulty > 0;
        if (difficulty == 0) return;
        (HardPlate.Sprite, HardMark.Sprite) = (plates[difficulty - 1], marks[difficulty - 1]);
        hardTips.Text = GameEntry.Localization.GetString(difficulty == 1 ? HardText : SuperHardText);
    }
}
