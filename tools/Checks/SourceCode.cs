using System.Text.RegularExpressions;

namespace Tools;

/// <summary>A text or a number as it stands in the code, or the name of a constant that holds it.</summary>
internal sealed record Literal(SourceFile File, int Index, string Value, bool IsText, string? Constant = null)
{
    public string Place => $"{File.Name}({File.Text.AsSpan(0, Index).Count('\n') + 1})";

    /// <summary>The calls around it, the innermost first, each with the number of arguments that follow.</summary>
    public IEnumerable<(string Method, int Following)> Calls => File.CallsAround(Index);

    public string StatementBefore => File.StatementBefore(Index);

    public string StatementAfter => File.StatementAfter(Index);

    /// <summary>
    /// Those of the names that it can stand for; what the code puts in or appends at run time may be any text.
    /// </summary>
    public IEnumerable<string> Among(IEnumerable<string> names)
    {
        var pattern = string.Join(".*", Regex.Split(Value.Split(':')[0], @"\{.*?(?:\}|$)").Select(Regex.Escape));
        var regex = new Regex($"^{pattern}{(Value is [.., '/' or '-'] ? "" : "$")}");
        return names.Where(name => regex.IsMatch(name));
    }
}

/// <summary>One file of the game's code, read just well enough to find what it names.</summary>
internal sealed partial class SourceFile
{
    /// <summary>
    /// The code with comments and the insides of texts blanked, so that every bracket and comma counts.
    /// </summary>
    private readonly string bare;

    private SourceFile(string name, string text)
    {
        Name = name;
        Text = CommentPattern().Replace(text, comment => new string(' ', comment.Length));
        bare = TextPattern().Replace(Text, found => HolePattern()
            .Replace(found.Value, part => part.Length > 1 ? $"({part.Value[1..^1]})" : " "));
        Class = ClassPattern().Match(bare).Groups[1].Value;
    }

    /// <summary>Every use of a text or a long number in the game's code.</summary>
    public static IReadOnlyList<Literal> Literals =>
        field ??= [.. Read().GroupBy(file => file.Class).SelectMany(LiteralsOf)];

    public string Name { get; }

    public string Text { get; }

    /// <summary>Its first class; the parts of a partial one share their constants.</summary>
    public string Class { get; }

    public string StatementBefore(int index) => Text[(bare.LastIndexOfAny([';', '{', '}'], index) + 1)..index];

    public string StatementAfter(int index) => Text[index..Math.Max(index, bare.IndexOf(';', index))];

    public IEnumerable<(string Method, int Following)> CallsAround(int index)
    {
        for (int at = index - 1, depth = 0; at > 0 && bare[at] is not (';' or '{' or '}'); at--)
            if (bare[at] == ')') depth++;
            else if (bare[at] == '(' && depth-- == 0)
            {
                yield return (NamePattern().Match(bare, at).Value, CommasUntilClosed(index, Nesting(at + 1, index)));
                depth = 0;
            }
    }

    private int Nesting(int from, int to) =>
        bare.AsSpan(from, to - from).Count('(') - bare.AsSpan(from, to - from).Count(')');

    private int CommasUntilClosed(int at, int depth)
    {
        var commas = 0;
        for (; at < bare.Length && depth >= 0; at++)
            if (bare[at] is '(' or '[') depth++;
            else if (bare[at] is ')' or ']') depth--;
            else if (bare[at] == ',' && depth == 0) commas++;
        return commas;
    }

    private static IEnumerable<SourceFile> Read()
    {
        var root = Path.GetDirectoryName(AssetFiles.Locate())!;
        var files = Directory.EnumerateFiles(Path.Combine(root, "src/Game"), "*.cs", SearchOption.AllDirectories);
        return from path in files.Order()
               let name = Path.GetRelativePath(root, path).Replace('\\', '/')
               where !name.Contains("/obj/")
               select new SourceFile(name, File.ReadAllText(path));
    }

    private static IEnumerable<Literal> LiteralsOf(IEnumerable<SourceFile> parts)
    {
        var written = parts.SelectMany(file => file.Written()).ToList();
        var constants = written.Where(literal => literal.Constant is not null).ToLookup(literal => literal.Constant!);
        return written.Concat(
            from file in parts
            from word in WordPattern().Matches(file.bare)
            from constant in constants[word.Value].Take(1)
            select constant with { File = file, Index = word.Index });
    }

    private IEnumerable<Literal> Written() =>
        from found in TextPattern().Matches(Text).Concat(NumberPattern().Matches(bare))
        let before = StatementBefore(found.Index)
        let constant = before.Contains("const ") ? AssignedPattern().Match(before).Groups[1].Value : null
        select new Literal(this, found.Index, found.Value.TrimStart('$').Trim('"'), found.Value[^1] == '"', constant);

    [GeneratedRegex(@"^ *//.*", RegexOptions.Multiline)]
    private static partial Regex CommentPattern();

    [GeneratedRegex(@"\$""(?:\{[^{}\n]*\}|\\.|[^""\\\n])*""|""(?:\\.|[^""\\\n])*""")]
    private static partial Regex TextPattern();

    [GeneratedRegex(@"\{[^{}]*\}|.")]
    private static partial Regex HolePattern();

    [GeneratedRegex(@"(?<![\w.])\d{4,}(?![\w.])")]
    private static partial Regex NumberPattern();

    [GeneratedRegex(@"\bclass (\w+)")]
    private static partial Regex ClassPattern();

    [GeneratedRegex(@"(?<![\w.])\w+\b(?! = )")]
    private static partial Regex WordPattern();

    [GeneratedRegex(@"\w*\G", RegexOptions.RightToLeft)]
    private static partial Regex NamePattern();

    [GeneratedRegex(@"(\w+) = $")]
    private static partial Regex AssignedPattern();
}
