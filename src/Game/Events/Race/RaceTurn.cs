/*
 * Lets the rotation in GroupA drive PopularityRaceManager. When the time is up during a race,
 * GroupA calls Close and keeps the turn until CanEndActivity is true; only then does End follow. A
 * race left running by Close, because a level is being played, therefore holds the turn.
 */
namespace LumoGame;

/// <summary>The race's day in the rotation, with its invitations and results at home.</summary>
public sealed class RaceTurn : IRotatedEvent
{
    public string Name => ActivityName.PopularityRace;

    public bool IsEnable => Race.IsEnable;

    public bool CanEndActivity => !Race.IsRacing;

    private static PopularityRaceManager Race => PopularityRaceManager.Instance;

    public void Load() => Race.Init();

    public void Start() => Race.StartPopularityRace();

    public void Close()
    {
        // The level that she is playing may still bring her to the goal.
        if (!TileEntryManager.InTileGame) Race.ForceEndPopularityRace();
    }

    public void End() => Race.EndPopularityRace();

    public void ShowDialogs()
    {
        // CanEnrol is asked first because TakeInvitation uses up its flags. A declined invitation
        // falls through to the branches below.
        if (Race.CanEnrol && TakeInvitation()) Race.OpenDiaolg();
        else if (Race.IsEnd && Race.GetPlayerRank() < PopularityRaceManager.Cups) Race.OpenDiaolg();
        else Race.NextStage();
    }

    public void ShowResult()
    {
        DebugLogUtils.Log("[ActivityLoopGroup][GroupA]：竞速赛活动超时");
        Race.ForceEndPopularityRace();
        Race.OpenDiaolg();
    }

    /// <summary>
    /// Asking clears the flag that allowed it, so each flag grants one invitation until it is set
    /// again. After that NeedRemind decides.
    /// </summary>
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
