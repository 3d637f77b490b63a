namespace MatchGame.Common;

/// <summary>Gets pieces and effects ready while the player is at home, so that none is late on the board.</summary>
public static class BoardWarmUp
{
    /// <summary>
    /// Pictures are painted for a board of this many rows and columns; a smaller one gets sharper ones once it stands.
    /// </summary>
    private const int UsualSide = 9;

    /// <summary>
    /// One row a frame: its template is read, copied once, its pictures are painted and its sound is rendered.
    /// </summary>
    public static IEnumerable<Wait> Run(App app)
    {
        if (!app.Sprites.PaintsAhead) yield break;
        foreach (var table in (string[])[MatchTilePool.Table, MatchEffectPool.Table])
            foreach (var row in app.Templates.Rows(table))
            {
                if (app.Templates.Get($"{table}/{row}") is not { } template) continue;
                yield return Prepare(template.Copy(template.Parent));
            }
    }

    private static Task Prepare(Node copy)
    {
        var (sprites, halfHeight) =
            (copy.App.Sprites, MatchGameScene.CameraSize(UsualSide, UsualSide, 1 / copy.App.Screen.Ratio));
        List<Task> paintings = [sprites.Prepare(copy, halfHeight)];
        if (copy.Get<Tile>() is { mainSprite: { } picture } piece) PaintOtherLooks(piece, picture);
        if (copy.Get<MultiTile>() is { } large) PaintOtherLooks(large, large.sprite);
        if (copy.Get<Block>() is { hitSound: { } sound }) SoundManager.instance.Prepare(sound);
        copy.Destroy();
        return Task.WhenAll(paintings);

        void PaintOtherLooks(Component owner, Image shown)
        {
            foreach (var look in OtherLooks(owner))
            {
                shown.Sprite = look;
                paintings.Add(sprites.Prepare(shown.Node, halfHeight));
            }
        }
    }

    /// <summary>The pictures that a piece holds for later: marks, stages, colours.</summary>
    private static IEnumerable<Sprite> OtherLooks(Component piece) =>
        Setting.Of(piece.GetType()).Select(setting => setting.Get(piece)).OfType<Sprite[]>()
            .SelectMany(static looks => looks);
}
