namespace LumoGame;

/// <summary>
/// The luck of the album: the grade of a card by weight, then a missing or an owned one, each with a guarantee.
/// </summary>
public sealed class CardDraw(DecorationData album, RandomSource random)
{
    private StarAndCardMinmium Runs => album.starAndCardMinmium;

    private static IEnumerable<DRCardStar> BestFirst => GameEntry.DataTable.Rows<DRCardStar>().Reverse();

    public static int GetCardDecomposedStarCount(Card card) =>
        GameEntry.DataTable.Row<DRCardStar>((int)card.cardStarGrade)?.ConvertedStar ?? 0;

    /// <summary>Picks the card at that place of a pack among the album's own, and marks whether it is new.</summary>
    public Card Pick(List<Card> cards, DRCardPack pack, int index)
    {
        var wanted = DetermineCardStarGrade(index, pack);
        Runs.SetStarMinmium(wanted);
        var grade = cards.MinBy(card => Math.Abs(card.cardStarGrade - wanted))!.cardStarGrade;
        var (newCards, oldCards) = SeparateNewAndOldCard(cards, grade);
        var picked = index == 0 && wanted == StarGrade.FiveStar
            ? DetermineFiveStarNewCard(newCards, oldCards)
            : DetermineSpecificCard(newCards, oldCards);
        picked.isNewCard = !picked.isCollected;
        Runs.newCardMinmium = picked.isNewCard ? 0 : Runs.newCardMinmium + 1;
        return picked;
    }

    private static (List<Card> NewCards, List<Card> OldCards) SeparateNewAndOldCard(List<Card> cards,
        StarGrade starGrade)
    {
        var owned = cards.Where(card => card.cardStarGrade == starGrade).ToLookup(card => card.isCollected);
        return (owned[false].ToList(), owned[true].ToList());
    }

    private StarGrade DetermineCardStarGrade(int index, DRCardPack pack)
    {
        if (index == 0) return (StarGrade)pack.Star;
        var rolled = RollGrade();
        var due =
            BestFirst.FirstOrDefault(row => row.Id > rolled && Runs.GetStarMinmium((StarGrade)row.Id) >= row.Limit);
        return (StarGrade)(due?.Id ?? rolled);
    }

    private int RollGrade()
    {
        var roll = Roll(BestFirst.Sum(row => row.Weight));
        return BestFirst.FirstOrDefault(row => (roll -= row.Weight) < 1)?.Id ?? (int)StarGrade.TwoStar;
    }

    private Card DetermineFiveStarNewCard(List<Card> newCards, List<Card> oldCards) =>
        AnyOf(newCards.Count > 0 ? newCards : oldCards);

    private Card DetermineSpecificCard(List<Card> newCards, List<Card> oldCards)
    {
        if (newCards.Count == 0) return AnyOf(oldCards);
        if (oldCards.Count == 0) return AnyOf(newCards);
        var rule = GameEntry.DataTable.Rows<DRCardNew>().RuleFor(album.AllVolumeCollectedCardCount);
        if (rule is null || Runs.newCardMinmium >= rule.Limit) return newCards[0];
        return AnyOf(Roll(rule.WeightNew + rule.WeightOld) <= rule.WeightNew ? newCards : oldCards);
    }

    private int Roll(int sides) => 1 + random.Range(0, Math.Max(1, sides));

    private Card AnyOf(List<Card> cards) => cards[random.Range(0, cards.Count)];
}
