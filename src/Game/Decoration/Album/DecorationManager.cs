/*
 * Holds the saved album and decides which volume is being collected. Init adds the volumes that
 * the record lacks and must run before a new record has a current volume; later, each newly
 * collected card leads back to RefreshCollectingVolumesState, which moves on when the volume is
 * full. The pack and red dot methods of this class work on the same record, so stars, packs and
 * volumes change together.
 */
namespace LumoGame;

/// <summary>The card album: its volumes, the stars that doubles give, and the packs that wait to be opened.</summary>
public sealed partial class DecorationManager : MonoSingleton<DecorationManager>
{
    public const string BLIND_BOX_DATA_KEY = "BLIND_BOX_DATA_KEY", Decoration_RedDot_Key = "Decoration_RedDot_Key";

    private const int VolumeSoundBase = 3032;

    /// <summary>From leaving a level until the hub's popups have begun.</summary>
    public static bool isExitFromLevel => TileEntryManager.Instance is { IsDialogCheckDone: false };

    /// <summary>The volume on which the album opens next; -1 for the one that is being collected.</summary>
    public int displayVolumeId = -1;

    private readonly Saved<DecorationData> record = new(BLIND_BOX_DATA_KEY, isSound: data => data.IsSound());

    public DecorationData Data => record.Value;

    public bool IsFirstOpen => Data.isFirstOpen;

    /// <summary>
    /// The setter changes the field only; callers must save afterwards.
    /// </summary>
    public bool changeVolume { get => Data._changeVolume; set => Data._changeVolume = value; }

    /// <summary>
    /// Can be called again: volumes already in the record are skipped by id, so their progress
    /// stays and only new table rows are appended. If the last volume was full and a new one
    /// arrives, the refresh moves on to it.
    /// </summary>
    public void Init()
    {
        var known = Data.Volumes.Select(volume => volume.volumeId).ToHashSet();
        var added = GameEntry.DataTable.Rows<DRCardVolume>().Where(row => !known.Contains(row.Id));
        Data.collectingVolumes.AddRange(added.Select(Volume.Of));
        RefreshCollectingVolumesState();
        Save();
        if (Data.isUnLock) TLog.Pack_unlocked();
    }

    public void Save() => record.Save();

    public bool IsDecorationUnLock() => Data.isUnLock;

    public void UnlockDecoration()
    {
        if (Data.isUnLock) return;
        record.Change(data => data.isUnLock = true);
        TLog.Pack_unlocked();
    }

    public void RefreshFirstOpen() => record.Change(data => data.isFirstOpen = false);

    /// <summary>
    /// Goes by the flag, not the place in the list; null until Init has marked a volume.
    /// </summary>
    public Volume? GetCollectingVolume() => Data.collectingVolumes.Find(volume => volume.isCollecting);

    public List<Card> GetCollectingVolumeCards() => GetCollectingVolume()?.GetVolumeAllCard() ?? [];

    public int GetCollectingVolumeCollectedCount() => GetCollectingVolume()?.CollectedCardCount ?? 0;

    public bool IsCollectedVolumesContainsVolume(int volumeId) =>
        Data.collectedVolumes.Exists(volume => volume.volumeId == volumeId);

    public bool TryGetVolumeById(int volumeId, [NotNullWhen(true)] out Volume? volume) =>
        (volume = Data.Volumes.FirstOrDefault(each => each.volumeId == volumeId)) is not null;

    public bool TryGetThemeById(int volumeId, int themeId, [NotNullWhen(true)] out Theme? theme) =>
        (theme = TryGetVolumeById(volumeId, out var volume)
            ? volume.themes.Find(each => each.themeId == themeId)
            : null) is not null;

    /// <summary>
    /// Looks through all looks a volume brings, not just its townletSkinId. On failure volumeId is
    /// -1.
    /// </summary>
    public bool TryGetVolumeIdByTownletSkinId(int skinId, out int volumeId) =>
        (volumeId = Data.Volumes.FirstOrDefault(volume => volume.TownletSkinIds.Contains(skinId))?.volumeId
            ?? -1) != -1;

    public void SetDecorationDisplayVolumeId(int skinId)
    {
        if (TryGetVolumeIdByTownletSkinId(skinId, out var volumeId)) displayVolumeId = volumeId;
    }

    public void AddStarsCount(int count) => record.Change(data => data.starsCount += count);

    /// <summary>
    /// Stops at 0, so a caller that sells something must compare the price first, as TryBuyPack
    /// does.
    /// </summary>
    public void ReduceStarsCount(int count) =>
        record.Change(data => data.starsCount = Math.Max(0, data.starsCount - count));

    /// <summary>
    /// Volume 1 plays sound 3033.
    /// </summary>
    public void PlayVolumeSound(int VolumeId) => GameEntry.Sound.PlaySound(VolumeSoundBase + VolumeId);

    public void Clear()
    {
        displayVolumeId = -1;
        record.Reset();
        redDots.Reset();
        // A reset record has no volumes, so they are added again before the red dot is drawn.
        Init();
        RefreshRedDot();
    }

    /// <summary>
    /// Moves on by at most one volume a call and leaves saving to the caller. With volumes 1, 2 and
    /// 3 waiting and 1 full, 1 goes to the collected list and 2 becomes current.
    /// </summary>
    private void RefreshCollectingVolumesState()
    {
        if (Data.collectingVolumes is not [var first, ..] collecting)
        {
            Log.Error("没有正在收集的系列");
            return;
        }
        if (first.HasCollectedCompleted)
        {
            // A full last volume is in both lists, so this check keeps later calls from adding it
            // twice.
            if (!IsCollectedVolumesContainsVolume(first.volumeId)) Data.collectedVolumes.Add(first);
            // The last volume stays current even when full, so packs still have cards to draw and
            // their doubles give stars.
            if (collecting.Count > 1)
            {
                collecting.RemoveAt(0);
                Data.collectedVolumes.ForEach(volume => volume.isCollecting = false);
                changeVolume = true;
            }
        }
        collecting[0].isCollecting = true;
    }
}
