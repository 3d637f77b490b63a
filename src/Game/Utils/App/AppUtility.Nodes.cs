namespace LumoGame;

public static partial class AppUtility
{
    /// <summary>Lays out a node and those above it that are as high as their content.</summary>
    public static void RebuildLayoutForThisAndParent(this Node rectTransform)
    {
        for (var node = rectTransform; node is not null; node = node.Parent)
            if (node.Get<SizeFitter>() is { FitHeight: SizeRule.Preferred }) node.RebuildLayout();
    }

    /// <summary>The node on a path, where only active nodes count.</summary>
    public static Node? FindActive(this Node parent, string path) => parent.WalkActive(path, out _);

    /// <summary>The same for a component; says where the path broke.</summary>
    public static bool TryFindActive<T>(this Node parent, string path, out T? transform, out string result)
        where T : class
    {
        var found = parent.WalkActive(path, out var rest);
        transform = found as T ?? found?.Get<T>();
        result = found is null ? "Fail in path:" + rest : "success";
        return found is not null;
    }

    private static Node? WalkActive(this Node parent, string path, out string rest)
    {
        var names = path.Split('/');
        for (var i = 0; i < names.Length; i++)
        {
            if (parent.Children.FirstOrDefault(child => child.Active && child.Name == names[i]) is { } next)
            {
                parent = next;
                continue;
            }
            rest = string.Join('/', names[i..]);
            return null;
        }
        rest = "";
        return parent;
    }
}
