/*
 * Copies an object graph by reflection: DeepClone starts a map from source objects to their
 * copies, and Clone walks array items and fields recursively, asking that map before it copies.
 * The map belongs to one call, while the field lists are kept per type and shared by all calls.
 * DebugUtil stands apart and turns a member expression into a dotted path.
 */
using System.Collections.Concurrent;
using System.Linq.Expressions;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace LumoGame;

/// <summary>Copies plain data with everything it refers to.</summary>
public static class CloneUtility
{
    private const BindingFlags Declared =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly ConcurrentDictionary<Type, FieldInfo[]> Fields = new();

    /// <summary>
    /// Objects that are met twice, or contain themselves, are copied once. Assets and the rows of tables are shared;
    /// parts of a scene and functions can't be copied.
    /// </summary>
    [return: NotNullIfNotNull(nameof(obj))]
    public static T? DeepClone<T>(T? obj) =>
        (T?)Clone(obj, new Dictionary<object, object>(ReferenceEqualityComparer.Instance));

    private static object? Clone(object? source, Dictionary<object, object> known)
    {
        if (source is null) return null;
        var type = source.GetType();
        if (type.IsPrimitive || type.IsEnum || source is string or decimal or Type or IAsset or DataRow) return source;
        if (source is EngineObject or Delegate) throw new NotSupportedException($"{type} can't be copied as data.");
        if (known.TryGetValue(source, out var made)) return made;
        if (source is Array array)
        {
            var items = (Array)array.Clone();
            // Entered before the items are cloned, so an array that contains itself finds this
            // copy instead of recursing without end.
            known[source] = items;
            if (items.Rank > 1) throw new NotSupportedException($"{type} can't be copied.");
            for (var i = 0; i < items.Length; i++) items.SetValue(Clone(array.GetValue(i), known), i);
            return items;
        }
        // No constructor runs, so the loop below has to fill the whole state. A struct stays boxed
        // here, which lets SetValue change this very copy.
        var copy = RuntimeHelpers.GetUninitializedObject(type);
        if (!type.IsValueType) known[source] = copy;
        foreach (var field in Fields.GetOrAdd(type, static t => [.. FieldsOf(t)]))
            field.SetValue(copy, Clone(field.GetValue(source), known));
        return copy;
    }

    private static IEnumerable<FieldInfo> FieldsOf(Type? type)
    {
        // Declared yields only one level's fields, so the walk up the base types is what reaches
        // private fields of base classes.
        for (; type is not null; type = type.BaseType)
            foreach (var field in type.GetFields(Declared))
                yield return field;
    }
}

[StandsReady]
public static class DebugUtil
{
    /// <summary>"a.b.c" for x => x.a.b.c; nothing for anything else.</summary>
    public static string GetFieldPath<TType, TValue>(Expression<Func<TType, TValue>> expr)
    {
        var names = new Stack<string>();
        var part = expr.Body;
        // The walk meets c, then b, then a; the stack hands them back as a, b, c.
        for (; part is MemberExpression member; part = member.Expression) names.Push(member.Member.Name);
        return string.Join('.', names);
    }
}
