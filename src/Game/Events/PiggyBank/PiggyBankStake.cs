/*
 * Adds the bank's cell and text to the stakes of a level, from level 16 on and only while the bank
 * is open and not full. The cell reads the gains when it is updated.
 */
namespace LumoGame;

/// <summary>The savings that a win would add.</summary>
public sealed class PiggyBankStake : ILevelStake
{
    private const string TextSavings = "30218";
    private const int FirstLevel = 16;

    public void AddTo(LevelStakes stakes)
    {
        if (stakes.Level < FirstLevel || !PiggyBankLevels.WantsSavings) return;
        stakes.AddCell<PiggyBankContinueCell>(StakeCell.PiggyBank, "piggy/Stake",
            cell => cell.UpdateUI(PiggyBankManager.Instance.Data));
        stakes.Mention(StakeCell.PiggyBank, TextSavings);
    }
}
