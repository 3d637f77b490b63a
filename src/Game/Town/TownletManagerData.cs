/*
 * Records which looks the town and its buildings own, which are locked and which one is in use.
 * Found starts a record with one building per location row and leaves the town's own lists empty.
 * CompleteThemes then fills those lists, and it has to run before Unlock, which accepts nothing
 * but ids found in LockSkins.
 */
namespace LumoGame;

public sealed class TownletManagerData
{
    public int Version = 1;
    public List<TownletBuildingData> TownletBuildingDatas = [];

    /// <summary>The look of the whole town, a <see cref="DRTownTheme"/>.</summary>
    public int CurrentSkin;

    public List<int> UnlockSkins = [], LockSkins = [];

    public static TownletManagerData Found() =>
        new() { TownletBuildingDatas = [.. GameEntry.DataTable.Rows<DRTownLocation>().Select(TownletBuildingData.Of)] };

    public bool IsSound() => this is { TownletBuildingDatas.Count: > 0, UnlockSkins: not null, LockSkins: not null }
        && TownletBuildingDatas.TrueForAll(static building => building is { UnlockSkins: not null });

    /// <summary>Looks that an update has added appear as locked.</summary>
    public void CompleteThemes(int owned)
    {
        if (!UnlockSkins.Contains(owned)) UnlockSkins.Add(owned);
        var all = GameEntry.DataTable.Rows<DRTownTheme>().Select(static row => row.Id);
        // The brackets build the new ids into a list first, as the query reads LockSkins while
        // AddRange changes it. With rows 1, 2, 3, unlocked [1] and locked [2], 3 is added.
        LockSkins.AddRange([.. all.Except(UnlockSkins).Except(LockSkins)]);
    }

    public bool Unlock(int theme)
    {
        if (!LockSkins.Remove(theme)) return false;
        if (!UnlockSkins.Contains(theme)) UnlockSkins.Add(theme);
        return true;
    }
}

public sealed class TownletBuildingData
{
    public int Version = 1;

    /// <summary>Its <see cref="DRTownLocation"/>.</summary>
    public int Index;

    public bool IsShowUnlock;
    public int CurrentSkin;
    public List<int> UnlockSkins = [], LockSkins = [];

    public static TownletBuildingData Of(DRTownLocation row)
    {
        const int Free = (int)TownletBuildingThemeUnlockType.InitialUnlock;
        // UnlockType is read at the place of the skin in SkinGroup, so it must be at least as
        // long. Skins [11, 12] with the second free give [12] and CurrentSkin 12; with none free
        // CurrentSkin is 0.
        List<int> owned = [.. row.SkinGroup.Where((_, place) => row.UnlockType[place] == Free)];
        return new() { Index = row.Id, UnlockSkins = owned, CurrentSkin = owned.FirstOrDefault() };
    }
}
