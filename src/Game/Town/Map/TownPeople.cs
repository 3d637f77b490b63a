/*
 * Turns a character's picture path into a figure: paths under Own load a ready one, while paths of
 * two parts name somebody from the story, who is dressed from a wardrobe.
 */
namespace LumoGame;

/// <summary>How the people of the town look. Most have a small figure of their own; some come from the story.</summary>
public static class TownPeople
{
    private const string Own = "town/people/", BaseSkin = "body", Idle = "idle", Wave = "wave";
    /// <summary>
    /// Zoom is the wanted height divided by these: 73 / 158 is about .46, 104 / 880 about .12.
    /// </summary>
    private const float OwnHeight = 158, OwnShadow = 84, CastHeight = 880, CastShadow = 380;

    public static bool HasOwnFigure(int npcId) => PictureOf(npcId).StartsWith(Own, StringComparison.Ordinal);

    /// <param name="height">Of a grown-up townsman.</param>
    public static void Show(Figure figure, int npcId, float height, bool happy)
    {
        var picture = PictureOf(npcId);
        // A figure may have shown somebody else; a character without a usable picture then stays
        // empty.
        figure.Data = null;
        if (HasOwnFigure(npcId))
        {
            figure.Data = figure.Node.App.Figures.Find("art/" + picture);
            figure.Zoom = height / OwnHeight;
            figure.ShadowWidth = OwnShadow;
        }
        else if (picture.Split('/') is [var who, _])
        {
            var wardrobe = new Wardrobe(figure, who);
            wardrobe.Dress(wardrobe.Usual.Prepend(BaseSkin));
            figure.Zoom = height / CastHeight;
            figure.ShadowWidth = CastShadow;
        }
        figure.Face = happy ? "happy" : "neutral";
    }

    public static void Greet(Figure figure)
    {
        // Idle is queued only if the wave has started; a figure without one goes on as before.
        if (figure.HasAnimation(Wave) && figure.Play(Wave, loop: false)) figure.Queue(Idle, loop: true);
    }

    private static string PictureOf(int npcId) => GameEntry.DataTable.Row<DRTownCharacter>(npcId)?.Avator ?? "";
}
