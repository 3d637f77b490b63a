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

    public void UpdateUI(int level)
    {
        var difficulty = LevelPosition.Of(level);
        Title.Text = GameEntry.Localization.GetString(LevelText, level);
        Background.Sprite = backgrounds[difficulty];
        Title.Get<Outline>()!.OutlineColor = hardTips.Get<Outline>()!.OutlineColor = textColors[difficulty];
        HardPlate.Node.Active = difficulty != LevelPosition.Normal;
        if (!HardPlate.Node.Active) return;
        (HardPlate.Sprite, HardMark.Sprite) = (plates[difficulty - 1], marks[difficulty - 1]);
        hardTips.Text = GameEntry.Localization.GetString(difficulty == LevelPosition.Hard ? HardText : SuperHardText);
    }
}
