using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>
/// Unchanging data that objects share, such as pictures and curves: a copy of its owner holds the very same one.
/// </summary>
public interface IAsset;

/// <summary>A few settings that belong together inside a component; layouts fill them, copies get their own.</summary>
public interface ISettingGroup;

/// <summary>
/// Marks a public member that only the running game fills: layouts don't bind it, copies don't carry it.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class RuntimeOnlyAttribute : Attribute;

/// <summary>Makes a game component's property a setting, for those that have to act when it changes.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class LayoutSettingAttribute : Attribute;

public enum SettingKind { Value, Object, Group }

/// <summary>
/// A member that a layout fills and a copy carries over: every public field of a component,
/// every public property that the engine's own components offer, and those of the game marked with
/// <see cref="LayoutSettingAttribute"/>.
/// </summary>
public sealed class Setting
{
    private static readonly ConcurrentDictionary<Type, Setting[]> Known = new();

    private readonly Lazy<bool> optional;

    private Setting(MemberInfo member, Type type, SettingKind kind)
    {
        Member = member;
        Type = type;
        ItemType = ItemOf(type) ?? type;
        Kind = kind;
        Names = member.GetCustomAttribute<NamesAttribute>();
        optional = new(() => MayHoldNothing(member));
    }

    internal MemberInfo Member { get; }

    public string Name => Member.Name;

    public Type Type { get; }

    /// <summary>The type itself, or what its array or list holds.</summary>
    public Type ItemType { get; }

    public SettingKind Kind { get; }

    public bool IsMany => ItemType != Type;

    /// <summary>
    /// Copying leaves a property alone that says the same already: setting it could do more than that.
    /// </summary>
    internal bool StaysWhenEqual => Kind == SettingKind.Value && !IsMany && Member is PropertyInfo;

    /// <summary>Whether it is declared as one that may hold nothing.</summary>
    public bool Optional => optional.Value;

    /// <summary>What kind of name a text setting holds, if any.</summary>
    public NamesAttribute? Names { get; }

    /// <summary>An array or list, as the setting wants it.</summary>
    public object Pack(IReadOnlyList<object?> items)
    {
        var array = Array.CreateInstance(ItemType, items.Count);
        for (var i = 0; i < items.Count; i++) array.SetValue(items[i], i);
        return Type.IsArray ? array : Activator.CreateInstance(Type, array)!;
    }

    public object? Get(object owner) =>
        Member is FieldInfo field ? field.GetValue(owner) : ((PropertyInfo)Member).GetValue(owner);

    public void Set(object owner, object? value)
    {
        if (Member is FieldInfo field) field.SetValue(owner, value);
        else ((PropertyInfo)Member).SetValue(owner, value);
    }

    /// <summary>
    /// All settings of a class in the order of their names, so that "Text" is known before "TextKey".
    /// </summary>
    public static IReadOnlyList<Setting> Of(Type type) => Known.GetOrAdd(type, static t =>
        t.GetMembers(BindingFlags.Instance | BindingFlags.Public).Select(From).OfType<Setting>()
            .OrderBy(s => s.Name, StringComparer.Ordinal).ToArray());

    public static Setting? Find(Type type, string name)
    {
        foreach (var setting in Of(type))
            if (setting.Name.Equals(name, StringComparison.OrdinalIgnoreCase)) return setting;
        return null;
    }

    private static bool MayHoldNothing(MemberInfo member)
    {
        var context = new NullabilityInfoContext();
        var promise = member is FieldInfo field ? context.Create(field) : context.Create((PropertyInfo)member);
        return promise.WriteState == NullabilityState.Nullable;
    }

    private static Setting? From(MemberInfo member)
    {
        var type = member switch
        {
            FieldInfo { IsInitOnly: false } field => field.FieldType,
            PropertyInfo { CanRead: true, SetMethod.IsPublic: true } property when IsOwn(property) =>
                property.PropertyType,
            _ => null,
        };
        if (type is null || member.IsDefined(typeof(RuntimeOnlyAttribute))) return null;
        return KindOf(ItemOf(type) ?? type) is { } kind ? new Setting(member, type, kind) : null;
    }

    private static bool IsOwn(PropertyInfo property) =>
        (property.DeclaringType!.Assembly == typeof(Setting).Assembly
            || property.IsDefined(typeof(LayoutSettingAttribute)))
        && property.GetIndexParameters().Length == 0
        && !property.SetMethod!.ReturnParameter.GetRequiredCustomModifiers()
            .Contains(typeof(System.Runtime.CompilerServices.IsExternalInit));

    private static Type? ItemOf(Type type) =>
        type.IsArray ? type.GetElementType() :
        type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>) ? type.GetGenericArguments()[0] : null;

    private static SettingKind? KindOf(Type type) =>
        typeof(EngineObject).IsAssignableFrom(type) ? SettingKind.Object :
        typeof(ISettingGroup).IsAssignableFrom(type) ? SettingKind.Group :
        type.IsValueType || type == typeof(string) || typeof(IAsset).IsAssignableFrom(type) ? SettingKind.Value : null;
}
