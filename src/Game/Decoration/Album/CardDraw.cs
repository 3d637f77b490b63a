namespace LumoGame;

/// <summary>
/// The luck of the album: the grade of a card by weight, then a missing or an owned one, each with a guarantee.
/// </summary>
public sealed class CardDraw(DecorationData album, RandomSource random)
{
    private StarAndCardMinmium Runs => album.starAndCardMinmium;

    private DRCardNew? NewRule => GameEntry.DataTable.Rows<DRCardNew>().RuleFor(album.AllVolumeCollectedCardCount);

    /// <summary>The grades of a pack's second and later cards, while no better one is due.</summary>
    private static List<Lot<StarGrade>> GradeLots =>
    [
        .. GameEntry.DataTable.Rows<DRCardStar>().Select(row => new Lot<StarGrade>((StarGrade)row.Id, row.Weight))
            .DefaultIfEmpty(new(StarGrade.TwoStar, 1)),
    ];

    private static IEnumerable<DRCardStar> BestFirst => GameEntry.DataTable.Rows<DRCardStar>().Reverse();

    public static int GetCardDecomposedStarCount(Card card) =>
        GameEntry.DataTable.Row<DRCardStar>((int)card.cardStarGrade)?.ConvertedStar ?? 0;

    /// <summary>Picks the card at that place of a pack among the album's own, and marks whether it is new.</summary>
    public Card Pick(List<Card> cards, DRCardPack pack, int index)
    {
        var wanted = index == 0 ? (StarGrade)pack.Star : Raise(GradeLots.Draw(random));
        Runs.SetStarMinmium(wanted);
        var (newCards, oldCards) = SeparateNewAndOldCard(cards, wanted);
        var picked = index == 0 && wanted == StarGrade.FiveStar
            ? DetermineFiveStarNewCard(newCards, oldCards)
            : DetermineSpecificCard(newCards, oldCards);
        picked.isNewCard = !picked.isCollected;
        Runs.newCardMinmium = picked.isNewCard ? 0 : Runs.newCardMinmium + 1;
        return picked;
    }

    /// <summary>Where there are no cards of the grade, those of the nearest.</summary>
    private static (List<Card> NewCards, List<Card> OldCards) SeparateNewAndOldCard(List<Card> cards, StarGrade wanted)
    {
        var starGrade = cards.MinBy(card => Math.Abs(card.cardStarGrade - wanted))!.cardStarGrade;
        var owned = cards.Where(card => card.cardStarGrade == starGrade).ToLookup(card => card.isCollected);
        return (owned[false].ToList(), owned[true].ToList());
    }

    /// <summary>After too many lower cards in a row, a better one is due.</summary>
    private StarGrade Raise(StarGrade rolled)
    {
        var due = BestFirst.FirstOrDefault(row =>
            row.Id > (int)rolled && Runs.GetStarMinmium((StarGrade)row.Id) >= row.Limit);
        return due is null ? rolled : (StarGrade)due.Id;
    }

    private Card DetermineFiveStarNewCard(List<Card> newCards, List<Card> oldCards) =>
        AnyOf(newCards.Count > 0 ? newCards : oldCards);

    private Card DetermineSpecificCard(List<Card> newCards, List<Card> oldCards)
    {
        var isNewDue = NewRule is not { } rule || Runs.newCardMinmium >= rule.Limit;
        if (isNewDue && newCards.Count > 0 && oldCards.Count > 0) return newCards[0];
        return AnyOf(NewLots(newCards, oldCards).Draw(random) ? newCards : oldCards);
    }

    /// <summary>Whether a missing card is drawn, or one that is owned.</summary>
    private List<Lot<bool>> NewLots(List<Card> newCards, List<Card> oldCards) =>
        newCards.Count == 0 ? [new(false, 1)]
        : oldCards.Count == 0 || NewRule is not { } rule ? [new(true, 1)]
        : [new(true, rule.WeightNew), new(false, rule.WeightOld)];

    private Card AnyOf(List<Card> cards) => cards[random.Range(0, cards.Count)];
}
