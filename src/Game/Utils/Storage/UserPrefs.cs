namespace LumoGame;

/// <summary>Lists of texts in the preferences, one line each.</summary>
public static class UserPrefs
{
    /// <summary>Stands for an empty list, which would read back as a list of one empty text.</summary>
    private const string EmptyCollectionValue = "<<this,list,was,saved,without,a,single,entry>>";

    public static bool HasKey(string key) => PrefsUtils.IsExist(key);

    [return: NotNullIfNotNull(nameof(defaultCollection))]
    public static List<string>? GetCollectionAsList(string key, List<string>? defaultCollection) =>
        HasKey(key) ? Read(key) : defaultCollection;

    [return: NotNullIfNotNull(nameof(defaultCollection))]
    public static LinkedList<string>? GetCollectionAsLinkedList(string key, LinkedList<string>? defaultCollection) =>
        HasKey(key) ? new LinkedList<string>(Read(key)) : defaultCollection;

    public static void SetCollection(string key, IReadOnlyCollection<string>? collection) =>
        PrefsUtils.SetString(key, collection is null or { Count: 0 }
            ? EmptyCollectionValue
            : StringUtils.CollectionToCommaDelimitedString(collection));

    private static List<string> Read(string key)
    {
        var text = App.Current.Store.GetString(key);
        return text == EmptyCollectionValue ? [] : StringUtils.CommaDelimitedListToStringList(text);
    }
}
