using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;

namespace Game.Tests.Rules;

/// <summary>
/// The game lives by all that the window's program, the tools, the layouts and marked methods lead to. The other types
/// bear a mark, also those that only the gallery shows.
/// </summary>
public sealed partial class StandsReadyTests
{
    private static readonly Assembly Tools = Assembly.Load("tools");

    private static readonly string GalleryCode = TextOf(Code.FilesIn("src/Game/Diagnostics/Gallery"));

    /// <summary>Every type with those that are nested in it.</summary>
    private static readonly ILookup<Type, Type> Types = Code.Types.Concat(Tools.GetTypes()).ToLookup(CodeUses.Owner);

    [Fact]
    public void The_mark_tells_which_types_have_no_user()
    {
        var living = Living();
        Assert.None(
            from type in Code.Types
            where !type.IsNested && LeavesTraces(type) && !IsOfGallery(type)
            let marked = type.IsDefined(typeof(StandsReadyAttribute), inherit: false)
            where marked == living.Contains(type)
            select $"{type} {(marked ? "has a user now and loses its mark" : "has no user and needs [StandsReady]")}");
    }

    private static HashSet<Type> Living()
    {
        var layouts = Directory.EnumerateFiles($"{Code.Root}/assets/layouts", "*", SearchOption.AllDirectories)
            .Where(static file => Path.GetFileName(Path.GetDirectoryName(file)) != "gallery");
        var named = InLayouts().Matches(TextOf(layouts)).Concat(InCode().Matches(TextOf(Code.FilesIn("src/Desktop"))))
            .Select(static match => match.Value).ToHashSet();
        HashSet<Type> living = [];
        Stack<Type> found = new(Types.Select(static type => type.Key)
            .Where(type => type.Assembly == Tools || named.Contains(type.Name) || HasMarkedMethod(type)));
        while (found.TryPop(out var type))
        {
            if (!living.Add(type) || IsOfGallery(type)) continue;
            foreach (var used in Types[type].SelectMany(CodeUses.Of)) found.Push(used);
        }
        return living;
    }

    /// <summary>Acts, commands and words of situations are found by their marks.</summary>
    private static bool HasMarkedMethod(Type type) =>
        type.GetMethods(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic)
            .Any(static method =>
                method.IsDefined(typeof(WordAttribute)) || method.IsDefined(typeof(SettledAttribute)));

    /// <summary>A constant is copied to where it is used, and an attribute is only written.</summary>
    private static bool LeavesTraces(Type type) =>
        !type.IsEnum && !type.IsSubclassOf(typeof(Attribute)) && !type.IsDefined(typeof(CompilerGeneratedAttribute))
        && !(type.IsAbstract && type.IsSealed && type.GetMembers().All(static member =>
            member is Type or FieldInfo { IsLiteral: true } || member.DeclaringType == typeof(object)));

    private static bool IsOfGallery(Type type) => GalleryCode.Contains($" class {type.Name} ");

    private static string TextOf(IEnumerable<string> files) => string.Concat(files.Select(File.ReadAllText));

    /// <summary>The classes of elements.</summary>
    [GeneratedRegex("""(?<=<|\bis="[^"]*)\b[A-Z]\w*(?=[\s/>"])""")]
    private static partial Regex InLayouts();

    [GeneratedRegex(@"\b[A-Z]\w*")]
    private static partial Regex InCode();
}
