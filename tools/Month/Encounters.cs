namespace Tools;

/// <summary>The forms that she has met, and how many of them stood between her and the first level of a day.</summary>
internal sealed class Encounters
{
    private readonly Dictionary<UIFormType, int> met = [];
    private readonly List<UIFormType> fresh = [];
    private object? run;
    private int newest;
    private bool hasPlayed;

    /// <summary>What opened by itself today before the first level.</summary>
    public List<UIFormType> BeforeFirstLevel { get; } = [];

    public IEnumerable<UIFormType> NeverMet =>
        GameEntry.DataTable.Rows<DRUIForm>().Select(row => (UIFormType)row.Id).Where(form => !met.ContainsKey(form)).Order();

    public void BeginDay()
    {
        BeforeFirstLevel.Clear();
        hasPlayed = false;
    }

    /// <summary>The forms that are new to her since the last call.</summary>
    public List<UIFormType> TakeFresh()
    {
        List<UIFormType> taken = [.. fresh];
        fresh.Clear();
        return taken;
    }

    /// <param name="isVisit">She looks around by herself.</param>
    public void Look(App app, bool isVisit)
    {
        if (run != app) (run, newest) = (app, 0);
        hasPlayed |= TileEntryManager.InTileGame;
        var opened = GameEntry.UI.GetAllLoadedUIForms().Where(form => form.SerialId > newest).ToList();
        foreach (var form in opened)
        {
            var type = (UIFormType)form.m_UIType;
            newest = Math.Max(newest, form.SerialId);
            if (met.TryAdd(type, 0)) fresh.Add(type);
            met[type]++;
            if (!hasPlayed && !isVisit && form.Logic is BaseDialog and not (LevelGoalDialogV2 or TaskDialog or IHubPage)) BeforeFirstLevel.Add(type);
        }
    }
}
