namespace MatchGame.UI;

/// <summary>The pictures that may lie behind the board in some chapters of the story.</summary>
public sealed class BackgoundRange : ISettingGroup
{
    public int minChapter, maxChapter = int.MaxValue;
    public string[] bgNameList = [];
}

/// <summary>
/// Picks the picture behind the board whenever a level is shown, and whenever the game asks for another.
/// </summary>
public sealed class BackgroundChange() : EventView(Constant.Event.RefreshGameBG)
{
    public Image background = null!;
    public List<BackgoundRange> BackgroundRanges = [];

    public List<string> GetBackgroundListByChapterId(int chapterId) =>
    [
        .. BackgroundRanges.Where(range => range.minChapter <= chapterId && chapterId <= range.maxChapter)
            .SelectMany(static range => range.bgNameList).Where(static name => name.Length > 0),
    ];

    public override void Refresh() => RefreshBackground();

    /// <summary>Picks one of the chapter's pictures; before the level is shown, so that it is painted ahead.</summary>
    public void RefreshBackground()
    {
        if (GetBackgroundListByChapterId(ProxyManager.userProxy?.Model.ChapterID ?? 1) is not [_, ..] names) return;
        var name = names[Node.App.Looks.Range(0, names.Count)];
        var shown = LevelEvents.Instance.AskPerks().Background ?? name;
        if (BoardBackdrop.Of(shown) is { } place)
            Show(place, BoardBackdrop.LargestPainting);
        else if (AssetUtility.LoadSpriteSync("Background/" + shown) is { } picture)
            Show(picture, float.PositiveInfinity);
        else
            Log.Error("Game Background sprite not found: " + name);
    }

    private void Show(Sprite picture, float largestPainting)
    {
        background.Sprite = picture;
        background.LargestPainting = largestPainting;
    }
}
