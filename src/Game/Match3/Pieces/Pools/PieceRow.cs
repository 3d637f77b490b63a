namespace MatchGame.Common;

/// <summary>
/// A type of piece as its row of the table tells it, whether one stands on a board or not. Of several rows that name
/// the same type, the first is the piece.
/// </summary>
/// <typeparam name="T">The family of pieces, such as the blocks that fall.</typeparam>
public sealed class PieceRow<T> where T : struct, Enum
{
    private static readonly PerGame<Dictionary<T, PieceRow<T>>> all = new(Read);

    /// <summary>The row, and so the pool.</summary>
    public string Name { get; private init; } = "";

    public T Type { get; private init; }

    /// <summary>The type that stands for all its stages.</summary>
    public T Kind { get; private set; }

    /// <summary>What a hit leaves of it.</summary>
    public PieceRow<T>? Next { get; private set; }

    public PieceRow<T> Last => Next?.Last ?? this;

    public Tile Template => field ??= MatchTilePool.TemplateOf(Name);

    /// <summary>None for a type that the game does not have yet.</summary>
    public static PieceRow<T>? Find(T type) => all.Value.GetValueOrDefault(type);

    public static PieceRow<T> Of(T type) =>
        Find(type) ?? throw new KeyNotFoundException($"{MatchTilePool.Table} has no row of the type {type}.");

    public static T KindOf(T type) => Find(type)?.Kind ?? type;

    /// <summary>The stage whose end a goal for the type counts.</summary>
    public static T LastOf(T type) => Find(type)?.Last.Type ?? type;

    /// <summary>How many hits clear it.</summary>
    public static int HitsOf(T type) => Find(type) is { Next: { } next } ? 1 + HitsOf(next.Type) : 1;

    /// <summary>Adds a hit on it to the counts of its type, and of the stages below if each layer counts.</summary>
    public void Count(Action<T> add)
    {
        add(Type);
        if (Template.countsLayers) Next?.Count(add);
    }

    /// <summary>Whether a hit on it adds to what a goal for a type counts.</summary>
    public bool CountsFor(T wanted) => EqualityComparer<T>.Default.Equals(Type, LastOf(wanted))
        || Template.countsLayers && Next is { } below && below.CountsFor(wanted);

    private static Dictionary<T, PieceRow<T>> Read()
    {
        var templates = App.Current.Templates;
        Dictionary<T, PieceRow<T>> rows = [];
        foreach (var name in templates.Rows(MatchTilePool.Table))
            if (TypeIn(name, "type") is { } type) rows.TryAdd(type, new PieceRow<T> { Name = name, Type = type });

        var byName = rows.Values.ToDictionary(static row => row.Name);
        foreach (var row in rows.Values)
            if (templates.Written(MatchTilePool.Table, row.Name, nameof(Tile.nextStage)) is { } next)
                row.Next = byName.GetValueOrDefault(next);
        foreach (var stages in rows.Values.GroupBy(static row => row.Last))
            foreach (var row in stages) row.Kind = stages.Min(static stage => stage.Type);
        foreach (var row in byName.Values)
            if (TypeIn(row.Name, nameof(MovableBlock.countsAs)) is { } other) rows.TryAdd(other, row);
        return rows;

        T? TypeIn(string row, string attribute) =>
            Enum.TryParse<T>(templates.Written(MatchTilePool.Table, row, attribute), out var type) ? type : null;
    }
}
