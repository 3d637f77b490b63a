/*
 * Checks the table of things and yields a line for each fault, so that the catalog can build its
 * lookups without checks of its own. Faults first looks at each row by itself, then at each chain
 * as a whole, including the rewards of its top thing. It is an iterator: the work is done only as
 * far as the caller reads.
 */
namespace Merge;

/// <summary>What the table of things has to keep to before a board is shown.</summary>
internal static class MergeItemRules
{
    /// <summary>In a reward's place: it gives nothing.</summary>
    public const string NoReward = "-1.0";

    private static readonly MergeItemType[] Chains =
        [MergeItemType.A, MergeItemType.B, MergeItemType.C, MergeItemType.D];

    /// <summary>
    /// The rows with what is wrong in them. Where nothing is, every chain has one thing for each level from 1 on.
    /// </summary>
    public static IEnumerable<string> Faults(DataTable<DRBrioMergeItems> things)
    {
        foreach (var row in things)
        {
            if (MergeItemRuntimeData.Create(row) is null) yield return At(row, nameof(row.ItemType));
            // Negating the range, instead of testing for below 0 or above 1, refuses NaN as well.
            if (!(row.BubbleProbability is >= 0 and <= 1)) yield return At(row, nameof(row.BubbleProbability));
            // && binds before ||, so a negative price is wrong for any row, while a chance of a
            // bubble also demands chain A and a price above 0. A B row with chance 0.1 is refused
            // whatever its price.
            if (row.NeedCoin < 0 || row.BubbleProbability > 0
                && row is not { ItemType: (int)MergeItemType.A, NeedCoin: > 0 })
                yield return At(row, nameof(row.NeedCoin));
            if (!MergeExtraItemAmount.TryParse(row.ExtraItem, out var extras, out var error))
                yield return At(row, nameof(row.ExtraItem), error);
            // After a failed parse extras is empty, so the same column isn't reported twice. The
            // ids must exist because CreateMergeExtraItems throws on one it can't create.
            if (extras.Any(extra => things.Find(extra.ItemId) is null)) yield return At(row, nameof(row.ExtraItem));
            if (RewardFault(row.RecycleReward, isNeeded: false, mayHavePacks: true) is { } recycle)
                yield return At(row, nameof(row.RecycleReward), recycle);
            if (RewardFault(row.RecycleReward2, isNeeded: false, mayHavePacks: false) is { } twin)
                yield return At(row, nameof(row.RecycleReward2), twin);
        }
        foreach (var chain in Chains)
        {
            var rows = things.Where(row => row.ItemType == (int)chain).OrderBy(static row => row.Level).ToList();
            // Comparing with 1 to the row count catches gaps and doubles alike: levels 1, 2, 4 and
            // 1, 2, 2 both differ from 1, 2, 3.
            if (rows.Count == 0 || !rows.Select(static row => row.Level).SequenceEqual(Enumerable.Range(1, rows.Count)))
            {
                yield return $"{chain}: {nameof(DRBrioMergeItems.Level)}";
                // Skips the reward checks, since an empty chain has no last row to take, and goes
                // on with the next chain.
                continue;
            }
            // Click rewards are demanded of the top thing only; on lower levels they aren't
            // checked.
            var top = rows[^1];
            if (RewardFault(top.ClickReward, isNeeded: true, mayHavePacks: true) is { } click)
                yield return At(top, nameof(top.ClickReward), click);
            if (RewardFault(top.ClickReward2, isNeeded: true, mayHavePacks: false) is { } twin)
                yield return At(top, nameof(top.ClickReward2), twin);
        }
    }

    private static string? RewardFault(string text, bool isNeeded, bool mayHavePacks)
    {
        if (string.IsNullOrWhiteSpace(text)) return isNeeded ? ItemMessages.RewardMissing : null;
        // Only this exact text counts as no reward, and only where one may be missing; elsewhere
        // it goes to the parser.
        if (!isNeeded && text == NoReward) return null;
        // A text the parser can't read or whose numbers overflow becomes a fault like the others;
        // other exceptions pass through to the caller.
        try
        {
            var rewards = ItemManager.String2RewardList(text);
            if (rewards.Exists(static reward => reward.rewardID < 1 || reward.rewardNum < 1))
                return ItemMessages.RewardNotPositive;
            return !mayHavePacks && rewards.Exists(static reward => reward.IsPack())
                ? ItemMessages.RewardWithPacks
                : null;
        }
        catch (FormatException e)
        {
            return ItemMessages.RewardUnreadable(e);
        }
        catch (OverflowException e)
        {
            return ItemMessages.RewardTooLarge(e);
        }
    }

    private static string At(DRBrioMergeItems row, string column, string why = "") => $"{row.Id}: {column} {why}";
}
