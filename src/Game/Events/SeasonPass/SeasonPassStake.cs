/*
 * Adds the crowns at stake to a level's stakes, with their caption, and leaves the stakes alone
 * when a win would bring none.
 */
namespace LumoGame;

/// <summary>The crowns that a win would bring.</summary>
public sealed class SeasonPassStake : ILevelStake
{
    private const string TextCrowns = "30224";

    public void AddTo(LevelStakes stakes)
    {
        if (AmorelSeasonManager.Instance is not { CouldGetCrownOnLevelSuccess: true } pass) return;
        stakes.AddCell(StakeCell.Pass, "events/pass/crown", pass.GetCrownByLevel(stakes.Level).Times());
        stakes.Mention(StakeCell.Pass, TextCrowns);
    }
}
