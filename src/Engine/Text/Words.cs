namespace Engine;

/// <summary>The texts of the chosen language. The game says where they come from.</summary>
public sealed class Words(App app)
{
    private Func<string, string?>? source;

    /// <summary>Gives the text of a key, or none. Setting it shows every label with a key anew.</summary>
    public Func<string, string?>? Source
    {
        get => source;
        set
        {
            source = value;
            Refresh();
        }
    }

    public bool Has(string key) => source is null || source(key) is not null;

    /// <summary>The text, or the key itself while there is none.</summary>
    public string Get(string key) => source?.Invoke(key) ?? key;

    /// <summary>Shows every label with a key anew, after the language has changed.</summary>
    public void Refresh()
    {
        foreach (var root in app.Roots)
            foreach (var label in root.FindAll<Label>(withHidden: true)) label.TextKey = label.TextKey;
    }
}
