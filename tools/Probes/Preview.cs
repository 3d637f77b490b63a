namespace Tools;

/// <summary>A game without a window, at home, that shows layouts and forms.</summary>
internal sealed class Preview : IDisposable
{
    private const int InFront = 30000;
    private const string Home = "home";

    private static readonly Color Backdrop = Color.Parse("#A98CC4");

    private readonly GameHost game;
    private readonly Node canvas;

    public Preview(string size = "750x1624", string language = "English", string situation = "")
    {
        var (width, height) = Options.Size(size);
        game = new GameHost($"language {language}, {situation}").Enter();
        game.App.Screen.Fit(width, height);
        canvas = new Node("Preview", active: false);
        canvas.Add<Canvas>().Order = InFront;
        canvas.Add<Image>().Color = Backdrop;
    }

    public App App => game.App;

    public HeadlessHost Host => game.Host;

    public int Errors => App.Log.Errors;

    /// <summary>
    /// Lives for a while with a form over the home scene, or with a layout alone, so that it is seen when its opening
    /// is over.
    /// </summary>
    public Node Show(string name, string? changes, float seconds)
    {
        var shown = name == Home ? canvas : Enum.TryParse<UIFormType>(name, out var form) ? Open(form) : Make(name);
        if (changes is not null)
        {
            using var text = new StreamReader(changes);
            App.Templates.Change(shown, text, changes);
        }
        Host.Run(seconds);
        return shown;
    }

    /// <summary>What the log says while every layout stands for a moment.</summary>
    public IReadOnlyList<string> Check()
    {
        var errors = new List<string>();
        App.Log.Written += line =>
        {
            if (line.Level == LogLevel.Error) errors.Add(line.Text);
        };
        App.Log.Printed = LogLevel.Off;
        foreach (var name in App.Templates.Layouts()) Show(name, null, HeadlessHost.FrameTime);
        foreach (var name in App.Templates.All()) App.Templates.Get(name);
        return errors;
    }

    public void Save(string path) => Host.SavePicture(path);

    public void Dispose() => game.Dispose();

    private static Node Open(UIFormType form)
    {
        GameEntry.UI.OpenUIForm(form);
        return GameEntry.UI.GetUIForm(form) is { } opened
            ? opened.Node
            : throw new Usage($"The form {form} does not open.");
    }

    private IEnumerable<string> Known =>
    [
        .. Enum.GetNames<UIFormType>(),
        .. App.Templates.Layouts(),
        .. App.Templates.Layouts().Select(static file => Path.GetFileName(file)),
    ];

    /// <summary>A layout can go by its bare file name.</summary>
    public Node Make(string name)
    {
        if (!App.Templates.Has(name))
            name = App.Templates.Layouts().FirstOrDefault(file => Path.GetFileName(file) == name)
                ?? throw new Usage($"There is no form or layout \"{name}\"{Spelling.Guess(name, Known)}");
        canvas.DestroyChildren();
        canvas.Active = true;
        var node = App.Templates.Make(name, canvas);
        node.Active = true;
        return node;
    }
}
