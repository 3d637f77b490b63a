namespace LumoGame;

/// <summary>Fills a column of the hub, from the top down, with those of its entries that have a template.</summary>
public sealed class EntrySlots : Component
{
    public const string Folder = "home/entries/";

    public string[] names = [];

    public void Fill()
    {
        var templates = Node.App.Templates;
        foreach (var name in names.Where(name => templates.Has(Folder + name)))
            templates.Make(Folder + name, Node).Name = name;
    }
}
