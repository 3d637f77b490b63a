/*
 * Reads compound cells as fixed sequences of simple values, with no marker of their type. Each
 * call moves the reader on by exactly one cell, so the calls must follow the order in which the
 * cells were written. CellTypes pairs these methods with their writers.
 */
namespace Framework;

/// <summary>Reads the cells of a binary table that are no single number.</summary>
public static class BinaryReaderExtension
{
    public static int[] ReadInt32Array(this BinaryReader reader)
    {
        // The count comes first; 0 gives an empty array.
        var values = new int[reader.ReadInt32()];
        for (var i = 0; i < values.Length; i++) values[i] = reader.ReadInt32();
        return values;
    }

    /// <summary>
    /// The length counts characters, not bytes. An empty text gives one empty string, not an empty
    /// array.
    /// </summary>
    public static string[] ReadStringArray(this BinaryReader reader) =>
        new string(reader.ReadChars(reader.ReadInt32())).Split(',');

    public static Color32 ReadColor32(this BinaryReader reader) =>
        new(reader.ReadByte(), reader.ReadByte(), reader.ReadByte(), reader.ReadByte());

    public static Color ReadColor(this BinaryReader reader) =>
        new(reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle());

    public static Vector2 ReadVector2(this BinaryReader reader) => new(reader.ReadSingle(), reader.ReadSingle());

    public static Vector3 ReadVector3(this BinaryReader reader) =>
        new(reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle());

    public static Vector4 ReadVector4(this BinaryReader reader) =>
        new(reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle());

    public static Quaternion ReadQuaternion(this BinaryReader reader) =>
        new(reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle());

    /// <summary>
    /// Arguments are evaluated from left to right, so the first pair read is the first argument.
    /// </summary>
    public static Box ReadRect(this BinaryReader reader) => new(reader.ReadVector2(), reader.ReadVector2());

    public static DateTime ReadDateTime(this BinaryReader reader) => new(reader.ReadInt64());
}
