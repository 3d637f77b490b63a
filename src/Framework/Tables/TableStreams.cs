namespace Framework;

/// <summary>Reads the binary form of a table: its strings lie in one pool, and cells point at them.</summary>
internal sealed class TableReader(byte[] data) : BinaryReader(new MemoryStream(data, false))
{
    private string[] pool = [];

    public int Position
    {
        get => (int)BaseStream.Position;
        set => BaseStream.Position = value;
    }

    public string ReadPooled() => pool[Read7BitEncodedInt()];

    /// <summary>Takes the strings that lie at an offset, and returns to where it was.</summary>
    public void ReadPool(int offset)
    {
        var back = Position;
        Position = offset;
        pool = new string[Math.Max(0, Read7BitEncodedInt())];
        for (var i = 0; i < pool.Length; i++) pool[i] = ReadString();
        Position = back;
    }
}

/// <summary>Writes the binary form of a table, each text once.</summary>
internal sealed class TableWriter() : BinaryWriter(new MemoryStream())
{
    private readonly Dictionary<string, int> pool = [];

    public void WritePooled(string text)
    {
        if (!pool.TryGetValue(text, out var index)) pool.Add(text, index = pool.Count);
        Write7BitEncodedInt(index);
    }

    public void WriteList(int[] values)
    {
        Write(values.Length);
        foreach (var value in values) Write(value);
    }

    public void WriteList(string[] values)
    {
        var text = string.Join(',', values);
        Write(text.Length);
        Write(text.ToCharArray());
    }

    public void WriteParts(params ReadOnlySpan<float> parts)
    {
        foreach (var part in parts) Write(part);
    }

    public void WritePool(TableWriter target)
    {
        target.Write7BitEncodedInt(pool.Count);
        foreach (var text in pool.Keys) target.Write(text);
    }

    public byte[] ToArray() => ((MemoryStream)BaseStream).ToArray();

    public void Clear() => BaseStream.SetLength(0);
}
