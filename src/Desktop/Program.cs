using System.Globalization;
using Engine;
using LumoGame;

const string Title = "Ready by Friday";

if (Options.Parse(args) is not { } options)
{
    Console.WriteLine(Options.Help);
    return 2;
}
while (true)
{
    try
    {
        return Play();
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
    using var store = new FileStore(options.Data, log);
    var app = new App
    {
        Log = log,
        Store = store,
        CacheFile = Path.Combine(options.Data, "painted.cache"),
        DataFolder = options.Data,
        Online = options.Script is null,
        Region = RegionInfo.CurrentRegion.TwoLetterISORegionName,
    };
    using var host = new WindowHost(app, Title, options.Size.Width, options.Size.Height);
    app.OfferRetry = message =>
    {
        if (OfferRetry(message)) return true;
        host.Close();
        return false;
    };
    host.SetIcon("art/interface/heart");
    if (options.Show is { } layout) GameStart.Show(layout);
    else GameStart.Run();
    if (options.Script is { } script) PlayerActs.Teach(new WindowScript(host, script));
    host.Run();
    return options.Script is not null && log.Errors > 0 ? 1 : 0;
}

// Nobody would close a box that a script meets.
bool OfferRetry(string message) => options.Script is null && WindowHost.OfferRetry(Title, message);
