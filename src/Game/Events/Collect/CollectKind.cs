namespace LumoGame;

/// <summary>What a round can gather. The first five have no rounds any more.</summary>
[Flags]
public enum TileCollectType
{
    DriedFish = 1,
    Fish = 2,
    LadybugAndLeaf = 4,
    CurtainAndCheeseRats = 8,
    IceCubesAndPearlScallops = 16,
    BlueCandy = 32,
    StripedCandy = 64,
    ColoredBoomCandy = 128,
}

/// <summary>All that differs from one round to the next.</summary>
/// <param name="Table">Its number in the table of steps.</param>
/// <param name="Tones">What takes the place of the blue in the event's pictures.</param>
/// <param name="Floor">The colour behind the steps.</param>
public sealed record CollectKind(
    TileCollectType Type, int Table, int TaskTheme, string NameKey, string Piece, string Entry, string Tones, int Floor)
{
    private const string Folder = "events/collect/";
    private const int NoTask = -999, Plain = 0x7638B2;

    private static readonly IReadOnlyList<string> Dyed = ["shop", "machine", "machine-back", "well", "step"];

    /// <summary>In the order of the rounds.</summary>
    public static IReadOnlyList<CollectKind> RoundsArray { get; } =
    [
        new(TileCollectType.BlueCandy, 6, 3, "30929", "art/parts/candy-blue", "blue", "", 0x7638B2),
        new(TileCollectType.StripedCandy, 7, 4, "30930", "art/parts/special-line-h", "striped", ":purple", 0x2C3C9E),
        new(TileCollectType.ColoredBoomCandy, 8, 5, "30931", "art/parts/special-bomb", "bomb", ":red", 0x66205E),
    ];

    /// <summary>The kinds of the rounds before the sweets. Their pieces can still be shown.</summary>
    public static IReadOnlyList<CollectKind> Retired { get; } =
    [
        Old(TileCollectType.DriedFish, 1, 0, "dried-fish", "30594", "30595"),
        Old(TileCollectType.Fish, 2, 1, "fish", "30712", "30713"),
        Old(TileCollectType.LadybugAndLeaf, 3, 2, "ladybird", "30716", "30717"),
        Old(TileCollectType.CurtainAndCheeseRats, 4, NoTask, "mouse", "30710", "30711"),
        Old(TileCollectType.IceCubesAndPearlScallops, 5, NoTask, "shell", "30714", "30715"),
    ];

    public static IEnumerable<CollectKind> All => Retired.Concat(RoundsArray);

    /// <summary>A line about the piece, which only the old ones have.</summary>
    public string LineKey { get; private init; } = "";

    public string Name => NameKey.ToLocalizedString();

    public Sprite? Icon => App.Current.Sprites.Get(Piece);

    public Sprite? EntryPicture(bool winking) => Picture($"entry-{Entry}{(winking ? "-2" : "")}");

    /// <summary>Gives the event's pictures below a node the colour of this kind.</summary>
    public void Dye(Node root)
    {
        foreach (var image in root.FindAll<Image>(withHidden: true))
        {
            if (image.Sprite?.Name.Split(':')[0].Split(Folder) is [_, var name] && Dyed.Contains(name))
                image.Sprite = Picture(name + Tones);
        }
    }

    private static CollectKind Old(TileCollectType type, int table, int task, string piece, string name, string line) =>
        new(type, table, task, name, $"art/{Folder}{piece}", "blue", "", Plain) { LineKey = line };

    private static Sprite? Picture(string name) => App.Current.Sprites.Get($"art/{Folder}{name}");
}
