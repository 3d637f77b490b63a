/*
 * Holds one list of looks in memory and mirrors it in the settings as JSON. Load fills the list
 * first; Select and Buy then change entries in place and end in Save, which writes the list and
 * raises the catalogue's own event.
 */
namespace LumoGame;

public abstract class TileCatalogueEntry
{
    public int id;
    public TileThemeType tileThemeType;
    public int pos, price;
}

/// <summary>
/// A stored list of looks of which one is selected. Until it is loaded it is empty and stores nothing.
/// </summary>
internal sealed class TileCatalogue<T>(string key, int changeEvent) where T : TileCatalogueEntry
{
    public List<T> Entries { get; private set; } = [];

    public int SelectId { get; set; } = 1;

    public T? Find(int id) => Entries.Find(entry => entry.id == id);

    /// <summary>
    /// Stored entries come first and stand for as many defaults by count: with five stored and
    /// seven defaults, the last two defaults are added. So new looks belong at the end of the
    /// defaults.
    /// </summary>
    public void Load(List<T> defaults)
    {
        var stored = GameEntry.Setting.GetString(key) is { Length: > 0 } text ? JsonHelper.JsontoList<T>(text) : [];
        Entries = [.. stored, .. defaults.Skip(stored.Count)];
        SelectId = Entries.FindLast(entry => entry.tileThemeType == TileThemeType.Seletct)?.id ?? SelectId;
        Save();
        Entries = [.. Entries.OrderBy(entry => entry.pos)];
    }

    public void Select(int id)
    {
        if (Entries.Count == 0) return;
        foreach (var entry in Entries.Where(entry => entry.tileThemeType == TileThemeType.Seletct))
            entry.tileThemeType = TileThemeType.Use;
        if (Find(id) is { } chosen)
        {
            chosen.tileThemeType = TileThemeType.Seletct;
            SelectId = id;
        }
        Save();
    }

    /// <summary>
    /// Takes the price without asking for the balance; the panel that sells checks it first.
    /// </summary>
    public void Buy(int id)
    {
        if (Find(id) is { } entry) ProxyManager.userProxy.AddDiamond(-entry.price, true);
        Select(id);
    }

    public void Save()
    {
        GameEntry.Setting.SetString(key, JsonHelper.ToJson(Entries));
        EventManager.Instance.NotifyEvent(changeEvent);
    }
}
