using System.Runtime.CompilerServices;

namespace Framework;

/// <summary>
/// A row of a design table. A row class lists its columns as properties with a private setter, in the order of the
/// file; reading and writing follow from that list. A computed property is no column.
/// </summary>
public abstract class DataRow
{
    public int Id { get; internal set; }

    protected IReadOnlyList<Column> Columns => Shape.Columns;

    internal RowShape Shape { get; set; } = null!;

    /// <summary>
    /// How many numbered columns a group has; the group is named by the caller: "RewardCount" counts Reward2, Reward3
    /// …
    /// </summary>
    protected int CountNumbered([CallerMemberName] string caller = "") => Shape.Group(caller[..^"Count".Length]).Length;

    /// <summary>The column of that number, for a caller named "GetReward".</summary>
    protected T ByNumber<T>(int id, [CallerMemberName] string caller = "")
    {
        foreach (var column in Shape.Group(caller["Get".Length..]))
            if (column.Number == id) return (T)column.Get(this)!;
        throw new ArgumentException($"{caller} with invalid id '{id}'.");
    }

    /// <summary>The column at that place in its group, for a caller named "GetRewardAt".</summary>
    protected T ByPosition<T>(int index, [CallerMemberName] string caller = "")
    {
        var group = Shape.Group(caller["Get".Length..^"At".Length]);
        return index >= 0 && index < group.Length
            ? (T)group[index].Get(this)!
            : throw new ArgumentException($"{caller} with invalid index '{index}'.");
    }
}
