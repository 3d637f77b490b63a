/*
 * Fails when source under src tests an engine object for null with an operator or pattern. It
 * works on the text by regular expressions, without a parser: Check blanks the quoted texts, finds
 * the null tests and asks IsEngineObject what the tested name stands for. The answer comes from
 * the nearest declaration earlier in the text, or else from reflection over the classes that the
 * text declares. So the sources read and the built program must agree.
 */
using System.Reflection;
using System.Text.RegularExpressions;
using Match = System.Text.RegularExpressions.Match;

namespace Game.Tests.Rules;

/// <summary>
/// A destroyed object is still a reference: only Alive() tells, so the null operators are refused on engine objects.
/// </summary>
public sealed partial class AliveTests
{
    /// <summary>They decide themselves what is alive.</summary>
    private static readonly string[] Core = ["/Engine/Objects/", "/Engine/Drawing/"];

    /// <summary>
    /// Simple names without a namespace, to compare with the type as a declaration in the text
    /// writes it.
    /// </summary>
    private static readonly HashSet<string> EngineTypes =
        [.. Code.Types.Where(IsEngineObject).Select(type => type.Name)];

    /// <summary>
    /// A lookup, since types in different namespaces may share a simple name; a name that no type
    /// bears gives an empty sequence instead of an exception.
    /// </summary>
    private static readonly ILookup<string, Type> ByName = Code.Types.ToLookup(type => type.Name);

    [Fact]
    public void Engine_objects_are_tested_with_Alive()
    {
        var wrong = Code.Files.Where(file => !Core.Any(file.Contains))
            .SelectMany(file => Check(File.ReadAllText(file))
                .Select(found => $"{Path.GetRelativePath(Code.Folder, file)}{found}"));
        Assert.None(wrong);
    }

    [Theory]
    [InlineData("class A { Node? a; void B() { a?.Destroy(); } }", true)]
    [InlineData("class A { void B(Image? a) { if (a is null) return; } }", true)]
    [InlineData("class A { void B() { var a = Node.Find<Image>(); var b = a ?? c; } }", true)]
    [InlineData("class A { void B() { Node.Child(\"x\")?.Destroy(); } }", false)]
    [InlineData("class A { void B(Node a) { } void C(string? a) { a?.Trim(); } }", false)]
    [InlineData("class Node { void B() { var a = parent is null; } }", true)]
    public void The_check_sees_declarations(string code, bool wrong) => Assert.Equal(wrong, Check(code).Any());

    private static IEnumerable<string> Check(string code)
    {
        // Quoted text must not count as code. The pattern stops at the end of a line, so no line
        // break is lost and the line numbers reported below stay right.
        code = Quoted().Replace(code, "\"\"");
        // Reflection also knows members that this text does not show, such as those in another
        // part of a partial class or inherited ones that are not private.
        var members = Declared().Matches(code).SelectMany(match => ByName[match.Groups[1].Value])
            .SelectMany(EngineMembers).ToHashSet();
        foreach (Match match in NullTests().Matches(code))
            if (IsEngineObject(code, match, members))
                yield return $"({code.AsSpan(0, match.Index).Count('\n') + 1}): {match.Value.Trim()}";
    }

    /// <summary>
    /// Judges by the nearest declaration before the place, else by the members of the classes in the file.
    /// </summary>
    private static bool IsEngineObject(string code, Match match, HashSet<string> members)
    {
        var name = match.Groups["name"].Value;
        var declaration =
            $@"(?<type>[\w.]+)(<[\w<>,? ]*>)?(?<many>\[\])?\??\s+{name}\b\s*(=(?!=)(?<value>[^;]*)|;|,|\)|in\b|\{{|=>)";
        // In "return a;" the pattern takes return for a type, so such words are dropped. The last
        // match left is the nearest declaration: after "void B(Node a) { } void C(string? a) {"
        // the type of a is string, and a?.Trim() passes.
        var declared = Regex.Matches(code[..match.Index], declaration).LastOrDefault(found => found.Groups["type"].Value
            is not ("return" or "is" or "not" or "and" or "or" or "in" or "await" or "new" or "throw" or "else"
                or "case" or "out" or "ref"));
        if (declared is null) return members.Contains(name);
        var type = declared.Groups["type"].Value;
        // An array is no engine object, whatever it holds. For var the assigned value decides:
        // Node.Find<Image>() ends in a look-up, so a later "a ?? c" is reported.
        return !declared.Groups["many"].Success
            && (type == "var" ? Finding().IsMatch(declared.Groups["value"].Value) : EngineTypes.Contains(type));
    }

    private static IEnumerable<string> EngineMembers(Type type)
    {
        const BindingFlags All =
            BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;
        return type.GetFields(All).Where(field => IsEngineObject(field.FieldType)).Select(field => field.Name)
            .Concat(type.GetProperties(All).Where(property => IsEngineObject(property.PropertyType))
                .Select(property => property.Name));
    }

    private static bool IsEngineObject(Type type) => typeof(EngineObject).IsAssignableFrom(type);

    [GeneratedRegex("\"[^\"\\n]*\"")]
    private static partial Regex Quoted();

    [GeneratedRegex(@"\b(?:class|record)\s+(\w+)")]
    private static partial Regex Declared();

    /// <summary>
    /// The name must stand right before the operator. In Node.Child("x")?.Destroy() a bracket
    /// stands there, so nothing matches.
    /// </summary>
    [GeneratedRegex(@"\b(?<name>[a-zA-Z_]\w*)\s*(?:\?\.|\?\?|\bis (?:not )?null\b|[!=]= null\b)")]
    private static partial Regex NullTests();

    /// <summary>A value that a look-up in the tree gives.</summary>
    [GeneratedRegex(@"^(?!.*\bis\b).*\b(?:(?:Get|GetOrAdd|Find|FindUp)<[\w.]+>|Child|Descendant)\([^()]*\)\s*$",
        RegexOptions.Singleline)]
    private static partial Regex Finding();
}
