namespace Engine;

public sealed partial class Label
{
    private string? textKey;
    private string[] facts = [];

    /// <summary>
    /// The numbers of the rules that fill the places of the text, in their order. A text without a key stands before
    /// them and is filled once.
    /// </summary>
    [Names(NameOf.Fact)]
    public string[] Facts
    {
        get => facts;
        set
        {
            facts = value;
            if (textKey is null) Text = Node.App.Words.FillByFacts(Text, facts);
            else TextKey = textKey;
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
