using Merge;

namespace LumoGame;

internal static class LessonWords
{
    private const string Lesson = "merge-lesson";

    /// <summary>The record is only written, and costs a test that never asks for the board nothing more.</summary>
    [Settled(SituationMoment.Records)]
    private static void SkipLesson(Situation situation)
    {
        if (!situation.Says(Lesson))
            GameEntry.Setting.KeepObject(MergeManager.SaveKey,
                new MergeSaveData { mergeNewPlayerGuideStep = (int)MergeNewPlayerGuideStep.Completed });
    }

    [SituationWord(Lesson, "the player has still to be taught the first merges")]
    private static void AwaitLesson() { }
}
