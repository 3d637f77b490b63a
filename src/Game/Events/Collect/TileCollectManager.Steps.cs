namespace LumoGame;

// The steps of a round, and their rewards.
public sealed partial class TileCollectManager
{
    public const float mainPageSpeed = 1.25f;

    private const string RewardKey = "TileColloctRecordRewardKEY", Source = "CollectProgress",
        TextCongratulations = "30049";

    private int maxCollect;

    public RewardLadder Ladder { get; private set; } = new([]);

    public int MaxStep => Ladder.Steps.Count;

    public int StepsDone => Ladder.Locate(Data.collectNum).Reached;

    /// <summary>The pieces that the round still takes.</summary>
    public int CanCollectNum() => maxCollect - Data.collectNum;

    /// <summary>Whether so many more pieces would complete the current step.</summary>
    public bool ShowCollectProgressContinue(int num) => CheckCanUpLevel(num) > 0;

    /// <summary>The steps that so many more pieces would complete.</summary>
    public int CheckCanUpLevel(int num) => Ladder.Locate(Data.collectNum + num).Reached - StepsDone;

    /// <summary>Adds a won level's pieces, and stores the rewards of the steps that they complete as owed.</summary>
    public void RecordWin(int pieces)
    {
        if (!IsCollectEnable || pieces < 1) return;
        foreach (var step in Ladder.Steps.Skip(StepsDone).Take(CheckCanUpLevel(pieces)))
            RewardItemGroup.RecordReward(RewardKey, [.. step.Rewards]);
        SetCount(Data.collectNum + pieces);
        if (!HasCollectAll) return;
        FirstOpen();
        NoteEnd();
    }

    /// <summary>Grants what is owed, and shows it. False if no popup has opened; nobody is called back then.</summary>
    public bool TryGetRecordReward(Action? closed = null)
    {
        if (RewardItemGroup.GetRecord(RewardKey) is not { list: { } rewards }) return false;
        RewardItemGroup.ClearReward(RewardKey);
        ItemManager.FilterRewards(rewards);
        var title = TextCongratulations.ToLocalizedString();
        return rewards.Count > 0 && UIManager.PopRewards(title, Source, rewards, closed) is not null;
    }

    /// <summary>Goes to a step, from 1, with so many pieces in it. Nothing is paid for the way there.</summary>
    public void GmSetInfo(int level, int num) => SetCount(Ladder.Steps.Take(level - 1).Sum(step => step.Need) + num);

    private void SetCount(int pieces) => record.Change(data =>
    {
        data.collectNum = Math.Clamp(pieces, 0, maxCollect);
        var (done, count, _) = Ladder.Locate(data.collectNum);
        data.step = done + 1;
        data.stepNum = count;
    });

    private void LoadExcelData()
    {
        var rows = GameEntry.DataTable.Rows<DRCollectReward>().Where(row => row.CollectType == Kind.Table);
        Ladder = new RewardLadder([.. rows.Select(StepOf)]);
        maxCollect = Ladder.Steps.Sum(step => step.Need);
    }

    private static LadderStep StepOf(DRCollectReward row) =>
        new(row.NeedFish, ItemManager.String2RewardList(row.Reward), RewardBoxes.SpriteOf(row.RewardIcon));
}
