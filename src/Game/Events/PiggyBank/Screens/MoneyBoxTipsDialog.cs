/*
 * Explains the bank in a dialog that can close by itself, over a panel with a sample pig. The
 * sample borrows the gains of the real bank, which is only read and never fed here.
 */
namespace LumoGame;

public sealed class MoneyBoxTipsDialog : PanelDialog<PiggyBankTipDlgPanel>
{
    private const float AutoCloseTime = 3;

    public sealed record Data(bool autoClose);

    protected override void OnOpen(object? userData)
    {
        base.OnOpen(userData);
        if (userData is Data { autoClose: true }) After(AutoCloseTime, AnimaClose);
    }
}

/// <summary>The bank's rules, under a sample pig that is fed until it is full.</summary>
public sealed class PiggyBankTipDlgPanel : DialogPanel
{
    private const int SampleWins = 4;

    public PiggyBankSuccessCell Sample = null!;

    public override void OnOpen(object? userData)
    {
        var bank = PiggyBankManager.Instance.Data;
        // With gains of 200 diamonds and 100 coins the targets are 800 and 400, so the pig goes
        // from 0 through .25, .5 and .75 to full.
        Feed(new PiggyBankData
        {
            levelGainDiamond = bank.levelGainDiamond,
            levelGainCoin = bank.levelGainCoin,
            targetDiamond = SampleWins * bank.levelGainDiamond,
            targetCoin = SampleWins * bank.levelGainCoin,
        });
    }

    /// <summary>
    /// Each animation's end feeds a bank one win richer; a full one gets no callback, which ends
    /// the chain.
    /// </summary>
    private void Feed(PiggyBankData sample) => Sample.StartAnim(sample, sample.full ? null : () => Feed(sample.Fed()));
}
