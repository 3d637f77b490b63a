namespace LumoGame;

/// <summary>What the town's button opens until the town itself is open.</summary>
public sealed class TownletComingSoonDialog : BaseDialog;

/// <summary>The two things that the town waits for, filled whenever they are shown.</summary>
public sealed class TownRequirements : Component
{
    private const string TextLevel = "30708";

    public Node Level = null!, Story = null!;

    protected override void OnEnabled()
    {
        Level.Descendant("Words")!.Get<Label>()!.Text = TextLevel.ToLocalizedString(TownletManager.UnlockLevel);
        Show(Level, PuzzleMatchManager.CurrentLevel, TownletManager.UnlockLevel);

        // Ids leave gaps, so the chapters are counted as the player sees them.
        var needed = StoryLineManager.GetChapterListInConfigBeforeChapter(StoryLineManager.LastChapterFileID())
            .FindAll(static id => id <= TownletManager.UnlockChapter);
        Show(Story, needed.Count(static id => id < TownletManager.Chapter), needed.Count);
    }

    private static void Show(Node row, int reached, int needed)
    {
        row.Find<CountBar>()!.Show(Math.Min(reached, needed), needed);
        row.Get<LookSwitch>()!.Show(reached < needed ? 0 : 1);
    }
}
