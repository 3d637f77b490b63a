namespace LumoGame;

/// <summary>Dresses the panels, ribbons and headings under it for a normal, hard or super hard level.</summary>
public sealed class LevelSkin : Component
{
    // Each row holds the same thing in the three looks.
    private static readonly string[][] Pictures =
    [
        ["art/parts/panel", "art/interface/panel-hard", "art/interface/panel-super"],
        ["art/parts/panel-inset", "art/interface/inset-hard", "art/interface/inset-super"],
        ["art/parts/close", "art/interface/close-hard", "art/interface/close-super"],
        ["art/parts/ribbon", "art/interface/ribbon-hard", "art/interface/ribbon-super"],
    ];

    private static readonly Color[] Headings = [Color.Parse("#A02870"), Color.Parse("#A8440A"), Color.Parse("#5A2AAE")];
    private static readonly Color[] TitleOutlines =
        [Color.Parse("#7D0F47"), Color.Parse("#8A2E00"), Color.Parse("#3B1B8C")];

    public Outline? title;

    /// <summary>Each is shown for one difficulty only.</summary>
    public Node? hardMark, superHardMark;

    public void Apply(int position)
    {
        var look = LevelPosition.Look(position);
        foreach (var image in Node.FindAll<Image>(withHidden: true))
            if (Array.Find(Pictures, row => row.Contains(image.Sprite?.Name)) is { } row)
                image.Sprite = Node.App.Sprites.Get(row[look]);
        foreach (var label in Node.FindAll<Label>(withHidden: true))
            if (Headings.Contains(label.Color)) label.Color = Headings[look];
        if (title.Alive()) title.OutlineColor = TitleOutlines[look];
        if (hardMark.Alive()) hardMark.Active = look == LevelPosition.Hard;
        if (superHardMark.Alive()) superHardMark.Active = look == LevelPosition.SuperHard;
    }
}
