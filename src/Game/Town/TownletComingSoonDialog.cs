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
        var (storyIsTold, goal) = (chapter > LastChapter, LastChapter.ToChapterTxt(-1));
        txtLevel.Text = TextLevel.ToLocalizedString(level, Needed);
        txtChapter.Text = TextStory.ToLocalizedString(storyIsTold ? goal : chapter.ToChapterTxt(-2), goal);
        LevelRow.Show(level == Needed ? 1 : 0);
        ChapterRow.Show(storyIsTold ? 1 : 0);
        Okay.Clicked.Set(OnCloseButton);
    }

    public override void OnClosed()
    {
        if (TownletEntry.Instance is { } entry) entry.RefreshAfterWindowClosed();
    }
}
