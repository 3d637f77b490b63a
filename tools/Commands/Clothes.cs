/*
 * Draws one person in many outfits and puts the pictures on a single captioned JPEG sheet. The
 * pieces on offer come from the game's task and skin tables. Named kinds are multiplied into all
 * their combinations; without any, a seeded generator mixes outfits. One figure is dressed again
 * for each picture, and the numbered captions are also printed.
 */
using SkiaSharp;

namespace Tools;

internal sealed class Clothes : Command
{
    private const int SheetWidth = 1888, FewestColumns = 4, MostColumns = 8, Caption = 16, MixedOutfits = 24;
    private const float Shape = 2.45f;
    private const string Body = "body";

    private static readonly SKColor Paper = new(0xB9, 0xA8, 0xD8);

    /// <summary>What somebody usually wears over the rest would hide it.</summary>
    private static readonly string[] Covering = ["coat", "scarf", "bag"];

    /// <summary>What a mixed outfit has one piece of; a dress takes the place of top and bottom.</summary>
    private static readonly string[] Mixed =
    [
        "hair", "glasses", "earrings", "necklace", "top", "bottom", "dress", "coat", "socks", "shoes", "scarf", "bag",
        "hat",
    ];

    public override string Arguments => "out.jpg [kinds] [--who maren] [--seed 1]";

    public override string About =>
        "draws somebody in all combinations of pieces (\"top coat\", \"bottom/wide shoes\"), or in mixed outfits";

    public override int Run(string[] arguments)
    {
        if (arguments is not [var path, .. var rest]) throw new Usage("Where shall the sheet go?");
        // Words before the first "--" are kinds, the others options: "top coat --seed 2" gives two
        // kinds and one pair.
        string[] kinds = [.. rest.TakeWhile(static word => !word.StartsWith("--", StringComparison.Ordinal))];
        var options = new Options(rest[kinds.Length..], "--who", "--seed");
        var who = options["--who"] ?? "maren";

        using var game = new GameHost().Enter();
        var pieces = PiecesOf(who);
        var outfits = kinds.Length > 0
            ? Combinations([.. kinds.Select(kind => Among(pieces, kind))])
            : Mixes(pieces, new Random(options.Number("--seed", 1)));
        var figure = new Node(who, active: false).Add<Figure>();
        // ToArray draws each outfit once, here; the result is gone through twice, for the sheet
        // and for the printed names.
        var sheet = outfits.Select((outfit, index) => (Name: $"{index + 1}: {string.Join(' ', outfit)}",
            Picture: Dressed(figure, who, outfit))).ToArray();
        Save(sheet, game.App.Files, path);
        foreach (var (name, _) in sheet) Console.WriteLine(name);
        return 0;
    }

    /// <summary>All that tasks let her choose, in its dyes.</summary>
    private static string[] PiecesOf(string who)
    {
        var choices = GameEntry.DataTable.Rows<DRTasks>()
            .Where(static task => task.TaskType == (int)DressUpManager.TaskType.TaskTypeNormal)
            .SelectMany(static task => Looks(task.SkinsArr)).ToList();
        // A choice can be a bundle, so the looks in its MultiSkins are added. A path such as
        // "maren/top/wide" splits at its first slash only, into the person and "top/wide". The
        // fixed order lets a seed pick the same pieces again.
        return
        [
            .. choices.Concat(choices.SelectMany(static bundle => Looks(bundle.MultiSkins)))
                .Select(static look => look.SkinPath.Split('/', 2))
                .Where(path => path[0] == who).Select(static path => path[1]).Distinct().Order(StringComparer.Ordinal),
        ];
    }

    /// <summary>
    /// OfType drops nulls, so an id whose row comes back as null is passed over.
    /// </summary>
    private static IEnumerable<DRSkins> Looks(IEnumerable<int> ids) =>
        ids.Select(static id => GameEntry.DataTable.Row<DRSkins>(id)).OfType<DRSkins>();

    /// <summary>
    /// A kind matches as a prefix, so "bottom" takes in "bottom/wide". Of pieces that differ only
    /// after the colon, the first stays. If nothing matches, the word itself is used as a piece, as
    /// an empty choice would leave no combinations at all.
    /// </summary>
    private static string[] Among(string[] pieces, string kind) =>
    [
        .. pieces.Where(piece => piece.StartsWith(kind, StringComparison.Ordinal)).DefaultIfEmpty(kind)
            .DistinctBy(static piece => piece.Split(':')[0]),
    ];

    /// <summary>
    /// Grows outfits kind by kind, beginning with one empty outfit: 2 tops and 3 coats give 2 and
    /// then 6. Beginning with no outfit would give none.
    /// </summary>
    private static IEnumerable<string[]> Combinations(string[][] choices) =>
        choices.Aggregate((IEnumerable<string[]>)[[]], static (outfits, next) =>
            outfits.SelectMany(outfit => next.Select(piece => (string[])[.. outfit, piece])));

    private static IEnumerable<string[]> Mixes(string[] pieces, Random chance)
    {
        for (var count = 0; count < MixedOutfits; count++)
        {
            var inDress = chance.Next(3) == 0;
            // In a dress, "dress" passes and "top" and "bottom" do not; otherwise it is the other
            // way round. Kinds without a piece drop out before a number is drawn for them.
            yield return
            [
                .. Mixed.Where(kind => kind is not ("top" or "bottom" or "dress") || kind == "dress" == inDress)
                    .Select(kind => Array.FindAll(pieces, piece => piece.Split('/')[0] == kind))
                    .Where(offered => offered.Length > 0)
                    .Select(offered => offered[chance.Next(offered.Length)]),
            ];
        }
    }

    private static Sprite Dressed(Figure figure, string who, string[] outfit)
    {
        var wardrobe = new Wardrobe(figure, who);
        // Only the usual pieces are filtered, so a coat that the outfit itself asks for is still
        // worn.
        var below = wardrobe.Usual.Where(piece => !Covering.Contains(piece.Split('/')[0]));
        wardrobe.Dress([Body, .. below, .. outfit]);
        return figure.Still($"{who} {string.Join(' ', outfit)}", figure.Bounds);
    }

    private static void Save((string Name, Sprite Picture)[] outfits, AssetFiles files, string path)
    {
        // Few outfits are drawn larger.
        var columns = Math.Clamp(outfits.Length, FewestColumns, MostColumns);
        // Rows are rounded up: 20 outfits in 8 columns are 236 wide and need (20 + 7) / 8 = 3
        // rows.
        var (width, rows) = (SheetWidth / columns, (outfits.Length + columns - 1) / columns);
        var height = width * Shape;
        using var bitmap = new SKBitmap(SheetWidth, (int)(rows * (height + Caption)));
        using var canvas = new SKCanvas(bitmap);
        using var face = SKTypeface.FromFile(files.Find("fonts/Baloo2-Bold.ttf"));
        using var font = new SKFont(face, 11);
        using var ink = new SKPaint { IsAntialias = true };
        canvas.Clear(Paper);
        foreach (var (index, (name, picture)) in outfits.Index())
        {
            // Undoes the shift, clip and scale at the end of each round, so the next cell is again
            // placed from the sheet's corner.
            using var restore = new SKAutoCanvasRestore(canvas);
            var (row, column) = Math.DivRem(index, columns);
            canvas.Translate(column * width, row * (height + Caption));
            // Keeps a long name from running into the next cell.
            canvas.ClipRect(new SKRect(0, 0, width, height + Caption));
            canvas.DrawText(name, 4, height + Caption - 5, SKTextAlign.Left, font, ink);
            // The smaller ratio makes the picture fit both ways; spare width is split between both
            // sides.
            var scale = MathF.Min(width / picture.Size.X, height / picture.Size.Y);
            canvas.Translate((width - picture.Size.X * scale) / 2, 0);
            canvas.Scale(scale);
            picture.PaintOn(canvas);
        }
        using var file = File.Create(path);
        bitmap.Encode(file, SKEncodedImageFormat.Jpeg, 90);
    }
}
