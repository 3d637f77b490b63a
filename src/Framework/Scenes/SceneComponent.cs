namespace Framework;

/// <summary>How far a scene has loaded, from 0 to 1.</summary>
public sealed class SceneLoadUpdate : FrameworkEventArgs<SceneLoadUpdate>
{
    public string SceneAssetName { get; private set; } = "";

    public float Progress { get; private set; }

    public object? UserData { get; private set; }

    public static SceneLoadUpdate Create(string sceneAssetName, float progress, object? userData)
    {
        var args = ReferencePool.Acquire<SceneLoadUpdate>();
        args.SceneAssetName = sceneAssetName;
        args.Progress = progress;
        args.UserData = userData;
        return args;
    }

    public override void Clear()
    {
        SceneAssetName = "";
        Progress = 0;
        UserData = null;
    }
}

public sealed class SceneUnloaded : FrameworkEventArgs<SceneUnloaded>
{
    public string SceneAssetName { get; private set; } = "";

    public static SceneUnloaded Create(string sceneAssetName)
    {
        var args = ReferencePool.Acquire<SceneUnloaded>();
        args.SceneAssetName = sceneAssetName;
        return args;
    }

    public override void Clear() => SceneAssetName = "";
}

/// <summary>Loads and unloads scenes. A scene is an object template whose copy stands at the root.</summary>
public sealed class SceneComponent : FrameworkComponent
{
    private readonly Dictionary<string, Node> scenes = [];
    private readonly HashSet<string> loading = [];

    public string[] GetLoadedSceneAssetNames() => [.. scenes.Keys];

    /// <summary>The root object of a loaded scene.</summary>
    public Node? GetScene(string sceneAssetName) => scenes.GetValueOrDefault(sceneAssetName);

    /// <summary>
    /// Ends with <see cref="LoadSucceeded{T}"/> or <see cref="LoadFailed{T}"/> of this class, a frame later at the
    /// earliest.
    /// </summary>
    public void LoadScene(string sceneAssetName, int priority = 0, object? userData = null)
    {
        if (!loading.Add(sceneAssetName)) return;
        Of<ResourceComponent>()!.LoadAsset(sceneAssetName, typeof(Node), priority,
            new LoadCallbacks(Loaded, Failed), userData);
    }

    /// <summary>The scene is gone at once; <see cref="SceneUnloaded"/> tells it in the next frame.</summary>
    public void UnloadScene(string sceneAssetName)
    {
        if (!scenes.Remove(sceneAssetName, out var scene)) return;
        scene.Destroy();
        Of<EventComponent>()!.Fire(this, SceneUnloaded.Create(sceneAssetName));
    }

    private void Loaded(string sceneAssetName, object asset, float duration, object? userData)
    {
        var events = Of<EventComponent>()!;
        events.FireNow(this, SceneLoadUpdate.Create(sceneAssetName, 1, userData));
        loading.Remove(sceneAssetName);
        scenes[sceneAssetName] = Of<ResourceComponent>()!.Instantiate((Node)asset, null);
        events.FireNow(this, LoadSucceeded<SceneComponent>.Create(sceneAssetName, sceneAssetName, duration, userData));
    }

    private void Failed(string sceneAssetName, LoadStatus status, string errorMessage, object? userData)
    {
        loading.Remove(sceneAssetName);
        Of<EventComponent>()!.FireNow(this,
            LoadFailed<SceneComponent>.Create(sceneAssetName, sceneAssetName, errorMessage, userData));
    }
}
