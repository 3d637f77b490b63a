/*
 * Finds a player's group in an experiment from the rows of DRABExp, gathered by their Div.
 * ExpSection gathers them at first use, and GetABExpGroupType then takes the first answer it
 * finds: a group forced in the store, a group fixed by the first row, Ref when RealExp is 0, or
 * else the row whose conditions match. Most experiments here only hand their div to that method,
 * while PageSwitchExp and DirSystemShowStepByStep read the store directly.
 */
namespace LumoGame;

/// <summary>The groups of one experiment of the table.</summary>
public sealed class ExpSectionModel
{
    public List<DRABExp> Groups = [];
    public bool HasTrigger;
}

/// <summary>The older experiments that the table "ABExp" decides; the console can force a group.</summary>
public sealed partial class ABTestManager : TSingleton<ABTestManager>
{
    public const string ForcedGroupPrefix = "ABExperienceForceEnterKeyPre_";

    public const string
        is_storyline2_task_exp_group = "is_storyline2_task_exp_group",
        is_storyline1_task_exp_v5 = "is_storyline1_task_exp_v5",
        is_storyline3_task_exp_v1 = "is_storyline3_task_exp_v1",
        CollectActivityRewardGoodsExpDiv = "div_collect_activity_goods_0326_v233";

    private const string NoCondition = "-1.0", StepByStepKey = "DirSystemShowStepByStep";
    private const int DecidedAtRunTime = -1;

    public bool gameSceneStart;

    private ABTestManager() { }

    /// <summary>
    /// Built at the first read and then kept, so the data table has to be loaded by then, and rows
    /// that change later are not seen.
    /// </summary>
    public Dictionary<string, ExpSectionModel> ExpSection => field ??= GetABExpDic();

    public ExpGroup MergeGetStepDialog0628 => GetABExpGroupType("div_merge_get_step_0628");

    public ExpGroup StoryCostExp => GetABExpGroupType("div_story_cost_0530");

    public ExpGroup StoryLine1BgCamera => GetABExpGroupType("div_story_line_1108");

    public ExpGroup AdCrashOptimizationExp => GetABExpGroupType("div_adcrash_optimization_0110");

    public ExpGroup PurchaseOptimizationExp => GetABExpGroupType("div_purchase_optimization_0110");

    /// <summary>
    /// Skips both the table and the forced groups: it is whatever number the store holds, or None
    /// without one.
    /// </summary>
    public ExpGroup PageSwitchExp => (ExpGroup)Store.GetInt("div_pageswitch_1103", (int)ExpGroup.None);

    public bool DirSystemShowStepByStep
    {
        get
        {
            // Reading has a side effect: a missing or negative value is stored as 0, so the answer
            // is false until a positive number is saved.
            if (Store.GetInt(StepByStepKey, -1) < 0) Store.SetInt(StepByStepKey, 0);
            return Store.GetInt(StepByStepKey) > 0;
        }
    }

    private static Store Store => App.Current.Store;

    public ExpGroup LevelModeForTest() => GetABExpGroupType("level_mode_for_test");

    public ExpGroup NetUrlForTest() => GetABExpGroupType("net_url_for_test");

    public ExpGroup CollectActivityRewardGoodsExp() => GetABExpGroupType(CollectActivityRewardGoodsExpDiv);

    /// <summary>Marks where a player meets an experiment; the table's experiments count nobody.</summary>
    public void TriggerExp(string div) { }

    /// <summary>
    /// Grouping keeps the table's order within a div, which GetABExpGroupType relies on when it
    /// takes the first row and the last match. A group has at least one row, so Groups[0] exists.
    /// </summary>
    public static Dictionary<string, ExpSectionModel> GetABExpDic() => GameEntry.DataTable.Rows<DRABExp>()
        .GroupBy(static row => row.Div)
        .ToDictionary(static rows => rows.Key, static rows => new ExpSectionModel { Groups = [.. rows] });

    public ExpGroup GetABExpGroupType(string divID)
    {
        if (!ExpSection.TryGetValue(divID, out var section))
        {
            Log.Error("实验未配置");
            return ExpGroup.Ref;
        }
        var first = section.Groups[0];
        if (Store.Has(ForcedGroupPrefix + divID)) return (ExpGroup)Store.GetInt(ForcedGroupPrefix + divID);
        // Any number but -1 settles the group for everybody: 2 gives Exp_2, and the conditions are
        // not looked at.
        if (first.OffLineAndroid != DecidedAtRunTime) return (ExpGroup)first.OffLineAndroid;
        if (first.RealExp == 0) return ExpGroup.Ref;
        section.HasTrigger = true;
        // For every player each condition has the value 0.
        var wanted = Conditions(first).Select(static text => text == NoCondition ? text : text.Split('=')[0] + "=0");
        // If the first row has "level=5" and three times "-1.0", the wanted texts are "level=0"
        // and three times "-1.0". A row must equal all four in order; the last such row wins, and
        // without one the result is 0, which is Ref.
        return (ExpGroup)(section.Groups.LastOrDefault(row => Conditions(row).SequenceEqual(wanted))?.ExpGroup ?? 0);
    }

    private static string[] Conditions(DRABExp row) => [row.DivValue1, row.DivValue2, row.DivValue3, row.DivValue4];
}
