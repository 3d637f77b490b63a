namespace LumoGame;

/// <summary>What a situation says of the player's place in the story.</summary>
internal static class ChapterWords
{
    [SituationWord("chapter", "the chapter that the player is in, by its id", SituationMoment.Records)]
    private static void Chapter(int id) => ProxyManager.userProxy.SetChapterID(id);
}
