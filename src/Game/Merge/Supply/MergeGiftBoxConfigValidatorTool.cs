/*
 * Checks a gift box table in one pass and returns the faults as issues; an empty list means that
 * none was found. Validate goes through the stages in order, taking range faults before item
 * faults, and finally checks that the last stage has no upper limit. Together the range rules make
 * the stages cover each count of opened boxes from 0 on exactly once. MergeGiftBoxUseCase refuses
 * a table with even a single issue.
 */
namespace Merge;

/// <param name="SegmentIndex">The stage from 0 on, or -1 for the whole table.</param>
public sealed record MergeGiftBoxConfigValidationIssueTool(int SegmentIndex, string Message);

/// <summary>Everything that is wrong in a table of gift boxes.</summary>
public static class MergeGiftBoxConfigValidatorTool
{
    private const int Endless = int.MaxValue;

    public static List<MergeGiftBoxConfigValidationIssueTool> Validate(MergeGiftBoxConfig? config,
        Func<int, MergeItemType?> itemTypeResolver)
    {
        if (config is null) return [new(-1, GiftBoxConfigMessages.NoGiftBoxes)];
        if (config.Stages is not { Count: > 0 } stages) return [new(-1, GiftBoxConfigMessages.NoStages)];
        var issues = new List<MergeGiftBoxConfigValidationIssueTool>();
        for (var i = 0; i < stages.Count; i++)
        {
            var faults = stages[i] is { } stage
                ? RangeFaults(stage, isFirst: i == 0, i > 0 ? stages[i - 1] : null)
                    .Concat(ItemFaults(stage.Items, itemTypeResolver))
                : [GiftBoxConfigMessages.StageMissing];
            issues.AddRange(faults.Select(fault => new MergeGiftBoxConfigValidationIssueTool(i, fault)));
        }
        // A missing last stage is passed over here, as the loop has already reported it.
        if (stages[^1] is { OpenCountMax: not Endless })
            issues.Add(new(stages.Count - 1, GiftBoxConfigMessages.LastStageEnds));
        return issues;
    }

    private static IEnumerable<string> RangeFaults(MergeGiftBoxConfigStage stage, bool isFirst,
        MergeGiftBoxConfigStage? previous)
    {
        var (first, last) = (stage.OpenCountMin, stage.OpenCountMax);
        if (first < 0) yield return GiftBoxConfigMessages.StartNegative(first);
        if (last < first) yield return GiftBoxConfigMessages.EndBeforeStart(first, last);
        if (isFirst && first != 0) yield return GiftBoxConfigMessages.FirstStart(first);
        // With no stage before, or a missing one, there is no end to compare the start with.
        if (previous is not { OpenCountMax: var before }) yield break;
        // Must come before the sums below, since int.MaxValue + 1 would overflow. With a previous
        // end of 4, a start of 5 fits, 4 overlaps and 8 leaves the gap 5 to 7.
        if (before == Endless) yield return GiftBoxConfigMessages.AfterEndless;
        else if (before >= first) yield return GiftBoxConfigMessages.Overlap(first, before + 1);
        else if (before + 1 < first) yield return GiftBoxConfigMessages.Gap(before + 1, first - 1);
    }

    private static IEnumerable<string> ItemFaults(List<MergeGiftBoxConfigItem?>? items,
        Func<int, MergeItemType?> itemTypeResolver)
    {
        if (items is not { Count: > 0 })
        {
            yield return GiftBoxConfigMessages.NoItems;
            yield break;
        }
        var seen = new HashSet<int>();
        // A long, as several int weights may exceed an int. Only positive weights are added, so 0
        // at the end means that no item can be drawn.
        var total = 0L;
        for (var i = 0; i < items.Count; i++)
        {
            if (items[i] is not { ItemId: var id, Weight: var weight })
            {
                yield return GiftBoxConfigMessages.ItemMissing(i + 1);
                continue;
            }
            // Such an id is neither looked up nor remembered as seen, but its weight is still
            // checked.
            if (id < 1) yield return GiftBoxConfigMessages.ItemIdNotPositive(i + 1);
            else
            {
                var type = itemTypeResolver(id);
                if (type is null) yield return GiftBoxConfigMessages.ItemUnknown(id);
                else if (type != MergeItemType.A) yield return GiftBoxConfigMessages.ItemOfOtherChain(id);
                if (!seen.Add(id)) yield return GiftBoxConfigMessages.ItemTwice(id);
            }
            if (weight < 1) yield return GiftBoxConfigMessages.WeightNotPositive(id, weight);
            else total += weight;
        }
        if (total == 0) yield return GiftBoxConfigMessages.NoWeight;
    }
}
