namespace Engine;

public sealed partial class Label
{
    private string? textKey;

    /// <summary>The key of a text that follows the language. A text of one's own takes its place.</summary>
    [Names(NameOf.Text)]
    public string? TextKey
    {
        get => textKey;
        set
        {
            if (value is not null) Text = Node.App.Words.Get(value);
            textKey = value;
        }
    }
}
