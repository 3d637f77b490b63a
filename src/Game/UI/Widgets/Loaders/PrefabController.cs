namespace LumoGame;

/// <summary>
/// A part of a page that is only made when it is first shown: the decoration of one theme among many.
/// </summary>
[StandsReady]
public sealed class PrefabController : ISettingGroup
{
    public enum LoadType { Resource, AssetBundle }

    public Node? targetParent;
    public string Path = "";
    public LoadType loadType;

    [RuntimeOnly] public Node? target;

    /// <summary>Makes it anew.</summary>
    public void LoadPrefab()
    {
        TryUnLoad();
        if (Template() is { } template) target = template.Copy(targetParent);
    }

    public void SetActive(bool active)
    {
        if (!target.Alive()) LoadPrefab();
        if (target.Alive()) target.Active = active;
    }

    public void TryUnLoad()
    {
        if (target.Alive()) target.Destroy();
        target = null;
    }

    public bool TryGetComponent<T>([NotNullWhen(true)] out T? component) where T : class
    {
        if (!target.Alive()) LoadPrefab();
        component = target.Alive() ? target.Get<T>() : null;
        return component is not null;
    }

    internal Node? Template() => loadType switch
    {
        LoadType.Resource => BuiltinResources.Load<Node>(Path),
        LoadType.AssetBundle => AssetUtility.LoadAssetSync<Node>(Path),
        _ => null,
    };
}

/// <summary>A page with parts that are made late, and can tell early whether all of them exist.</summary>
[StandsReady]
public interface IHasPrefabController
{
    void CheckPrefabControllers();

    static bool CheckPrefabController(PrefabController? controller)
    {
        if (controller is not null) return controller.Template().Alive();
        Log.Error("controller is null");
        return false;
    }

    static void CheckPrefabControllers(IReadOnlyList<PrefabController> controllers, string name)
    {
        for (var i = 0; i < controllers.Count; i++)
            if (!CheckPrefabController(controllers[i]))
                Log.Error($"{name} index {i} can not find {controllers[i].Path}");
    }
}
