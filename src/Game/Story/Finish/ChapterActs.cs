/*
 * Lets a script take a chapter's gift by tapping its dialog until that is gone, or open the
 * directory as if a new story's task had led there.
 */
namespace LumoGame;

/// <summary>What a script can do at the end of a chapter.</summary>
internal static class ChapterActs
{
    [Act("claim-gift", "waits for the chapter's gift, opens and takes it")]
    private static IEnumerable<string> Claim(Script script)
    {
        yield return "until ChapterFinishRewardDialog";
        // One tap opens the box and another claims it, so tapping repeats until the form can no
        // longer be found.
        while (UIManager.TryGetUIForm(UIFormType.ChapterFinishRewardDialog, out ChapterCompleteRewardDialog? gift))
        {
            script.TryTap(gift.TapArea.Node);
            yield return "";
        }
    }

    [Act("new-story",
        "opens the directory as a task that begins a new story does, with the first open task as that one")]
    private static void HandOver() => GameEntry.UI.OpenUIForm(UIFormType.StoryCharacterDirSystemUI,
        new StoryDirSystemUI.Data(source: 2, DressUpManager.Instance.CurrentTaskList.FirstOrDefault()));
}
