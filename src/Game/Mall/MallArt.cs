using Merge;

namespace LumoGame;

/// <summary>
/// The mall's pictures. Every store has its own room, its own colour and goods in colours of its own.
/// </summary>
public static class MallArt
{
    /// <summary>What arrives on a floor, step by step; step 0 is the broom.</summary>
    public static readonly string[] Things = ["counter", "shelf", "stand", "wall", "table", "lamp"];

    private static readonly string[] GoodsTones =
        ["rose", "aqua", "orange", "violet", "blue", "red", "gold", "leaf", "purple"];

    private static readonly PerGame<Dictionary<string, Store>> stores = new(Read);
    private static readonly PerGame<Dictionary<string, Sprite?>> busts = new(static () => []);

    private sealed record Store(string Folder, string Tone, int Turn);

    /// <summary>A gift box, in the colour of the store that is being built.</summary>
    public static Sprite? GiftBox =>
        Coloured(DodOvavManager.Instance.GetCurrentFloorAssetPrefix(), "board/gift");

    /// <summary>A picture of the store's own folder, such as "room" or "sign"; none for an unknown store.</summary>
    public static Sprite? Shop(string assetPrefix, string part) =>
        Of(assetPrefix) is { } store ? Find($"shops/{store.Folder}/{part}") : null;

    /// <summary>Has a store painted before it is seen.</summary>
    /// <param name="share">As how large it will be drawn.</param>
    public static void PaintAhead(string assetPrefix, float share)
    {
        Sprite?[] seen = [Shop(assetPrefix, "room"), Shop(assetPrefix, "sign"),
            Coloured(assetPrefix, "building/awning"), .. Things.Select(thing => Shop(assetPrefix, thing))];
        App.Current.Sprites.Prepare(seen.OfType<Sprite>(), share);
    }

    /// <summary>The store's row of tones.</summary>
    public static string ToneOf(string assetPrefix) => Of(assetPrefix)?.Tone ?? "rose";

    /// <summary>A picture that all stores share and that is drawn in rose, in the store's colour.</summary>
    public static Sprite? Coloured(string assetPrefix, string name) => Find(Toned(name, "rose", ToneOf(assetPrefix)));

    /// <summary>A rose part of the interface in the store's colour.</summary>
    public static Sprite InStoreTones(string assetPrefix, string part) =>
        App.Current.Sprites.Get("art/" + Toned(part, "rose", ToneOf(assetPrefix)));

    public static Sprite? Decoration(string assetPrefix, int step) =>
        step == 0
            ? Find("building/broom")
            : Things.ElementAtOrDefault(step - 1) is { } thing ? Shop(assetPrefix, thing) : null;

    public static Sprite? Product(DRDodOvavProduct product) => App.Current.Sprites.Find("art/" + product.ProductIcon);

    /// <summary>
    /// A thing of the merge board. The first two chains have the store's colours; the others look alike everywhere.
    /// </summary>
    public static Sprite? Thing(string assetPrefix, MergeItemType itemType, int level) => itemType switch
    {
        MergeItemType.A when Of(assetPrefix) is { } store =>
            Find(Toned($"items/look-{level}", "rose", TurnedTone(level + store.Turn))),
        MergeItemType.B when Of(assetPrefix) is { } store =>
            Find(Toned($"items/bag-{level}", "aqua", TurnedTone(level + store.Turn))),
        MergeItemType.C => Find($"items/jewel-{level}"),
        MergeItemType.D => Find($"items/kit-{level}"),
        _ => null,
    };

    /// <summary>The merge board's ground: light and tinted cells by turns.</summary>
    public static Sprite? Cell(string assetPrefix, bool tinted) =>
        tinted ? Dyed(assetPrefix, "board/cell-2", "tile") : Find("board/cell-1");

    /// <summary>
    /// A box on the merge board, with the store's tape. What an open one holds stands between its two pictures.
    /// </summary>
    public static (Sprite? Back, Sprite? Front) Box(string assetPrefix, MergeObstacleType obstacle) => obstacle switch
    {
        MergeObstacleType.Half => (Find("board/open-back"), Dyed(assetPrefix, "board/open", "tape")),
        MergeObstacleType.Full => (null, Dyed(assetPrefix, "board/closed", "tape")),
        _ => default,
    };

    /// <summary>What flies off a box that gives way.</summary>
    public static Sprite? Scrap(string assetPrefix) => Dyed(assetPrefix, "board/fx-carton", "tape");

    /// <summary>
    /// Somebody's bust, by the picture that the table of people names: a guest, a regular, who comes from the town, or
    /// one of the crowd.
    /// </summary>
    public static Sprite? Portrait(string image)
    {
        if (!busts.Value.TryGetValue(image, out var bust))
            busts.Value.Add(image, bust = MallFigures.Bust(image) ?? Find($"guests/{image}")
                ?? App.Current.Sprites.Find("art/town/people/" + image));
        return bust;
    }

    /// <summary>
    /// Such pictures are drawn for the rose stores; the other colours have rows of tones of their own.
    /// </summary>
    private static Sprite? Dyed(string assetPrefix, string name, string row) =>
        Of(assetPrefix) is { Tone: not "rose" and var tone } ? Find($"{name}:{row}>{row}-{tone}") : Find(name);

    /// <summary>The bubble for what somebody feels.</summary>
    public static Sprite? Feeling(DodOvavNpcEmojiType feeling) =>
        Find($"feelings/{feeling.ToString().ToLowerInvariant()}");

    private static string TurnedTone(int number) => GoodsTones[number % GoodsTones.Length];

    private static string Toned(string name, string drawn, string wanted) =>
        drawn == wanted ? name : $"{name}:{drawn}>{wanted}";

    private static Sprite? Find(string name) => App.Current.Sprites.Find("art/mall/" + name);

    private static Store? Of(string assetPrefix) => stores.Value.GetValueOrDefault(assetPrefix);

    private static Dictionary<string, Store> Read() =>
        (from line in App.Current.Files.ReadText("art/mall/stores.txt").Split('\n')
         where !line.StartsWith('#')
         let words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries)
         where words.Length == 4
         select words).ToDictionary(static words => words[0], static words =>
             new Store(words[1], words[2], int.Parse(words[3])));
}
