namespace LumoGame;

/// <summary>What is told along with everything that happens in a story.</summary>
public static class StoryRecorder
{
    private static readonly PerGame<StoryPlace> place = new(() => new StoryPlace());

    public static StoryPlace Current => place.Value;

    public sealed class StoryPlace
    {
        public int chapterId, chapterSequence, lineId, lineSeq, scene, talk, order;
        public string storyId = "";
    }
}
