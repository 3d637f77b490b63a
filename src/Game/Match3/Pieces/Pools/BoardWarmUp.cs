namespace MatchGame.Common;

/// <summary>
/// Gets a level's pieces, effects and pictures ready while the player is at home or chooses boosters, so that none is
/// late.
/// </summary>
public static class BoardWarmUp
{
    /// <summary>
    /// First come the pictures around the board, with what will lie behind it. Then one row a frame: its template is
    /// read, copied once, its pictures are painted and its sound is rendered.
    /// </summary>
    public static IEnumerable<Wait> Run(MatchGameScene scene)
    {
        var app = scene.Node.App;
        if (!app.Sprites.PaintsAhead) yield break;
        if (scene.Node.Find<BackgroundChange>(withHidden: true) is { } backdrop) backdrop.RefreshBackground();
        foreach (var part in scene.Node.Children.Where(part => part != scene.rootObject).ToArray())
        {
            yield return Wait.Frame;
            _ = app.Sprites.Prepare(part);
        }
        var level = LevelConfigManager.Instance.LoadCandyLevelConfig(PuzzleMatchManager.CurrentLevel);
        var halfHeight = MatchGameScene.CameraSize(level, app.Screen);
        foreach (var table in (string[])[MatchTilePool.Table, MatchEffectPool.Table])
            foreach (var row in app.Templates.Rows(table))
            {
                if (app.Templates.Get($"{table}/{row}") is not { } template) continue;
                yield return Prepare(template.Copy(template.Parent), halfHeight);
            }
    }

    private static Task Prepare(Node copy, float halfHeight)
    {
        var sprites = copy.App.Sprites;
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
