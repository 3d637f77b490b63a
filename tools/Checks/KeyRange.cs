namespace Tools;

/// <summary>Keys from the first to the last, as a line of a list names them before it says why.</summary>
internal sealed record KeyRange(int First, int Last)
{
    public static List<KeyRange> Read(AssetFiles files, string list) =>
    [
        .. from line in files.ReadText(list).Split('\n')
           where line.Length > 0 && !line.StartsWith('#')
           let keys = line.Split('|')[0].Split('-').Select(int.Parse).ToArray()
           select new KeyRange(keys[0], keys[^1]),
    ];

    public bool Covers(int key) => key >= First && key <= Last;
}
