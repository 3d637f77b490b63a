/*
 * Copies components in two passes. First Pair records each copied node with its twin, and Add
 * makes a blank twin for each component; only then does Fill carry the settings over, because a
 * setting may refer to an object whose twin is made late. Each type has one recipe, shared by all
 * games in the process, which starts with reflection and later switches to a compiled delegate.
 * Both ways use One and Group to decide what a reference becomes.
 */
using System.Collections.Concurrent;
using System.Linq.Expressions;
using System.Reflection;

namespace Engine;

/// <summary>
/// One deep copy under way: knows the twin of every object that is copied, and points references at it.
/// </summary>
internal sealed class CopyWork
{
    private static readonly ConcurrentDictionary<Type, Recipe> Recipes = new();

    private readonly Dictionary<EngineObject, EngineObject> twins = new(ReferenceEqualityComparer.Instance);
    private readonly List<(Component From, Component To)> components = [];

    /// <summary>
    /// How to fill a twin. Compiling it would hold up a dialog's first opening, so only what is copied often is
    /// compiled, aside; until then each setting is carried over by hand.
    /// </summary>
    private sealed class Recipe(Type type)
    {
        private const int Often = 8;

        /// <summary>
        /// Written by a pool thread and read by whichever thread copies, hence volatile. Null means
        /// that the slow way is still in use.
        /// </summary>
        private volatile Action<object, object, CopyWork>? compiled;
        private int uses;

        public void Fill(object from, object to, CopyWork work)
        {
            // Games on several threads may count at once, so the count is atomic. Testing for
            // equality starts the compile at the eighth use and not again at the ninth. Nobody
            // waits for it, and if it throws, the slow way simply goes on.
            if (Interlocked.Increment(ref uses) == Often) Task.Run(() => compiled = Compile(type));
            if (compiled is { } fill) fill(from, to, work);
            else foreach (var setting in Setting.Of(type)) work.Carry(setting, from, to);
        }
    }

    public void Pair(Node from, Node to) => twins.Add(from, to);

    /// <summary>
    /// The twin is only held, not woken, so its created moment can't run before its settings are
    /// filled. The type needs a constructor without parameters.
    /// </summary>
    public void Add(Component from, Node owner)
    {
        var to = (Component)Activator.CreateInstance(from.GetType())!;
        owner.Hold(to);
        twins.Add(from, to);
        components.Add((from, to));
    }

    /// <summary>Carries the settings over, once every twin exists.</summary>
    public void Fill()
    {
        foreach (var (from, to) in components) RecipeOf(from.GetType()).Fill(from, to, this);
    }

    private static Recipe RecipeOf(Type type) => Recipes.GetOrAdd(type, static type => new Recipe(type));

    /// <summary>
    /// A destroyed object becomes null, a copied one becomes its twin, and one outside the copy
    /// stays shared by both sides.
    /// </summary>
    private T? One<T>(T? thing) where T : EngineObject
    {
        if (!thing.Alive()) return null;
        return twins.TryGetValue(thing, out var twin) ? (T)twin : thing;
    }

    /// <summary>
    /// Groups aren't kept among the twins: each reference gets a fresh copy, filled by the recipe
    /// of the group's own runtime type.
    /// </summary>
    private T? Group<T>(T? group) where T : class, ISettingGroup
    {
        if (group is null) return null;
        var copy = (T)Activator.CreateInstance(group.GetType())!;
        RecipeOf(group.GetType()).Fill(group, copy, this);
        return copy;
    }

    private void Carry(Setting setting, object from, object to)
    {
        var value = setting.Get(from);
        // Arrays and lists both arrive here and are packed anew, so the twin doesn't share the
        // collection. A null collection falls through to the other branch and stays null.
        if (setting.IsMany && value is IList items)
            value = setting.Pack([.. items.Cast<object?>().Select(item => Carry(setting.Kind, item))]);
        else value = Carry(setting.Kind, value);
        // For such settings the setter isn't called when the twin already holds an equal value.
        if (!setting.StaysWhenEqual || !Equals(value, setting.Get(to))) setting.Set(to, value);
    }

    private object? Carry(SettingKind kind, object? value) => kind switch
    {
        SettingKind.Object => One((EngineObject?)value),
        SettingKind.Group => Group((ISettingGroup?)value),
        _ => value,
    };

    private static bool Equal<T>(T a, T b) => EqualityComparer<T>.Default.Equals(a, b);

    /// <summary>
    /// Stands in the item lambda for plain values, so that a list of numbers still becomes a new
    /// list.
    /// </summary>
    private static T Same<T>(T value) => value;

    private static T[]? Array<T>(T[]? items, Func<T, T> copy) =>
        items is null ? null : System.Array.ConvertAll(items, item => copy(item));

    private static List<T>? List<T>(List<T>? items, Func<T, T> copy) => items?.ConvertAll(item => copy(item));

    /// <summary>
    /// Builds the counterpart of Carry for all settings of a type: cast both objects once, then
    /// assign member by member without boxing the values.
    /// </summary>
    private static Action<object, object, CopyWork> Compile(Type type)
    {
        var (from, to, work) = (Expression.Parameter(typeof(object)), Expression.Parameter(typeof(object)),
            Expression.Parameter(typeof(CopyWork)));
        var (source, target) = (Expression.Variable(type), Expression.Variable(type));
        List<Expression> steps = [Expression.Assign(source, Expression.Convert(from, type)),
            Expression.Assign(target, Expression.Convert(to, type))];
        foreach (var setting in Setting.Of(type))
        {
            var (value, place) = (Expression.MakeMemberAccess(source, setting.Member),
                Expression.MakeMemberAccess(target, setting.Member));
            Expression step = Expression.Assign(place, CarryOver(setting, value, work));
            if (setting.StaysWhenEqual)
                step = Expression.IfThenElse(Expression.Call(Method(nameof(Equal), setting.Type), value, place),
                    Expression.Empty(), step);
            steps.Add(step);
        }
        steps.Add(Expression.Empty());
        return Expression.Lambda<Action<object, object, CopyWork>>(Expression.Block([source, target], steps),
            from, to, work).Compile();
    }

    /// <summary>
    /// A List&lt;Node&gt; setting becomes List(value, entry =&gt; work.One(entry)); a single Node
    /// becomes work.One(value), and a single plain value is assigned as it is.
    /// </summary>
    private static Expression CarryOver(Setting setting, Expression value, Expression work)
    {
        var item = setting.ItemType;
        var way = setting.Kind switch
        {
            SettingKind.Object => nameof(One),
            SettingKind.Group => nameof(Group),
            _ => nameof(Same),
        };
        var one = Method(way, item);
        if (!setting.IsMany) return setting.Kind == SettingKind.Value ? value : Expression.Call(work, one, value);
        var entry = Expression.Parameter(item);
        // Same is static and takes no instance, while One and Group need the running copy for its
        // twins.
        var copy = Expression.Lambda(typeof(Func<,>).MakeGenericType(item, item),
            Expression.Call(one.IsStatic ? null : work, one, entry), entry);
        return Expression.Call(Method(setting.Type.IsArray ? nameof(Array) : nameof(List), item), value, copy);
    }

    /// <summary>
    /// Looks up by name alone, so Equal, Same, One, Group, Array and List must each keep a single
    /// overload here; a second one would make the lookup ambiguous.
    /// </summary>
    private static MethodInfo Method(string name, Type item) =>
        typeof(CopyWork).GetMethod(name,
            BindingFlags.Instance | BindingFlags.Static | BindingFlags.NonPublic)!.MakeGenericMethod(item);
}
