using Engine;
using LumoGame;

namespace Tools;

/// <summary>A game without a window, at home, that shows layouts and forms.</summary>
internal sealed class Preview : IDisposable
{
    private const int InFront = 30000;

    private static readonly Color Backdrop = Color.Parse("#A98CC4");

    private readonly GameHost game;
    private readonly Node canvas;

    public Preview(string size = "750x1624", string language = "English")
    {
        var (width, height) = Options.Size(size);
        var store = new Store();
        store.SetString(Constant.Setting.Language, language);
        game = new GameHost(store).GoHome();
        game.App.Screen.Fit(width, height);
        canvas = new Node("Preview", active: false);
        canvas.Add<Canvas>().Order = InFront;
        canvas.Add<Image>().Color = Backdrop;
    }

    public App App => game.App;

    public HeadlessHost Host => game.Host;

    public int Errors => game.App.Log.Errors;

    /// <summary>Lives for a while with a form over the home scene, or with a layout alone, so that it is seen when its opening is over.</summary>
    public Node Show(string name, string? changes, float seconds)
    {
        var shown = Enum.TryParse<UIFormType>(name, out var form) ? Open(form) : Make(name);
        if (changes is not null)
        {
            using var text = new StreamReader(changes);
            game.App.Templates.Change(shown, text, changes);
        }
        game.Host.Run(seconds);
        return shown;
    }

    /// <summary>What the log says while every layout stands for a moment.</summary>
    public IReadOnlyList<string> Check()
    {
        var errors = new List<string>();
        game.App.Log.Written += line =>
        {
            if (line.Level == LogLevel.Error) errors.Add(line.Text);
        };
        game.App.Log.Printed = LogLevel.Off;
        foreach (var name in Layouts(game.App.Files)) Show(name, null, HeadlessHost.FrameTime);
        foreach (var name in Templates(game.App)) game.App.Templates.Get(name);
        return errors;
    }

    public void Save(string path) => game.Host.SavePicture(path);

    public void Dispose() => game.Dispose();

    /// <summary>The names of all layouts of the game.</summary>
    public static IEnumerable<string> Layouts(AssetFiles files) =>
        files.List("", "*.layout").Where(file => file != "styles.layout").Select(file => Path.ChangeExtension(file, null));

    /// <summary>The names of all layouts, and of all rows of their tables.</summary>
    public static IEnumerable<string> Templates(App app) => Layouts(app.Files).Concat(
        from file in app.Files.List("", "*.templates")
        let table = Path.ChangeExtension(file, null)
        from row in app.Templates.Rows(table)
        select $"{table}/{row}");

    private static Node Open(UIFormType form)
    {
        GameEntry.UI.OpenUIForm(form);
        return GameEntry.UI.GetUIForm(form) is { } opened ? opened.Node : throw new Usage($"The form {form} does not open.");
    }

    /// <summary>A layout can go by its bare file name.</summary>
    public Node Make(string name)
    {
        if (!game.App.Templates.Has(name))
            name = Layouts(game.App.Files).FirstOrDefault(file => Path.GetFileName(file) == name) ?? throw new Usage($"There is no form or layout \"{name}\".");
        canvas.DestroyChildren();
        canvas.Active = true;
        var node = game.App.Templates.Make(name, canvas);
        node.Active = true;
        return node;
    }
}
