using static LumoGame.PopularityRaceData;

namespace LumoGame;

/// <summary>A day of three races against four robots. It is off until the rotation loads and starts it.</summary>
public sealed partial class PopularityRaceManager : MonoSingleton<PopularityRaceManager>
{
    public const string SaveKey = "PopularityRaceData", Source = "PopularityRace";
    public const int Cups = 3;

    private const int LevelsBetweenReminders = 3;

    private Saved<PopularityRaceData>? saved;
    private int RemindPassLevel;

    /// <summary>The last race of this run of the game was lost.</summary>
    private bool PreIsFail;

    public PopularityRaceData? Data => saved?.Value;

    public bool IsEnable => Data is { StartTime: > 0 };

    public bool IsRacing => IsEnable && Record.IsRacing;

    public bool ToDayIsFinished => Data is { ToDayHasFinish: true };

    /// <summary>The races that can still be won today, the present one included.</summary>
    public int RacesLeft => Data is { ToDayHasFinish: false } data ? Stages + 1 - data.Stage : 0;

    public bool CanEnrol => IsEnable && !IsRacing && !ToDayIsFinished && !IsOverTime;

    /// <summary>The registration has been offered.</summary>
    public bool NeedShowGuide => Data is { HasRegister: true };

    /// <summary>The race is won, and its cup has not been paid.</summary>
    public bool CanClaim => IsEnd && !Record.HasGainReward && GetPlayerRank() < Cups;

    /// <summary>The invitation is due, because the day has begun or the game was started.</summary>
    public bool IsFirstStart { get; set; }

    /// <summary>The first level since then has not brought its reminder yet.</summary>
    public bool ThisLoginFirst { get; set; }

    public static bool IsOverTime => Rotation.SpecifyActivityIsOverTime(ActivityName.PopularityRace);

    private static GroupA Rotation => ActivityLoopManager.Instance.Rotation;

    private static long Now => TimeUtils.GetTimeStamp(true);

    private PopularityRaceData Record => saved!.Value;

    private DRRacing? Row => Data is null ? null : GameEntry.DataTable.Row<DRRacing>(Record.Stage);

    public static double SecondsLeft() =>
        Rotation.GetSpecifyActivityRemainingTime(ActivityName.PopularityRace).TotalSeconds;

    public void Init()
    {
        if (saved is not null) return;
        saved = new(SaveKey, isSound: IsSound);
        Record.Version = CurrentVersion;
        ThisLoginFirst = true;
        Save();
        EventManager.Instance.AddEventListener(Constant.Event.PaymentWhenSucceed, OnPaymentWhenSucceed);
    }

    public void DirectSave() => saved?.Save();

    public void Save()
    {
        DirectSave();
        EventManager.Instance.NotifyEvent(Constant.Event.PopularityRaceUpdate);
    }

    public void StartPopularityRace()
    {
        ClearDay();
        IsFirstStart = ThisLoginFirst = true;
        Record.StartTime = Now;
        Save();
    }

    public void EndPopularityRace()
    {
        ClearDay();
        Record.StartTime = 0;
        Record.OpenInNextDay = false;
        Record.NewActivityTips = false;
        Record.PassActivityCount++;
        Save();
    }

    /// <summary>The day has run out: unless the race is over, three robots arrive, and the player has lost.</summary>
    public void ForceEndPopularityRace()
    {
        if (IsEnd) return;
        foreach (var robot in Record.Robots.Take(Cups)) robot.PassLevels = GetStageNeedLevel();
        RecordWinLevels();
        Save();
    }

    /// <summary>Whether the player has joined the race of her stage.</summary>
    public bool Enrol()
    {
        if (!CanEnrol) return false;
        Record.Robots = LoadRobot();
        Record.IsRacing = true;
        Save();
        return true;
    }

    public void MatchSucceed(Action? closeAction)
    {
        if (!Enrol()) return;
        var data = new PopularityRacePanelData(PopularityRacePanelData.RaceStage.Init, closeAction);
        GameEntry.UI.OpenUIForm(UIFormType.PopularityRaceDialog, data, isEnQueue: false);
    }

    public void OpenDiaolg()
    {
        var stage = IsEnd ? PopularityRacePanelData.RaceStage.End : PopularityRacePanelData.RaceStage.Racing;
        if (!IsRacing) GameEntry.UI.OpenUIForm(UIFormType.PopularityRaceStartDialog);
        else GameEntry.UI.OpenUIForm(UIFormType.PopularityRaceDialog, new PopularityRacePanelData(stage));
    }

    public void LevelSucceed()
    {
        Record.PassLevels++;
        CheckRobotsPassLevelAfterSuccess();
        Save();
    }

    public int GetStageNeedLevel() => Row?.Goal ?? 0;

    public bool TryGetStage(out int Stage)
    {
        Stage = Data?.Stage ?? 1;
        return Data is not null;
    }

    /// <summary>Takes the result of a race that is over: on to the next stage, or once more through this one.</summary>
    public void NextStage()
    {
        if (!IsEnd) return;
        var won = GetPlayerRank() < Cups;
        ClearRace();
        RemindPassLevel = PuzzleMatchManager.PassLevel;
        if (Record.ConsecutiveFailCount >= 0) Record.ConsecutiveFailCount = won ? 0 : Record.ConsecutiveFailCount + 1;
        if (!won) PreIsFail = true;
        else if (Record.Stage < Stages)
        {
            Record.Stage++;
            PreIsFail = false;
        }
        else Record.ToDayHasFinish = true;
        Save();
    }

    public List<RewardItem> GetRewardList(int rank) =>
        rank switch { 0 => Row?.FristReward, 1 => Row?.SecondReward, 2 => Row?.ThirdReward, _ => null } is { } text
            ? ItemManager.String2RewardList(text)
            : [];

    /// <summary>Pays the cup that was won, once. <paramref name="shown"/> comes when its popup has closed.</summary>
    public bool ClaimReward(Action? shown = null)
    {
        if (!CanClaim) return false;
        var rewards = GetRewardList(GetPlayerRank());
        ItemManager.FilterRewards(rewards);
        SetGetRewardState(true);
        var news = EventNews.Achieved(Achievement.RaceCup);
        UIManager.PopRewards("", Source, rewards, shown + news);
        return true;
    }

    public void SetGetRewardState(bool hasGain)
    {
        Record.HasGainReward = hasGain;
        Save();
    }

    public void ShowGuide() => saved?.Change(static data => data.HasRegister = true);

    public void MarkNewTipsSeen() => saved?.Change(static data => data.NewActivityTips = true);

    /// <summary>Whether enough levels have gone by without a race; it then counts anew.</summary>
    public bool NeedRemind()
    {
        var passed = PuzzleMatchManager.PassLevel;
        if (IsRacing || passed - RemindPassLevel < LevelsBetweenReminders) return false;
        RemindPassLevel = passed;
        return true;
    }

    private void OnPaymentWhenSucceed(object?[]? args)
    {
        if (args is [PurchaseEventArgs purchase, ..]) saved!.Change(data => data.Cumulative += (float)purchase.Price);
    }

    private void ClearDay()
    {
        ClearRace();
        Record.Stage = 1;
        Record.Cumulative = 0;
        Record.ToDayHasFinish = false;
        Record.ConsecutiveFailCount = 0;
    }

    private void ClearRace()
    {
        ClaimReward();
        Record.IsRacing = false;
        Record.PassLevels = 0;
        Record.OldPassLevels = 0;
        Record.Robots = [];
        Record.FinishedIndex = NotFinished;
        Record.HasGainReward = false;
    }
}
