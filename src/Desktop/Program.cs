/*
 * Reads the options, then runs Play in a loop until it returns an exit code or the player declines
 * another try. Each round builds its own log, store, app and window, while options, situation and
 * cache path are shared by all rounds. The code is 2 for bad words or a refused situation, and 1
 * for a declined retry or a script with logged errors.
 */
using Engine;
using LumoGame;

const string Title = "Ready by Friday";

// Help is answered only as the first word and before Parse, which does not know it and would
// throw.
if (args is ["--help" or "-h", ..])
{
    Console.WriteLine(Options.Help);
    return 0;
}
Options options;
Situation? situation;
try
{
    options = Options.Parse(args);
    situation = options.IsMadeUp ? new Situation(options.Situation ?? "") : null;
}
catch (FormatException e)
{
    Console.Error.WriteLine(e.Message);
    return 2;
}
var cacheFile = Path.Combine(options.Data, "painted.cache");
while (true)
{
    // The filter below deletes the cache itself; when GiveWay returns false, the next handler
    // takes the same exception and asks the player.
    try
    {
        return Play();
    }
    catch (SaveException e) when (e.Trouble == SaveTrouble.DiskFull && new PackedCache(cacheFile).GiveWay())
    {
        Console.Error.WriteLine("The disk is full; the cache of pictures was deleted.");
    }
    catch (SaveException e)
    {
        Console.Error.WriteLine(e.Message);
        var about = LaunchTexts.AboutAtStart(e.Trouble, SystemLocale.Read().Language);
        // A system without the fonts for the player's language still draws the second line.
        if (!OfferRetry($"{about}\n\n{e.Message}")) return 1;
    }
    catch (Exception e) when (e is IOException or UnauthorizedAccessException or InvalidOperationException)
    {
        Console.Error.WriteLine(e.Message);
        if (!OfferRetry(e.Message)) return 1;
    }
}

int Play()
{
    var log = new LogSink { Printed = options.Log };
    using var store = options.Saves ? new FileStore(options.Data, log) : new Store();
    var app = new App
    {
        Log = log,
        Store = store,
        CacheFile = cacheFile,
        DataFolder = options.Saves ? options.Data : null!,
        Online = situation is null,
    };
    // Declared after the store, so it is disposed before it.
    using var host = new WindowHost(app, Title, options.Size.Width, options.Size.Height);
    host.Fill(GameStart.Ground);
    app.OfferRetry = message =>
    {
        if (OfferRetry(message)) return true;
        host.Close();
        return false;
    };
    host.SetIcon(GameStart.Icon);
    host.SetWallpaper("art/interface/wallpaper");
    situation?.Begin();
    if (options.Show is { } layout) GameStart.Show(layout);
    else GameStart.Run();
    if (options.Script is { } script) Script.Play(host, script);
    if (situation is not null) host.BeforeFrame += CloseIfImpossible;
    host.Run();
    // The log has told why.
    if (situation?.Refusal is not null) return 2;
    if (situation is not null) Situation.End();
    // The log is new in each round, so errors of a failed earlier try do not count.
    return options.Script is not null && log.Errors > 0 ? 1 : 0;

    void CloseIfImpossible()
    {
        if (situation.Refusal is not null) host.Close();
    }
}

// Nobody would close a box that a script meets.
bool OfferRetry(string message) => options.Script is null && WindowHost.OfferRetry(Title, message);
