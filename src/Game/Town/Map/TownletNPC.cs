namespace LumoGame;

/// <summary>Where somebody of the town is at home, and in which chapters.</summary>
public sealed record TownletNPC(
    int ID, int[] Locations, int[] MinChapter, int[] MaxChapter, int[] ForceLocation, int[] ForceChapter)
{
    private const char ItemSplit = ';', ParamSplit = ':';
    private const int MAXChapterTag = -1;

    /// <param name="str_random">place:first chapter:last chapter; …</param>
    /// <param name="str_force">place:chapter; …</param>
    public static TownletNPC Parse(int id, string str_random, string str_force) => new(id,
        Column(str_random, 0), Column(str_random, 1),
        [.. Column(str_random, 2).Select(static last => last == MAXChapterTag ? LastChapter : last)],
        Column(str_force, 0), Column(str_force, 1));

    private static int LastChapter => ProxyManager.userProxy.Model.StoryLineConfig[^1];

    private static int[] Column(string text, int index) =>
        text.Contains(ParamSplit)
            ? [.. text.Split(ItemSplit).Select(item => int.Parse(item.Split(ParamSplit)[index]))]
            : [];
}
