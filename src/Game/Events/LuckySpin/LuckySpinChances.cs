using static LumoGame.LuckySpinPrizes;

namespace LumoGame;

/// <summary>What the wheels tell about themselves before anybody pays.</summary>
public static class LuckySpinChances
{
    private const string TextGreat = "1020503", TextLater = "1030502", TextPromise = "1030503", TextWon = "10499";

    private static LuckySpinManager Spin => LuckySpinManager.Instance;

    /// <summary>That each prize of the great wheel goes once, which one is the last, and what all spins cost.</summary>
    public static string GreatRule => TextGreat.ToLocalizedString(
        LastOfPro.AmountText(), Cells, LuckySpinManager.ProProducts.TotalPrice());

    /// <summary>
    /// What the next spin can bring, the likeliest first; or several that are paid at once, but for those that are
    /// promised.
    /// </summary>
    public static ChancesPage OfNormal()
    {
        var lots = Spin.SpinsAtOnce > 1 ? UsualLots : NormalLots(Spin.PlaySpinCount + 1);
        List<Lot<int>> likeliestFirst = [.. lots.OrderByDescending(static lot => lot.weight)];
        return new([.. likeliestFirst.Told().Select(static cell => Line(Normal(cell.Prize), cell.Chance))], Promise);
    }

    public static ChancesPage OfPro()
    {
        var won = Spin.SpinProInfo.has_gain_index;
        var chances = ProLots(won).Told().ToDictionary();
        var cells = Enumerable.Range(0, Cells).OrderBy(static cell => Pro(cell).rewardNum);
        return new([.. cells.Select(cell => Line(Pro(cell), Tell(cell)))], static () => GreatRule);

        string Tell(int cell) =>
            won.Contains(cell) ? TextWon.ToLocalizedString()
            : FirstProSpin(cell) > won.Count + 1 ? TextLater.ToLocalizedString(FirstProSpin(cell))
            : chances[cell];
    }

    private static string Promise()
    {
        if (PromiseAfter(Spin.PlaySpinCount) is not var (spin, prize)) return "";
        var (coins, left) = (prize.AmountText(), spin - Spin.PlaySpinCount);
        return TextPromise.ToLocalizedString(coins, left);
    }

    /// <summary>Tools have names; all else is told by its picture, as on the wheel.</summary>
    public static string NameOf(RewardItem prize) =>
        prize.IsCurrency() ? prize.AmountText()
        : GameEntry.DataTable.Row<DRBooster>(prize.rewardID) is { } tool
            ? $"{tool.Name.ToLocalizedString()} {prize.RewardString}"
        : prize.RewardString;

    private static ChanceLine Line(RewardItem prize, string chance) =>
        new(LuckySpinCell.PictureOf(prize)!, NameOf(prize), chance);
}
