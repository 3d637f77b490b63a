namespace LumoGame;

/// <summary>Decides for each pack whether the shipped or the downloaded copy counts.</summary>
public sealed class ProcedureInitResource : ProcedureBase
{
    private bool m_InitCompleted;

    public static bool CheckIfUseLocalVersion(string bundleName) =>
        ResBundleInfoManager.Instance.GetRemoteBundleVersion(bundleName)
            < ResourceConfig.Utils.GetLocalBundleVersion(bundleName);

    public override void OnEnter(StateMachine owner)
    {
        base.OnEnter(owner);
        m_InitCompleted = false;
        GameEntry.Resource.InitResources(PackNames(), CheckIfUseLocalVersion, ServiceSettings.File,
            () => m_InitCompleted = true);
    }

    public override void OnUpdate(StateMachine owner, float elapse, float realElapse)
    {
        base.OnUpdate(owner, elapse, realElapse);
        if (m_InitCompleted) ChangeState<ProcedurePreload>(owner);
    }

    /// <summary>
    /// A downloaded relation file names the packs, one a line; without one they are those that were shipped.
    /// </summary>
    private static IEnumerable<string> PackNames()
    {
        const string relation = ResourceConfig.AssetRelationListFileName;
        var file = Path.Combine(GameEntry.Resource.ReadWritePath, relation);
        var names = !CheckIfUseLocalVersion(relation) && File.Exists(file)
            ? File.ReadAllLines(file)
            : ResourceConfig.ReadOnlyBundleNames;
        return names.Where(name => name != relation);
    }
}
