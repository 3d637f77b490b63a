namespace Engine;

// What is dropped here comes back out of the cache on disk when something shows it.
public sealed partial class GpuPainter
{
    /// <summary>Budgets count in screens of pixels, since pictures grow with the window.</summary>
    private const int TextureScreens = 30, WaitingScreens = 14;

    private const long LeastScreen = (long)(Screen.ReferenceWidth * Screen.ReferenceHeight);

    /// <summary>What was needed within so many drawings stays, whatever the budget says.</summary>
    private const int Recent = 120;

    private const int UnusedMilliseconds = 2000;

    /// <summary>The bytes of textures, and of pictures that wait to become one.</summary>
    internal (long Textures, long Waiting) Held =>
        (sheets.Sum(sheet => sheet.Bytes), app.Pictures.Waiting.Sum(picture => picture.Bytes));

    /// <summary>Brings pictures and textures within their budgets; call it now and then between two drawings.</summary>
    internal void Tidy()
    {
        var screen = 4 * Math.Max(LeastScreen, (long)(app.Screen.Width * app.Screen.Height));
        app.Pictures.Trim(WaitingScreens * screen, Pass - Recent);
        var old = Budget.Beyond(
            TextureScreens * screen, Pass - Recent, sheets.Where(sheet => !sheet.Pinned), sheet =>
                (sheet.Bytes, sheet.Seen));
        old.UnionWith(sheets.Where(sheet => sheet.Released));
        if (old.Count > 0) Drop(old);
        // The library would keep every texture and layer that was given up, for another use.
        context.PurgeUnusedResources(UnusedMilliseconds);
    }

    private void Drop(HashSet<Sheet> old)
    {
        app.Pictures.Forget(picture => picture.Sheet is { } sheet && old.Contains(sheet));
        if (filling is not null && old.Contains(filling)) filling = null;
        sheets.RemoveAll(old.Contains);
        foreach (var sheet in old) sheet.Dispose();
    }
}
