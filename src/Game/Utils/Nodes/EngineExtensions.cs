namespace LumoGame;

/// <summary>Short ways to a node's parts and places.</summary>
[StandsReady]
public static class EngineExtensions
{
    /// <summary>A copy at the same place under the parent that the source has under its own.</summary>
    public static Node InstantiateAsChild(this Node parent, Node source) => source.Copy(parent);

    public static T InstantiateAsChild<T>(this Node parent, T source) where T : Component =>
        source.Node.Copy(parent).Get<T>()!;

    public static void DestroyAllChildren(this Node trans) => trans.DestroyChildren();

    public static void DestroyAllChildrenImmediate(this Node trans) => trans.DestroyChildren();

    public static void SetPositionX(this Node trans, float value) =>
        trans.WorldPosition = trans.WorldPosition with { X = value };

    public static void SetPositionY(this Node trans, float value) =>
        trans.WorldPosition = trans.WorldPosition with { Y = value };

    public static void SetLocalPositionX(this Node trans, float value) =>
        trans.LocalPosition = trans.LocalPosition with { X = value };

    public static void SetLocalPositionY(this Node trans, float value) =>
        trans.LocalPosition = trans.LocalPosition with { Y = value };

    public static void AddLocalPositionX(this Node trans, float value) => trans.LocalPosition += new Vector2(value, 0);

    public static void AddLocalPositionY(this Node trans, float value) => trans.LocalPosition += new Vector2(0, value);

    public static void SetLocalScaleX(this Node trans, float value) =>
        trans.LocalScale = trans.LocalScale with { X = value };

    public static void SetLocalScaleY(this Node trans, float value) =>
        trans.LocalScale = trans.LocalScale with { Y = value };

    public static void SetParentActive(this Node trans, bool value) => trans.Parent!.Active = value;

    public static void SetParentActive(this Component component, bool value) => component.Node.SetParentActive(value);

    /// <summary>The node itself or the first one under it that has the name, hidden ones too.</summary>
    public static Node? FindInChildren(this Node obj, string name) =>
        obj.Tree().FirstOrDefault(node => node.Name == name);

    public static float TickTowards(this float val, float target, float perSecond) =>
        val.TickTowards(target, perSecond, perSecond);

    /// <summary>Goes towards the target by one frame's share, never past it.</summary>
    public static float TickTowards(this float val, float target, float perSecondUp, float perSecondDown) =>
        val < target ? MathF.Min(target, val + MathF.Abs(perSecondUp) * App.Current.Clock.Delta)
        : val > target ? MathF.Max(target, val - MathF.Abs(perSecondDown) * App.Current.Clock.Delta)
        : val;

    /// <summary>Seconds since 1970 as the date reads, without a zone.</summary>
    public static uint UnixTimestamp(this DateTime dateTime) => (uint)(dateTime - DateTime.UnixEpoch).TotalSeconds;

    /// <summary>A new list with the same items.</summary>
    public static List<T> Copy<T>(this List<T> list) => [.. list];

    public static T? Find<T>(this T[] array, Predicate<T> pred) => Array.Find(array, pred);

    public static T[] FindAll<T>(this T[] array, Predicate<T> pred) => Array.FindAll(array, pred);

    public static List<int> FindIndexes<T>(this IReadOnlyList<T> list, Predicate<T> pred) =>
        [.. Enumerable.Range(0, list.Count).Where(i => pred(list[i]))];

    /// <summary>Where that very object stands, or -1.</summary>
    public static int IndexOf<T>(this T[] array, T obj) where T : class =>
        Array.FindIndex(array, item => ReferenceEquals(item, obj));
}
