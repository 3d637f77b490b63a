/*
 * Shows a bank as it stands, then lets one win's gain drop in. The data itself stays unchanged:
 * Swallow takes the new share from a copy made by Fed, and the caller decides in endAction what
 * comes next.
 */
namespace LumoGame;

/// <summary>One win's gain drops into a pig.</summary>
public sealed class PiggyBankSuccessCell : Component
{
    public PiggyFigure Pig = null!;
    public PiggySavings Savings = null!;

    public void StartAnim(PiggyBankData data, Action? endAction)
    {
        Savings.Show(data);
        Pig.Fill(data.Share());
        Pig.Rest();
        // A full bank takes no more, so the end is reported at once.
        if (data.full) endAction?.Invoke();
        else Savings.Feed(data, Swallow).OwnedBy(this, endWithHiding: true).OnComplete(() => endAction?.Invoke());

        void Swallow()
        {
            Pig.Fill(data.Fed().Share());
            Pig.Gulp();
        }
    }
}
