namespace LumoGame;

/// <summary>The look of the level button: the next level's number, in the colours of its difficulty.</summary>
public sealed class ClickMatchButton : Component
{
    private const string TextLevel = "30317", TextHard = "30072", TextSuperHard = "30073";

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
        Title.Text = TextLevel.ToLocalizedString(level);
        Background.Sprite = backgrounds[difficulty];
        Title.Get<Outline>()!.OutlineColor = hardTips.Get<Outline>()!.OutlineColor = textColors[difficulty];
        HardPlate.Node.Active = difficulty != LevelPosition.Normal;
        if (!HardPlate.Node.Active) return;
        HardPlate.Sprite = plates[difficulty - 1];
        HardMark.Sprite = marks[difficulty - 1];
        hardTips.Text = (difficulty == LevelPosition.Hard ? TextHard : TextSuperHard).ToLocalizedString();
    }
}
