/*
 * Saves a picture of each gallery page, tapping the book's next button to get from one to the
 * following.
 */
namespace Tools;

internal sealed class Gallery : Command
{
    public const string Folder = "gallery";

    private const float SecondsOnPage = 1.2f;

    public override string Arguments => "[folder for the pictures]";

    public override string About =>
        "draws the pages that show everything the engine can do; \"./play --show gallery\" opens them";

    public override int Run(string[] arguments)
    {
        using var preview = new Preview();
        var book = preview.Show(Folder, null, SecondsOnPage).Get<GalleryBook>()!;
        foreach (var page in book.Pages)
        {
            var picture = Path.Combine(arguments.FirstOrDefault("artifacts/gallery"), page + ".png");
            preview.Save(picture);
            Console.WriteLine(picture);
            preview.Host.Tap(book.next.Node);
            // Gives the new page as long as Show gave the first. Files are named from book.Pages,
            // so tapping must follow that order.
            preview.Host.Run(SecondsOnPage);
        }
        return preview.Errors == 0 ? 0 : 1;
    }
}
