/*
 * Keeps the list of downloaded packs in memory and, as JSON, in the preferences. The list is read
 * when the singleton is made; the check compares the server's packs with it, and UpdateData
 * changes it and saves it after each pack that is put in place.
 */
using System.Text.Json;

namespace LumoGame;

/// <summary>Remembers which packs this device has downloaded.</summary>
public sealed class ResBundleInfoManager : TSingleton<ResBundleInfoManager>
{
    public const string RES_BUNDLE_INFO = "RES_BUNDLE_INFO";

    public enum PackState { Current, Outdated, New }

    private ResBundleInfoManager() { }

    public List<ResBundleInfo> Data { get; } = Read();

    public List<ResBundleInfo> GetUpdatableList(List<ResBundleInfo> remote) =>
        remote.FindAll(info => CheckDataNeedUpdate(info) != PackState.Current);

    /// <summary>
    /// Packs are matched by id, and only a higher version counts: with version 3 here, 4 is
    /// Outdated, while 3 and 2 are Current. An id that is not in the list is New.
    /// </summary>
    public PackState CheckDataNeedUpdate(ResBundleInfo? info) =>
        info is null ? PackState.Current
        : Data.Find(own => own.resource_id == info.resource_id) is not { } known ? PackState.New
        : known.version < info.version ? PackState.Outdated
        : PackState.Current;

    /// <summary>The version of the downloaded copy; -1 without one.</summary>
    public int GetRemoteBundleVersion(string bundleName) => Data.Find(info => info.Name == bundleName)?.version ?? -1;

    public void UpdateData(ResBundleInfo info)
    {
        // Replaces the entry with the same id, so that a pack keeps a single entry and lookups
        // can't meet its old version.
        var place = Data.FindIndex(own => own.resource_id == info.resource_id);
        if (place < 0) Data.Add(info);
        else Data[place] = info;
        SaveData();
    }

    public void SaveData() => PrefsUtils.SetString(RES_BUNDLE_INFO, JsonHelper.ToJson(Data));

    // With a list that can't be read, every pack is simply fetched again.
    private static List<ResBundleInfo> Read()
    {
        try
        {
            return App.Current.Store.GetString(RES_BUNDLE_INFO) is { Length: > 0 } text
                ? JsonHelper.FromJson<ResBundleInfo>(text)
                : [];
        }
        catch (JsonException)
        {
            return [];
        }
    }
}
