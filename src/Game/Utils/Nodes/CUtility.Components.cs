/*
 * Helpers for finding, adding, copying and destroying components, and for sorting by position.
 * Destruction ends in the Node overload, which checks that the node is alive, and both sorts share
 * Compare. The lookups accept a missing node and return null, except GetParentFirstComponent,
 * which needs a node.
 */
namespace LumoGame;

/// <summary>The match game's helpers, by subject.</summary>
public static partial class CUtility
{
    public static class Components
    {
        public static bool isApplicationPlaying => true;

        public static void Destroy(Node? go)
        {
            if (go.Alive()) go.Destroy();
        }

        /// <summary>
        /// Destroys the whole node the component sits on, not just the component.
        /// </summary>
        public static void Destroy<T>(T? component) where T : Component => Destroy(component.OrNone()?.Node);

        public static void DestoryCollectionMono<T>(ICollection<T> collect) where T : Component
        {
            foreach (var component in collect) Destroy(component);
            // Emptied only after the loop, since changing a collection while foreach walks it can
            // throw.
            collect.Clear();
        }

        public static T? AddComponent<T>(Node? iObject) where T : Component, new() => iObject.OrNone()?.GetOrAdd<T>();

        public static T? GetComponent<T>(Node? iObject) where T : class => iObject.OrNone()?.Get<T>();

        public static T? GetComponentInChildren<T>(Node? iObject) where T : class => iObject.OrNone()?.Find<T>();

        /// <summary>The nearest one above the node.</summary>
        public static T? GetParentFirstComponent<T>(Node root) where T : class => root.FindUp<T>(withSelf: false);

        /// <summary>A shown copy at the parent's origin, neither turned nor scaled.</summary>
        [return: NotNullIfNotNull(nameof(t))]
        public static T? Instantiate<T>(T? t, Node parent) where T : Component
        {
            if (t is null) return null;
            var node = t.Node.Copy(parent);
            // The copy brings the template's own place, angle and scale, so these are reset.
            node.LocalPosition = Vector2.Zero;
            node.LocalAngle = 0;
            node.Scale = 1;
            node.Active = true;
            return node.Get<T>()!;
        }

        /// <summary>By place in the world: axis 0 is x, 1 is y.</summary>
        public static void SortTransform<T>(List<T> collect, int axis, bool ascending) where T : Component =>
            collect.Sort((a, b) => Compare(a.Node.WorldPosition, b.Node.WorldPosition, axis, ascending));

        public static void SortVector3(List<Vector2> collect, int axis, bool ascending) =>
            collect.Sort((a, b) => Compare(a, b, axis, ascending));

        /// <summary>
        /// Descending swaps the operands: for x 1 and 3 it compares 3 with 1, gets a positive
        /// result and puts 3 first. Any other axis makes all items equal, and List.Sort then
        /// promises no order.
        /// </summary>
        private static int Compare(Vector2 a, Vector2 b, int axis, bool ascending) =>
            axis is not (0 or 1) ? 0 : ascending ? a[axis].CompareTo(b[axis]) : b[axis].CompareTo(a[axis]);
    }
}
