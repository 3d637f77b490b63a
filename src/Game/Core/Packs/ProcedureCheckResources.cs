/*
 * Asks for the list of packs, keeps those that are newer than the device's, and chooses the next
 * procedure. The answer arrives in a callback that only fills m_UpdatableList and sets
 * m_CheckResourceCompleted; OnUpdate waits for that flag and then goes to
 * ProcedureUpdateResources, or to ProcedureInitResource when nothing is to be fetched.
 */
using GameNet;

namespace LumoGame;

/// <summary>
/// Asks the server for newer packs. Whatever goes wrong here, the game goes on with those that it has.
/// </summary>
public sealed class ProcedureCheckResources : ProcedureBase
{
    private const float RetryDelay = 2;

    private List<ResBundleInfo> m_UpdatableList = [];
    private bool m_CheckResourceCompleted;

    public bool EnableRemoteUpdate { get; set; } = ResourceConfig.EnableRemoteUpdate;

    public override void OnEnter(StateMachine owner)
    {
        base.OnEnter(owner);
        m_UpdatableList = [];
        // With remote updates off the check counts as done at once, and the first OnUpdate moves
        // on.
        m_CheckResourceCompleted = !EnableRemoteUpdate;
        if (EnableRemoteUpdate) RequestResourcesConfig();
    }

    public override void OnUpdate(StateMachine owner, float elapse, float realElapse)
    {
        base.OnUpdate(owner, elapse, realElapse);
        if (!m_CheckResourceCompleted) return;
        if (m_UpdatableList.Count == 0)
        {
            ChangeState<ProcedureInitResource>(owner);
            return;
        }
        // Must be stored before the change of state, since the next procedure reads the list as it
        // is entered.
        owner.SetData(Constant.ProcedureData.UpdatableList, m_UpdatableList);
        ChangeState<ProcedureUpdateResources>(owner);
    }

    private void RequestResourcesConfig() =>
        NetManager.Post<ResBundleListData>(ResBundleRequest.Path, new ResBundleRequest(), 0, RetryDelay)
        .Then(answer => CheckIfResourceNeedUpdate(answer.IsSucceed() ? answer.data : null))
        .Catch(_ => Complete());

    private void CheckIfResourceNeedUpdate(ResBundleListData? answer)
    {
        if (answer?.data is not { } packs)
        {
            Complete();
            return;
        }
        var usable = packs.OfType<ResBundleInfo>().Where(IsAcceptable).ToList();
        m_UpdatableList = ResBundleInfoManager.Instance.GetUpdatableList(usable);
        // The dialog comes only when no pack is waiting, and the flag is then set by its callback
        // instead of here.
        if (m_UpdatableList.Count == 0 && AppUtility.GetAppVersionCode() < answer.recommended_app_version)
            NewVersionDialog.Show(Complete);
        else Complete();
    }

    /// <summary>
    /// Sizes from 1 to 200 &lt;&lt; 20 = 209,715,200 bytes pass, both ends included. A pack that
    /// fails is logged and dropped alone; the others go on.
    /// </summary>
    private static bool IsAcceptable(ResBundleInfo pack)
    {
        var fault = !ResourceComponent.IsPackName(pack.Name) ? "that is no bare file name"
            : pack.resource_size is < 1 or > ResourceConfig.MostPackBytes ? $"it has {pack.resource_size} bytes"
            : null;
        if (fault is not null) Log.Warning($"The pack \"{pack.Name}\" is left out: {fault}.");
        return fault is null;
    }

    private void Complete() => m_CheckResourceCompleted = true;
}
