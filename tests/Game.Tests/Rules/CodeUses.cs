/*
 * Finds the types that a type depends on, from its signatures and from the IL of its methods. Of
 * collects them through Named, which adds to the declared types what NamedIn reads from each
 * method body; Parts then takes arrays and generic types apart, and Owner replaces a nested type
 * by its outermost one. StandsReadyTests follows these results from type to type to learn what is
 * in use.
 */
using System.Reflection;
using System.Reflection.Emit;

namespace Game.Tests.Rules;

/// <summary>Which types a type uses, as the built program tells it; a nested one speaks for its owner.</summary>
internal static class CodeUses
{
    /// <summary>
    /// DeclaredOnly keeps inherited members out: they count as uses of the base type, which Named
    /// lists itself.
    /// </summary>
    private const BindingFlags Own = BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public
        | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <summary>
    /// Keyed by the signed 16-bit value, so the codes of two bytes have negative keys.
    /// </summary>
    private static readonly Dictionary<short, OpCode> Codes = typeof(OpCodes).GetFields()
        .Select(static field => (OpCode)field.GetValue(null)!).ToDictionary(static code => code.Value);

    public static Type Owner(Type type) => type.DeclaringType is { } outer ? Owner(outer) : type;

    /// <summary>
    /// Covers the members of this one type; a caller who wants the nested types too must pass them
    /// as well. The result may hold duplicates and the type itself.
    /// </summary>
    public static IEnumerable<Type> Of(Type type) => Named(type).SelectMany(Parts).Select(Owner);

    private static IEnumerable<Type?> Named(Type type) =>
    [
        type.BaseType,
        .. type.GetInterfaces(),
        .. type.GetFields(Own).Select(static field => field.FieldType),
        .. type.GetMethods(Own).Select(static method => method.ReturnType),
        .. from method in type.GetMembers(Own).OfType<MethodBase>()
           from named in method.GetParameters().Select(static value => value.ParameterType).Concat(NamedIn(method))
           select named,
    ];

    private static IEnumerable<Type?> NamedIn(MethodBase method) => Members(method).SelectMany(static member =>
        member switch
        {
            Type type => [type],
            // It finds the classes of a kind, so that nobody has to name them.
            MethodInfo { Name: nameof(PlugIns.Make), IsGenericMethod: true } find
                when find.DeclaringType == typeof(PlugIns) =>
                [typeof(PlugIns), .. Code.Types.Where(find.GetGenericArguments()[0].IsAssignableFrom)],
            MethodInfo { IsGenericMethod: true } call => [call.DeclaringType, .. call.GetGenericArguments()],
            _ => (IEnumerable<Type?>)[member.DeclaringType],
        });

    /// <summary>Without pointers and arrays, and with what a generic one is made for.</summary>
    private static IEnumerable<Type> Parts(Type? type) => type switch
    {
        null or { IsGenericParameter: true } => [],
        { HasElementType: true } => Parts(type.GetElementType()),
        { IsGenericType: true } => [type.GetGenericTypeDefinition(), .. type.GetGenericArguments().SelectMany(Parts)],
        _ => [type],
    };

    private static IEnumerable<MemberInfo> Members(MethodBase method)
    {
        // Abstract methods and those of interfaces without a default have no body, and so give
        // nothing.
        var code = method.GetMethodBody()?.GetILAsByteArray() ?? [];
        // A token inside generic code may refer to type parameters, which ResolveMember can
        // resolve only with these arguments.
        var ofType = method.DeclaringType!.GetGenericArguments();
        var ofMethod = method.IsGenericMethod ? method.GetGenericArguments() : null;
        for (var at = 0; at < code.Length;)
        {
            // The prefix byte FE announces a code of two bytes: FE 01 becomes the short FE01,
            // which is -511, the key of ceq.
            var step = Codes[code[at] == OpCodes.Prefix1.Value ? (short)(code[at] << 8 | code[at + 1]) : code[at]];
            at += step.Size;
            if (step.OperandType is OperandType.InlineField or OperandType.InlineMethod or OperandType.InlineTok
                or OperandType.InlineType)
                yield return method.Module.ResolveMember(BitConverter.ToInt32(code, at), ofType, ofMethod)!;
            // The operand must be skipped exactly, or its bytes would be read as instructions. A
            // switch holds a count and then four bytes a target: with three targets, 4 + 4 * 3 =
            // 16. Tokens, also those resolved above, fall under the default of 4.
            at += step.OperandType switch
            {
                OperandType.InlineNone => 0,
                OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar => 1,
                OperandType.InlineVar => 2,
                OperandType.InlineI8 or OperandType.InlineR => 8,
                OperandType.InlineSwitch => 4 + 4 * BitConverter.ToInt32(code, at),
                _ => 4,
            };
        }
    }
}
