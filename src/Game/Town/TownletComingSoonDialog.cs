namespace LumoGame;

public sealed class TownletComingSoonDialog : PanelDialog<TownletComingSoonPanel>;

/// <summary>Tells what is missing before the town opens: a level, and the end of the story.</summary>
public sealed class TownletComingSoonPanel : DialogPanel
{
    private const string TextLevel = "31032", TextStory = "30857";

    public LookSwitch LevelRow = null!, ChapterRow = null!;
    public Label txtLevel = null!, txtChapter = null!;
    public Button Okay = null!;

    public override void OnOpen(object? userData)
    {
        const int Needed = TownletManager.UnlockLevel, LastChapter = TownletManager.UnlockChapter;
        var (level, chapter) = (Math.Min(PuzzleMatchManager.CurrentLevel, Needed), TownletManager.Chapter);
        var storyIsTold = chapter > LastChapter;

        // Ids leave gaps, so the chapters are counted as the player sees them.
        var season = StoryLineManager.GetChapterListInConfigBeforeChapter(StoryLineManager.LastChapterFileID())
            .FindAll(static id => id <= LastChapter);
        txtLevel.Text = TextLevel.ToLocalizedString(level, Needed);
        txtChapter.Text = $"{TextStory.ToLocalizedString()} ({season.Count(id => id < chapter)}/{season.Count})";
        LevelRow.Show(level == Needed ? 1 : 0);
        ChapterRow.Show(storyIsTold ? 1 : 0);
        Okay.Clicked.Set(OnCloseButton);
    }

    public override void OnClosed()
    {
        if (TownletEntry.Instance is { } entry) entry.RefreshAfterWindowClosed();
    }
}
