namespace LumoGame;

/// <summary>What is told along with everything that happens in a story.</summary>
public static class StoryRecorder
{
    private static readonly PerGame<StoryPlace> place = new(() => new StoryPlace());

    public static StoryPlace Current => place.Value;

    /// <summary>The count of chapters is reported nowhere at present.</summary>
    public static void SendChapterID(string eventName, string eventValue, string chapterId) { }

    public sealed record ChapaterIDKafkaData(string event_name, string event_value, string chapter_id);

    /// <summary>Scene and talk count from 1; the order is the number of talks shown since the story began.</summary>
    public sealed class StoryPlace
    {
        public int chapterId, chapterSequence, lineId, lineSeq, scene, talk, order;
        public string storyId = "";
    }
}
