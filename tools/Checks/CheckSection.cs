namespace Tools;

/// <summary>
/// One subject that the check looks at. Its class name in lower case, without "Check", is the word that picks it.
/// </summary>
internal abstract class CheckSection
{
    public static IReadOnlyList<CheckSection> All { get; } = Kinds.Of<CheckSection>();

    private string Name => GetType().Name.Replace(nameof(Check), "").ToLowerInvariant();

    /// <summary>
    /// One line for each thing that is wrong, beginning with its file, and its line where there is one.
    /// </summary>
    public abstract IEnumerable<string> Errors();

    public static CheckSection Named(string name) =>
        All.FirstOrDefault(section => section.Name == name)
            ?? throw new Usage($"There is no section \"{name}\"; "
                + $"there are {string.Join(", ", All.Select(section => section.Name))}.");
}
