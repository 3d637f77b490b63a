/*
 * Ties each cell type to its text parser, binary reader and binary writer, so that the two forms
 * of a table agree on which types exist. A column asks Of once for its value type and keeps the
 * entry for all its rows. A type becomes usable in tables by one more entry in the list.
 */
using static Framework.CellText;

namespace Framework;

/// <summary>How a kind of cell is written in both forms of a table.</summary>
internal sealed record CellType<T>(Func<string, T> Parse, Func<TableReader, T> Read, Action<TableWriter, T> Write);

/// <summary>Every kind of cell that a column can hold.</summary>
internal static class CellTypes
{
    /// <summary>
    /// Held as plain objects because each entry closes CellType over another type. Reader and
    /// writer of an entry must use the same layout: a single int has a variable length, 300 taking
    /// two bytes, so a fixed four-byte read would throw every later cell out of step.
    /// </summary>
    private static readonly object[] All =
    [
        new CellType<int>(ParseInt32, r => r.Read7BitEncodedInt(), (w, v) => w.Write7BitEncodedInt(v)),
        new CellType<string>(text => text, r => r.ReadPooled(), (w, v) => w.WritePooled(v)),
        new CellType<float>(ParseSingle, r => r.ReadSingle(), (w, v) => w.Write(v)),
        new CellType<double>(ParseDouble, r => r.ReadDouble(), (w, v) => w.Write(v)),
        new CellType<bool>(ParseBoolean, r => r.ReadByte() != 0, (w, v) => w.Write(v)),
        new CellType<int[]>(ParseInt32Array, r => r.ReadInt32Array(), (w, v) => w.WriteList(v)),
        new CellType<string[]>(ParseStringArray, r => r.ReadStringArray(), (w, v) => w.WriteList(v)),
        new CellType<Color32>(ParseColor32, r => r.ReadColor32(), (w, v) => w.Write([v.R, v.G, v.B, v.A])),
        new CellType<Color>(ParseColor, r => r.ReadColor(), (w, v) => w.WriteParts(v.R, v.G, v.B, v.A)),
        new CellType<Vector2>(ParseVector2, r => r.ReadVector2(), (w, v) => w.WriteParts(v.X, v.Y)),
        new CellType<Vector3>(ParseVector3, r => r.ReadVector3(), (w, v) => w.WriteParts(v.X, v.Y, v.Z)),
        new CellType<Vector4>(ParseVector4, r => r.ReadVector4(), (w, v) => w.WriteParts(v.X, v.Y, v.Z, v.W)),
        new CellType<Quaternion>(ParseQuaternion, r => r.ReadQuaternion(), (w, v) => w.WriteParts(v.X, v.Y, v.Z, v.W)),
        new CellType<Box>(ParseRect, r => r.ReadRect(), (w, v) => w.WriteParts(v.X, v.Y, v.Width, v.Height)),
        new CellType<DateTime>(_ => throw new FormatException("A moment has no text form."), r => r.ReadDateTime(),
            (w, v) => w.Write(v.Ticks)),
    ];

    /// <summary>
    /// Finds the entry by its exact closed type, so long or an enum is not served by the int entry.
    /// </summary>
    public static CellType<T> Of<T>() =>
        All.OfType<CellType<T>>().FirstOrDefault()
            ?? throw new NotSupportedException($"A table has no cells of type {typeof(T).Name}.");
}
