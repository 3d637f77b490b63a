/*
 * Keeps the town's saved data and the step of its guide. Init loads the save at the start, and
 * TryInit founds the data later if the town opens during play. Reads and changes go through Open,
 * which is null while the town is closed, so they then find nothing and change nothing. Most
 * changes save at once; the guide's step is kept apart, in the app's store.
 */
namespace LumoGame;

/// <summary>The town's houses and looks, and how far its guide has come. All is inert until the town is open.</summary>
public sealed class TownletManager : MonoSingleton<TownletManager>
{
    public const string SaveKey = "TownletManagerData_Save", TownletPlayerGuideKey = "TownletPlayerGuideKey";
    public const int UnlockLevel = 125, UnlockChapter = 15;
    public const int FirstGuideStep = 1, GuideOver = 5;

    private const string EnteredKey = "TownletEnter";
    private const int FirstTheme = 0;

    public static int Chapter => ProxyManager.userProxy.Model.ChapterID;

    /// <summary>
    /// Both are needed: level 125 with chapter 16 opens the town, while chapter 15 does not, as
    /// that chapter must be over.
    /// </summary>
    public bool IsEnable => PuzzleMatchManager.CurrentLevel >= UnlockLevel && Chapter > UnlockChapter;

    public TownletManagerData? Data { get; private set; }

    /// <summary>
    /// Data may be there while the town is closed, since Load reads a save in any case, so Data
    /// alone doesn't tell whether the town may be used.
    /// </summary>
    private TownletManagerData? Open => IsEnable ? Data : null;

    public static void EntnterTownlet()
    {
        App.Current.Store.SetInt(EnteredKey, 1);
        TLog.Townlet_Show();
    }

    public void Init()
    {
        Load();
        CheckSkinUnlock();
        Save();
    }

    public void TryInit()
    {
        // Does its work once. While the town is closed and has no save, Data stays null and
        // nothing is written, so a later call can still found it.
        if (Data is not null) return;
        Load();
        Open?.CompleteThemes(FirstTheme);
        Save();
    }

    public void Save()
    {
        if (Data is not null) GameEntry.Setting.KeepObject(SaveKey, Data);
    }

    /// <summary>Hands over the looks of album volumes that were filled before the town opened.</summary>
    public void CheckSkinUnlock()
    {
        // Doesn't save what it unlocks; Init does so right after it.
        if (Open is not { } data) return;
        data.CompleteThemes(FirstTheme);
        var album = DecorationManager.Instance;
        if (!album.IsDecorationUnLock()) return;
        foreach (var look in album.Data.collectedVolumes.SelectMany(static volume => volume.TownletSkinIds))
            data.Unlock(look);
    }

    public void UnlockTheme(int id)
    {
        // A closed town gives null, which is not true, so nothing is saved then or when Unlock
        // answers false.
        if (Open?.Unlock(id) == true) Save();
    }

    public bool TryGetBuildingData(int id, [NotNullWhen(true)] out TownletBuildingData? building) =>
        (building = Open?.TownletBuildingDatas.Find(each => each.Index == id)) is not null;

    /// <summary>The next house that has opened and was not presented yet.</summary>
    public bool TryGetUnLockBuildings(out int index) =>
        (index = Unpresented(static opens => opens >= 0 && opens < Chapter).DefaultIfEmpty(-1).First()) >= 0;

    /// <summary>
    /// Reaches further than the overload with a single index. In chapter 20 this one includes
    /// houses that open at 20 and those with a negative number, while the other takes 0 to 19.
    /// </summary>
    public bool TryGetUnLockBuildings(out List<int> indices) =>
        (indices = [.. Unpresented(static opens => opens <= Chapter)]).Count > 0;

    public void UnlockBuilding(int id) => Change(id, static building => building.IsShowUnlock = true);

    public void UseSkin(int id, int skinId) => Change(id, building => building.CurrentSkin = skinId);

    /// <summary>
    /// A look that is gained is also put on at once.
    /// </summary>
    public void GetSkin(int id, int skinId) => Change(id, building =>
    {
        building.UnlockSkins.Add(skinId);
        building.CurrentSkin = skinId;
    });

    /// <summary>
    /// The step to show next. The first question after the town has opened founds it and starts the guide.
    /// </summary>
    public bool TryGetNewPlayerGuide(out int step)
    {
        step = 0;
        if (!IsEnable) return false;
        TryInit();
        // The board is founded along with the town, but only if it has no data yet.
        if (TownletTaskManager.Instance.Data is null) TownletTaskManager.Instance.Check();
        if (!App.Current.Store.Has(TownletPlayerGuideKey)) ForeceSetNewPlayerGuide(FirstGuideStep);
        // The stored step is handed out even when the answer is false, so a finished guide gives 5
        // and a closed town 0.
        step = App.Current.Store.GetInt(TownletPlayerGuideKey);
        return step < GuideOver;
    }

    public void FinishNewPlayerGuide(int step)
    {
        // Counts on from the step passed in and not from the stored one, so callers must pass the
        // step they have shown. Finishing step 4 stores 5, which ends the guide. A guide that
        // never started is left alone.
        if (App.Current.Store.Has(TownletPlayerGuideKey)) ForeceSetNewPlayerGuide(step + 1);
    }

    public void ForeceSetNewPlayerGuide(int step) => App.Current.Store.SetInt(TownletPlayerGuideKey, step);

    /// <summary>
    /// New data is founded only if no save comes back and the town is open; otherwise Data is null,
    /// which TryInit reads as not founded yet.
    /// </summary>
    private void Load() =>
        Data = GameEntry.Setting.GetObject<TownletManagerData>(SaveKey, isSound: static data => data.IsSound())
            ?? (IsEnable ? TownletManagerData.Found() : null);

    /// <summary>
    /// Yields houses in the order of the saved list, which decides the one presented next. A house
    /// without a table row is left out.
    /// </summary>
    private IEnumerable<int> Unpresented(Func<int, bool> isOpen) =>
        from building in Open?.TownletBuildingDatas ?? []
        where !building.IsShowUnlock
        where GameEntry.DataTable.Row<DRTownLocation>(building.Index) is { } row && isOpen(row.UnlockEp)
        select building.Index;

    private void Change(int id, Action<TownletBuildingData> change)
    {
        // An unknown house or a closed town ends here, with no change and no save.
        if (!TryGetBuildingData(id, out var building)) return;
        change(building);
        Save();
    }
}
