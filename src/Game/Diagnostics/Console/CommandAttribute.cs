namespace LumoGame;

/// <summary>
/// Makes a static method a command of the console: a word to type and, with a group, a button. Its parameters are what
/// follows the word, and a text that it returns is its answer. It refuses by a <see cref="FormatException"/>.
/// </summary>
public sealed class CommandAttribute(string word, string caption, string? group = null) : WordAttribute(word, caption)
{
    public string? Group => group;

    /// <summary>The console gets out of the way first.</summary>
    public bool Closes { get; init; }

    /// <summary>Something is lost by it, so its button is red.</summary>
    public bool Deletes { get; init; }
}
