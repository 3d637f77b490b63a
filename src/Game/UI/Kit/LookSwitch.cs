namespace LumoGame;

/// <summary>What one object looks like in each look. A list that is too short goes on with its last entry.</summary>
public sealed class LookPart : ISettingGroup
{
    public Node Of = null!;
    public Sprite[] Sprites = [];
    public Color[] Colors = [], Outlines = [];
    public string[] Keys = [];
    public bool[] Shown = [];
}

/// <summary>Dresses a layout in one of the looks that it lists, such as those of an event's stages.</summary>
public sealed class LookSwitch : Component
{
    public LookPart[] Parts = [];

    /// <param name="look">From 0.</param>
    public void Show(int look)
    {
        foreach (var part in Parts)
        {
            if (part.Sprites.Length > 0) part.Of.Get<Image>()!.Sprite = Pick(part.Sprites);
            if (part.Colors.Length > 0) part.Of.Get<Graphic>()!.Color = Pick(part.Colors);
            if (part.Outlines.Length > 0) part.Of.Get<Outline>()!.OutlineColor = Pick(part.Outlines);
            if (part.Keys.Length > 0) part.Of.Get<Label>()!.TextKey = Pick(part.Keys);
            if (part.Shown.Length > 0) part.Of.Active = Pick(part.Shown);
        }

        T Pick<T>(T[] choices) => choices[Math.Clamp(look, 0, choices.Length - 1)];
    }
}
