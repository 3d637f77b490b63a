using Engine;
using LumoGame;

const string Title = "Ready by Friday";

if (Options.Parse(args) is not { } options)
{
    Console.WriteLine(Options.Help);
    return 2;
}
try
{
    var log = new LogSink();
    var app = new App
    {
        Log = log,
        Store = new FileStore(options.Data, log),
        CacheFile = Path.Combine(options.Data, "painted.cache"),
        DataFolder = options.Data,
        Online = options.Script is null,
    };
    using var host = new WindowHost(app, Title, options.Size.Width, options.Size.Height);
    host.SetIcon("art/interface/heart");
    if (options.Show is { } layout) app.Templates.Make(layout, new Node("canvas").Add<Canvas>().Node);
    else GameStart.Run();
    if (options.Script is { } script) PlayerActs.Teach(new WindowScript(host, script));
    host.Run();
    return options.Script is not null && log.Errors > 0 ? 1 : 0;
}
catch (Exception e) when (e is IOException or InvalidOperationException)
{
    Console.Error.WriteLine(e.Message);
    // Nobody would close a window that a script meets.
    if (options.Script is null) WindowHost.Tell(Title, e.Message);
    return 1;
}
