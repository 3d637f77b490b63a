/*
 * Moves cells between row objects and both forms of a table. Of closes the generic class over a
 * property's declaring type and value type; callers then work through the untyped base, while the
 * typed class combines the property's accessors with the matching CellType.
 */
using System.Reflection;

namespace Framework;

/// <summary>One column of a row class.</summary>
public abstract class Column
{
    private protected Column(PropertyInfo property)
    {
        Name = property.Name;
        Type = property.PropertyType;
        // "Reward2" gives the stem "Reward" and the number 2; "Id" ends in no digit, so its stem
        // stays null and its number 0.
        var stem = Name.TrimEnd("0123456789".ToCharArray());
        if (stem.Length == Name.Length) return;
        Stem = stem;
        Number = int.Parse(Name[stem.Length..]);
    }

    public string Name { get; }

    public Type Type { get; }

    /// <summary>The name without its number, where it ends in one: columns of one stem form a group.</summary>
    public string? Stem { get; }

    public int Number { get; }

    public abstract object? Get(DataRow row);

    internal abstract void Parse(DataRow row, string cell);

    internal abstract void Read(DataRow row, TableReader reader);

    internal abstract void Write(DataRow row, TableWriter writer);

    internal static Column Of(PropertyInfo property) =>
        (Column)Activator.CreateInstance(typeof(Column<,>)
            .MakeGenericType(property.DeclaringType!, property.PropertyType), property)!;
}

/// <summary>
/// Everything is looked up once, on construction, so an unsupported type or a missing setter shows
/// up there and not at the first cell.
/// </summary>
internal sealed class Column<TRow, TValue>(PropertyInfo property) : Column(property) where TRow : DataRow
{
    private readonly CellType<TValue> cells = CellTypes.Of<TValue>();
    private readonly Func<TRow, TValue> get = property.GetMethod!.CreateDelegate<Func<TRow, TValue>>();
    /// <summary>
    /// SetMethod finds private setters too, which row classes rely on.
    /// </summary>
    private readonly Action<TRow, TValue> set = property.SetMethod!.CreateDelegate<Action<TRow, TValue>>();

    public override object? Get(DataRow row) => get((TRow)row);

    internal override void Parse(DataRow row, string cell) => set((TRow)row, cells.Parse(cell));

    internal override void Read(DataRow row, TableReader reader) => set((TRow)row, cells.Read(reader));

    internal override void Write(DataRow row, TableWriter writer) => cells.Write(writer, get((TRow)row));
}
