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

    /// <summary>
    /// Tells a number of the rules as it is read, by the name that a layout gives it. The game says what there is.
    /// </summary>
    public Func<string, string?> Facts { get; set; } = static _ => null;

    public bool Has(string key) => source is null || source(key) is not null;

    /// <summary>The text, or the key itself while there is none.</summary>
    public string Get(string key) => source?.Invoke(key) ?? key;

    /// <summary>The same with its places {0}, {1} … filled by facts.</summary>
    public string Get(string key, string[] facts) => FillByFacts(Get(key), facts);

    public string FillByFacts(string text, string[] facts) =>
        facts.Length == 0 ? text : Fill(text, [.. facts.Select(Facts)]);

    /// <summary>Fills the places {0}, {1} … A text that asks for more values stays as it stands.</summary>
    public string Fill(string text, params ReadOnlySpan<object?> values)
    {
        try
        {
            return string.Format(text, values);
        }
        catch (FormatException)
        {
            app.Log.Write(LogLevel.Warning, $"A text does not fit its {values.Length} values: {text}");
            return text;
        }
    }

    /// <summary>Shows every label with a key anew, after the language has changed.</summary>
    public void Refresh()
    {
        foreach (var root in app.Roots)
            foreach (var label in root.FindAll<Label>(withHidden: true)) label.TextKey = label.TextKey;
    }
}
