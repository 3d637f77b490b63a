namespace LumoGame;

/// <summary>What the analytics hear of the mall, each thing once.</summary>
public sealed class MallReports(DodOvavManager mall) : MallTopic(mall)
{
    private const string OpenedKey = "DodOvav.Analytics.Opened";

    /// <summary>
    /// Kept apart from the record, since every event carries it, also those sent before the record is loaded.
    /// </summary>
    public static bool WasOpened
    {
        get
        {
            var store = App.Current.Store;
            if (!store.Has(OpenedKey))
                WasOpened = store.Has(DodOvavManager.SaveKey)
                    && GameEntry.Setting.GetObject<DodOvavData>(DodOvavManager.SaveKey) is { GuideStep: > 0 };
            return store.GetInt(OpenedKey) > 0;
        }
        private set => App.Current.Store.SetInt(OpenedKey, value ? 1 : 0);
    }

    public override bool Ensure()
    {
        if (Data.GuideStep > 0) WasOpened = true;
        return false;
    }

    public void TryReportDodOvavOpened()
    {
        if (WasOpened) return;
        WasOpened = true;
        TLog.dodovav_open();
    }

    public bool TellGuideStep(int stepId) => Once(Data.ReportedGuideStepIds, stepId, TLog.dodovav_guide_step);

    public bool TellFloorStarted(DRDodOvavFloor? floor) =>
        Once(Data.ReportedFloorStartIds, floor?.Id ?? 0, TLog.dodovav_floor_start);

    public bool TellFloorCompleted(DRDodOvavFloor? floor) =>
        Once(Data.ReportedFloorCompleteIds, floor?.Id ?? 0, TLog.dodovav_floor_complete);

    /// <summary>Once a day, for players who have been in the mall.</summary>
    public bool TellActiveDay(int floorId)
    {
        var today = TimeUtils.DayNumber(TimeUtils.Now);
        if (floorId < 1 || Data.ReportedActiveDateKey >= today || !WasOpened) return false;
        Data.ReportedActiveDateKey = today;
        Mall.Save();
        TLog.dodovav_active_daily(floorId);
        return true;
    }

    private bool Once(List<int> told, int id, Action<int> tell)
    {
        if (!Note(told, id)) return false;
        Mall.Save();
        tell(id);
        return true;
    }
}
