namespace Engine;

public sealed partial class Label
{
    private string? textKey;
    private string[] facts = [];

    /// <summary>The numbers of the rules that fill the places of the text with a key, in their order.</summary>
    [Names(NameOf.Fact)]
    public string[] Facts
    {
        get => facts;
        set
        {
            facts = value;
            TextKey = textKey;
        }
    }

    /// <summary>The key of a text that follows the language. A text of one's own takes its place.</summary>
    [Names(NameOf.Text)]
    public string? TextKey
    {
        get => textKey;
        set
        {
            if (value is not null) Text = Node.App.Words.Get(value, facts);
            textKey = value;
        }
    }
}
