/*
 * Fetches the packs that the check left in the owner's data, each into a temporary file.
 * OnDownload checks every finished file for length and signature and counts it; when the count
 * reaches that of the list, SwapIn moves the files into place and records their versions. A
 * failure stops the round and lets the player start another or go on. Each way out sets
 * m_Completed, on which OnUpdate returns to ProcedureInitResource.
 */
namespace LumoGame;

/// <summary>Downloads packs beside the old ones, and swaps them in when all have arrived whole.</summary>
public sealed class ProcedureUpdateResources : ProcedureBase
{
    /// <summary>Bytes received, by the pack's id.</summary>
    private readonly Dictionary<int, long> DownLoadProgressDic = [];

    /// <summary>
    /// Packs that have arrived and passed both checks. It outlives a failed round, so a new one
    /// asks only for the rest.
    /// </summary>
    private readonly List<ResBundleInfo> downloadSucceedBundleInfos = [];
    private List<ResBundleInfo> bundleInfoList = [];
    private DownloadBundleUI view = null!;
    private bool m_Completed;

    public static string GetTempDownloadPath(string path) => path + ".1";

    public override void OnEnter(StateMachine owner)
    {
        base.OnEnter(owner);
        bundleInfoList = owner.GetData<List<ResBundleInfo>>(Constant.ProcedureData.UpdatableList) ?? [];
        owner.RemoveData(Constant.ProcedureData.UpdatableList);
        downloadSucceedBundleInfos.Clear();
        DownLoadProgressDic.Clear();
        m_Completed = false;
        GameEntry.Event.Subscribe(DownloadEvent.EventId, OnDownload);
        view = DownloadBundleUI.Show();
        StartDownloadResources();
    }

    public override void OnUpdate(StateMachine owner, float elapse, float realElapse)
    {
        base.OnUpdate(owner, elapse, realElapse);
        if (m_Completed) ChangeState<ProcedureInitResource>(owner);
    }

    public override void OnLeave(StateMachine owner, bool isShutdown)
    {
        base.OnLeave(owner, isShutdown);
        if (isShutdown) return;
        GameEntry.Event.Unsubscribe(DownloadEvent.EventId, OnDownload);
        view.Hide();
    }

    /// <summary>One round, the first pack first; what an earlier round has brought is kept.</summary>
    private void StartDownloadResources()
    {
        // ResBundleInfo is a record, so Except compares by content and not by reference.
        var missing = bundleInfoList.Except(downloadSucceedBundleInfos).ToList();
        foreach (var (i, pack) in missing.Index())
        {
            ShowProgress(pack, 0);
            // The priority falls along the list: three missing packs get 3, 2 and 1.
            GameEntry.Download.AddDownload(GetTempDownloadPath(pack.DownloadPath), pack.resource_url,
                missing.Count - i, pack, pack.resource_size);
        }
        // With nothing to fetch no download event would come, so the step has to be ended here.
        if (missing.Count == 0) SwapIn();
    }

    private void OnDownload(object? sender, FrameworkEventArgs e)
    {
        if (e is not DownloadEvent { UserData: ResBundleInfo pack } download) return;
        if (download.Stage == DownloadStage.Updated) ShowProgress(pack, download.Length);
        else if (download.Stage == DownloadStage.Failed) Fail(pack, download.ErrorMessage);
        else if (download.Length != pack.resource_size)
            Fail(pack, $"It has {download.Length} bytes instead of {pack.resource_size}.");
        else if (!PackSignature.Fits(pack, download.DownloadPath)) Fail(pack, "Its signature does not fit.");
        else
        {
            downloadSucceedBundleInfos.Add(pack);
            if (downloadSucceedBundleInfos.Count == bundleInfoList.Count) SwapIn();
        }
    }

    private void ShowProgress(ResBundleInfo pack, long bytes)
    {
        // Sets the count instead of adding to it, so the 0 at the start of a round wipes out a
        // broken attempt. With packs of 300 and 100 bytes, of which 150 and 50 are here, the bar
        // shows 200 / 400 = 0.5.
        DownLoadProgressDic[pack.resource_id] = bytes;
        view.UpdateProgress((float)DownLoadProgressDic.Values.Sum()
            / Math.Max(1, bundleInfoList.Sum(info => info.resource_size)));
    }

    private void SwapIn()
    {
        foreach (var pack in downloadSucceedBundleInfos)
        {
            try
            {
                File.Move(GetTempDownloadPath(pack.DownloadPath), pack.DownloadPath, overwrite: true);
                // Only after the move: if that throws, the new version is not recorded.
                ResBundleInfoManager.Instance.UpdateData(pack);
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                // It stays outdated, so the next start fetches it again.
                Log.Error($"The pack \"{pack.Name}\" can't be put in place: {e.Message}");
            }
        }
        m_Completed = true;
    }

    private void Fail(ResBundleInfo pack, string error)
    {
        Log.Warning($"The pack \"{pack.Name}\" did not arrive: {error}");
        // Clears the queue before the choice is offered, since another round adds every missing
        // pack again.
        GameEntry.Download.RemoveAllDownloads();
        // Going on skips SwapIn, so even the packs that did arrive stay in their temporary files.
        NetworkErrorUI.Show(again: StartDownloadResources, goOn: () => m_Completed = true);
    }
}
