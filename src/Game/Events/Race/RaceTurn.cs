namespace LumoGame;

/// <summary>The race's day in the rotation, with its invitations and results at home.</summary>
public sealed class RaceTurn : IRotatedEvent
{
    public string Name => ActivityName.PopularityRace;

    public bool IsEnable => Race.IsEnable;

    public bool CanEnd => !Race.IsRacing;

    private static PopularityRaceManager Race => PopularityRaceManager.Instance;

    public void Load(bool atAppStart)
    {
        if (Race.Data is not null) return;
        Race.Init();
        Race.ThisLoginFirst = atAppStart;
    }

    public bool Migrate()
    {
        if (Race.Data is not { Version: 1 } old) return false;
        old.Version = PopularityRaceData.CurrentVersion;
        Race.DirectSave();
        return true;
    }

    public void Start() => Race.StartPopularityRace();

    public void End() => Race.EndPopularityRace();

    public void ShowDialogs(GroupA rotation)
    {
        if (Race is { IsRacing: true, HasShowOverTime: false } && PopularityRaceManager.IsOverTime)
        {
            DebugLogUtils.Log("[ActivityLoopGroup][GroupA]：竞速赛活动超时");
            if (!Race.IsEnd) Race.ForceEndPopularityRace();
            Race.OpenDiaolg(() => rotation.ActivityOver(Name));
        }
        else if (Race.CanEnrol && TakeInvitation()) Race.OpenDiaolg();
        else if (Race.IsEnd && Race.GetPlayerRank() < PopularityRaceManager.Cups) Race.OpenDiaolg();
        else Race.NextStage();
    }

    private static bool TakeInvitation()
    {
        if (Race.IsFirstStart)
        {
            Race.IsFirstStart = false;
            return true;
        }
        if (!UIManager.TryGetMainPageUI(out var hub) || !hub.FromCandyGameScene()) return false;
        if (!Race.ThisLoginFirst) return Race.NeedRemind();
        Race.ThisLoginFirst = false;
        return true;
    }
}
