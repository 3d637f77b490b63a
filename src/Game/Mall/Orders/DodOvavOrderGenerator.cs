namespace LumoGame;

/// <summary>What an order may ask for.</summary>
public sealed record DodOvavOrderGenerationRequest(int OneItemWeight, int TwoItemWeight, int BaseWeight,
    int InventoryWeightFactor, int RecentStoreCount, DodOvavOrderSelectionPolicy SelectionPolicy,
    IEnumerable<DodOvavOrderProductCandidate> Candidates, DataTable<DRDodOvavOrderAmountRule> AmountRules);

/// <param name="UnlockOrder">The higher, the later its store has opened.</param>
public readonly record struct DodOvavOrderProductCandidate(int ProductId, int UnlockOrder, int OwnedCount);

/// <summary>What a new order asks for.</summary>
public sealed record DodOvavGeneratedOrder(List<DodOvavOrderItemData> Items);

/// <summary>Makes up orders, and finds faces for them.</summary>
public static class DodOvavOrderGenerator
{
    /// <summary>
    /// One product or two, each in an amount that fits what is in stock. There is no order where a stock has no rule.
    /// </summary>
    public static bool TryGenerate(DodOvavOrderGenerationRequest request, RandomSource random,
        [NotNullWhen(true)] out DodOvavGeneratedOrder? order)
    {
        order = null;
        var pool = BuildCandidatePool(request.Candidates);
        List<DodOvavOrderItemData> items = [];
        for (var left = ResolveProductCount(request, pool.Count, random); left > 0; left--)
        {
            // The first comes from a store that has opened lately, if that is the policy.
            var earliest = items.Count == 0 ? Math.Max(0, pool.Count - Math.Max(1, request.RecentStoreCount)) : 0;
            var index = request.SelectionPolicy == DodOvavOrderSelectionPolicy.RecentStore
                ? random.Range(earliest, pool.Count)
                : PickByStock(pool, request, random);
            var picked = pool[index];
            pool.RemoveAt(index);
            if (request.AmountRules.RuleFor(picked.OwnedCount) is not { } rule) return false;
            var least = Math.Max(1, rule.MinRequired);
            items.Add(new()
            {
                ProductId = picked.ProductId, Count = random.Range(least, Math.Max(least, rule.MaxRequired) + 1)
            });
        }
        order = items.Count > 0 ? new(items) : null;
        return order is not null;
    }

    /// <summary>One of the ids from 1 on that nobody else has; false if all are taken.</summary>
    public static bool TryPickUniqueAvatar(int avatarCount, IReadOnlySet<int> excludedAvatarIds, RandomSource random,
        out int avatarId)
    {
        var free = Enumerable.Range(1, Math.Max(0, avatarCount)).Where(id => !excludedAvatarIds.Contains(id)).ToList();
        avatarId = free.Count > 0 ? free[random.Range(0, free.Count)] : 0;
        return free.Count > 0;
    }

    /// <summary>Each product once, as its newest store makes it; the newest product is the last.</summary>
    private static List<DodOvavOrderProductCandidate> BuildCandidatePool(
        IEnumerable<DodOvavOrderProductCandidate> candidates) =>
    [
        .. candidates.Where(static product => product.ProductId > 0).GroupBy(static product => product.ProductId)
            .Select(static same => same.MaxBy(static product => product.UnlockOrder))
            .OrderBy(static product => product.UnlockOrder).ThenBy(static product => product.ProductId),
    ];

    private static int ResolveProductCount(DodOvavOrderGenerationRequest request, int candidates, RandomSource random)
    {
        if (candidates < 2) return candidates;
        double one = Math.Max(0, request.OneItemWeight), two = Math.Max(0, request.TwoItemWeight);
        return one + two < 1 || random.Value * (one + two) < one ? 1 : 2;
    }

    /// <summary>What lies in stock is asked for more often.</summary>
    private static int PickByStock(List<DodOvavOrderProductCandidate> pool, DodOvavOrderGenerationRequest request,
        RandomSource random)
    {
        var weights = pool.ConvertAll(product => GetProductWeight(product, request));
        var sum = weights.Sum();
        if (sum < 1) return random.Range(0, pool.Count);
        var rest = random.Value * sum;
        var index = weights.FindIndex(weight => (rest -= weight) < 0);
        return index < 0 ? pool.Count - 1 : index;
    }

    private static double GetProductWeight(DodOvavOrderProductCandidate product,
        DodOvavOrderGenerationRequest request) =>
        Math.Max(0.0, product.OwnedCount) * Math.Max(0, request.InventoryWeightFactor)
            + Math.Max(0, request.BaseWeight);
}
