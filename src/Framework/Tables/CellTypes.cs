using System.Globalization;

namespace Framework;

/// <summary>How a kind of cell is written in both forms of a table.</summary>
internal sealed record CellType<T>(Func<string, T> Parse, Func<TableReader, T> Read, Action<TableWriter, T> Write);

/// <summary>Every kind of cell that a column can hold.</summary>
internal static class CellTypes
{
    /// <summary>What a list of numbers holds when it is empty: an empty cell is an error there.</summary>
    public const string None = "none";

    private static readonly object[] All =
    [
        new CellType<int>(Int, r => r.Read7BitEncodedInt(), (w, v) => w.Write7BitEncodedInt(v)),
        new CellType<string>(text => text, r => r.ReadPooled(), (w, v) => w.WritePooled(v)),
        new CellType<float>(Float, r => r.ReadSingle(), (w, v) => w.Write(v)),
        new CellType<double>(Double, r => r.ReadDouble(), (w, v) => w.Write(v)),
        new CellType<bool>(Bool, r => r.ReadByte() != 0, (w, v) => w.Write(v)),
        new CellType<int[]>(text => text == None ? [] : Items(text, Int), ReadInts, WriteInts),
        new CellType<string[]>(text => text.Split(','), r => new string(r.ReadChars(r.ReadInt32())).Split(','), WriteStrings),
        new CellType<Color32>(text => Items(text, byte.Parse, 4) is var b ? new(b[0], b[1], b[2], b[3]) : default,
            r => new(r.ReadByte(), r.ReadByte(), r.ReadByte(), r.ReadByte()), (w, v) => w.Write([v.R, v.G, v.B, v.A])),
        Floats(4, v => new Color(v[0], v[1], v[2], v[3]), c => [c.R, c.G, c.B, c.A]),
        Floats(2, v => new Vector2(v[0], v[1]), v => [v.X, v.Y]),
        Floats(3, v => new Vector3(v[0], v[1], v[2]), v => [v.X, v.Y, v.Z]),
        Floats(4, v => new Vector4(v[0], v[1], v[2], v[3]), v => [v.X, v.Y, v.Z, v.W]),
        Floats(4, v => new Quaternion(v[0], v[1], v[2], v[3]), v => [v.X, v.Y, v.Z, v.W]),
        Floats(4, v => new Box(v[0], v[1], v[2], v[3]), v => [v.X, v.Y, v.Width, v.Height]),
        new CellType<DateTime>(_ => throw new FormatException("A moment has no text form."), r => new DateTime(r.ReadInt64()), (w, v) => w.Write(v.Ticks)),
    ];

    public static CellType<T> Of<T>() =>
        All.OfType<CellType<T>>().FirstOrDefault() ?? throw new NotSupportedException($"A table has no cells of type {typeof(T).Name}.");

    public static int Int(string text) =>
        int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var value)
            ? value
            : throw new FormatException($"\"{text}\" is no whole number.");

    private static float Float(string text) => (float)Double(text);

    private static double Double(string text) =>
        double.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var value) ? value : throw new FormatException($"\"{text}\" is no number.");

    private static bool Bool(string text) => bool.TryParse(text, out var value) ? value : throw new FormatException($"\"{text}\" is neither True nor False.");

    private static T[] Items<T>(string text, Func<string, T> parse, int count = 0)
    {
        var parts = text.Split(',');
        return count == 0 || parts.Length == count
            ? Array.ConvertAll(parts, part => parse(part))
            : throw new FormatException($"\"{text}\" holds {parts.Length} numbers instead of {count}.");
    }

    private static CellType<T> Floats<T>(int count, Func<float[], T> make, Func<T, float[]> take) => new(
        text => make(Items(text, Float, count)),
        reader =>
        {
            var values = new float[count];
            for (var i = 0; i < count; i++) values[i] = reader.ReadSingle();
            return make(values);
        },
        (writer, value) =>
        {
            foreach (var part in take(value)) writer.Write(part);
        });

    private static int[] ReadInts(TableReader reader)
    {
        var values = new int[reader.ReadInt32()];
        for (var i = 0; i < values.Length; i++) values[i] = reader.ReadInt32();
        return values;
    }

    private static void WriteInts(TableWriter writer, int[] values)
    {
        writer.Write(values.Length);
        foreach (var value in values) writer.Write(value);
    }

    private static void WriteStrings(TableWriter writer, string[] values)
    {
        var text = string.Join(',', values);
        writer.Write(text.Length);
        writer.Write(text.ToCharArray());
    }
}
