/*
 * Looks by reflection for static fields through which one game could affect another. CanChange
 * reports a field that can be assigned again; for a readonly one, Changes judges whether the
 * object behind it can change, by the declared type and not by the value. Within that,
 * HasOpenFields and IsInit look into the program's own classes.
 */
using System.Collections;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Game.Tests.Rules;

/// <summary>
/// Several games run side by side: what changes must belong to one of them, in a <see cref="PerGame{T}"/>.
/// </summary>
public sealed class StaticStateTests
{
    /// <summary>
    /// Written as the test builds its names, the declaring type's simple name, a dot and the field,
    /// because Except compares the whole text.
    /// </summary>
    private static readonly string[] Shared =
    [
        // They count for the whole process.
        "EngineObject.lastId", "FrameworkEventArgs.lastId",
    ];

    [Fact]
    public void No_static_field_can_change()
    {
        const BindingFlags Own =
            BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        var changing = Code.Types.SelectMany(type => type.GetFields(Own))
            .Where(CanChange).Select(field => $"{field.DeclaringType!.Name}.{field.Name}").Except(Shared);
        Assert.None(changing);
    }

    /// <summary>
    /// Names that begin with &lt;&gt; are the compiler's caches. The field behind a static
    /// property, such as &lt;Types&gt;k__BackingField, does not begin so and is checked: with a
    /// setter it is not readonly and is reported.
    /// </summary>
    private static bool CanChange(FieldInfo field) =>
        !field.IsLiteral && !field.Name.StartsWith("<>") && !field.DeclaringType!.Name.StartsWith('<')
            && !field.IsDefined(typeof(ThreadStaticAttribute))
        && (!field.IsInitOnly || Changes(field.FieldType));

    /// <summary>
    /// Collections that are declared as changeable, and objects of ours that have something to change.
    /// </summary>
    private static bool Changes(Type type) =>
        type.IsClass && !type.IsArray && type != typeof(string) && !typeof(IAsset).IsAssignableFrom(type)
            && !IsPerGame(type)
        && !RemembersClasses(type) && !IsFrozen(type)
        && (typeof(IList).IsAssignableFrom(type) || typeof(IDictionary).IsAssignableFrom(type) || IsOpenCollection(type)
            || (Code.Has(type) && HasOpenFields(type)));

    /// <summary>
    /// A field has a closed type such as PerGame&lt;int&gt;, so its generic definition is compared.
    /// </summary>
    private static bool IsPerGame(Type type) =>
        type.IsGenericType && type.GetGenericTypeDefinition() == typeof(PerGame<>);

    /// <summary>What is known about classes is the same in every game.</summary>
    private static bool RemembersClasses(Type type) =>
        type.IsGenericType && typeof(ICustomAttributeProvider).IsAssignableFrom(type.GetGenericArguments()[0]);

    /// <summary>
    /// Must be asked before the collection tests: ImmutableList and FrozenDictionary implement
    /// IList or IDictionary and would be reported.
    /// </summary>
    private static bool IsFrozen(Type type) =>
        type.Namespace is { } name && (name.EndsWith("Frozen") || name.EndsWith("Immutable"));

    /// <summary>
    /// Catches HashSet, for example, which implements neither IList nor IDictionary.
    /// </summary>
    private static bool IsOpenCollection(Type type) =>
        type.IsGenericType && type.GetInterfaces()
            .Any(face => face.IsGenericType && face.GetGenericTypeDefinition() == typeof(ICollection<>));

    /// <summary>
    /// One assignable instance field is enough. Fields behind init properties are not readonly
    /// either, but are excused, since they are set only while the object is made.
    /// </summary>
    private static bool HasOpenFields(Type type) =>
        type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)
            .Any(field => !field.IsInitOnly
                && !(field.IsDefined(typeof(CompilerGeneratedAttribute)) && IsInit(type, field)));

    /// <summary>
    /// Splitting &lt;Name&gt;k__BackingField at the angle brackets gives an empty text, Name and
    /// the rest, so index 1 is the property. An init accessor is told from a plain setter by the
    /// IsExternalInit modifier on its return value.
    /// </summary>
    private static bool IsInit(Type type, FieldInfo field) =>
        type.GetProperty(field.Name.Split('<', '>')[1],
            BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic) is { } property
        && (property.SetMethod is not { } set || set.ReturnParameter.GetRequiredCustomModifiers()
            .Contains(typeof(IsExternalInit)));
}
