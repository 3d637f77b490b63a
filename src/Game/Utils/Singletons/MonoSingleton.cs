namespace LumoGame;

/// <summary>A manager that is a component: one per game, on a node of its own that outlives every scene.</summary>
public abstract class MonoSingleton<T> : Component where T : Component, new()
{
    private static readonly PerGame<Node?> mInstanceGameObject = new();
    private static readonly PerGame<T?> mInstance = new();

    /// <summary>The manager, made on first use. It must not be asked for while it is being created.</summary>
    public static T Instance
    {
        get
        {
            if (mInstanceGameObject.Value.Alive()) return mInstance.Value!;
            DestoryInstance();
            return CreateInstance();
        }
    }

    public static T CreateInstance()
    {
        if (mInstance.Value is { IsDestroyed: false } known) return known;
        var holder = new Node(typeof(T).Name);
        mInstanceGameObject.Value = holder;
        return mInstance.Value = holder.Add<T>();
    }

    public static void DestoryInstance()
    {
        if (mInstance.Value.Alive()) mInstance.Value = null;
        if (mInstanceGameObject.Value is { IsDestroyed: false } holder) holder.Destroy();
    }
}
