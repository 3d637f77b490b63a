namespace LumoGame;

/// <summary>Sits on every object that the pools hand out.</summary>
public abstract class PoolPrefabBase : Component
{
    public int AssetId;
    public int PoolCount = 1;

    public virtual void OnInit(PrefabPoolManager ppm) { }

    public virtual void OnSpawn(PrefabPoolManager ppm) { }

    public virtual void OnDeSpawn(PrefabPoolManager ppm) { }
}

/// <summary>An object that is shown while it is handed out.</summary>
public abstract class ActivatablePoolPrefabBase : PoolPrefabBase
{
    public override void OnInit(PrefabPoolManager ppm) => Node.Active = false;

    public override void OnSpawn(PrefabPoolManager ppm) => Node.Active = true;

    public override void OnDeSpawn(PrefabPoolManager ppm) => Node.Active = false;
}
