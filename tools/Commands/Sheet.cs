/*
 * Collects the pictures that the game asks for and draws them on one sheet, a cell with a caption
 * for each. A walk along the first road, the templates, the names in code and tables and the
 * boards with lessons all make requests, which the app's sprites record in Asked. Run then names,
 * filters and sorts what was recorded, and Save paints it. Pictures without a file are listed, and
 * make the exit code 1.
 */
using SkiaSharp;

namespace Tools;

internal sealed class Sheet : Command
{
    private const int Side = 112, Margin = 6, Caption = 14, Columns = 18;

    private static readonly SKColor Paper = new(0x6A, 0x58, 0xA0), Field = new(0x7E, 0x6C, 0xB2);

    private static readonly (int Width, int Height) SmallScreen = (180, 390);

    public override string Arguments => "out.png [part of a name]";

    public override string About =>
        "draws every picture that layouts, tables, code and a walk along the first road ask for";

    public override int Run(string[] arguments)
    {
        if (arguments is not [var path, .. var filter]) throw new Usage("Where shall the sheet go?");
        // The first callback sets the host while the road is being built; it must have done so
        // before the app is read below.
        HeadlessHost host = null!;
        // Figures and ground ask for their parts when they are drawn.
        using var road = new FirstRoad(launched => host = launched, _ => host.Draw().Dispose());
        var app = host.App;
        app.Screen.Fit(SmallScreen.Width, SmallScreen.Height);
        AskForPictures(road.Walk().Board);

        // One of each drawing is enough, whatever colours it was asked in.
        var pictures = app.Sprites.Asked.Select(sprite => (Name: NameOf(sprite, app.Files), Sprite: sprite))
            .Where(picture => filter.All(picture.Name.Contains)).DistinctBy(picture => picture.Name)
            .OrderBy(picture => picture.Name).ToList();
        Save(pictures, app.Files, path);
        var missing = pictures.Where(picture => picture.Sprite.Path is null).ToList();
        foreach (var (name, _) in missing) Console.WriteLine($"There is no picture {name}");
        Console.WriteLine($"{pictures.Count} pictures, {missing.Count} missing");
        return Math.Min(1, missing.Count);
    }

    /// <summary>
    /// Works only by its side effect: each template, sprite or drawn board adds to the sprites
    /// asked for, so it must run before that list is read.
    /// </summary>
    private static void AskForPictures(BoardHost board)
    {
        var app = board.App;
        foreach (var name in app.Templates.All().Where(name => !name.StartsWith(Gallery.Folder)))
            app.Templates.Get(name);
        // A name that is put together at run time also fits the data of figures.
        foreach (var (_, name) in PicturesCheck.OfCode().Concat(PicturesCheck.OfTables()))
            if (Path.GetExtension(app.Files.Find(name)) is not (".json" or ".txt")) app.Sprites.Get(name);
        // Whatever is new on the board comes with a lesson, whose id is its level.
        foreach (var lesson in DesignData.Read.Json("CandyLevels/guides.json")["guides"]!.AsArray())
            board.Start((int)lesson!["id"]!).Host.Draw().Dispose();
    }

    /// <summary>
    /// The path below the art folder, without its extension, names a picture that was found, so
    /// different requests for one file fall together. A missing one keeps the name it was asked by.
    /// </summary>
    private static string NameOf(Sprite sprite, AssetFiles files) =>
        sprite.Path is { } path
            ? Path.ChangeExtension(Path.GetRelativePath(Path.Combine(files.Root, "art"), path), null)
            : sprite.Name;

    private static void Save(List<(string Name, Sprite Sprite)> pictures, AssetFiles files, string path)
    {
        // The division rounds down, so one row is added: 40 pictures give 40 / 18 + 1 = 3 rows. An
        // empty list still gets one, which keeps the bitmap from having no height.
        using var bitmap = new SKBitmap(Columns * Side, (pictures.Count / Columns + 1) * (Side + Caption));
        using var canvas = new SKCanvas(bitmap);
        using var face = SKTypeface.FromFile(files.Find("fonts/Baloo2-Bold.ttf"));
        using var font = new SKFont(face, 11);
        using SKPaint field = new() { Color = Field }, ink = new() { Color = SKColors.White, IsAntialias = true };
        canvas.Clear(Paper);
        foreach (var (index, (name, sprite)) in pictures.Index())
        {
            // Puts the canvas back at the end of each turn; otherwise the shifts, scales and clips
            // of the pictures would add up.
            using var restore = new SKAutoCanvasRestore(canvas);
            // Picture 20 stands in column 2 of row 1, at 224, 126.
            canvas.Translate(index % Columns * Side, index / Columns * (Side + Caption));
            canvas.ClipRect(new SKRect(1, 1, Side - 1, Side + Caption));
            canvas.DrawRect(0, 0, Side, Side, field);
            canvas.DrawText(Path.GetFileName(name), Side / 2, Side + Caption - 4, SKTextAlign.Center, font, ink);
            canvas.Translate(Side / 2, Side / 2);
            // The longer side fills the cell but for its margins, 100 pixels: a sprite of 200 by
            // 50 is halved to 100 by 25. The shifts before and after keep its middle on that of
            // the cell.
            canvas.Scale((Side - 2 * Margin) / MathF.Max(sprite.Size.X, sprite.Size.Y));
            canvas.Translate(-sprite.Size.X / 2, -sprite.Size.Y / 2);
            // Cuts off whatever the sprite paints beyond its own size, which would run into the
            // margin or the caption.
            canvas.ClipRect(new SKRect(0, 0, sprite.Size.X, sprite.Size.Y));
            sprite.PaintOn(canvas);
        }
        using var file = File.Create(path);
        bitmap.Encode(file, SKEncodedImageFormat.Png, 100);
    }
}
