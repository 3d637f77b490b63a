namespace Tools;

/// <summary>One thing that this program does. Its class name in lower case is the word that calls it.</summary>
internal abstract class Command
{
    public static IReadOnlyList<Command> All { get; } = Kinds.Of<Command>();

    public string Name => GetType().Name.ToLowerInvariant();

    /// <summary>What follows the name, as shown by help.</summary>
    public virtual string Arguments => "";

    public abstract string About { get; }

    /// <summary>Returns the program's exit code.</summary>
    public abstract int Run(string[] arguments);
}
