using System.Globalization;
using Engine;
using Framework;

namespace Tools;

/// <summary>A game without a window that shows one template.</summary>
internal sealed class Preview : IDisposable
{
    private static readonly Color Backdrop = Color.Parse("#A98CC4");

    private readonly HeadlessHost host = new();
    private readonly Node canvas;

    public Preview(string size = "750x1624", string language = "English")
    {
        if (size.Split('x') is not [var width, var height]) throw new Usage($"\"{size}\" is no size such as 750x1624.");
        host.App.Screen.Fit(int.Parse(width, CultureInfo.InvariantCulture), int.Parse(height, CultureInfo.InvariantCulture));
        host.App.Words.Source = Words(language);
        canvas = new Node("Canvas");
        canvas.Add<Canvas>();
        canvas.Add<Image>().Color = Backdrop;
    }

    public int Errors => host.App.Log.Errors;

    /// <summary>Lives for a while with a template, so that it is seen when its opening is over.</summary>
    public void Show(string name, string? changes, float seconds)
    {
        canvas.DestroyChildren();
        var shown = host.App.Templates.Make(Full(name), canvas);
        shown.Active = true;
        if (changes is not null)
        {
            using var text = new StreamReader(changes);
            host.App.Templates.Change(shown, text, changes);
        }
        host.Run(seconds);
    }

    /// <summary>What the log says while every layout stands for a moment.</summary>
    public IReadOnlyList<string> Check()
    {
        var errors = new List<string>();
        host.App.Log.Printed = LogLevel.Off;
        host.App.Log.Written += line =>
        {
            if (line.Level == LogLevel.Error) errors.Add(line.Text);
        };
        foreach (var name in Layouts(host.App.Files)) Show(name, null, HeadlessHost.FrameTime);
        return errors;
    }

    public void Save(string path) => host.SavePicture(path);

    public void Dispose() => host.Dispose();

    /// <summary>A layout can go by its bare file name.</summary>
    private string Full(string name) => host.App.Templates.Has(name) ? name : Layouts(host.App.Files).FirstOrDefault(file => Path.GetFileName(file) == name) ?? throw new Usage($"There is no layout \"{name}\".");

    /// <summary>The names of all layouts below a folder.</summary>
    public static IEnumerable<string> Layouts(AssetFiles files, string folder = "") =>
        files.List(folder, "*.layout").Where(file => file != "styles.layout").Select(file => Path.ChangeExtension(file, null));

    private Func<string, string?> Words(string language)
    {
        var texts = new Dictionary<string, string>();
        foreach (var name in (string[])[language, "English"])
            if (host.App.Files.Has($"Localization/uiText_{name}.csv"))
                foreach (var (key, text) in CsvLocalizationHelper.ParseDictionary(host.App.Files.ReadText($"Localization/uiText_{name}.csv"))) texts.TryAdd(key, text);
        return texts.GetValueOrDefault;
    }
}
