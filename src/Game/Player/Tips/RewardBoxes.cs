namespace LumoGame;

/// <summary>The boxes that tables name for several rewards at once, such as "ui_Pass_baoxiang_lan".</summary>
public static class RewardBoxes
{
    private const string Prefix = "ui_Pass_baoxiang_";

    private static readonly IReadOnlyList<(string Word, string Tones)> Colours =
        [("hong", "red"), ("lan", "blue"), ("zi", "purple"), ("lv", "green"), ("pink", "rose")];

    /// <summary>The row of tones of a box and its bubble; none for a name that is no box.</summary>
    public static string? TonesOf(string? name) =>
        Colours.FirstOrDefault(colour => name?.Contains(Prefix + colour.Word) == true).Tones;

    public static Sprite? SpriteOf(string? name, bool open = false) => TonesOf(name) is { } tones
        ? App.Current.Sprites.Get(open ? $"art/events/case-open:{tones}" : $"art/events/case:{tones}")
        : null;
}
