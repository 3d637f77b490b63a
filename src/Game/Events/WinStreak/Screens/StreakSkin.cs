/*
 * Dresses a layout for a season by swapping sprites by name. Apply walks the images below its
 * node, puts the wanted season into the streak sprites' names, then dresses the ribbon, if there
 * is one, and its titles.
 */
namespace LumoGame;

/// <summary>Dresses what lies under it for one of the four seasons. Layouts are drawn in spring.</summary>
public sealed class StreakSkin : Component
{
    private const string Folder = "art/events/streak/";

    /// <summary>
    /// A theme is the index here, so it must be 0 to 3.
    /// </summary>
    private static readonly IReadOnlyList<(string Name, string Ribbon, int Outline)> Seasons =
    [
        ("spring", "art/parts/ribbon", 0x7D0F47),
        ("summer", "art/interface/ribbon-aqua", 0x0A5674),
        ("autumn", "art/interface/ribbon-hard", 0x8A2E00),
        ("winter", "art/interface/ribbon-violet", 0x3B1B8C),
    ];

    public Image? ribbon;

    public static string SeasonOf(int theme) => Seasons[theme].Name;

    public void Apply(int theme)
    {
        var (sprites, season) = (Node.App.Sprites, Seasons[theme]);
        foreach (var image in Node.FindAll<Image>(withHidden: true))
        {
            if (image.Sprite?.Name is not { } name || !name.StartsWith(Folder, StringComparison.Ordinal)) continue;
            // Any season's name is replaced, so a dressed layout can be dressed again: with theme
            // 2, spring-shelf-safe and winter-shelf-safe both become autumn-shelf-safe.
            image.Sprite = sprites.Get(Seasons.Aggregate(name, (text, other) => text.Replace(other.Name, season.Name)));
        }
        if (!ribbon.Alive()) return;
        ribbon.Sprite = sprites.Get(season.Ribbon);
        foreach (var title in ribbon.Node.FindAll<Outline>()) title.OutlineColor = season.Outline.ToColor();
    }
}
